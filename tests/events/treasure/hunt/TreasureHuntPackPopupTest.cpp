/*
 * Buys from the hunt's pack popup while another popup waits behind it, and follows the popup queue
 * through the callback given to ShowPopup. The queue must stand still while the pack is open and
 * end once it is closed.
 */
#include "events/treasure/hunt/TreasureHuntPackPopup.h"

#include "level/popups/start/LevelPopupTest.h"
#include "platform/ZQBaseSDKManager.h"
#include "popups/schedule/PopupManager.h"
#include "services/InAppBillingManager.h"

namespace
{
class TreasureHuntPackPopupTest : public LevelPopupTest
{
protected:
    TreasureHuntPackPopupTest()
    {
        // Row 3 is the popup that waits; without it the queue would have nothing to skip, and the
        // last check would prove little.
        WriteTable("PopupDataConfig", R"({"id":1,"resourceName":"TreasureHunt_Magician"},
            {"id":2,"resourceName":"TreasureHunt_MagicianPack","priority":1,"needAutoPopup":true,"count_down":72},
            {"id":3,"resourceName":"Another","priority":2,"needAutoPopup":true})");
        for (const char* table : {"PopupDataConfig", "ShopDataConfig"})
            AddressableAssetManager::Instance().LoadAssetConfig(AddressableAssetManager::AddressOf(table));
        ZQBaseSDKManager::Instance(); // receives the store's answer
    }
};

TEST_F(TreasureHuntPackPopupTest, WhoeverHasBoughtIsSparedThePopupsThatWait)
{
    Story arrival;
    PopupManager::Instance().ShowPopup([&](bool isOver) { arrival.push_back(isOver ? "over" : "next"); },
                                       PopupManager::Position::None);
    Run(2);
    const auto popup = ZQUIDialogManager::GetDialog<TreasureHuntPackPopup>();
    ASSERT_TRUE(popup);
    Tap(*popup, "Bg/ScrollView/Viewport/Content/page_1/gold/btn_price");
    libmediation::InAppBillingManager::Instance().ConfirmPayment();
    Run(6);
    // The purchase alone must not move the queue; only OnClose below does.
    EXPECT_EQ(arrival, Story{}) << "there may be more to buy";
    popup->OnClose();
    Run(3);
    EXPECT_EQ(arrival, Story{"over"});
}
} // namespace
