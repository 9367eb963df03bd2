// The track of the pass's page: the bar between its two rows of cells, and how it advances.
#include "engine/animation/Tween.h"
#include "engine/ui/ScrollView.h"
#include "events/passes/golden_ticket/GoldenTicketKeys.h"
#include "events/passes/golden_ticket/page/GoldenTicketPage.h"
#include "events/passes/golden_ticket/page/GoldenTicketStep.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/widgets/ZQTweenProgressBar.h"

using namespace GoldenTicketKeys;

// One step of the track: a row's width and the gap to the next. With rows 100 wide and a spacing
// of 20 it is 120.
float GoldenTicketPage::Pitch() const { return m_stepTemplate->Size().x + m_list->spacing; }

// The track joins the first and the last level's middle.
void GoldenTicketPage::PlaceTrack() const
{
    // The bar spans exactly ActMaxLevel pitches from level 0's middle, so PercentPerLevel of the
    // bar is one pitch, and a percentage lands on the dot of its level.
    Node& bar = m_track->GetNode();
    bar.SetAt({MiddleOf(0), bar.At().y});
    bar.SetSize({Pitch() * GoldenTicketManager::ActMaxLevel, bar.Size().y});
    bar.SetSiblingIndex(0);
    // Both values were saved when the track last arrived. The page therefore opens as it was left,
    // and UpdateMainProgress advances from there.
    m_track->SetPercent(Store().ReadFloat(TrackPercent));
    ScrollTo(Store().ReadFloat(TrackPosition));
}

void GoldenTicketPage::ScrollTo(float x) const
{
    Node& content = *m_scrollRect->Content();
    content.SetAt({x, content.At().y});
}

// The middle of a level, within the content.
float GoldenTicketPage::MiddleOf(int level) const
{
    // With left 0, rows 100 wide and a pitch of 120, level 3 lies at 50 + 3 * 120 = 410.
    return m_list->left + m_stepTemplate->Size().x / 2 + static_cast<float>(level) * Pitch();
}

// Brings a level to the middle of the view.
float GoldenTicketPage::ContentXAt(int level) const
{
    // The content moves left to show later levels, hence the minus sign. With a view of 600 and a
    // content of 2000, 1400 are hidden: a middle at 410 gives -110, while one at 200 is clamped to
    // 0. The max keeps the clamp's bounds in order when the content is narrower than the view.
    const float view = m_scrollRect->Viewport()->Size().x, hidden = m_scrollRect->Content()->Size().x - view;
    return -std::clamp(MiddleOf(level) - view / 2, 0.0f, std::max(hidden, 0.0f));
}

float GoldenTicketPage::ReachedPercent()
{
    // The whole levels plus the part of the way to the next. If a level were 5 percent, level 3
    // with 40 of 100 points gained would give 3.4 * 5 = 17. Without a next level, or with nothing
    // needed for it, the part is 0, which also avoids dividing by zero.
    const int level = ThePass().GetCurrentActLevel(), next = ThePass().GetNextScoreLevel();
    const int needed = ThePass().GetRewardTargetScoreByLevel(next);
    const int gained = ThePass().GetCurrentUserScore() - ThePass().GetTotalScoreByLevel(level);
    const float way = next > level && needed > 0 ? static_cast<float>(gained) / static_cast<float>(needed) : 0;
    return (static_cast<float>(level) + way) * PercentPerLevel;
}

Task<> GoldenTicketPage::UpdateMainProgress()
{
    constexpr float SecondsPerLevel = 0.5f, ShortestTime = 1;
    // Held until this coroutine ends, so it covers the slide of the first visit too.
    const InputBlock block;
    // Read before the bar moves, because OnTrackMoved raises the last level on the way. Five new
    // levels take 2.5 seconds; one or none takes the minimum of 1.
    const int last = ThePass().GetMainProgressLastLevel(), current = ThePass().GetCurrentActLevel();
    const float seconds = std::max(static_cast<float>(current - last) * SecondsPerLevel, ShortestTime);
    const float percent = ReachedPercent();
    Node& content = *m_scrollRect->Content();

    ScrollTo(ContentXAt(last));
    // The scroll has the bar's duration and easing, so that both advance together.
    Tween(*this).Then(SlideTo(content, {ContentXAt(current), content.At().y}), seconds, Ease::InOutQuart);
    m_track->OnPercentChangedDelegate = {this, &GoldenTicketPage::OnTrackMoved};
    const Completion<bool> arrived;
    m_track->SetPercentWithDuration(percent, seconds, [arrived] { arrived.Set(true); }, Ease::InOutQuart);
    co_await arrived;
    // Called once more with the exact target, in case the last change reported fell short of it.
    OnTrackMoved(percent);
    m_track->OnPercentChangedDelegate = {};
    // Saved before the slide of the first visit, which moves the content and would otherwise spoil
    // the stored position.
    Store().WriteFloat(TrackPercent, percent);
    Store().WriteFloat(TrackPosition, content.At().x);
    co_await SlideInAtFirstVisit();
}

// Lights each level that the bar has come to.
void GoldenTicketPage::OnTrackMoved(float percent)
{
    // Allows for float rounding, which could leave the bar a hair short of a level's percentage.
    constexpr float Tolerance = 0.01f;
    for (int level = ThePass().GetMainProgressLastLevel() + 1; level <= ThePass().GetCurrentActLevel(); level++)
    {
        if (percent + Tolerance < static_cast<float>(level) * PercentPerLevel) return;
        // Recorded before the steps are lit: their dots and cells read this level to choose their
        // state. It also keeps the level from being lit again at the next change.
        ThePass().UpdateMainProgressLastLevel(level);
        ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::GoldenTicketLevelUp);
        // The list recycles its rows, so the level may have none at the moment. SetLevel gives it
        // the right state once it gets one.
        for (GoldenTicketStep* step : m_scrollRect->Content()->AllBelow<GoldenTicketStep>())
            if (step->Level() == level) step->ShowDotAnimation();
    }
}

// The first time ever, all that can be won passes by.
Task<> GoldenTicketPage::SlideInAtFirstVisit()
{
    if (!Store().ReadBool(FirstVisit, true)) co_return;
    constexpr float Pause = 0.2f, Slide = 1;
    // Cleared before the wait, so that a slide cut short isn't repeated.
    Store().WriteBool(FirstVisit, false);
    Node& content = *m_scrollRect->Content();
    ScrollTo(-content.Size().x);
    Tween(*this).Wait(Pause).Then(SlideTo(content, {0, content.At().y}), Slide, Ease::InQuad);
    // As long as the tween, so the caller's input block lasts until the content is at rest.
    co_await Seconds(Pause + Slide);
}
