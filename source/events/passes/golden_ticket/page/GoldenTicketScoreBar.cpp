/*
 * Animates the score bar from the last level it has shown to the current one, then to the score
 * within that level. Each level passed is a separate fill that ends by recording the level in the
 * pass, and this record is both the loop's progress and the starting point of the next visit. The
 * steps run strictly one after another, as each awaits its bar movement.
 */
#include "events/passes/golden_ticket/page/GoldenTicketScoreBar.h"

#include "engine/animation/Tween.h"
#include "engine/base/Format.h"
#include "engine/ui/Text.h"
#include "events/passes/golden_ticket/GoldenTicketManager.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/Binder.h"
#include "ui/widgets/ZQTweenProgressBar.h"

REGISTER_COMPONENT(GoldenTicketScoreBar);

namespace
{
constexpr float Full = 100, FillSeconds = 0.5f;
} // namespace

void GoldenTicketScoreBar::Bind(Binder& b)
{
    b.Node("bar", m_progressScore);
    b.Node("bar/text_progress", m_progressScoreText);
    b.Node("dot", m_dot);
    b.Node("dot/normal", m_dotNormal);
    b.Node("dot/normal/time_number", m_userLevel);
    b.Node("dot/box", m_dotBox);
}

Task<> GoldenTicketScoreBar::UpdateScoreView()
{
    const InputBlock block;
    // PassLevel raises the last level by one each time, which ends the loop. From 2 to 4 the bar
    // fills twice, for levels 3 and 4.
    const int reached = ThePass().GetCurrentActLevel();
    while (ThePass().GetLastLevel() < reached) co_await PassLevel(ThePass().GetLastLevel() + 1);

    const int level = ThePass().GetLastLevel();
    ShowGoal(level);
    const int needed = ThePass().GetRewardTargetScoreByLevel(ThePass().GetNextScoreLevel());
    // The score beyond the reached level, less what the gift boxes already obtained have cost.
    // With a score of 1250, a level total of 1000 and one box at 100, 150 remain.
    const int gained = ThePass().GetCurrentUserScore() - ThePass().GetTotalScoreByLevel(level) -
                       ThePass().GetFinalRewardObtainedCount() * GoldenTicketManager::GIFT_BOX_COST;
    ShowScore(gained, needed);
    // The text may read 150/100, but the bar stops at full. If nothing is needed it is full as
    // well, without a division by zero.
    const float way = needed > 0 ? static_cast<float>(gained) / static_cast<float>(needed) : 1;
    co_await MoveTo(Full * std::min(way, 1.0f));
}

Task<> GoldenTicketScoreBar::PassLevel(int level)
{
    ShowGoal(level - 1);
    co_await MoveTo(Full);
    ShowScore(ThePass().GetRewardTargetScoreByLevel(level - 1), ThePass().GetRewardTargetScoreByLevel(level));
    Pulse(m_progressScoreText->GetNode());
    Pulse(*m_dot);
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::LevelNewItemUnlocked);
    // Recorded only after the fill, so a level whose animation was cut short is shown again next
    // time.
    ThePass().UpdateLastLevel(level);
    m_progressScore->SetPercent(0);
    co_await EndOfFrame();
}

void GoldenTicketScoreBar::ShowGoal(int reachedLevel)
{
    // The dot names the level being worked towards: after level 3 it shows 4. Once the last level
    // is reached, the box replaces the number.
    const bool hasLevelsLeft = reachedLevel < GoldenTicketManager::ActMaxLevel;
    m_dotNormal->SetActive(hasLevelsLeft);
    m_dotBox->SetActive(!hasLevelsLeft);
    m_userLevel->SetText(std::to_string(reachedLevel + 1));
}

void GoldenTicketScoreBar::ShowScore(int gained, int needed)
{
    m_progressScoreText->SetText(Format("{0}/{1}", gained, needed));
}

Task<> GoldenTicketScoreBar::MoveTo(float percent)
{
    // Turns the bar's callback into something to await. The callback holds its own copy, which
    // signals the same completion.
    const Completion<bool> arrived;
    m_progressScore->SetPercentWithDuration(percent, FillSeconds, [arrived] { arrived.Set(true); }, Ease::InOutQuart);
    co_await arrived;
}

void GoldenTicketScoreBar::Pulse(Node& node)
{
    constexpr float Seconds = 0.2f, Largest = 1.2f;
    // Not awaited: its 0.4 seconds run alongside the next fill.
    Tween(*this).Then(ScaleTo(node, Largest), Seconds, Ease::InQuad).Then(ScaleTo(node, 1), Seconds, Ease::InQuad);
}
