#pragma once

#include <string_view>

// The easing curves.
enum class Ease {
    Linear,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InQuart,
    OutQuart,
    InOutQuart,
    InQuint,
    OutQuint,
    InOutQuint,
    InBack,
    OutBack,
    OutBounce,
    Step // jumps at the end
};

constexpr std::string_view NamesOf(Ease)
{
    return "linear in-quad out-quad in-out-quad in-cubic out-cubic in-out-cubic in-quart out-quart in-out-quart "
           "in-quint out-quint in-out-quint in-back out-back out-bounce step";
}

// The progress at the fraction `t` (0 to 1) of the time.
float Eased(Ease ease, float t);
