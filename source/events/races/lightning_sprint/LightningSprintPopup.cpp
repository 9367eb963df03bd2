#include "events/races/lightning_sprint/LightningSprintPopup.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/animation/Tween.h"
#include "events/races/screens/RaceFloatItem.h"
#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "popups/rewards/ZQGiftBoxRewardView.h"
#include "popups/schedule/PopupManager.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/language/ZQUILangText.h"

REGISTER_DIALOG(LightningSprintTips);
REGISTER_DIALOG(LightningSprintPopup);
REGISTER_DIALOG(LightningSprintMainPage);

namespace
{
constexpr int StartGiftTitle = 9303306;

std::string Translated(int textId) { return ZQLanguageManager::Instance().GetLanString(textId); }

void Report(const char* action) { QTRPro_SGameEvent::SendEvent_Activity("lightning_dash", action, "1"); }
} // namespace

Task<> LightningSprintTips::ShowTips() { co_await ZQUIDialogManager::ShowDialog<LightningSprintTips>(Data()); }

// ---- the invitation

Task<> LightningSprintPopup::Show() { co_await Open<LightningSprintPopup>(LightningSprintManager::RowName); }

void LightningSprintPopup::Bind(Binder& b)
{
    PopupBase::Bind(b);
    b.Node("Bg/timeLimited/time_text", _countDownText);
    b.Button("Bg/btn_start", this, &LightningSprintPopup::OnGoBtnClicked);
}

void LightningSprintPopup::OnDataAssigned() { CountDownOn(*_countDownText); }

void LightningSprintPopup::OnShow()
{
    PopupBase::OnShow();
    RaceFloatItem::ClearRedDot(TheSprint());
    Report("expo");
}

void LightningSprintPopup::OnGoBtnClicked()
{
    PopupManager::Instance().ClearAllPopup();
    OnClose();
    Start();
}

// The gift comes with the start of a race, and in one step with it.
Task<> LightningSprintPopup::Start()
{
    constexpr int GiftMinutes = 15;
    if (!TheSprint().LightningSprintOpened())
    {
        TheSprint().SetLightningSprintOpened(true);
        TheSprint().StartLocalRank();
        co_await CommonRewardDialog::ShowPropsReward({{Props::Item::UnlimitedEnergyOneMinute, GiftMinutes}},
                                                     {.title = Translated(StartGiftTitle)});
    }
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
    co_await LightningSprintMainPage::Show();
}

// ---- the leaderboard

Task<> LightningSprintMainPage::Show(Action<> completeCallback)
{
    co_await Open<LightningSprintMainPage>(LightningSprintManager::RowName, std::move(completeCallback));
}

Task<> LightningSprintMainPage::SetStage()
{
    constexpr int SomeLightnings = 30;
    TheSprint().OpenToAll();
    TheSprint().SetLightningSprintOpened(true);
    TheSprint().StartLocalRank();
    TheSprint().IncreaseUserLightning(SomeLightnings);
    TheSprint().CatchUp();
    co_return;
}

void LightningSprintMainPage::HideSample()
{
    ZQUIDialogManager::CloseDialog<LightningSprintMainPage>();
    TheSprint().ResetData(); // or the next visit of the map would settle it
}

void LightningSprintMainPage::Bind(Binder& b)
{
    PopupBase::Bind(b);
    b.Node("Bg/timeLimited/time_text", _countDownText);
    b.Node("Bg/btn_play", _btnPlay);
    b.Node("Bg/description", _descriptionText);
    b.Node("Bg/failed_text", _failedText);
    b.Node("Bg/content", content);
    b.Button("Bg/btn_play", [this] { OpenActivityLevelPopup(); });
    b.Button("Bg/btn_descri", [] { LightningSprintTips::ShowTips(); });
    b.TouchMask("", [] { ZQCommonRewardTips::HideTips(); });
}

void LightningSprintMainPage::OnStart()
{
    PopupBase::OnStart();
    _descriptionText->SetActive(false);
    for (const ZQLocRankDataAI& row : TheSprint().RowsAsLastSeen())
    {
        Node* node = content->Child(std::to_string(_userItems.size() + 1));
        if (!node) break;
        auto* item = node->Get<RankingUserItem>();
        item->SetRace(TheSprint(), [](RankingUserItem* tapped) {
            ZQCommonRewardTips::ShowRewardTips(ZQCommonRewardTips::ArrowPosition::LowerLeft,
                                               tapped->GiftBoxTransform().Position().xy(),
                                               tapped->Reward()->GetRewardData());
        });
        item->UpdateView(row);
        _userItems.push_back(item);
        item->SetRank(static_cast<int>(_userItems.size()));
        if (row.IsPlayer) _playerItem = item;
    }
    if (_playerItem) _playerItem->GetNode().SetLastSibling();
}

bool LightningSprintMainPage::IsOver() const
{
    return (Config() && !Config()->IsAvailable()) || TheSprint().GetCurrentRankState() != ZQLocRankState::Running;
}

void LightningSprintMainPage::OnDataAssigned()
{
    if (IsOver()) return UpdateActivityEndView();
    CountDownOn(*_countDownText, [this] {
        TheSprint().SetRankCompleted();
        if (m_update.IsOver()) m_update = UpdateView();
    });
}

void LightningSprintMainPage::UpdateActivityEndView()
{
    _btnPlay->SetActive(false);
    _countDownText->OnSetLanCfgId(OverText);
    const int rank = TheSprint().GetCurrentUserRanking();
    _descriptionText->SetActive(rank == 1);
    _failedText->SetActive(rank > TheSprint().RankingRewardThreshold());
}

void LightningSprintMainPage::OnShow()
{
    PopupBase::OnShow();
    RaceFloatItem::ClearRedDot(TheSprint());
}

void LightningSprintMainPage::OnShowed()
{
    PopupBase::OnShowed();
    if (!m_isUpToDate && m_update.IsOver()) m_update = UpdateView();
}

void LightningSprintMainPage::OnRemoved()
{
    PopupBase::OnRemoved();
    m_update.End();
}

Task<> LightningSprintMainPage::UpdateView()
{
    m_isUpToDate = true;
    co_await ShowRankChange();
    if (IsOver())
    {
        UpdateActivityEndView();
        co_await ProcessUserRankingReward();
    }
    if (!TheSprint().NeedShowGuidePopup()) co_return;
    TheSprint().SetShowGuidePopup(false);
    LightningSprintTips::ShowTips();
}

Task<> LightningSprintMainPage::ShowRankChange()
{
    constexpr float LiftSeconds = 0.3f, SlideSeconds = 0.5f, LiftedScale = 1.06f;
    const auto player = TheSprint().GetPlayerRankData();
    if (!player || !_playerItem) co_return;
    const InputBlock block;
    const int from = TheSprint().GetLastUserRank(), to = player->Rank;
    TheSprint().UpdateLastUserRank(to);
    _playerItem->UpdateView(*player);
    if (from == to) co_return;

    std::vector<Vec2> slots;
    for (const RankingUserItem* item : _userItems) slots.push_back(item->GetNode().At());
    const auto place = [](int rank) { return static_cast<std::size_t>(rank - 1); };
    if (place(std::max(from, to)) >= slots.size()) co_return;
    _playerItem->SetRank(from);
    Node& row = _playerItem->GetNode();
    const Vec2 scale = row.Scale();
    Tween(row).Then(ScaleTo(row, scale * LiftedScale), LiftSeconds, Ease::InOutQuart);
    co_await Seconds(LiftSeconds);

    std::erase(_userItems, _playerItem);
    _userItems.insert(_userItems.begin() + to - 1, _playerItem);
    for (std::size_t i = 0; i < _userItems.size(); i++)
    {
        Node& node = _userItems[i]->GetNode();
        Tween(node).Then(SlideTo(node, slots[i]), SlideSeconds, Ease::InOutQuart);
        _userItems[i]->SetRank(static_cast<int>(i) + 1);
    }
    co_await Seconds(SlideSeconds);
    Tween(row).Then(ScaleTo(row, scale), LiftSeconds);
}

Task<> LightningSprintMainPage::ProcessUserRankingReward()
{
    const GiftBoxParam gift = _playerItem ? _playerItem->Gift() : GiftBoxParam();
    if (const auto receipt = TheSprint().Settle())
    {
        QTRPro_SGameEvent::SendEvent_ResourceGet(QTRParam::Get::LightningSprint, receipt->Reward());
        Report("get_resource");
        co_await ZQGiftBoxRewardView::ShowRewardAnimation(gift, *receipt, {.title = GiftBoxOptions::YourReward()});
    }
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
}
