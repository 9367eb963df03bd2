#include "account/settings/SocialRedDot.h"

#include "config/ZQGameConfigManager.h"
#include "engine/scene/Scene.h"
#include "platform/SDKMessageHandler.h"
#include "player/stores/UserStore.h"

namespace
{
struct SocialDotState
{
    bool NeedShowSocialDot = true;
};
} // namespace

REGISTER_COMPONENT(SocialRedDot);

void SocialRedDot::UpdateAll()
{
    for (SocialRedDot* dot : Scene::Current().FindAll<SocialRedDot>(Node::Which::All)) dot->UpdateView();
}

void SocialRedDot::MarkPageSeen() { Singletons::The<SocialDotState>().NeedShowSocialDot = false; }

void SocialRedDot::UpdateView()
{
    // Each market's dot goes by the other one's page, so it comes back with each start until the social page was opened.
    const bool isChina = ZQGameConfigManager::Instance().IsChannelCN();
    const char* rewardKey = isChina ? SDKMessageHandler::KEY_BIND_FB : SDKMessageHandler::KEY_BIND_WEIBO;
    const bool isRewarded = UserStore().ReadBool(rewardKey);
    GetNode().SetActive(!isRewarded && Singletons::The<SocialDotState>().NeedShowSocialDot);
}
