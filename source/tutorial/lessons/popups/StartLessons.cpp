// Lessons before a level: the start button, the key of the second star, and a booster to try.

#include "config/Enum_CD0_GConfig_data.h"
#include "level/popups/start/ZQ_Popup_Level.h"
#include "player/stores/UserItems.h"
#include "tutorial/lessons/popups/PopupStep.h"

using Level = ZQ_FightManager::Level;
using Item = Enum_CD0_GConfig_data;

namespace
{
template <Guide guide, int diameter>
struct TapStart : PopupStep<ZQ_Popup_Level>
{
    TapStart() : PopupStep(guide) {}
    bool PointAtPopup() override { return PointAt(m_popup->m_btn_play, diameter); }
    void OnNext() override { m_popup->Guide_OnStartFight(); }
};

// Lets the player try a booster for five minutes. It is selected, so the start button uses it.
template <Guide guide, Item booster>
struct TryBooster : PopupStep<ZQ_Popup_Level>
{
    TryBooster() : PopupStep(guide) {}

    bool PointAtPopup() override
    {
        m_Item = m_popup->Guide_GetItem(booster);
        if (!m_Item) return false;
        Give();
        Select();
        return PointAt(&m_Item->GetNode(), 180);
    }
    void OnNext() override
    {
        if (m_Item) Give(); // the lesson may have taken longer than the booster lasts
        Select();
    }

private:
    static constexpr int Seconds = 301;

    static int SecondsLeft()
    {
        UserItems& player = TheItems();
        const Item unlimited = UserItems::GetItemUnlimited(booster);
        return player.HaveItemUnlimited(booster) ? player.GetItemBufSeconds(unlimited) : 0;
    }
    static void Give()
    {
        if (SecondsLeft() < Seconds) TheItems().SetItemBuff(booster, Seconds); // one that was bought may run longer
    }
    void Select()
    {
        if (!m_Item) return;
        m_Item->SetSelected(true);
        m_Item->OnUpdateUI();
    }

    Ref<ZQ_Com_Item> m_Item;
};
} // namespace

using ZQ_Guide_62 = TapStart<Guide::FirstStartButton, 260>;
using ZQ_Guide_380 = TapStart<Guide::SecondStartButton, 180>;

struct ZQ_Guide_370 final : PopupStep<ZQ_Popup_Level>
{
    ZQ_Guide_370() : PopupStep(Guide::LevelKey) {}
    bool PointAtPopup() override { return PointAt(m_popup->Guide_StarKey2(), 180); }
    void OnNext() override { ShowNext<ZQ_Guide_380>(); }
};

using ZQ_Guide_390 = TryBooster<Guide::UltraCookerIntro, Item::UltraCooker>;
using ZQ_Guide_540 = TryBooster<Guide::InstantCookUnlock, Item::InstantCook>;
using ZQ_Guide_580 = TryBooster<Guide::DoubleProfitUnlock, Item::DoubleProfit>;
using ZQ_Guide_660 = TryBooster<Guide::AutoServingUnlock, Item::AutoServing>;

// Each time until the level is won.
template <class Gift>
static void GiveBefore(std::string_view number, Level level)
{
    ZQ_Popup_Level::guides.Add(number, [=](ZQ_Popup_Level& popup) {
        return popup.data.level.place == level && ZQ_Guide::ShowSync<Gift>(popup);
    });
}

template <class First>
static void TeachOnceBefore(std::string_view number, Level level, Guide step)
{
    ZQ_Popup_Level::guides.Add(number, [=](ZQ_Popup_Level& popup) {
        return popup.data.level.place == level && !IsDone(step) && ZQ_Guide::ShowSync<First>(popup);
    });
}

PLUG_IN(StartLessons)
{
    TeachOnceBefore<ZQ_Guide_62>("62", {1, 1, 2, 1}, Guide::FirstStartButton);
    TeachOnceBefore<ZQ_Guide_370>("370", {1, 1, 11, 2}, Guide::LevelKey);
    GiveBefore<ZQ_Guide_390>("390", {1, 1, 13, 1});
    GiveBefore<ZQ_Guide_540>("540", {1, 2, 6, 1});
    GiveBefore<ZQ_Guide_580>("580", {1, 2, 13, 1});
    GiveBefore<ZQ_Guide_660>("660", {1, 2, 23, 1});
}
