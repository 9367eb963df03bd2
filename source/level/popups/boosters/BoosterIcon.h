#pragma once

#include "engine/assets/Sprite.h"
#include "engine/base/Format.h"
#include "player/stores/UserItems.h"

// The picture of a booster in any of its forms, or of a prop.
inline const Sprite* BoosterIcon(UserItems::Item item, std::string_view suffix = {})
{
    const int id = static_cast<int>(UserItems::GetRealItemEnum(item));
    return Sprite::Load(Format("Assets/Duviriz/RidurovOzaze/UI/Sprite/icon/{0}{1}.png", id, suffix));
}

// How long one still helps: "01:15", and "62:00" above an hour.
inline std::string BoosterTime(int seconds)
{
    const auto twoDigits = [](int number) { return Format(number < 10 ? "0{0}" : "{0}", number); };
    return twoDigits(seconds / 60) + ":" + twoDigits(seconds % 60);
}
