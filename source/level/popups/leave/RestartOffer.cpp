/*
 * Starts a level over in exchange for an ad or for diamonds. Bind connects the nodes and buttons,
 * Show prepares the ad and decides which button the player sees, and both ways of paying end in
 * Restart.
 */
#include "level/popups/leave/RestartOffer.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/ui/Text.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "player/rewards/RewardClaim.h"
#include "popups/currency/CurrencyHooks.h"
#include "ui/dialogs/ZQUIDialogManager.h"

bool RestartOffer::AdTypeRestart()
{
    const LevelType type = TheLevel().LevelTypeD();
    return type == LevelType::Yacht || type == LevelType::DiningCar || type == LevelType::Season;
}

void RestartOffer::Bind(Binder& b, const std::string& adButton, const std::string& replayButton)
{
    b.Node(adButton, m_ad);
    b.Node(replayButton, m_btn_replay);
    b.Node(replayButton + "/num", m_price);
    b.Button(adButton, [this] { m_ad->Watch(); });
    b.Button(replayButton, OnBtn_btn_replay);
}

void RestartOffer::Show(bool isWanted)
{
    using Event = Enum_CD19_Statistics_event_description;
    constexpr LevelAd::Placement Replay{AdPosition::YachtReplay, Enum_CD0_GConfig_data::SecondChance,
                                        Event::EventKitchenReplayVideoButtonShown,
                                        Event::EventKitchenReplayVideoButtonClicked};
    m_ad->Init(Replay, Restart);
    m_price->SetText(std::to_string(Diamonds));
    // Offer stands on the left so that it runs even when nothing is wanted and the ad part hears
    // of that too. The diamond button appears only if an offer is wanted and Offer returned false.
    m_btn_replay->SetActive(!m_ad->Offer(isWanted) && isWanted);
}

void RestartOffer::OnBtn_btn_replay()
{
    // A failed charge leads to the shop and leaves the run as it is. Only a paid restart goes on.
    if (!RewardClaim::Charge({.diamond = Diamonds})) return CurrencyHooks::openShop();
    Restart();
}

// The run that it replaces costs its unit of energy, like any other that isn't won.
void RestartOffer::Restart()
{
    if (TheLevel().IsStopped()) return;
    TheLevel().OnRetry(); // first: a stopped level ignores the offers that are closed
    ZQUIDialogManager::OnCloseAllDialog();
}
