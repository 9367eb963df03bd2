#pragma once

#include "engine/tables/NamedEnum.h"

namespace ZQEnumExtensions
{
// A member's description, or its name when it has none. An enum describes its members with a function beside it,
// `std::string_view DescriptionOf(E)`, which returns an empty text for the others.
template <NamedEnum E>
std::string GetDescription(E value)
{
    if constexpr (requires { DescriptionOf(value); })
        if (const std::string_view description = DescriptionOf(value); !description.empty())
            return std::string(description);
    return NameOf(value);
}
} // namespace ZQEnumExtensions
