#pragma once

#include "engine/scene/Component.h"

// Components without behaviour, with which a template tags a node.

class ZQ_UIAnimation final : public Component
{
};

class ZQKitchenChannel final : public Component
{
};
