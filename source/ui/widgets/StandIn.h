#pragma once

#include "engine/time/Task.h"
#include "engine/ui/Image.h"

// Puts a template in the place of a picture, whose node keeps its motion. An empty address, or one where nothing is, brings the
// picture back.
Task<> ShowStandIn(Ref<Image> picture, std::string address);
