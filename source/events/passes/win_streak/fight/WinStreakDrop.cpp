/*
 * Animates the last change of a win streak on a tag beside the level popups. OnInit turns the
 * phase's rows into a list of stages, finds the one that the old win count belongs to and draws it
 * at rest. OnShow then starts Play, which goes from the old count to the new one win by win, or
 * drains the bar first if the count fell. m_CurrentAniWinCount, m_stage and m_Progress hold what
 * is on screen, while m_CurrentWinCount is the goal.
 */
#include "events/passes/win_streak/fight/WinStreakDrop.h"

#include "engine/animation/Animator.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "events/passes/win_streak/WinStreakCakePopup.h"
#include "events/passes/win_streak/WinStreakIceCreamPopup.h"
#include "events/passes/win_streak/WinStreakMusicFestivalPopup.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(ZQ_ActFightDrop_Cake);
REGISTER_COMPONENT(ZQ_ActFightDrop_Icecream);
REGISTER_COMPONENT(ZQ_ActFightDrop_Music);

// ---- the three

ZQ_ActFightDrop_Cake::ZQ_ActFightDrop_Cake()
    : WinStreakDrop({.type = WinStreakDataManager::Cake,
                     .picture = "Assets/Duviriz/Act_WinStreakCake/fight/dp_cake_{0}.png",
                     .levelUp = "activityicon_ddg_up",
                     .noRows = "叠蛋糕活动配置数据为空",
                     .pictures = 6,
                     .open = [] { WinStreakCakePopup::ShowPopupFromLevel(); }})
{
}

ZQ_ActFightDrop_Icecream::ZQ_ActFightDrop_Icecream()
    : WinStreakDrop({.type = WinStreakDataManager::IceCream,
                     .picture = "Assets/Duviriz/Act_WinStreakIceCream/fight/bql_{0}.png",
                     .levelUp = "activityicon_bql_up",
                     .pictures = 3,
                     .open = [] { WinStreakIceCreamPopup::ShowPopupFromLevel(); }})
{
}

ZQ_ActFightDrop_Music::ZQ_ActFightDrop_Music()
    : WinStreakDrop({.type = WinStreakDataManager::Music,
                     .picture = "Assets/Duviriz/Act_WinStreakMusicFestival/fight/music{0}_d.png",
                     .light = "Assets/Duviriz/Act_WinStreakMusicFestival/fight/music{0}_l.png",
                     .levelUp = "activityicon_up",
                     .noRows = "音乐节活动配置数据为空",
                     .pictures = 4,
                     .staysFull = true,
                     .open = [] { WinStreakMusicFestivalPopup::ShowPopupFromLevel(); }})
{
}

// ---- filling the tag

void WinStreakDrop::Bind(Binder& b)
{
    b.Node("time/time_text", m_time);
    b.Node("Slider/Mask", m_mask);
    b.Node("Slider/Text", m_count);
    b.Optional("Slider/gift", m_gift);
    b.Node("icon", m_icon);
    b.Animation("icon", m_look.levelUp);
    b.Button("bg",
             [this] {
                 // Beside a popup of another entry type, a tap does nothing.
                 if (m_EntryType == ZQ_ActFightDropEntryType::PopLevel) m_look.open();
             },
             {.scale = false});
}

Task<> WinStreakDrop::OnInit()
{
    BindNodeAndEvent(*this, GetNode());
    co_await NextFrame();
    WinStreakDataManager& streaks = WinStreakDataManager::Instance();
    const int wins = streaks.WinCount(m_look.type);
    const bool isResult = m_EntryType != ZQ_ActFightDropEntryType::PopLevel;
    // Before a level nothing has changed, so both counts are the same and Play finds nothing to
    // animate.
    const auto result = isResult
                            ? streaks.TakeLastResult(m_look.type)
                            : WinStreakDataManager::Result{streaks.GetCurrentActivityPhase(m_look.type), wins, wins};
    FindStages(result.phase);
    if (m_stages.empty()) throw std::runtime_error(m_look.noRows);
    m_CurrentAniWinCount = result.before;
    m_CurrentWinCount = result.after;
    // Begin at the first stage that wasn't complete, or else at the last reward. Where no phase follows, a finished streak rests at the
    // picture after it; but a further win completes that reward once more, unless each win is paid anyway.
    const bool restsAtLastPicture = !m_stages.back().isNextPhase && (PaysEachWin() || result.after <= result.before);
    // With rewards at 3 and 5 wins and no later phase, the stages end at 3, 5 and 5. A cake
    // resting at 5 wins goes on to index 2, but one that rises from 5 to 6 stops at index 1, so
    // that LevelUp can run again.
    const std::size_t last = restsAtLastPicture ? m_stages.size() - 1 : LastReward();
    while (m_stage < last && result.before >= Current().wins) m_stage++;
    ShowStage();
    ShowBar(Full(result.before));
    OnUpdate(0);
}

// The rewards of the phase, and then the first one of the next phase, or the last picture.
void WinStreakDrop::FindStages(int phase)
{
    const WinStreakDataManager& streaks = WinStreakDataManager::Instance();
    const auto& all = streaks.GetActivityData(m_look.type);
    // The rows must come in rising order of phase, since the first row of a later phase ends the
    // search. Pictures are numbered on through the phases: after three rows of earlier phases,
    // this one begins at picture 3.
    for (const WinStreakConfig* row : all)
    {
        const int picture =
            static_cast<int>(m_stages.size()) +
            static_cast<int>(std::ranges::count_if(all, [=](auto* other) { return other->phase < phase; }));
        if (row->phase == phase) m_stages.push_back({row->level, picture, row});
        if (row->phase > phase) return m_stages.push_back({row->level, picture, row, true});
    }
    // Reached when no later phase follows. The added stage repeats the last reward's pointer, by
    // which LevelUp recognises it.
    if (!m_stages.empty())
        m_stages.push_back({m_stages.back().wins, m_stages.back().picture + 1, m_stages.back().reward});
}

// Measured from zero wins, not from the previous reward: with rewards at 3 and 5, three wins fill
// 3/5 of the second bar. A surplus of wins still gives 1.
float WinStreakDrop::Full(int wins) const
{
    return Clamp01(static_cast<float>(wins) / static_cast<float>(Current().wins));
}

void WinStreakDrop::ShowStage()
{
    ShowPicture("icon/ani/bql_0", Current().picture);
    ShowCount();
    if (!m_gift) return;
    m_gift->SetActive(!Current().reward->IsAwardObtained());
    m_gift->Get<Image>()->SetSprite(Sprite::Load(WinStreakCakePopup::BoxSprite(*Current().reward)));
}

void WinStreakDrop::ShowPicture(const std::string& node, int number)
{
    const bool isLit = *m_look.light;
    // The cap holds higher numbers at the last drawing: with 4 pictures, a lit look turns 0 into
    // 1, and both 3 and 4 into 4.
    const int shown = std::min(isLit ? number + 1 : number, m_look.pictures); // a lit one numbers the phases from 1
    GetNode().Find(node)->Get<Image>()->SetSprite(Sprite::Load(Format(m_look.picture, shown)));
    if (isLit) GetNode().Find(node + "/icon")->Get<Image>()->SetSprite(Sprite::Load(Format(m_look.light, shown)));
}

void WinStreakDrop::ShowCount()
{
    // The shown count stops at the goal, so 6 wins against 5 read 5/5.
    m_count->SetText(Format("{0}/{1}", std::min(m_CurrentAniWinCount, Current().wins), Current().wins));
}

void WinStreakDrop::ShowBar(float full)
{
    constexpr float m_ProgressMax = 90;
    // Kept in step with the drawn width, because MoveBar starts from this value.
    m_Progress = full;
    m_mask->SetSize({m_ProgressMax * full, m_mask->Size().y});
    if (*m_look.light) GetNode().Find("icon/ani/bql_0/icon")->Get<Image>()->SetFill(full);
}

void WinStreakDrop::OnUpdate(float)
{
    m_time->SetText(ZQTimeSystem::TimeSpanFormat(std::max<std::int64_t>(0, m_ActConfig->GetLeftCountDownTime())));
}

// ---- the last result

void WinStreakDrop::OnShow()
{
    ZQ_ActFightDrop::OnShow();
    // Not awaited, so the animation runs on after OnShow has returned.
    Play();
}

Task<> WinStreakDrop::Play()
{
    if (m_CurrentWinCount < m_CurrentAniWinCount)
    {
        co_await MoveBar(0);
        m_CurrentAniWinCount = 0;
        // After a loss the ice cream falls back to its first stage. The others keep the reward
        // they were working towards, and leave just the extra picture behind the last reward.
        m_stage = PaysEachWin() ? 0 : std::min(m_stage, LastReward());
        ShowStage();
    }
    constexpr float OntoTheNextStage = 2;
    while (m_CurrentAniWinCount < m_CurrentWinCount)
    {
        co_await MoveBar(Full(m_CurrentAniWinCount + 1));
        m_CurrentAniWinCount++;
        ShowCount();
        // On the final stage there is nothing left to rise to, so further wins only raise the
        // count.
        if (m_CurrentAniWinCount < Current().wins || m_stage + 1 == m_stages.size()) continue;
        co_await LevelUp();
        if (m_look.staysFull) co_return;
        // The new bar starts empty and fills up to the total so far. After a change of phase both
        // counts are 0, so the bar stays empty and the loop ends.
        co_await MoveBar(Full(m_CurrentAniWinCount), PaysEachWin() ? OntoTheNextStage : 1);
    }
}

Task<> WinStreakDrop::MoveBar(float full, float perSecond)
{
    // The exact comparison does end, because min and max return the target itself once a step
    // would pass it.
    while (m_Progress != full)
    {
        co_await NextFrame();
        const float step = perSecond * Clock::Delta();
        ShowBar(m_Progress < full ? std::min(full, m_Progress + step) : std::max(full, m_Progress - step));
    }
}

Task<> WinStreakDrop::LevelUp()
{
    const Stage& next = m_stages[m_stage + 1];
    // The next picture waits on the second node for the animation to reveal it, and is then put on
    // the first node, where the tag rests.
    ShowPicture("icon/ani/bql_1", next.picture);
    // Not awaited, so that its delay runs alongside the animation.
    if (m_look.staysFull) PlayPhaseSound();
    co_await ZQAnimatorExt::PlayAsync(*m_icon, m_look.levelUp);
    if (m_look.staysFull) co_return ShowPicture("icon/ani/bql_0", next.picture);
    // Has to be worked out before m_stage moves on, as Current() changes with it. Behind the last
    // reward the bar stays full instead of starting again.
    const bool isLast = next.reward == Current().reward;
    m_stage++;
    if (next.isNextPhase) m_CurrentAniWinCount = m_CurrentWinCount = 0;
    ShowStage();
    if (!isLast) ShowBar(0);
}

Task<> WinStreakDrop::PlayPhaseSound()
{
    constexpr float SecondsUntilItLights = 0.45f;
    co_await Seconds(SecondsUntilItLights);
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::MilestoneFirstReached);
}
