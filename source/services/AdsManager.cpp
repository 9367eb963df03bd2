#include "services/AdsManager.h"

#include "engine/assets/Assets.h"
#include "engine/drawing/Camera.h"
#include "engine/scene/Template.h"
#include "engine/time/Task.h"
#include "engine/ui/Canvas.h"
#include "services/Phone.h"

using nlohmann::json;
using Phone::Service;

namespace libmediation
{
namespace
{
constexpr const char *Interstitial = "interstitial", *Video = "video";

// Covers the whole screen.
Task<> ShowFilm(double seconds)
{
    const std::shared_ptr<const Template> film = Assets::LoadTemplate("Assets/GameCfg/Ads/ad.prefab");
    if (!film) co_return;
    const Ref<Node> shown = &film->Instantiate();
    shown->SurviveSceneChange();
    shown->Get<Canvas>()->SetCamera(Camera::Seeing(Layer::UI));
    co_await Wait(Wait::Until::RealTime, seconds);
    if (shown) shown->Destroy();
}

Phone::Message Event(const char* type, const char* event)
{
    const json data{
        {"adType", type}, {"adEvent", event}, {"adPlatform", "sandbox"}, {"adRevenue", 0.01}, {"is_pop_replace", "no"}};
    return {"HandleAdsResult", json{{"data", data}}.dump()};
}

void Tell(std::vector<Phone::Message> events, double seconds = 0.2)
{
    Phone::Answer(Service::Ads, std::move(events), seconds);
}
} // namespace

void AdsManager::onPrivacyAccepted(bool loadInterstitialAds, bool loadRewardedAds)
{
    m_hasInterstitial |= loadInterstitialAds;
    m_hasVideo |= loadRewardedAds;
    if (loadInterstitialAds) Tell({Event(Interstitial, "AdsLoaded")});
    if (loadRewardedAds) Tell({Event(Video, "AdsLoaded")});
}

void AdsManager::showInterstitial(const std::string&)
{
    constexpr double Length = 2;
    if (!m_hasInterstitial || Phone::Fails(Service::Ads)) return Tell({Event(Interstitial, "AdsFailed")});
    ShowFilm(Length);
    Tell({Event(Interstitial, "AdsExpanded")});
    Tell({Event(Interstitial, "AdsCollapsed")}, Length);
}

void AdsManager::showVideoAds()
{
    constexpr double Length = 5;
    if (!m_hasVideo || Phone::Fails(Service::Ads)) return Tell({Event(Video, "AdsFailed")});
    ShowFilm(Length);
    Tell({Event(Video, "AdsExpanded")});
    Tell({Event(Video, "AdsRewarded"), Event(Video, "AdsCollapsed")}, Length);
}
} // namespace libmediation
