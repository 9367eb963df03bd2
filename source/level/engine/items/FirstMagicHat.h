#pragma once

// Puts the player's first magic hat into the stock, once. It comes with the level that unlocks it, or with its lesson.
// False when the player has been given it already.
bool GiveFirstMagicHat();
