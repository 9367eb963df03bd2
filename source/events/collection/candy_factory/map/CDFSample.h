#pragma once

// A running event for the gallery and the screen checks.
namespace CDFSample
{
enum class Candies { None, Some };
void Set(Candies candies);
} // namespace CDFSample
