#pragma once

#include "engine/scene/Template.h"
#include "engine/ui/Text.h"
#include "framework/events/ZQEventDispatcher.h"
#include "player/PlayerHooks.h"
#include "player/PlayerTest.h"
#include "popups/currency/CurrencyBar.h"
#include "popups/currency/CurrencyHooks.h"
#include "ui/language/ZQLanguageManager.h"

// The real currency bar, showing energy, coins and diamonds.
class CurrencyTest : public PlayerTest
{
protected:
    using enum CurrencyType;

    CurrencyTest()
    {
        Replace(PlayerHooks::isPassBought,
                [] { return false; }); // the pass would load the products before a test sets them
        Assets::LoadTemplate("Assets/Duviriz/UI_Pub/Prefab/ui_root.prefab")->Instantiate();
        ZQLanguageManager::Instance().Init();
        Bar().SetDefaultState(ALL);
        Run(0.05);
    }

    static CurrencyBar& Bar() { return *CurrencyBar::Instance(); }
    static Node& Field(const std::string& path) { return *Bar().GetNode().Find("root/" + path); }
    // The texts that are visible below a node, in the order of the tree.
    static std::string TextsOf(const Node& node)
    {
        std::string shown;
        for (const Text* text : node.AllBelow<Text>())
            if (text->IsActive()) shown += (shown.empty() ? "" : " ") + text->GetText();
        return shown;
    }
    static std::string Shown(const std::string& path) { return TextsOf(Field(path)); }
    static std::string Coins() { return Shown("currency_coin"); }
    static std::string Diamonds() { return Shown("currency_diamond/Text"); }
    static std::string Energy() { return Shown("thew/thew_icon/num") + Shown("thew/thew_icon/broken_ani_num"); }
    static void Raise(GameEvent<int> event, int amount) { ZQEventDispatcher::DoEventAction(event, amount); }

    // A cancelled task is over too, so this tells whether its awaiter goes on.
    static Task<> Await(Task<> task, int& completions)
    {
        co_await task;
        completions++;
    }
};
