#pragma once

#include "framework/driver/DriverLine.h"

// `expect STORE KEY VALUE`, which shares its name with `expect PATH`.
void ExpectStoredValue(DriverLine& line);
