/*
 * Opens the popup before a level and checks which star it offers, which boosters go into the run
 * and which event icons stand beside it. Open looks up the level in the map tables and waits for
 * the popup, so a test has to Reach a place first. Boosters pass from the stock through the slots
 * into the fight data once the level is built. The later tests leave the popup aside and work
 * directly on the prop shop, the buffs won by ads and the column of icons.
 */
#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "framework/events/ZQEventDispatcher.h"
#include "level/engine/items/ZQ_FightUserData.h"
#include "level/popups/boosters/PropShop.h"
#include "level/popups/boosters/ZQ_Popup_ItemBuy.h"
#include "level/popups/event_icons/ZQ_ActFightLeftIcon.h"
#include "level/popups/start/LevelPopupTest.h"
#include "level/popups/start/ZQ_Popup_Level.h"
#include "level/popups/widgets/EnergyCheck.h"
#include "popups/schedule/PopupDataConfig.h"

namespace
{
class StartPopupTest : public LevelPopupTest
{
protected:
    using Items = std::vector<Item>;

    std::shared_ptr<ZQ_Popup_Level> Open(int kitchen, int level, ZQ_FightLevelParams params = {})
    {
        return Shown(ZQ_Popup_Level::Show(*MapDataManager::Instance().GetLevelCfg(1, kitchen, level), params));
    }
    static ZQ_Com_ItemProp& Row(const ZQUIDialog& popup)
    {
        return *popup.Find("Bg/PropsGroup")->Get<ZQ_Com_ItemProp>();
    }
    void RunUntilLevelIsBuilt()
    {
        // Gives up after 300 frames without reporting it, so the caller's checks have to notice a
        // level that was not built.
        for (int frame = 0; frame < 300 && !TheLevel().FightMono(); frame++) Run(0);
        Run(1);
    }
};

TEST_F(StartPopupTest, OffersTheNextStarOfUnlockedLevelsAndReplacesAnotherPopup)
{
    Reach(1, 12);
    // Level 13 lies beyond the latest one, so there is no popup.
    EXPECT_EQ(Open(1, 13), nullptr);

    const auto blue = Open(1, 12);
    // Nothing of level 12 is won yet, so its first star is offered. As the latest level it is
    // blue, though the params passed in did not say so.
    EXPECT_EQ(blue->data.level.row.s, 1);
    EXPECT_TRUE(blue->data.level.params.isBlueLevel);
    EXPECT_TRUE(Shows(*blue, "Bg/Star/star1/key"));

    MapDataManager::Instance().GetLevelCfg(1, 1, 11)->UnlockToStarGrade(1);
    const auto second = Open(1, 11); // its second star brings the key, and its third diamonds
    // The popup that was open is destroyed and not kept beneath the new one.
    EXPECT_TRUE(blue->IsDestory());
    EXPECT_EQ(second->data.level.row.s, 2);
    EXPECT_TRUE(Shows(*second, "Bg/Star/star1/star") && Shows(*second, "Bg/Star/star2/key"));
    EXPECT_TRUE(Shows(*second, "Bg/Star/star3/diamond") && !Shows(*second, "Bg/Star/star2/diamond"));

    const auto pink = Open(1, 2, {.type = LevelType::Pink});
    EXPECT_EQ(pink->data.level.row.s, 3);
    EXPECT_FALSE(Shows(*pink, "Bg/Star"));
    pink->OnClose();
    Run(0.5);
    EXPECT_TRUE(ZQUIDialogManager::IsIdle());
}

TEST_F(StartPopupTest, TheNextLevelComesInTheOpenPopupUnlessThatIsClosing)
{
    const auto show = [this](LevelType type) {
        ZQ_Popup_Level::Data level = ZQ_Popup_Level::Sample();
        level.level.params.type = type;
        return Shown(LevelStartPopup::ShowOrRefresh<ZQ_Popup_Level>(level));
    };
    const auto first = show(LevelType::Main);
    // The open popup is reused and refreshed: the same object comes back, now with the icon of a
    // Pink level.
    EXPECT_EQ(show(LevelType::Pink), first);
    EXPECT_TRUE(Shows(*first, "Bg/extra_icon"));
    first->OnClose();
    const auto next = show(LevelType::Pink);
    // The test still holds the first popup, so the new one cannot have got the same address by
    // chance.
    EXPECT_NE(next, first);
    EXPECT_TRUE(Shows(*next, "Bg/extra_icon"));
}

TEST_F(StartPopupTest, TheFirstLevelsGetTheirUpgradeButtonOnceThePlayerIsPastThem)
{
    for (const int latest : {4, 5})
    {
        Reach(1, latest);
        // Level 2 has no upgrade button while the player is at 4 and gets it at 5.
        EXPECT_EQ(Shows(*Open(1, 2), "Bg/BtnGroup/btn_upgrade"), latest > 4);
    }
}

TEST_F(StartPopupTest, AMissingRowLeavesNoOverlay)
{
    Reach(1, 5);
    // With three stars won, the popup would offer star 4, for which the table has no row.
    MapDataManager::Instance().GetLevelCfg(1, 1, 2)->UnlockToStarGrade(3);
    Node& overlay = Node::New("overlay");
    ZQUIDialogManager::SetDialogLoadingObject(&overlay);
    EXPECT_EQ(Open(1, 2), nullptr); // there is no fourth star
    EXPECT_EQ(logged, Story{"关卡配置错误：wid=1, kitchenId=1, level=2, star=4"});
    // A failed opening has to hide the loading overlay too, or it would stay over the map.
    EXPECT_FALSE(overlay.IsActive());
}

TEST_F(StartPopupTest, TheEnergyDialogStartsTheLevelWithTheBoostersAfterThePopupIsGone)
{
    Action<> play;
    // Keeps the start action and returns true, since the action is not empty, which reports the
    // dialog as shown.
    Replace(EnergyCheck::showEnergyDialog, [&](Action<> start) { return static_cast<bool>(play = start); });
    Reach(2, 23);
    Player().SetCurrentThewValue(0);
    Player().AddItemCount(Item::UltraCooker, 1);
    const int stock = Player().GetItemCount(Item::UltraCooker);
    Player().AddItemCount(Item::InstantCook, 1);
    const int cooks = Player().GetItemCount(Item::InstantCook);
    Player().AddItemUnlimited(Item::InstantCook, 60);
    {
        // The scope ends the test's own hold on the popup, so the start action must work without
        // it.
        const auto popup = Open(1, 13, {.isFlagLevel = true});
        Tap(*popup, "Bg/PropsGroup/props1/normal");
        Tap(*popup, "Bg/BtnGroup/btn_play");
    }
    // Play was pressed without energy, so no level may exist yet.
    EXPECT_EQ(TheLevel().FightData(), nullptr);
    // The unlimited time ends between the tap and the start. The booster must still join the run,
    // and without costing one from the stock.
    Player().ClearItemUnlimitedById(Item::InstantCook); // its time has ended

    ZQUIDialogManager::OnCloseAllDialog();
    Run(0.1);
    play();
    RunUntilLevelIsBuilt();
    EXPECT_TRUE(TheLevel().FightData()->IsUsingItem(Item::UltraCooker));
    EXPECT_TRUE(TheLevel().LevelParams().isFlagLevel);
    EXPECT_EQ(Player().GetItemCount(Item::UltraCooker), stock - 1);
    EXPECT_TRUE(TheLevel().FightData()->IsUsingItem(Item::InstantCook));
    EXPECT_EQ(Player().GetItemCount(Item::InstantCook), cooks) << "it was free when the player tapped";
}

TEST_F(StartPopupTest, TheLevelThatUnlocksTheMagicHatGivesOneOnce)
{
    Reach(3, 8);
    const int hats = Player().GetItemCount(Item::MagicHat);
    // The second start of the same level finds the hat already given, so the count stays at one
    // more than before.
    for (int start = 0; start < 2; start++)
    {
        Open(3, 8)->Guide_OnStartFight();
        Run(3);
        EXPECT_EQ(Player().GetItemCount(Item::MagicHat), hats + 1);
    }
}

// ---- boosters

TEST_F(StartPopupTest, SlotsFollowTheStockAndTheUnlimitedTime)
{
    Reach(2, 23);
    Player().SetConfigValueIntP2(GUserData::Key::S_PropCount, Item::UltraCooker, 2);
    Player().AddItemUnlimited(Item::InstantCook, 3721);
    const auto popup = Open(1, 13); // for coins, and nothing may burn
    // 3721 seconds are 62 minutes and 1 second, shown without hours. The last digit is left open,
    // as a moment may have passed.
    EXPECT_TRUE(TextOf(*popup, "Bg/PropsGroup/props3/normal/Inf/timer").starts_with("62:0"));
    // A booster with unlimited time is in use without a tap.
    EXPECT_EQ(Row(*popup).GetUsingItemList(), Items{Item::InstantCook});
    EXPECT_TRUE(Shows(*popup, "Bg/PropsRecomend/r1/tip") && !Shows(*popup, "Bg/PropsRecomend/r2/tip"));

    Tap(*popup, "Bg/PropsGroup/props1/normal");
    EXPECT_EQ(Row(*popup).GetUsingItemList(), (Items{Item::UltraCooker, Item::InstantCook}));
    // The recommendation moves on when the row is updated: with the first booster picked, the tip
    // goes to the second.
    Row(*popup).OnUpdateUI(popup->data.level.row);
    EXPECT_TRUE(!Shows(*popup, "Bg/PropsRecomend/r1/tip") && Shows(*popup, "Bg/PropsRecomend/r2/tip"));

    Player().AddItemCount(Item::UltraCooker, -2);
    // Taking the last two from the stock drops the pick at once, while the plus sign needs a
    // little time to appear.
    EXPECT_EQ(Row(*popup).GetUsingItemList(), Items{Item::InstantCook});
    Run(0.2);
    EXPECT_TRUE(Shows(*popup, "Bg/PropsGroup/props1/normal/plus"));
}

TEST_F(StartPopupTest, ABoosterThatTheRunUsesInItsUnlimitedFormIsNotPickedAgain)
{
    Reach(2, 23);
    for (const Item item : {Item::DoubleProfit, Item::InstantCook}) Player().AddItemCount(item, 1);
    const auto popup = Open(1, 13);
    Tap(*popup, "Bg/PropsGroup/props2/normal");
    // DoubleProfit now runs in its unlimited form, so its pick is dropped. InstantCook runs for
    // just 30 seconds, so the tap after this may still pick it.
    Row(*popup).UpdateUsingItem({{Item::DoubleProfitUnlimited}, {Item::InstantCookTimed, 30}});
    Tap(*popup, "Bg/PropsGroup/props3/normal");
    EXPECT_EQ(Row(*popup).GetUsingItemList(), Items{Item::InstantCook});
}

TEST_F(StartPopupTest, BoughtBoostersFlyIntoTheirSlotOneAfterTheOther)
{
    Reach(2, 23);
    const auto popup = Open(1, 13);
    ZQ_Com_Item& slot = *popup->Guide_GetItem(Item::InstantCook);
    const auto inFlight = [&] { return std::ranges::count(slot.GetNode().Children(), "ItemBuyAni", &Node::Name); };
    slot.StartBuyItemAnimation({}, 2);
    EXPECT_EQ(inFlight(), 1);
    // The first item flies at once and the second within 0.42 seconds, while the first is still in
    // the air. After 1.02 seconds both have landed.
    Run(0.42);
    EXPECT_EQ(inFlight(), 2);
    Run(0.6);
    EXPECT_EQ(inFlight(), 0);
}

TEST_F(StartPopupTest, ThreePropsCostExactlyTheirPrice)
{
    const int price = PropShop::Price(Item::Cake, PropShop::Package::Three), cakes = Player().GetItemCount(Item::Cake);
    // One diamond short buys nothing; the exact price leaves 0 diamonds and adds three cakes.
    SetMoney(0, price - 1);
    EXPECT_FALSE(PropShop::Buy(Item::Cake, PropShop::Package::Three, {}));
    SetMoney(0, price);
    EXPECT_TRUE(PropShop::Buy(Item::Cake, PropShop::Package::Three, {}));
    EXPECT_EQ(std::pair(Diamonds(), Player().GetItemCount(Item::Cake)), std::pair(0, cakes + 3));
}

TEST_F(StartPopupTest, APropShopThatIsJustClosingIsUnharmedByALatePurchase)
{
    const auto shop = Shown(ZQ_Popup_ItemBuy::Show(Item::Cake, {}));
    ZQUIDialogManager::OnCloseAllDialog();
    // The event comes before any frame has run since the closing, and the shop must take it
    // without trouble.
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
    EXPECT_TRUE(shop->IsDestory());
}

TEST_F(StartPopupTest, AnAdBringsOnlyWhatTheLevelHasNotGot)
{
    ZQ_FightUserData& buffs = ZQ_FightUserData::Instance();
    Player().AddItemUnlimited(Item::AutoServing, 600);
    Player().AddItemBuf(Item::UltraCookerTimed, 60); // joins only a blue level
    const ZQ_FightUserData::BuffLevel blue{LevelType::Main, 1, 2, 30, /*isBlue*/ true}, old{LevelType::Main, 1, 2, 3};

    // AutoServing is unlimited and UltraCookerTimed joins the blue level, so InstantCookTimed is
    // what remains to win. After that there is nothing left to show an ad for.
    EXPECT_EQ(buffs.GrantRandomItem(blue), Item::InstantCookTimed);
    EXPECT_EQ(buffs.GetLevelBufItems(blue), (Items{Item::UltraCookerTimed, Item::InstantCookTimed}));
    EXPECT_FALSE(buffs.CanShowBufItemAdButton(blue));

    const ZQ_FightUserData::BuffLevel picked{LevelType::Main, 1, 2, 4, /*isBlue*/ false, {Item::UltraCooker}};
    EXPECT_EQ(buffs.GrantRandomItem(picked), Item::InstantCookTimed);
    EXPECT_FALSE(buffs.CanShowBufItemAdButton(picked));
    // A picked booster stops the offer of an ad but not the reward of one already watched: the
    // grant falls back to the timed form of the picked item.
    EXPECT_EQ(buffs.GrantRandomItem(picked), Item::UltraCookerTimed) << "an ad that was watched before the pick";

    // Level 3 is not blue and has no picks, so two grants succeed and the third finds nothing.
    // What levels 30 and 4 received does not count here.
    EXPECT_TRUE(buffs.GrantRandomItem(old) && buffs.GrantRandomItem(old));
    EXPECT_EQ(buffs.GrantRandomItem(old), std::nullopt);
    // The same place under another level type has none of these buffs.
    EXPECT_EQ(buffs.GetLevelBufItems({LevelType::StarChefShow, 1, 2, 3}), Items{});
}

// ---- event icons

class NamedIcon final : public ZQ_Popup_LeftIcon
{
    void Init(std::weak_ptr<ZQUIDialog> dialog, PopupDataConfig* act, const LevelSetup& level) override
    {
        ZQ_Popup_LeftIcon::Init(dialog, act, level);
        // The base is initialised first and the name set last. An extra icon has no schedule row,
        // so it gets a fixed name.
        GetNode().SetName(act ? act->resourceName : "Extra");
    }
};

TEST_F(StartPopupTest, TheColumnShowsTheFirstThreeEventsOfTheLevel)
{
    const std::string icon = "RidurovOzaze/UI/Prefab/widgets/event_icon.prefab";
    const auto row = [&](int id, const char* name, int place, int levels) {
        // The doubled braces come out as single ones and form the JSON object of the row.
        return Format(
            R"({{"id":{0},"resourceName":"{1}","FloatPosition":3001,"pt":{2},"pt11t":{3},"pt11":"{4}","p1":1}})", id,
            name, place, levels, icon);
    };
    WriteTable("PopupDataConfig", row(1, "Last", 9, 0) + "," + row(2, "Flag", 1, 51) + "," + row(3, "Main", 3, 1) +
                                      "," + row(4, "Blue", 2, 31) + "," + row(5, "Season", 4, 21) + "," +
                                      row(6, "Off", 1, 0));
    AddressableAssetManager::Instance().LoadAssetConfig(AddressableAssetManager::AddressOf("PopupDataConfig"));
    using Column = ZQ_ActFightLeftIcon;
    // Row 6 has the first place in the order but a condition that is false, so it must not show
    // up.
    Replace(Column::events, Column::Event{6, AddLeftIcon<NamedIcon>, [] { return false; }});
    // Season gets the id 0 and the other names the row of their own number.
    for (int id = 0; const char* name : {"Season", "1", "2", "3", "4"})
        Column::events.Add(name, {id++, AddLeftIcon<NamedIcon>});
    Replace(Column::seasonExtras, Column::SeasonExtra{"Assets/Duviriz/" + icon, AddLeftIcon<NamedIcon>});
    Player().AddItemUnlimited(Item::DoubleScoreSeconds, 3);

    // In the first case Flag, Blue and Main come in the order of pt, 1, 2 and 3, and fill the
    // column.
    const std::pair<ZQ_FightLevelParams, std::string> cases[] = {
        {{LevelType::Main, /*flag*/ true, /*blue*/ true}, "Flag Blue Main "},
        {{LevelType::Pink}, "Last "},
        {{LevelType::Season, /*flag*/ true}, "Season Extra "},
    };
    Column& column = Node::New("column").Add<Column>();
    for (const auto& [params, expected] : cases)
    {
        // The same column is used for all cases, so Init has to remove the icons of the case
        // before.
        column.Init({}, {.params = params});
        Run(0.2);
        std::string names;
        for (const Node* child : column.GetNode().Children()) names += child->Name() + " ";
        EXPECT_EQ(names, expected);
    }
    // The last case leaves its Season icon in place. The three cases took 0.6 of the 3 seconds of
    // double score, so the timer is still on and must go out during the next three.
    const Node& timer = *column.GetNode().Find("Season/Ani/DoubleTip");
    EXPECT_TRUE(timer.IsActive());
    Run(3);
    EXPECT_FALSE(timer.IsActive());
}
} // namespace
