#pragma once

#include "config/CD0_GConfig_Helper.h"
#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"
#include "ui/binding/ZQUIObject.h"

class Image;
class ZQUILangText;

// One card of the knapsack: an item's picture, count and name.
class PackPropsItem final : public Component, public ZQUIObject
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/Knapsack/props_item.prefab";
    static void ShowIcon(Image& image, const CD0_Item& item); // an item without a sprite leaves the image as it is

    Action<PackPropsItem&> OnClickDelegate;
    const CD0_Item& PropsData() const { return m_propsData; }
    void UpdateItem(const CD0_Item& item); // also before it is first shown

    void Bind(Binder& b) override;

private:
    Ref<Image> m_propsIcon;
    Ref<ZQUILangText> m_propsCountText, m_contentText;
    CD0_Item m_propsData;
};
