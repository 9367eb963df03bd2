#pragma once
// The headers that nearly every file reads, compiled once. Files still include what they use.

#include "engine/base/Action.h"
#include "engine/base/Format.h"
#include "engine/base/PlugList.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Node.h"
#include "engine/time/Task.h"

#include <nlohmann/json.hpp>

#include <algorithm>
#include <array>
#include <chrono>
#include <cmath>
#include <cstdint>
#include <filesystem>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <random>
#include <set>
#include <span>
#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>
#include <vector>
