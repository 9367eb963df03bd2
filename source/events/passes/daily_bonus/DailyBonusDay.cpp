/*
 * Draws one day of the calendar as claimed, current or still to come. Show sets up the whole cell;
 * when today's bonus is collected, the popup calls ShowTaken to change it in place.
 */
#include "events/passes/daily_bonus/DailyBonusDay.h"

#include "engine/animation/Animator.h"
#include "events/passes/daily_bonus/DailyBonus.h"
#include "player/rewards/ZQRewardHelper.h"
#include "popups/rewards/ZQRewardItem.h"
#include "ui/binding/Binder.h"
#include "ui/dialogs/ZQUIDialog.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(DailyBonusDay);

void DailyBonusDay::Bind(Binder& b)
{
    b.Node("", m_animator);
    b.Animation("", ID_ANIMATION);
    b.Node("light", m_light);
    b.Node("get", m_get);
    b.Node("card", m_card);
    b.Node("card/text", m_label);
    b.Node("rewards", m_rewards);
    b.Node("item", m_itemPrefab);
}

void DailyBonusDay::Show(int day, int today)
{
    constexpr int TodayText = 9100062, DayText = 9100063;
    // Nothing else here binds the cell, so this has to come before the first use of its nodes.
    BindNodeAndEvent(*this, GetNode());
    m_label->OnSetLanCfgId(day == today ? TodayText : DayText);
    // The text for other days takes the day's number; today's stands without one.
    if (day != today) m_label->OnSetText(day);
    ShowRewards(day);
    m_light->SetActive(day == today);
    m_get->SetActive(false);
    if (day == today) m_animator->Play(ID_ANIMATION);
    // Comes last, as it reverses the light and the mark set above. With today at 3, days 1 and 2
    // are claimed, 3 is lit and 4 to 7 are plain.
    if (day < today) ShowClaimed();
}

void DailyBonusDay::ShowRewards(int day)
{
    const DailyAwardConfig* award = DailyBonus::AwardOf(day);
    if (!award) return;
    for (const RewardObject& reward : ZQRewardHelper::BuildRewardList(award->GetRewardData()))
    {
        // Cells are added and none removed, so a second Show on the same day would double the
        // rewards.
        ZQRewardItem& cell = ZQUIDialog::Instantiate(*m_itemPrefab, m_rewards);
        cell.GetNode().SetActive(true);
        cell.SetReward(reward);
    }
}

void DailyBonusDay::ShowClaimed()
{
    m_get->SetActive(true);
    m_light->SetActive(false);
    m_card->SetActive(false);
}

void DailyBonusDay::ShowTaken()
{
    ShowClaimed();
    // Hides what lies below the mark, while the mark itself stays on.
    for (Node* mark : m_get->Children()) mark->SetActive(false);
}
