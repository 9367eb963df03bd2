/*
 * Finds a sprite by walking the described list in order, so the first of two equal names wins and
 * empty slots are skipped.
 */
#include "asleep/screens/ZQ_Popup_SpriteAssets.h"

#include <algorithm>
#include <cctype>

void ZQ_Popup_SpriteAssets::Describe(Description<ZQ_Popup_SpriteAssets>& is)
{
    is.Field("sprites", &ZQ_Popup_SpriteAssets::m_Assets);
}
REGISTER_COMPONENT(ZQ_Popup_SpriteAssets);

const Sprite* ZQ_Popup_SpriteAssets::GetSpriteByName(std::string_view name) const
{
    // The parameter is unsigned because std::tolower is undefined for negative values other than
    // EOF.
    const auto lower = [](unsigned char letter) { return std::tolower(letter); };
    for (const Sprite* sprite : m_Assets)
        if (sprite && std::ranges::equal(sprite->Name(), name, {}, lower, lower)) return sprite;
    return nullptr;
}
