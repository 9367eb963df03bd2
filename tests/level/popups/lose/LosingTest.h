#pragma once

#include "config/AddressableAssetManager.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "level/engine/items/ItemsTest.h"
#include "platform/ZQBaseSDKManager.h"
#include "player/CurrencyEvents.h"
#include "presentation/input/ZQInputController.h"
#include "shop/ads/ZQAdsManager.h"
#include "ui/binding/ZQUIButton.h"

// The popups of a run in the test kitchen, which forbids all three mistakes. The player has five units of energy, no diamonds
// and no items to play on with, and ads are ready. The schedule has the rows 1 to 3, of which the last is still locked.
class LosingTest : public ItemsTest
{
protected:
    LosingTest()
    {
        WriteTable("PopupDataConfig", R"({"id":1,"resourceName":"A"}, {"id":2,"resourceName":"B"},
            {"id":3,"resourceName":"C","availableLevel":"99-1-5-1"})");
        WriteTable("RewardAdsDataConfig",
                   R"({"id":1,"PositionType":107}, {"id":2,"PositionType":108}, {"id":3,"PositionType":116})");
        AddressableAssetManager::Instance().LoadConfigs();
        Assets::LoadTemplate("Assets/Duviriz/UI_Pub/Prefab/ui_root.prefab")->Instantiate();
        CurrencyEvents::Instance();
        ZQBaseSDKManager::Instance();
        ZQAdsManager::Instance().onPrivacyAccepted();
        GUserData::Instance().SetConfigValueIntP1(GUserData::Key::S_Energy, 5);
        SetDiamonds(0);
        WriteSeated({"1,40,1006"});
        WriteRules(R"(,"lc":7)");

        Replace(LevelHooks::levelStarted, [this, own = LevelHooks::levelStarted] { own(), starts++; });
        Replace(LevelHooks::levelLeft, [this](ZQ_FightResultState result) { left.push_back(result); });
        ClearForTest(LevelHooks::maps);
    }

    static int Diamonds() { return GUserData::Instance().GetConfigValueIntP1(GUserData::Key::S_Diamond); }
    static void SetDiamonds(int count) { GUserData::Instance().SetConfigValueIntP1(GUserData::Key::S_Diamond, count); }

    void BreakARule()
    {
        level.OnTriggerCondition_Trash(*Slot(30).GetFood());
        Run(0.5);
    }
    void RunOut()
    {
        Data().ShowEndPopupTime();
        Run(0.5);
    }

    // The dialog on top; null when none is open.
    Node* Popup()
    {
        for (Node* dialog : std::views::reverse(scene.Root().Find("UIRoot(Clone)/Dialogs")->Children()))
            if (dialog->IsActive() && dialog->Name().ends_with("(Clone)")) return dialog;
        return nullptr;
    }
    std::string PopupName() { return Popup() ? Popup()->Name().substr(0, Popup()->Name().find('(')) : ""; }
    Node& Part(const std::string& path)
    {
        Node* part = Popup() ? Popup()->Find("Bg/" + path) : nullptr;
        if (!part) throw std::runtime_error("no " + path + " in " + PopupName());
        return *part;
    }

    void Press(const std::string& button, double thenWait = 0.5)
    {
        EXPECT_TRUE(Part(button).IsActive()) << button;
        while (Part(button).Get<ZQUIButton>()->IsLocked()) Run(0.1);
        Part(button).Get<ZQUIButton>()->SimTouched();
        Run(thenWait);
    }

    // The names of the buttons that are shown directly below a node.
    static std::string ButtonsOf(const Node& parent)
    {
        std::string names;
        for (const Node* child : parent.Children())
            if (child->IsActive() && child->Name().starts_with("btn_")) names += child->Name().substr(4) + " ";
        return names;
    }
    static std::string TextsOf(const Node& node)
    {
        std::string texts = node.Get<Text>() ? node.Get<Text>()->GetText() + " " : "";
        for (const Node* child : node.Children())
            if (child->IsActive()) texts += TextsOf(*child);
        return texts;
    }

    int starts = 0;
    std::vector<ZQ_FightResultState> left;
};
