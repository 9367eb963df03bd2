/*
 * Runs a two-page pack dialog on top of PackPopup. On start it shows the state of the first page
 * and puts each pack found in the scroll view on sale. The arrow buttons go through TurnTo, while
 * page changes reported by the scroll view arrive in OnPageChanged, which alone switches arrows
 * and dots.
 */
#include "events/treasure/hunt/TreasureHuntPackPopup.h"

#include "events/treasure/hunt/TreasureHuntSamples.h"
#include "popups/schedule/PopupManager.h"
#include "shop/products/IAPItem.h"
#include "ui/lists/ZQScrollPageView.h"

REGISTER_DIALOG(TreasureHuntPackPopup);

Task<> TreasureHuntPackPopup::SetStage()
{
    TreasureHuntSamples::OpenHunt();
    co_return;
}

Task<> TreasureHuntPackPopup::Show(std::string activityName)
{
    const auto popup = co_await ZQUIDialogManager::ShowDialog<TreasureHuntPackPopup>(
        "Assets/Duviriz/Act_TreasureHunt/Prefab/" + activityName + "/PackPopup.prefab");
    // The schedule row is named after the edition: "TreasureHunt_Magician" gives
    // "TreasureHunt_MagicianPack".
    BindOutsideQueue(popup, (activityName + "Pack").c_str(), {});
}

void TreasureHuntPackPopup::Bind(Binder& b)
{
    PackPopup::Bind(b);
    b.Node("Bg/ScrollView", m_PageView);
    b.Node("Bg/btn_left", _btnLeft);
    b.Node("Bg/btn_right", _btnRight);
    b.Node("Bg/dot_left", _dotLeft);
    b.Node("Bg/dot_right", _dotRight);
    b.Button("Bg/btn_left", [this] { TurnTo(0); });
    b.Button("Bg/btn_right", [this] { TurnTo(1); });
}

void TreasureHuntPackPopup::OnStart()
{
    PackPopup::OnStart();
    m_PageView->UpdateLayout();
    m_PageView->OnSelectGridChanged = {this, &TreasureHuntPackPopup::OnPageChanged};
    // Called by hand, so that arrows and dots fit page 0 before the view has reported a change.
    OnPageChanged(0);
    for (IAPItem* pack : m_PageView->ContentView()->AllBelow<IAPItem>(Node::Which::All))
        Sell(pack->GetNode().GetOrAdd<PackOffer>(), pack->GetShopDataConfig());
}

void TreasureHuntPackPopup::TurnTo(int page)
{
    // Set before the move starts, since the callback that clears it belongs to that move.
    m_turning.emplace();
    m_PageView->MoveToPageIndex(page, [this] { m_turning.reset(); });
}

void TreasureHuntPackPopup::OnPageChanged(int page)
{
    // Page 0 shows the right arrow and left dot, page 1 the left arrow and right dot.
    for (Node* first : {_btnRight.Get(), _dotLeft.Get()}) first->SetActive(page == 0);
    for (Node* second : {_btnLeft.Get(), _dotRight.Get()}) second->SetActive(page != 0);
}

// The popup stays open, for more. But who has bought something is spared the popups that wait, and swipes over the goods don't
// turn the page below them.
void TreasureHuntPackPopup::OnBought(const ShopDataConfig&)
{
    if (m_invokeDismissDelegate) PopupManager::Instance().SkipWaitingPopups();
    m_PageView->SetDragEnable(false);
    ShowGoods({});
}
