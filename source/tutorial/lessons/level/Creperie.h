#pragma once

// The devices and foods of the first kitchen, as far as lessons use them.
namespace Creperie
{
inline constexpr int Pan = 3020, Batter = 3040, Cream = 3070;
inline constexpr int Coffee = 4010, GoldenCrepe = 4030, BurntCrepe = 4040; // the crêpes lie in the pan
inline constexpr int Crepe = 4050, CreamCrepe = 4120;                      // on a plate
} // namespace Creperie
