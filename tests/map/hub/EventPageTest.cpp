#include "map/hub/EventPage.h"

#include "AssetsTest.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

namespace
{
constexpr const char* Address = "Assets/Fair/page.prefab";

class FairPage final : public EventPage
{
public:
    FairPage() : EventPage(Takes::Music) {}
    static void Show(Action<> closed) { Open<FairPage>(Address, std::move(closed)); }
    void Bind(Binder&) override {}
    void OnBack() override { Leave(); }
};

// The page is found before the map, and has music of its own.
class EventPageTest : public AssetsTest
{
protected:
    EventPageTest()
    {
        Write(Address, R"(<node name="page" ZQBackgroundMusic.music="Assets/Duviriz/Sound/bg/fair.ogg"/>)");
        ZQKitchenSoundsManager::Instance().InitSoundsManager();
    }
    // Opens the page over a map, leaves it, and tells what plays then.
    std::string MusicAfter(Action<> closed)
    {
        FairPage::Show(std::move(closed));
        Template::Parse("map.prefab", R"(<node ZQBackgroundMusic.music="Assets/Duviriz/Sound/bg/map.ogg"/>)")
            ->Instantiate();
        Run(0.1);
        Scene::Current().Find<FairPage>()->OnEscapePressed();
        Run(0.1);
        return Audio::TakeHistory().back().name;
    }
};
} // namespace

TEST_F(EventPageTest, TheMapHasItsMusicBackBeforeAnotherPageOpens)
{
    EXPECT_EQ(MusicAfter({}), "map");
    EXPECT_EQ(MusicAfter([] { FairPage::Show({}); }), "fair");
    EXPECT_TRUE(EventPage::IsOpen<FairPage>());
}
