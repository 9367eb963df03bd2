/*
 * Shows the rewards of the levels as a strip of cards, with a bar and a count of the levels won.
 * ShowCards makes the cards from the manager's rows, and each card takes its look from its row. A
 * tap on a chest goes from the card back to the popup, which opens a tip at the card's position.
 * The manager's current level is the one still to be won, so the levels behind it are one fewer.
 */
#include "events/collection/drink_mixer/popups/DrinkMixerRewardsPopup.h"

#include "engine/base/Format.h"
#include "engine/ui/Text.h"
#include "events/collection/drink_mixer/DrinkMixerManager.h"
#include "events/collection/drink_mixer/popups/DrinkMixerPopup.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "ui/binding/ZQUIButton.h"

REGISTER_DIALOG(DrinkMixerRewardsPopup);
REGISTER_COMPONENT(DrinkMixerProgressBar);
REGISTER_COMPONENT(DrinkMixerRwardItemView);

// ---- small parts

void DrinkMixerProgressBar::Started() { UpdateProgress(TheMixer().GetCurrentUserLevel()); }

// At level 3, children 1 and 2 are lit and the rest are off. A name that doesn't start with a
// number reads as 0, and so is lit from level 1 on.
void DrinkMixerProgressBar::UpdateProgress(int currentLevel)
{
    for (Node* level : GetNode().Children()) level->SetActive(std::atoi(level->Name().c_str()) < currentLevel);
}

// ---- a card

void DrinkMixerRwardItemView::Bind(Binder& b)
{
    MilestoneCard::Bind(b);
    b.Node("dot/level", m_level);
    b.Node("dot/bg_final", m_star);
    b.Node("content/propsItem", m_reward);
    b.Node("content/finalBox", m_chest);
    b.Node("content/card_normal", m_normalCard);
    b.Node("content/card_final", m_finalCard);
    b.Button("content", this, &DrinkMixerRwardItemView::OnItemTouched, {.scale = false});
}

void DrinkMixerRwardItemView::SetData(const DrinkMixerConfig& config, bool isLast,
                                      Action<DrinkMixerRwardItemView*> touched)
{
    // A row without colours has nothing to mix and is shown as the chest. This is decided by the
    // row itself, not by isLast.
    const bool isChest = config.colors.empty(), isReached = config.isAwardAvailable();
    // Only the address is kept, so the row must outlive the card.
    m_config = &config;
    m_touched = std::move(touched);
    // Has to come before the lines below, which use the bound nodes.
    BindNodeAndEvent(*this, GetNode());
    // Reached and taken are given the same value, so no card appears as reached but still to be
    // collected.
    Show({.level = config.level,
          .isReached = isReached,
          .isTaken = isReached,
          .isNext = config.level == TheMixer().GetCurrentUserLevel(),
          .isLast = isLast},
         config.GetRewardData());
    GetNode().Find("content")->Get<ZQUIButton>()->SetEnabled(isChest); // the others show all that they hold
    for (Node* node : {&*m_chest, &*m_finalCard, &*m_star}) node->SetActive(isChest);
    for (Node* node : {&*m_reward, &*m_normalCard}) node->SetActive(!isChest);
}

// ---- the popup

Task<> DrinkMixerRewardsPopup::Show() { co_await ZQUIDialogManager::ShowDialog<DrinkMixerRewardsPopup>(); }

Task<> DrinkMixerRewardsPopup::SetStage()
{
    // Makes 6 minus the current level calls: four from level 2, none from level 6 or above.
    for (int level = TheMixer().GetCurrentUserLevel(); level < 6; level++) TheMixer().IncreaseUserLevel();
    co_return;
}

void DrinkMixerRewardsPopup::Bind(Binder& b)
{
    MilestonesPopup::Bind(b);
    b.Node("Bg/bar/front", m_progress);
    b.Node("Bg/bar/propsItem", m_barRewardItem);
    b.Node("Bg/bar/txt_progress", m_progressText);
    b.TouchMask("", [] { ZQCommonRewardTips::HideTips(); });
}

void DrinkMixerRewardsPopup::OnConfig()
{
    // The base comes first, so that the two options set here have the last word.
    ZQ47UIDialog::OnConfig();
    OptionsShow = ZQUIDialogOptionsShow::Default;
    OptionsCloseAni = ZQUIDialogOptionsCloseAni::Default;
}

PopupDataConfig* DrinkMixerRewardsPopup::ScheduleRow() const { return TheMixer().Row(); }
void DrinkMixerRewardsPopup::ShowRules() { DrinkMixerTips::ShowTips(); }

void DrinkMixerRewardsPopup::ShowCards()
{
    const auto& rows = TheMixer().RewardConfigs();
    MilestonesPopup::ShowCards<DrinkMixerRwardItemView>(
        rows, [this](DrinkMixerRwardItemView& card, const DrinkMixerConfig& row, bool isLast) {
            card.SetData(row, isLast, {this, &DrinkMixerRewardsPopup::OnRewardItemTouched});
        });
    // Without a current row, the reward at the bar is left as it is.
    if (const DrinkMixerConfig* row = TheMixer().GetCurrentMixConfig())
        m_barRewardItem->SetReward(row->GetRewardData());
    // At level 3 with seven rows this reads "2/7".
    m_progressText->SetText(Format("{0}/{1}", TheMixer().GetCurrentUserLevel() - 1, rows.size()));
}

// The touch mask set up in Bind hides this tip again.
void DrinkMixerRewardsPopup::OnRewardItemTouched(DrinkMixerRwardItemView* card)
{
    ZQCommonRewardTips::ShowRewardTips(ZQCommonRewardTips::ArrowPosition::LowerLeft, card->GetTipPosition(),
                                       card->Config().GetRewardData());
}
