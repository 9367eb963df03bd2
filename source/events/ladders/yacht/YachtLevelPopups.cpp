/*
 * Fits the shared fight popups to the yacht's levels. The progress strip turns a level into its
 * block and picks that block's gift. The start popup waits for a kitchen, then looks up the level
 * to play, and opens or refreshes only when one is found. Wins and losses go to the shared popups
 * along with the yacht's data manager.
 */
#include "events/ladders/yacht/YachtLevelPopups.h"

#include "engine/ui/Image.h"
#include "events/ladders/yacht/YachtDataManager.h"

REGISTER_COMPONENT(ZQ_Popup_YachtProgress);
REGISTER_COMPONENT(ConfirmProgress_Yacht);
REGISTER_DIALOG(ZQ_Popup_Level_Yacht);
REGISTER_DIALOG(ZQ_Popup_Win_Yacht);
REGISTER_DIALOG(ZQ_Popup_Lose_Yacht);

// ---- the steps

void ZQ_Popup_YachtProgress::Describe(Description<ZQ_Popup_YachtProgress>& is)
{
    is.Field("gifts", &ZQ_Popup_YachtProgress::m_gifts);
}

void ZQ_Popup_YachtProgress::Bind(Binder& b)
{
    VoyageProgress::Bind(b);
    b.Node("Gift/Icon", m_Icon);
}

int ZQ_Popup_YachtProgress::GetStartLv(int level) const { return YachtDataManager::FirstOfBlock(std::max(level, 1)); }

void ZQ_Popup_YachtProgress::UpdateItemUI(int level)
{
    VoyageProgress::UpdateItemUI(std::max(level, 1));
    // Level 7 belongs to the block that starts at 6, and 6 / 5 gives index 1; levels 16 to 20 give
    // index 3.
    const auto block = static_cast<std::size_t>(GetStartLv(level) / Voyage::BlockLength);
    // With fewer sprites than blocks the icon keeps the picture it had.
    if (block < m_gifts.size()) m_Icon->SetSprite(m_gifts[block]);
}

void ConfirmProgress_Yacht::Init()
{
    ConfirmProgress_Act::Init();
    GetNode().Get<VoyageProgress>()->OnUpdateUI(TheYacht().LevelToPlay(), ZQ_Popup_ActProgressEnum::Level);
}

// ---- the popups

// May have to load the kitchens' tables.
static Task<int> FindKitchen()
{
    // Lives in the coroutine's frame, so it lasts until the kitchen has been found.
    const ZQUIDialogManager::LoadingGuard overlay;
    co_return co_await TheYacht().GetCurrentUserKitchenId();
}

Task<std::shared_ptr<ZQ_Popup_Level_Yacht>> ZQ_Popup_Level_Yacht::Show(std::string fromlocation)
{
    constexpr Errors YachtErrors{"游艇活动关卡配置错误,fc is null：[{0}]wid={1}, kitchenId={2}, level={3}, star={4}",
                                 "游艇活动关卡配置错误,cfg is null：[{0}]wid={1}, kitchenId={2}, level={3}, star={4}"};
    const int kitchen = co_await FindKitchen();
    // The level is read after the wait, so it is the one that is current by then.
    const Offer offer{LevelType::Yacht, static_cast<int>(LevelType::Yacht), kitchen, TheYacht().LevelToPlay()};
    const auto level = co_await FindLevel(offer, fromlocation, YachtErrors, IfMissing::OfferFirst);
    if (!level) co_return nullptr;
    co_return co_await ShowOrRefresh<ZQ_Popup_Level_Yacht>(*level);
}

ZQ_Popup_Win_Yacht::Data ZQ_Popup_Win_Yacht::OnSaveWin() { return VoyageWinPopup::OnSaveWin(TheYacht()); }
ZQ_Popup_Lose_Yacht::ZQ_Popup_Lose_Yacht() : VoyageLosePopup(TheYacht(), Parts::Boosters) {}
