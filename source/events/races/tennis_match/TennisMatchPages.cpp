/*
 * Holds the dialogs of the tennis match and the strip that shows what a win is worth. The
 * invitation marks the user as started and goes on to the level popup, while the leaderboard page
 * builds on RacePage. The strip works from two values in the manager, the current level and the
 * level it showed last. On start the page puts the cursor at the last one, and a view update then
 * slides it to the current one and remembers that.
 */
#include "events/races/tennis_match/TennisMatchPages.h"

#include "engine/animation/Tween.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/language/ZQUILangText.h"

REGISTER_DIALOG(TennisMatchTips);
REGISTER_DIALOG(TennisMatchPopup);
REGISTER_DIALOG(TennisMatchMainPage);
REGISTER_COMPONENT(TennisMatchBoardAniNode);

using Sound = Enum_CD11_Sounds_gt;

// ---- the invitation

Task<> TennisMatchPopup::Show() { co_await Open<TennisMatchPopup>(TennisMatchManager::RowName); }

void TennisMatchPopup::Bind(Binder& b)
{
    PopupBase::Bind(b);
    b.Node("Bg/timeLimited/time_text", m_timeText);
    b.Button("Bg/btn_start", this, &TennisMatchPopup::OnGoBtnClicked);
    b.Button("Bg/btn_descri", [] { TennisMatchTips::ShowTips(); });
}

void TennisMatchPopup::OnDataAssigned() { CountDownOn(*m_timeText); }

void TennisMatchPopup::OnGoBtnClicked()
{
    // CreatePopup in the plugin reads this flag: once it is set, and while the match is open, the
    // leaderboard takes the place of this invitation.
    TheMatch().SetUserStartTennisMatch(true);
    OpenActivityLevelPopup();
}

// ---- what a win is worth

void TennisMatchBoardAniNode::Bind(Binder& b)
{
    b.Node("cursor", m_cursor);
    b.Node("content", m_content);
    b.Node("window", m_window);
}

const Node* TennisMatchBoardAniNode::StepOf(int level) const { return m_content->Child(std::to_string(level)); }

void TennisMatchBoardAniNode::PlaceCursor(float x)
{
    m_cursor->SetAt({x, m_cursor->At().y});
    UpdateRectMask();
}

// The lit strip shows only below the cursor: it lies in a window, and stands still while that moves.
void TennisMatchBoardAniNode::UpdateRectMask()
{
    const float x = m_cursor->At().x;
    m_window->SetAt({x, m_window->At().y});
    // The children move against their window, so the two offsets cancel out: with the cursor at
    // 120 the window lies at 120 and the strip at -120 inside it, which is 0 again.
    for (Node* lit : m_window->Children()) lit->SetAt({-x, lit->At().y});
}

void TennisMatchBoardAniNode::InitView()
{
    // A level without a step leaves the cursor where it is.
    if (const Node* step = StepOf(TheMatch().GetLastMainPageUserLevel())) PlaceCursor(step->At().x);
}

void TennisMatchBoardAniNode::CheckBoardAnimation()
{
    constexpr float SecondsPerPixel = 0.005f, LeastSeconds = 0.3f;
    // Starts from the level shown last, so this has to come before UpdateLastMainPageUserLevel
    // overwrites that level.
    InitView();
    const int level = TheMatch().GetUserLevel();
    const Node* step = StepOf(level);
    if (level == TheMatch().GetLastMainPageUserLevel()) return;
    TheMatch().UpdateLastMainPageUserLevel(level);
    // The level is remembered by now even if the board has no step for it; only the slide is left
    // out.
    if (!step) return;
    ZQKitchenSoundsManager::Play(Sound::TennisScoreChange);
    // Long ways take longer, but short ones don't flash by: 200 pixels take 1 second, 40 would
    // take 0.2 and get 0.3.
    const float seconds = std::max(LeastSeconds, SecondsPerPixel * std::abs(step->At().x - m_cursor->At().x));
    Tween(*m_cursor)
        .Then(SlideTo(*m_cursor, {step->At().x, m_cursor->At().y}), seconds, Ease::InOutQuart)
        .OnStep([this] { UpdateRectMask(); });
}

// ---- the leaderboard

TennisMatchMainPage::TennisMatchMainPage()
    : RacePage(TheMatch(), {.activity = "tennis_battle",
                            .source = QTRParam::Get::TennisMatch,
                            .comesIn = "act_pop_in",
                            .lonePropFlies = true})
{
}

Task<> TennisMatchMainPage::Show(Action<> completeCallback)
{
    co_await Open<TennisMatchMainPage>(TennisMatchManager::RowName, std::move(completeCallback));
}

Task<> TennisMatchMainPage::SetStage()
{
    TheMatch().OpenToAll();
    TheMatch().SetUserStartTennisMatch(true);
    for (int win = 0; win < 3; win++) TheMatch().IncreaseUserScore(0);
    TheMatch().CatchUp();
    co_return;
}

void TennisMatchMainPage::HideSample()
{
    ZQUIDialogManager::CloseDialog<TennisMatchMainPage>();
    TheMatch().ResetData(); // or the next visit of the map would settle it
}

void TennisMatchMainPage::Bind(Binder& b)
{
    RacePage::Bind(b);
    b.Node("Bg/board_light", m_strip);
}

void TennisMatchMainPage::OnStart()
{
    RacePage::OnStart();
    m_strip->InitView();
}

void TennisMatchMainPage::OnRankChange(bool isClimb)
{
    ZQKitchenSoundsManager::Play(isClimb ? Sound::TennisRankUp : Sound::TennisRankDown);
}
