/*
 * Lets the player choose an avatar, a frame and a name, and buy items that have a price.
 * UpdateView fills the list with cells for the tab shown; a tap on a cell comes back to
 * OnItemClicked, which previews the item and sets up the one button that either saves or buys. The
 * selected cell is the state they share: the button acts on its row. Nothing is worn until
 * OnBtnSave hands the choice to AvatarDataManager, whereas a name is stored as soon as its edit
 * ends.
 */
#include "account/avatars/UIPopupAvatar.h"

#include "account/avatars/AvatarItem.h"
#include "config/Enum_CD2_1_Guide_gt.h"
#include "config/ZQGameConfigManager.h"
#include "engine/animation/Animator.h"
#include "engine/base/Format.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ScrollView.h"
#include "player/profile/AvatarDataManager.h"
#include "player/stores/GUserGuideData.h"
#include "popups/avatar/UserAvatarItem.h"
#include "popups/currency/CurrencyBar.h"
#include "popups/currency/CurrencyHooks.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "tutorial/screens/ZQ_GuideMap.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/tips/FloatTips.h"

namespace
{
using UnlockedBy = Enum_AvatarConfig_UnlockType;

constexpr int SaveText = 9130004, UnlockText = 9100105, SavedText = 9130007, NotEnoughCoinsText = 9306005;

std::string Translated(int id) { return ZQLanguageManager::Instance().GetLanString(id); }

// How to get an item that can't be bought.
std::string UnlockHint(const AvatarConfig& row)
{
    // An id of 0 stands for no hint. A text that can't be filled in gives an empty hint as well.
    if (row.descrption1 == 0) return "";
    // An item that comes with a level puts the level itself into the sentence; for other items it
    // is a second translated text.
    const std::string where = row.UnlockType == UnlockedBy::LevelUnlock ? row.level : Translated(row.descrption2);
    return FillIn(Translated(row.descrption1), std::vector{where}).value_or("");
}

// For items that are for sale: whatever isn't paid in diamonds counts as paid in coins. The coin's
// picture comes from the currency bar if there is one, and is the plain coin otherwise.
const Sprite* PriceIcon(const AvatarConfig& row)
{
    if (row.UnlockType == UnlockedBy::DiamondUnlock) return Sprite::Load("diamond_icon");
    const CurrencyBar* bar = CurrencyBar::Instance();
    return bar ? bar->GetLatestWorldCoinIcon() : Sprite::Load("coin");
}
} // namespace

REGISTER_DIALOG(UIPopupAvatar);

void UIPopupAvatar::Show() { ZQUIDialogManager::ShowDialog<UIPopupAvatar>(); }

void UIPopupAvatar::Bind(Binder& b)
{
    b.Node("item", m_itemPrefab);
    b.Node("Bg/content/group/btn_avatar", m_selectAvatar);
    b.Node("Bg/content/group/btn_frame", m_selectFrame);
    b.Node("Bg/content/group/btn_avatar/red_dot", m_avatarNews);
    b.Node("Bg/content/group/btn_frame/red_dot", m_frameNews);
    b.Node("Bg/content/group/bg/ScrollView", m_list);
    b.Node("Bg/content/group/bg/ScrollView/Viewport/Content", m_avatarContent);
    b.Node("Bg/content/group/bg/guideNode", m_guideNode);
    b.Node("Bg/content/InputField", m_inputField);
    b.Node("Bg/content/InputField/edit_imaeg", m_editImageNode);
    b.Node("Bg/content/avatar", m_currentUserAvatarItem);
    b.Node("Bg/btn_save", m_btnSave);
    // The same node as the line above, bound a second time: one member takes the taps, the other
    // plays the enabled or disabled look.
    b.Node("Bg/btn_save", m_saveLook);
    b.Node("Bg/btn_save/Text", m_saveText);
    b.Node("Bg/btn_save/price", m_priceNode);
    b.Node("Bg/btn_save/price/lock_type", m_lockCurrencyIcon);
    b.Node("Bg/btn_save/price/txt_number", m_costText);
    b.Button("Bg/content/group/btn_avatar", [this] { OnSelectChanged(Type::Avatar); }, {.scale = false});
    b.Button("Bg/content/group/btn_frame", [this] { OnSelectChanged(Type::AvatarFrame); }, {.scale = false});
    b.Button("Bg/content/btn_random", this, &UIPopupAvatar::OnBtnRandom, {.quick = true});
    b.Button("Bg/btn_save", this, &UIPopupAvatar::OnBtnSave);
    b.CloseButton("Bg/btn_close", this);
}

void UIPopupAvatar::OnStart()
{
    // In China players may only choose among the ready-made names.
    const bool canEdit = !ZQGameConfigManager::Instance().IsChannelCN();
    m_inputField->SetEnabled(canEdit);
    m_editImageNode->SetActive(canEdit);
    m_inputField->onEndEdit = {this, &UIPopupAvatar::OnEndEdit};
    UpdateView();
}

void UIPopupAvatar::OnShowed()
{
    constexpr auto Intro = Enum_CD2_1_Guide_gt::AvatarIntro;
    ZQ47UIDialog::OnShowed();
    // The dialog may be gone after the base class has run, and then there is no node to point the
    // guide at. The guide appears until it has been completed once.
    if (!IsDestory() && !GUserGuideData::Instance().HasGuideComplete(static_cast<int>(Intro)))
        ZQ_GuideMap_610::Show(m_guideNode, Intro);
}

void UIPopupAvatar::OnHide()
{
    if (m_inputField) m_inputField->EndEdit(); // a field that is hidden drops what is being typed
    ZQ47UIDialog::OnHide();
}

void UIPopupAvatar::OnClose(std::function<void()> completed)
{
    if (m_inputField) m_inputField->EndEdit(); // the back key leaves an edit open
    // Items viewed here may have been the last news, so the avatars shown elsewhere are brought up
    // to date too.
    UserAvatarItem::UpdateAll();               // for the red dots
    ZQ47UIDialog::OnClose(std::move(completed));
}

// ---- the list

void UIPopupAvatar::UpdateView()
{
    AvatarDataManager& avatars = AvatarDataManager::Instance();
    // The list is built anew each time: for the first view, after a change of tab and after a
    // purchase.
    m_avatarContent->DestroyChildren();
    for (const AvatarConfig& row : avatars.GetAvailableConfigsByType(m_displayType))
    {
        Node& cell = Instantiate(*m_itemPrefab, m_avatarContent);
        cell.SetName(std::to_string(row.id));
        cell.SetActive(true);
        AvatarItem& item = cell.GetOrAdd<AvatarItem>();
        // Set before UpdateItem, because the cell of the worn item taps itself in there and calls
        // back at once. This is how a selection exists as soon as the list is filled.
        item.onItemClickCallback = {this, &UIPopupAvatar::OnItemClicked};
        item.UpdateItem(row);
    }
    // Stopped before the content goes back to its start, or a list still gliding from a swipe
    // would move on from there.
    m_list->StopMovement();
    m_avatarContent->SetAt({});

    UserAvatarItem::UpdateAll();
    m_inputField->SetText(avatars.GetUserName());
    m_selectAvatar->Play(m_displayType == Type::Avatar ? "on" : "off");
    m_selectFrame->Play(m_displayType == Type::AvatarFrame ? "on" : "off");
    // The taps update the news as well, but a list without a worn item has had none.
    UpdateNews();
}

void UIPopupAvatar::UpdateNews()
{
    m_avatarNews->SetActive(AvatarDataManager::Instance().HasNews(Type::Avatar));
    m_frameNews->SetActive(AvatarDataManager::Instance().HasNews(Type::AvatarFrame));
}

void UIPopupAvatar::OnSelectChanged(Type type)
{
    // exchange stores the new tab and returns the old one. From avatars to frames the two differ
    // and the list is rebuilt; a tap on the tab already open changes nothing, and the scroll
    // position stays.
    if (std::exchange(m_displayType, type) != type) UpdateView();
}

void UIPopupAvatar::OnItemClicked(AvatarItem& item)
{
    // The old cell is cleared before the new one is set. In this order a second tap on the same
    // cell leaves it selected.
    if (m_selectedItem) m_selectedItem->SetSelected(false);
    m_selectedItem = &item;
    item.SetSelected(true);
    UpdateNews();
    UpdateBtnSave();
    // Only a preview in the large picture: the tab decides whether the item's sprite stands in for
    // the avatar or the frame.
    if (m_displayType == Type::Avatar)
        m_currentUserAvatarItem->UpdateTempAvatar(item.GetItemSprite());
    else
        m_currentUserAvatarItem->UpdateTempAvatarFrame(item.GetItemSprite());

    const AvatarConfig& row = item.Config();
    // An item that is neither owned nor for sale can't be had here, so a tip says how to get it.
    if (!row.IsUnlocked() && !row.isCurrencyLock()) ZQFloatTipsColor::ShowTips(UnlockHint(row));
}

// ---- saving and buying

void UIPopupAvatar::UpdateBtnSave()
{
    // Needs a selected cell; OnItemClicked sets it just before the call.
    const AvatarConfig& row = m_selectedItem->Config();
    // Three cases follow: an owned item can be saved, one with a price can be bought, and any
    // other leaves the button disabled. A locked item for 50 coins, for example, gets the unlock
    // text, an enabled button and its price.
    const bool isOwned = row.IsUnlocked(), isForSale = !isOwned && row.isCurrencyLock();
    m_saveText->OnSetLanCfgId(isOwned ? SaveText : UnlockText);
    m_saveText->RefreshText();
    m_btnSave->SetEnable(isOwned || isForSale);
    m_saveLook->Play(isOwned || isForSale ? "enabled" : "disabled");
    m_priceNode->SetActive(isForSale);
    // Without a price the icon and the number aren't touched, as their node is already hidden.
    if (!isForSale) return m_btnSave->SetCosts(false);
    m_btnSave->ShowChoice([&] {
        m_btnSave->SetCosts(true);
        m_lockCurrencyIcon->SetSprite(PriceIcon(row));
        m_costText->SetText(std::to_string(row.UnlockType == UnlockedBy::DiamondUnlock ? row.diamon : row.coin));
    });
}

void UIPopupAvatar::OnBtnSave()
{
    if (!m_selectedItem) return;
    const AvatarConfig& row = m_selectedItem->Config();
    if (!row.IsUnlocked())
    {
        // Not awaited: the purchase goes on by itself while this method returns.
        if (row.isCurrencyLock()) Buy(row);
        return;
    }
    if (row.Type == Type::Avatar)
        AvatarDataManager::Instance().SetSelectedAvatarId(row.id);
    else
        AvatarDataManager::Instance().SetSelectedAvatarFrameId(row.id);
    FloatTips::ShowTips(SavedText);
    UserAvatarItem::UpdateAll();
}

// Takes the row by value, because the coroutine outlives the tap and the cell that held the row is
// destroyed when the list is rebuilt.
Task<> UIPopupAvatar::Buy(AvatarConfig row)
{
    const std::optional<RewardReceipt> receipt = AvatarDataManager::Instance().Buy(row.id);
    // No receipt means that nothing was bought. For diamonds the shop opens, for coins there is
    // only a tip.
    if (!receipt)
    {
        if (row.UnlockType == UnlockedBy::DiamondUnlock)
            CurrencyHooks::openShop();
        else
            FloatTips::ShowTips(NotEnoughCoinsText);
        co_return;
    }
    co_await CommonRewardDialog::ShowRewardAnimation(*receipt);
    // The dialog may have been closed while the reward was shown, and its members must not be used
    // then.
    if (!GetNode()) co_return;
    UpdateView(); // the player goes on wearing the old one, which the list selects again
    OnBtnSave();
}

// ---- the name

void UIPopupAvatar::OnBtnRandom() { m_inputField->SetText(AvatarDataManager::Instance().SetRandomUserName()); }

void UIPopupAvatar::OnEndEdit(const std::string& text)
{
    AvatarDataManager& avatars = AvatarDataManager::Instance();
    // Stored first and then read back, so the field shows the name that the manager keeps, not the
    // text that was typed.
    avatars.SetUserName(text);
    m_inputField->SetText(avatars.GetUserName()); // a random one in place of none
}
