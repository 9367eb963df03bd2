#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "platform/NativeHooks.h"
#include "player/stores/GUserData.h"

namespace
{
// Pays for the first visit to each of the game's social pages. The flag is written first, because the currency event stages
// the store for the cloud save.
void RewardSocialPageVisit(const std::string& rewardKey)
{
    constexpr int Diamonds = 20;
    ZQKVDataBase& store = GUserData::Instance().GetDataBase();
    if (store.ReadBool(rewardKey, false)) return;
    store.WriteBool(rewardKey, true);
    ZQEventDispatcher::DoEventAction(GameEvents::AddDiamond, Diamonds);
}
} // namespace

PLUG_IN(SocialPageReward) { NativeHooks::onSocialPageVisited.Add("SocialPageReward", RewardSocialPageVisit); }
