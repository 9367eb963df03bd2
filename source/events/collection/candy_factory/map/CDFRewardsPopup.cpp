#include "events/collection/candy_factory/map/CDFRewardsPopup.h"

#include "engine/ui/Layout.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "events/collection/candy_factory/CDFDataManager.h"
#include "events/collection/candy_factory/map/CDFPopup.h"
#include "events/collection/candy_factory/map/CDFProgress.h"
#include "events/collection/candy_factory/map/CDFRewardTipView.h"
#include "events/collection/candy_factory/map/CDFRwardItemView.h"
#include "events/collection/candy_factory/map/CDFSample.h"
#include "popups/schedule/PopupManager.h"
#include "popups/schedule/ScheduleHooks.h"

#include <algorithm>

REGISTER_DIALOG(CDFRewardsPopup);

Task<> CDFRewardsPopup::Show() { co_await ZQUIDialogManager::ShowDialog<CDFRewardsPopup>(); }
Task<> CDFRewardsPopup::SetStage()
{
    CDFSample::Set(CDFSample::Candies::Some);
    co_return;
}

void CDFRewardsPopup::Bind(Binder& b)
{
    b.CloseButton("Bg/btn_close", this);
    b.Button("Bg/btn_descri", [] { CDFTips::ShowTips(); });
    b.Button("Bg/btn_start", this, &CDFRewardsPopup::OnStartBtnClicked);
    b.TouchMask("", [this] { m_TipView->RemoveTips(); });
    b.Node("Bg/ScrollView", _scrollRect);
    b.Node("Bg/ScrollView/Viewport/Content/awards", _awardContent);
    b.Node("Bg/timeLimited/time_text", _countDownText);
    b.Node("Bg/RewardItemView", _cardTemplateObj);
    b.Node("Bg/bar", _progress);
    b.Node("rewardTipView", m_TipView);
}

void CDFRewardsPopup::OnStart()
{
    ZQ47UIDialog::OnStart();
    if (PopupDataConfig* row = TheCandies().Row())
        m_countdown = ZQTimeSystem::OpenCountdown(
            row->GetLeftCountDownTime(), [this] { OnClose(); }, ZQTimeSystem::WriteTo(*_countDownText), GetNode());
    _scrollRect->SetEnabled(false); // until it is shown
    GenerateAwards();
    _progress->UpdateView();
}

void CDFRewardsPopup::OnShowed()
{
    ZQ47UIDialog::OnShowed();
    if (!IsDestory()) _scrollRect->SetEnabled(true);
}

void CDFRewardsPopup::OnClosed()
{
    m_countdown.Close();
    ZQ47UIDialog::OnClosed();
}

void CDFRewardsPopup::GenerateAwards()
{
    const std::vector<CDFRewardConfig>& rows = TheCandies().RewardConfigs();
    for (const CDFRewardConfig& row : rows)
    {
        CDFRwardItemView& card = Instantiate(*_cardTemplateObj, _awardContent);
        card.GetNode().SetActive(true);
        card.SetData(row, &row == &rows.back(), {this, &CDFRewardsPopup::OnRewardItemTouched});
        _itemViews.emplace_back(&card);
    }
    _awardContent->Get<Layout>()->Rebuild();
    _scrollRect->Content()->SetSize({_awardContent->Size().x, _scrollRect->Content()->Size().y});
    const auto next = std::ranges::find_if_not(rows, &CDFRewardConfig::isAwardAvailable);
    if (next != rows.end()) _scrollRect->CenterOn(_itemViews[static_cast<std::size_t>(next - rows.begin())]->GetNode());
}

void CDFRewardsPopup::OnRewardItemTouched(const CDFRwardItemView& card) { m_TipView->ShowTips(card.GetTipPosition()); }

void CDFRewardsPopup::OnStartBtnClicked()
{
    PopupManager::Instance().ClearAllPopup();
    OnClose(ScheduleHooks::LeadToWorldLevel);
}
