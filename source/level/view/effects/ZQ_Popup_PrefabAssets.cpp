/*
 * Finds a template by the name of its root node; the first match in the list wins.
 */
#include "level/view/effects/ZQ_Popup_PrefabAssets.h"

#include <algorithm>
#include <cctype>

void ZQ_Popup_PrefabAssets::Describe(Description<ZQ_Popup_PrefabAssets>& is)
{
    is.Field("prefabs", &ZQ_Popup_PrefabAssets::m_Assets);
}
REGISTER_COMPONENT(ZQ_Popup_PrefabAssets);

const Template* ZQ_Popup_PrefabAssets::GetPrefabByName(std::string_view name) const
{
    // Takes unsigned char, because std::tolower must not be given a negative char.
    const auto lower = [](unsigned char letter) { return std::tolower(letter); };
    for (const auto& prefab : m_Assets)
        if (prefab && std::ranges::equal(prefab->Root().Name(), name, {}, lower, lower)) return prefab.get();
    return nullptr;
}
