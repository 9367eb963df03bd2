/*
 * Lets the player pick an app icon and hands the choice to the platform on Save. The name of an
 * item's node doubles as the icon's name, both for finding the current icon and for setting a new
 * one, so renaming a node changes what is requested.
 */
#include "account/settings/UIPopup_ChooseIcon.h"

#include "account/settings/ZQIconItem.h"
#include "platform/ZQBaseSDKManager.h"
#include "ui/tips/FloatTips.h"

REGISTER_DIALOG(UIPopup_ChooseIcon);

void UIPopup_ChooseIcon::Show() { ZQUIDialogManager::ShowDialog<UIPopup_ChooseIcon>(); }

void UIPopup_ChooseIcon::Bind(Binder& b)
{
    b.Node("Bg/content/ScrollView/Viewport/Content", m_iconContainer);
    b.Button("Bg/btn_save", this, &UIPopup_ChooseIcon::OnConfirmBtnClicked);
    b.CloseButton("Bg/btn_close", this);
}

void UIPopup_ChooseIcon::OnShow()
{
    ZQ47UIDialog::OnShow();
    // Set up once, so showing the dialog again keeps a choice that hasn't been saved yet.
    if (!IsFirstShow()) return;
    const std::string current = ZQBaseSDKManager::Instance().getAppIconName();
    for (ZQIconItem* item : m_iconContainer->AllBelow<ZQIconItem>())
    {
        item->SetOnItemClickCallback({this, &UIPopup_ChooseIcon::OnIconItemClicked});
        if (item->GetNode().Name() == current) OnIconItemClicked(*item);
    }
}

void UIPopup_ChooseIcon::OnIconItemClicked(ZQIconItem& item)
{
    // Deselecting comes first: if the selected item is tapped again, it still ends up selected.
    if (m_currentIconItem) m_currentIconItem->SetSelected(false);
    m_currentIconItem = &item;
    item.SetSelected(true);
}

void UIPopup_ChooseIcon::OnConfirmBtnClicked()
{
    constexpr int SavedText = 9130007;
    if (m_currentIconItem) ZQBaseSDKManager::Instance().setAppIconName(m_currentIconItem->GetNode().Name());
    FloatTips::ShowTips(SavedText);
}
