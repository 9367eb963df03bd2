/*
 * Shows one item's icon, name and description. Show hands a copy of the item to the dialog
 * manager, and UpdateContent draws from `data`.
 */
#include "map/knapsack/PropsInfoDialog.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/ui/Image.h"
#include "map/knapsack/PackPropsItem.h"
#include "ui/language/ZQUILangText.h"

REGISTER_DIALOG(PropsInfoDialog);

// Sets just the three fields that UpdateContent needs: `id` for the icon and two language ids for
// the texts.
PropsInfoDialog::Data PropsInfoDialog::Sample()
{
    return {.id = static_cast<int>(Enum_CD0_GConfig_data::MagicWand), .id_name = 9110008, .id_detail = 9110019};
}

Task<> PropsInfoDialog::Show(CD0_Item propsData) { co_await ZQUIDialogManager::ShowDialog<PropsInfoDialog>(propsData); }

void PropsInfoDialog::Bind(Binder& b)
{
    b.Node("Bg/icon", m_iconImage);
    b.Node("Bg/title/Text", m_titleText);
    b.Node("Bg/description", m_descriptionText);
    b.CloseButton("Bg/btn_close", this);
}

void PropsInfoDialog::UpdateContent()
{
    PackPropsItem::ShowIcon(*m_iconImage, data);
    m_titleText->OnSetLanCfgId(data.id_name);
    m_descriptionText->OnSetLanCfgId(data.id_detail);
}
