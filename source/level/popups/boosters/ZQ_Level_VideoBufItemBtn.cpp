/*
 * Offers a timed booster for watching an ad, and grants it. OnCheckBufItemAdStatus stores the
 * level and refreshes the button, and a tap registers the button as a delegate and opens the ad.
 * The reward returns through OnAdsRewarded, which grants a booster for the stored level and gives
 * it to the popup. If the button is destroyed first, a callback left with the ads manager does the
 * granting.
 */
#include "level/popups/boosters/ZQ_Level_VideoBufItemBtn.h"

#include "engine/ui/Image.h"
#include "framework/core/ZQDebug.h"
#include "level/popups/boosters/ZQ_Popup_VideoBufItem.h"
#include "platform/analytics/StatisticsManager.h"
#include "player/PlayerHooks.h"
#include "shop/ads/AdReports.h"
#include "shop/ads/ZQRewardAdsManager.h"
#include "ui/sprites/ZQ_SpriteAtlas.h"

REGISTER_COMPONENT(ZQ_Level_VideoBufItemBtn);

void ZQ_Level_VideoBufItemBtn::Bind(Binder& b)
{
    b.Node("", m_PopSprites);
    b.Node("ani/bg", m_bg);
    b.Button("ani/video", this, &ZQ_Level_VideoBufItemBtn::OnBtn_Ad);
}

void ZQ_Level_VideoBufItemBtn::Init(ZQ_Popup_VideoBufItem& pop)
{
    m_Pop = &pop;
    BindNodeAndEvent(*this, GetNode());
}

void ZQ_Level_VideoBufItemBtn::OnCheckBufItemAdStatus(const ZQ_FightUserData::BuffLevel& level, bool hard)
{
    m_level = level;
    m_Hard = hard;
    Refresh();
}

void ZQ_Level_VideoBufItemBtn::OnPicked(const ZQ_FightUserData::BuffLevel& level)
{
    m_level = level;
    // Changes only the visibility. A full Refresh would report the button as shown again after
    // each pick.
    GetNode().SetActive(IsOffered());
}

bool ZQ_Level_VideoBufItemBtn::IsOffered() const
{
    constexpr int FirstLevelWithOffer = 40;
    // All three must hold: level 39 gets no offer, and level 40 gets one only if an ad position is
    // available and the level can still take a booster.
    return PlayerHooks::latestGlobalLevel().level >= FirstLevelWithOffer &&
           ZQRewardAdsManager::Instance().IsRewardPositionAvailable(AdPosition::PreLevelProps) &&
           ZQ_FightUserData::Instance().CanShowBufItemAdButton(m_level);
}

void ZQ_Level_VideoBufItemBtn::Refresh()
{
    GetNode().SetActive(IsOffered());
    if (!IsOffered()) return;

    const bool isPurple = m_level.type == LevelType::Main && m_Hard;
    // Pink levels keep their own face even when hard, as purple is for hard main levels only.
    const char* face = m_level.type == LevelType::Pink ? "ads_bg_pink" : isPurple ? "ads_bg_purple" : "ads_bg";
    m_bg->SetSprite(m_PopSprites->GetSpriteByName(face));
    StatisticsManager::SendEvent(StatisticsManager::Event::PreLevelPropVideoButtonShown);
    AdReports::ReportButtonShown(AdPosition::PreLevelProps);
}

// The manager refuses a second ad while one is open.
void ZQ_Level_VideoBufItemBtn::OnBtn_Ad()
{
    ZQRewardAdsManager& ads = ZQRewardAdsManager::Instance();
    // Drops the delegates of other buttons of this class, so that one reward isn't granted twice.
    // Registering comes before the ad opens, so its result finds this button.
    ads.ClearDelegatesByClassType(typeid(*this));
    ads.AddDelegate(this);
    ads.ShowRewardAds(AdPosition::PreLevelProps);
}

// A booster that comes late waits for the level's next run.
void ZQ_Level_VideoBufItemBtn::Destroyed()
{
    // Captures a copy of the level, because the button is gone by the time the callback runs.
    ZQRewardAdsManager::Instance().RemoveDelegate(
        this, AdPosition::PreLevelProps, [level = m_level] { ZQ_FightUserData::Instance().GrantRandomItem(level); });
}

void ZQ_Level_VideoBufItemBtn::OnAdsRewarded(AdPosition position)
{
    // Delegates can hear of ads at other positions, which must not grant a booster here.
    if (position != AdPosition::PreLevelProps) return;
    if (const auto item = ZQ_FightUserData::Instance().GrantRandomItem(m_level))
    {
        StatisticsManager::SendEvent(StatisticsManager::Event::PreLevelPropVideoButtonClicked);
        if (!m_Pop) return; // the popup is closing; the booster waits in the level
        m_Pop->Show(*item);
    }
    else
        ZQDebug::LogWarning("ZQ_Popup_VideoBufItem.Show: m_RandomItem < 1");
    // The grant may have used up the offer, so the button is checked again. It hides if nothing is
    // left to offer.
    Refresh();
}
