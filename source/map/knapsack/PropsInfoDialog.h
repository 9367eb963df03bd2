/*
 * Declares a dialog that draws a single item's icon and texts when it starts.
 */
#pragma once

#include "config/CD0_GConfig_Helper.h"
#include "ui/dialogs/ZQ47UIDialog.h"

class ZQUILangText;

// Says what an item of the knapsack does.
class PropsInfoDialog final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/Knapsack/popup_props.prefab";
    using Data = CD0_Item;
    // Has to be filled before OnStart, which draws it once; a later change needs another
    // UpdateContent.
    Data data;
    static Data Sample();
    static Task<> Show(CD0_Item propsData);

    void Bind(Binder& b) override;
    void OnStart() override { UpdateContent(); }

private:
    void UpdateContent();

    Ref<Image> m_iconImage;
    Ref<ZQUILangText> m_titleText, m_descriptionText;
};
