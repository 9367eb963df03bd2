/*
 * Visits the social pages through the bridge and checks the diamonds after each, starting from the
 * fixture's 30.
 */
#include "PlayerTest.h"

#include "engine/scene/Scene.h"
#include "platform/ZQBaseSDKManager.h"
#include "services/PhoneSheet.h"

using SocialPageRewardTest = PlayerTest;

TEST_F(SocialPageRewardTest, EachPagePaysTwentyDiamondsOnce)
{
    ZQBaseSDKManager& bridge = ZQBaseSDKManager::Instance();
    const auto diamondsAfter = [&](void (ZQBaseSDKManager::*visit)()) {
        (bridge.*visit)();
        Scene::Current().Find<PhoneSheet>()->Close();
        Run(1);
        // Makes the next visit depend on the mark in the file, not on memory: Facebook pays 30 +
        // 20 once, then Weibo brings 70.
        PlayerStore::CloseAll();
        return OwnedDiamonds();
    };
    EXPECT_EQ(diamondsAfter(&ZQBaseSDKManager::IntentToFacebookMainPage), 50);
    EXPECT_EQ(diamondsAfter(&ZQBaseSDKManager::IntentToFacebookMainPage), 50);
    EXPECT_EQ(diamondsAfter(&ZQBaseSDKManager::followWeibo), 70);
    EXPECT_TRUE(user.GetDataBase().ReadBool("KEY_BIND_FB", false));
}
