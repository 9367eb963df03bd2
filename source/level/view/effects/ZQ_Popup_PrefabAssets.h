#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/scene/Template.h"

// Templates that a view instantiates by name, such as the effects of props in an order bubble.
class ZQ_Popup_PrefabAssets final : public Component
{
public:
    static void Describe(Description<ZQ_Popup_PrefabAssets>& is);

    const Template* GetPrefabByName(std::string_view name) const; // ignores case; null when there is none

private:
    std::vector<std::shared_ptr<const Template>> m_Assets;
};
