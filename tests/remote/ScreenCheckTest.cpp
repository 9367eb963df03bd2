/*
 * These tests play stories against screens built for the purpose and look at what the driver says
 * of them. A screen gets into the list through AddSheet, which builds one from a piece of layout,
 * or through Screens::AddDialog, which takes one of the misbehaving dialogs below. The story then
 * names it in show, check, close or expect, and the test searches the printed lines for the fault.
 * Registration has to come before the story is played, and the base class puts the lists of
 * screens and commands back afterwards.
 */
#include "engine/assets/Assets.h"
#include "engine/scene/Template.h"
#include "engine/system/Files.h"
#include "engine/ui/Text.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "remote/PlaysStories.h"
#include "services/ZQPlayAssetDeliveryManager.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/tips/MessageTips.h"

namespace
{
struct DialogThatStays final : MessageTips
{
    // The callback is dropped uncalled and the base class isn't asked, so a request to close has
    // no effect.
    void OnClose(std::function<void()>) override {}
};

struct DialogThatBlocksTouches final : MessageTips
{
    // Touches are blocked while the dialog is being destroyed, so nothing of it is left that could
    // release them.
    ~DialogThatBlocksTouches() override { GlobalEventInterrupter::StarInterruptEvent(); }
};

struct DialogThatBlocksTheKey final : MessageTips
{
    // A function's static is built when this first runs and lives until its process exits, so the
    // block outlasts the dialog.
    ~DialogThatBlocksTheKey() override { static const ZQInputController::KeyOff forever; }
};

struct DialogThatFailsInThai final : MessageTips
{
    void OnShowed() override
    {
        // The base class goes first, so the dialog is shown as usual. The error depends on the
        // language alone, and a check that skipped Thai would miss it.
        MessageTips::OnShowed();
        if (ZQLanguageManager::Instance().CurrentLan() == "th") Log::Error("no Thai");
    }
};

struct DialogInAPack final : ZQ47UIDialog
{
    // The test below writes its page to this same path inside the pack's folder. The two must stay
    // equal, or the pack would arrive without the prefab.
    static constexpr const char* Prefab = "Assets/Duviriz/Isle/page.prefab";
};
} // namespace

class ScreenCheckTest : public PlaysStories
{
protected:
    // A screen named "Sheet" that holds these nodes. All buttons but "dumb" turn black at a tap.
    static void AddSheet(const std::string& nodes)
    {
        // An instance bears its template's name with "(Clone)" added, so a search for plain
        // "Sheet" would find nothing.
        const auto find = [] { return Scene::Current().Root().Child("Sheet(Clone)"); };
        // The nodes are captured by value because the screen is shown when the story plays, after
        // AddSheet has returned.
        const auto show = [nodes] {
            const std::string sheet = R"(<node name="Sheet" canvas="UI" layer="UI">)" + nodes + "</node>";
            const Node& root = Template::Parse("sheet.prefab", sheet)->Instantiate();
            ZQUIDialogManager::OnUpdateCanvas(root.Get<Canvas>());
            // The change of colour is a visible answer to a tap. Without it each button here would
            // be reported as doing nothing, as "dumb" is.
            for (ZQUIButton* button : root.AllBelow<ZQUIButton>())
                if (button->GetNode().Name() != "dumb")
                    button->SetTouchedCallBack([button] { button->GetNode().Get<Graphic>()->SetColor({0, 0, 0, 1}); });
            return Task<>();
        };
        // Hiding looks the sheet up again and uses the result unchecked, so it must only be called
        // while the sheet is shown.
        Screens::Add({.name = "Sheet", .show = show, .find = find, .hide = [find] { find()->Destroy(); }});
    }
};

TEST_F(ScreenCheckTest, EachFaultOfALayoutIsNamed)
{
    // Each node shows one fault, except for "lid", which makes the fault of "under", and "fine",
    // which has none. The lid is 90 wide at the same place as a button of 80, so it reaches 5 past
    // it on each side. In "cut", &#8203; is a zero-width space, where a line may break, and the
    // words beside it must still stay whole.
    AddSheet(R"(
        <text name="missing" style="body" ZQUILangText.id="7"/>
        <text name="unfilled" style="body" text="Level {0}"/>
        <text name="tiny" style="body" text="Geschwindigkeitsbegrenzung" size="100,40"/>
        <node scale="0.5"><text name="far" style="body" text="Far away"/></node>
        <text name="crammed" style="body" text="so many words in so small a box" wrap="true" size="80,20"/>
        <text name="broken" style="body" text="Donaudampfschiff" wrap="true" size="160,120"/>
        <text name="cut" style="body" text="กล่อง&#8203;ของขวัญตอนท้าย" wrap="true" size="160,120"/>
        <image name="pill" size="60,40"><text name="loose" style="body" text="Far too long for it"/></image>
        <text name="outside" style="body" text="At the edge" anchor="right"/>
        <image name="off" size="80,80" anchor="left" at="20,0" add="ZQUIButton"/>
        <image name="under" size="80,80" at="0,200" add="ZQUIButton"/>
        <image name="lid" size="90,90" at="0,200"/>
        <image name="dumb" size="80,80" at="200,200" add="ZQUIButton"/>
        <image name="fine" size="200,80" at="0,-200" add="ZQUIButton">
          <text name="label" style="body" text="Fine" size="180,60"/>
        </image>)");
    // Play is called directly since one run has to name all twelve faults: the check may not stop
    // at the first.
    EXPECT_FALSE(Play("show Sheet\nexpect layout Sheet"));
    // The driver prints JSON, where a quote within a message is escaped. That is why the expected
    // texts hold a backslash before it.
    for (const char* fault : {R"(Lan_7\" is a missing text)", R"({0}\" has an unfilled placeholder)",
                              R"(begrenzung\" fits its box only at)", R"(away\" is too small to read: 15 px)",
                              R"(small a box\" leaves its box)", R"(schiff\" breaks a word)", R"(ท้าย\" breaks a word)",
                              R"(for it\" has no box)", R"(edge\" leaves the screen)", "off is off the screen",
                              "under is covered by Sheet/lid", "dumb is a button that does nothing"})
        ExpectPrinted(fault);
    // The search minds the case, so it looks for the node's name and not for its label "Fine".
    EXPECT_EQ(output.find("fine"), output.npos) << output;
}

TEST_F(ScreenCheckTest, AllSizesAndLanguagesAreChecked)
{
    // Only a screen of 4:3 shows anything this far up.
    AddSheet(R"(<image name="button" size="80,80" anchor="top" at="0,-60" add="ZQUIButton"/>
                <image name="lid" size="200,200" at="0,480"/>)");
    // The button hangs 60 below the top edge while the lid sits 480 above the middle, so the
    // screen's shape decides whether they meet. The story only says "check": the line reported is
    // the step that check ran itself, and "at" tells the language and size.
    ExpectFails("check Sheet",
                R"(covered by Sheet/lid","line":"expect layout Sheet","at":"Sheet in zhcn at 1024x768")");

    Screens::AddDialog<DialogThatFailsInThai>("Thai");
    ExpectFails("check Thai", R"(no Thai","line":"show Thai","at":"Thai in th at 1440x720")");
    ExpectPrinted("cp build/screens/Thai.txt tests/screens/Thai.txt"); // nobody has kept what it says
}

TEST_F(ScreenCheckTest, AScreenMustGiveTheInputBack)
{
    Screens::AddDialog<DialogThatStays>("Stays");
    Screens::AddDialog<DialogThatBlocksTouches>("Touches");
    Screens::AddDialog<DialogThatBlocksTheKey>("Key");
    // The same dialog is tried both ways, as closing it and looking for an exit must each notice
    // that it stays.
    ExpectFails("show Stays here\nclose Stays", "a dialog can't be left");
    ExpectFails("show Stays here\nexpect exit", "a dialog can't be left");
    // This dialog and the next do close. What fails the story is the block they leave behind.
    ExpectFails("show Touches here\nclose Touches", "touches stay blocked");
    ExpectFails("show Key here\nclose Key", "the back key stays blocked");
}

TEST_F(ScreenCheckTest, TheStageIsClearedForAScreen)
{
    // Nothing closes the first page before the second screen is shown. If it still lay on top, the
    // tap would fail because its target was covered.
    ExpectPasses("show TreasureQuestMainPage\nshow GameMapScene\ntap MapMainUI/content/Avatar");
}

TEST_F(ScreenCheckTest, AssetPacksAreInstalledForAScreenOrOnRequest)
{
    // Being static, the folder can be used by the lambdas below without a capture.
    static const std::string folder = testing::TempDir() + "isle";
    const auto write = [](const std::string& path, const std::string& file, const std::string& text) {
        Files::MakeFolder(folder + path);
        Files::Write(folder + path + file, text);
    };
    // The pack's name "isle" in this list gives the folder zq_remote_pack_isle below, and what
    // follows that folder is the asset's path.
    write("/Assets/GameCfg/Resources/", "ZQGooglePADCfg.json",
          R"({"assetList":[{"PackName":"isle","AssetBundles":["Isle"]}]})");
    write("/zq_remote_pack_isle/Assets/Duviriz/Isle/", "page.prefab",
          R"(<node name="Isle" canvas="Default" layer="UI"><use template="kit/frame"/></node>)");
    Assets::AddOverlay(folder);
    Screens::AddDialog<DialogInAPack>("Isle");
    const auto useStore = [](DriverLine&) {
        // A command does this so that it happens in the game's process, and only in the stories
        // that ask for it.
        ZQPlayAssetDeliveryManager::Instance().SetFolders(folder, folder + "/device");
    };
    driverCommands.Add("use-store", {"", useStore});

    ExpectFails("show Isle here", "zq_remote_pack_isle hasn't been built");
    ExpectPasses("use-store\nshow Isle here\nexpect Bg/btn_close");
    const std::string page = DialogInAPack::Prefab;
    // Five seconds with a store aren't enough: the pack comes when a screen needs it, as above, or
    // by "install packs", as in the next story.
    ExpectFails("use-store\nwait 5 btn_play\nscene " + page, "There is no asset " + page);
    ExpectPasses("use-store\ninstall packs\nscene " + page);
    // The base class doesn't undo an overlay, so later tests would go on finding these files.
    Assets::RemoveOverlay(folder);
    Files::Remove(folder);
}

TEST_F(ScreenCheckTest, AViewMustLeadSomewhere)
{
    // The button covers the whole sheet but only turns black, so a tap leads nowhere and the back
    // key is the one way out. The second story takes that away too.
    AddSheet(R"(<image name="dead" anchor="stretch" add="ZQUIButton"/>)");
    driverCommands.Add("forget-back-key", {"", [](DriverLine&) { ZQInputController::ClearBackSpaceListener(); }});
    ExpectPasses("show Sheet\nexpect exit");
    ExpectFails("show Sheet\nforget-back-key\nexpect exit", "neither the back key nor a tap leads out");
}
