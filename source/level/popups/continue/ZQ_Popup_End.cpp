/*
 * Adds the goal's icon, bar and numbers to the offer made when a level has run out. OnStart lets
 * the base set the usual reason first, and replaces it with "only … to go" when little is missing.
 */
#include "level/popups/continue/ZQ_Popup_End.h"

#include "engine/ui/Text.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/view/hud/GoalDisplay.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/language/ZQUILangText.h"

REGISTER_DIALOG(ZQ_Popup_End_Guest);
REGISTER_DIALOG(ZQ_Popup_End_Time);

// The texts "only {0} … to go"; for a single one, the next id.
static int ToGoText(Enum_CF2_1_t goal)
{
    return goal == Enum_CF2_1_t::EarnCoins ? 9402820 : goal == Enum_CF2_1_t::EarnLikes ? 9402822 : 9402824;
}

void ZQ_Popup_End::Bind(Binder& b)
{
    ContinueOffer::Bind(b);
    b.Node("Bg/content/goal/icon", m_goalIcon);
    b.Node("Bg/content/goal/ProgressBar/bar_color", m_goalBar);
    b.Node("Bg/content/goal/ProgressBar/text_progress", m_goalText);
}

void ZQ_Popup_End::OnStart()
{
    constexpr float NearlyThere = 0.75f; // below that, "only" would be a joke,
    constexpr int Few = 2;               // unless so few are missing
    ContinueOffer::OnStart();
    const ZQ_FightDataManager* run = TheLevel().FightData();
    // Without a run, the base's reason text stays and the goal is left unfilled.
    if (!run) return;
    // Includes what is still flying to the counter. The goal is at least 1, so the division below
    // is always defined.
    const int reached = run->GetProgress().ReachedWithFlying, goal = std::max(1, run->GetProgress().Target);
    const float part = static_cast<float>(reached) / static_cast<float>(goal);
    m_goalIcon->SetSprite(GoalDisplay::TargetIcon(run->LevelCfg()));
    m_goalText->SetText(Format("{0}/{1}", reached, goal));
    m_goalBar->SetPercent(100 * part, {.atOnce = true});
    // At least 1, even if the flying part has already filled the goal, so the text never says 0.
    const int left = std::max(1, goal - reached);
    // 5 of 10 keeps the usual reason, as half is done and 5 are missing. 1 of 3 is only a third,
    // but with 2 missing it gets the new text.
    if (part < NearlyThere && left > Few) return;
    // For coins, 18 of 20 takes 9402820 with a 2, and 19 of 20 takes 9402821 with a 1.
    m_reason->OnSetLanCfgId(ToGoText(run->LevelCfg().t) + (left == 1 ? 1 : 0));
    m_reason->OnSetText(left);
}

void ZQ_Popup_End::OnShow()
{
    ContinueOffer::OnShow();
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::LoseOfferBooster);
}
