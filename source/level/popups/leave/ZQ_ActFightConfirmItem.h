#pragma once

#include <string>
#include <vector>

enum class ZQ_ActFightConfirmItemType { Item = 0, Thew = 1 };

// One thing that the player would lose with the running level.
struct ZQ_ActFightConfirmItem
{
    ZQ_ActFightConfirmItemType ItemType = ZQ_ActFightConfirmItemType::Item;
    std::string Icon; // a sprite's address
    int Count = 0;    // 0: shown without a number
    int MutipleCount = 0;
    bool MutipleIcon = false; // a badge shows MutipleCount
    bool Greyed = false;
    std::string Panel; // pictures progress at large: the address of a template with a ConfirmProgress_Act
};
using LostItems = std::vector<ZQ_ActFightConfirmItem>;
