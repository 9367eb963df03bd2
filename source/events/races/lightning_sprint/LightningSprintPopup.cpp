/*
 * Leads the player from the invitation through the sprint to its result. The start button closes
 * the invitation, and Start opens the race, gives the gift, refreshes the map's icons and shows
 * the leaderboard. That page stays in play while the rank state is Running, then swaps its play
 * button for the closing view. Both dialogs work on the one shared manager, so the race goes on
 * when they are closed.
 */
#include "events/races/lightning_sprint/LightningSprintPopup.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/drawing/Screen.h"
#include "engine/ui/Canvas.h"
#include "events/races/screens/RaceFloatItem.h"
#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "popups/schedule/PopupManager.h"
#include "ui/language/TimeSpanText.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/language/ZQUILangText.h"

REGISTER_DIALOG(LightningSprintTips);
REGISTER_DIALOG(LightningSprintPopup);
REGISTER_DIALOG(LightningSprintMainPage);

namespace
{
constexpr int StartGiftTitle = 9303306, GiftMinutes = 15;
constexpr const char* Activity = "lightning_dash";
} // namespace

// ---- the invitation

Task<> LightningSprintPopup::Show() { co_await Open<LightningSprintPopup>(LightningSprintManager::RowName); }

void LightningSprintPopup::Bind(Binder& b)
{
    PopupBase::Bind(b);
    b.Node("Bg/timeLimited/time_text", _countDownText);
    b.Node("Bg/btn_start/unlimited/Text", _giftText);
    b.Button("Bg/btn_start", this, &LightningSprintPopup::OnGoBtnClicked);
}

void LightningSprintPopup::OnDataAssigned()
{
    CountDownOn(*_countDownText);
    // Uses the same constant as the gift in Start, so the promised minutes match the given ones.
    _giftText->SetText(TimeSpanText::OfMinutes(GiftMinutes, TimeSpanText::Hours::Whole));
}

void LightningSprintPopup::OnShow()
{
    PopupBase::OnShow();
    // Seeing the invitation is enough to clear the icon's red dot; the player needn't join.
    RaceFloatItem::ClearRedDot(TheSprint());
    QTRPro_SGameEvent::SendEvent_Activity(Activity, "expo", 1);
}

void LightningSprintPopup::OnGoBtnClicked()
{
    PopupManager::Instance().ClearAllPopup();
    OnClose();
    // Not awaited: the invitation closes while the start goes on by itself.
    Start();
}

// The gift comes in one step with the start of a race.
Task<> LightningSprintPopup::Start()
{
    // A sprint that is already open keeps its board and its clock.
    if (!TheSprint().LightningSprintOpened())
    {
        TheSprint().SetLightningSprintOpened(true);
        TheSprint().StartLocalRank();
    }
    // The item is worth one minute, so its count is the number of minutes. The leaderboard waits
    // until this dialog's task is done.
    co_await CommonRewardDialog::ShowPropsReward({{Props::Item::UnlimitedEnergyOneMinute, GiftMinutes}},
                                                 {.title = ZQLanguageManager::Instance().GetLanString(StartGiftTitle)});
    // Sent after the race has opened, so that the map's icons can show it as joined.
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
    // The start comes before the lightnings, since IncreaseUserLightning ignores them while
    // SecondsLeft is 0, as it is without an open time.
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

LightningSprintMainPage::LightningSprintMainPage()
    : RacePage(TheSprint(), {.activity = Activity,
                             .source = QTRParam::Get::LightningSprint,
                             .bar = nullptr,
                             .gifts = nullptr,
                             .board = "Bg/content",
                             .reportsVisits = false,
                             .prizeAction = "get_resource",
                             .prizeStage = 1,
                             .comesIn = "pop_main_in",
                             .waits = "pop_main_st"})
{
}

void LightningSprintMainPage::Bind(Binder& b)
{
    RacePage::Bind(b);
    b.Node("Bg/btn_play", _btnPlay);
    b.Node("Bg/description", _descriptionText);
    b.Animation("", "pop_main_st");
    b.Button("Bg/btn_play", [this] { LeadToLevel(*this, TakeClosedCallback()); });
}

void LightningSprintMainPage::OnStart()
{
    RacePage::OnStart();
    _descriptionText->SetActive(false);
    FitToScreen();
}

void LightningSprintMainPage::OnUpdateDialog(float seconds)
{
    RacePage::OnUpdateDialog(seconds);
    // Repeated with the updates, so that a change of the screen's shape takes effect while the
    // page is open.
    FitToScreen();
}

// On a tablet it is so large that the five rows fill it.
void LightningSprintMainPage::FitToScreen() const
{
    constexpr float Tablet = 4 / 3.0f, MostlyByWidth = 0.4f;
    // An aspect of 1.33 or less takes the match of 0.4, while a wider screen such as 1.78 fits the
    // whole design.
    GetCanvas()->SetMatch(Screen::Aspect() <= Tablet ? MostlyByWidth : Canvas::WholeDesign);
}

bool LightningSprintMainPage::IsOver() const
{
    // The half hour can run out while the schedule's row is still available, so the base's answer
    // alone wouldn't do.
    return RacePage::IsOver() || TheSprint().GetCurrentRankState() != ZQLocRankState::Running;
}

// Without the server's word the half hour isn't over yet.
void LightningSprintMainPage::OnTimeUp()
{
    // Does nothing without valid network time, which is why IsOver is asked afterwards instead of
    // showing the end at once.
    TheSprint().SetRankCompleted();
    if (IsOver()) ShowEnd();
}

void LightningSprintMainPage::ShowEnd()
{
    RacePage::ShowEnd();
    ShowWhetherPaid();
    // Further levels can't add to a finished sprint, so the way to them is hidden.
    _btnPlay->SetActive(false);
    // The closing text is for the winner alone; from second place down it stays hidden.
    _descriptionText->SetActive(TheSprint().GetCurrentUserRanking() == 1);
}
