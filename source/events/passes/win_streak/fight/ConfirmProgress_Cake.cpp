/*
 * Draws the cake streak as a bar with gifts, to show what leaving the level would cost. Init
 * places the gifts by level and starts Drain, which empties the bar over and over.
 */
#include "events/passes/win_streak/fight/ConfirmProgress_Cake.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "events/passes/win_streak/WinStreakCakePopup.h"

REGISTER_COMPONENT(ConfirmProgress_Cake);
REGISTER_COMPONENT(ConfirmProgress_Music);

void ConfirmProgress_Cake::Bind(Binder& b)
{
    b.Node("Progress/FillArea", m_ProgressArea);
    b.Node("Progress/Pos", m_Pos);
    int number = 0;
    for (Gift& gift : m_gifts)
    {
        const std::string icon = Format("Progress/Gift/Icon_{0}", ++number);
        b.Node(icon, gift.m_Icon);
        b.Node(icon + "/Count", gift.m_Count);
        b.Node(icon + "/tick", gift.m_Tick);
    }
}

void ConfirmProgress_Cake::Init()
{
    constexpr auto Cake = WinStreakDataManager::Cake;
    constexpr float BeforeTheBar = 50;
    ConfirmProgress_Act::Init();
    const WinStreakDataManager& streaks = WinStreakDataManager::Instance();
    const auto rows = streaks.GetPhaseActivityData(Cake, WinStreakDataManager::CurrentPhase);
    // The ticks follow the lowest phase with an unclaimed reward, which may lie behind the current
    // phase that gives the positions.
    const auto unclaimed = streaks.GetPhaseActivityData(Cake, streaks.GetRewardUnObtainedLowestPhase(Cake));
    if (rows.empty()) ZQDebug::LogError("叠蛋糕活动配置数据为空");
    if (rows.size() < m_gifts.size()) return;

    // The last gift shown marks the full width; a gift at half its level sits at half of m_Width3,
    // cut to a whole number.
    const auto top = static_cast<float>(rows[m_gifts.size() - 1]->level);
    for (std::size_t i = 0; i < m_gifts.size(); i++)
    {
        const Gift& gift = m_gifts[i];
        gift.m_Icon->SetAt({std::trunc(m_Width3 * static_cast<float>(rows[i]->level) / top), gift.m_Icon->At().y});
        gift.m_Icon->Get<Image>()->SetSprite(Sprite::Load(WinStreakCakePopup::BoxSprite(*rows[i])));
        gift.m_Count->SetText(std::to_string(rows[i]->level));
        gift.m_Tick->SetActive(unclaimed.size() >= m_gifts.size() && unclaimed[i]->IsAwardObtained());
    }
    Drain(m_Width3 * static_cast<float>(streaks.WinCount(Cake)) / top + BeforeTheBar);
}

void ConfirmProgress_Cake::SetWidth(float width)
{
    m_ProgressArea->SetSize({width, m_ProgressArea->Size().y});
    m_Pos->SetAt({width, m_Pos->At().y});
}

Task<> ConfirmProgress_Cake::Drain(float fullWidth)
{
    constexpr float FullSeconds = 0.5f, EmptySeconds = 3, Speed = 300;
    // Has no end of its own: full for half a second, draining, then empty for three seconds.
    for (;;)
    {
        SetWidth(fullWidth);
        co_await Seconds(FullSeconds);
        for (float width = fullWidth; width > 0; co_await NextFrame())
        {
            // Scaled by frame time, so a width of 450 drains in 1.5 seconds at any frame rate; the
            // lower bound makes the last step land on exactly 0.
            width = std::max(0.f, width - Speed * Clock::Delta());
            SetWidth(width);
        }
        co_await Seconds(EmptySeconds);
    }
}
