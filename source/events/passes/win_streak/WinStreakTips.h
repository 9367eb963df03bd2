/*
 * Shows the rules of a win-streak event, unasked only until they have been opened once. Each
 * event's class supplies its prefab and the key under which the user store remembers this.
 */
#pragma once

#include "player/stores/UserStore.h"
#include "ui/tips/CommonIntroduceTips.h"

// The rules of a win-streak event. They open by themselves the first time, and from the page's button at any time.
template <class Tips>
class WinStreakTips : public CommonIntroduceTips
{
public:
    // A key that was never written reads as true, so a new player sees the rules.
    static bool NeedShowTips() { return UserStore().ReadBool(Tips::ShowKey, true); }
    static void SetTipsShown() { UserStore().WriteBool(Tips::ShowKey, false); }
    // Completes when they have closed.
    static Task<> ShowTips(bool isAutoAction)
    {
        // A tap on the button skips the stored flag; an automatic call completes at once when the
        // rules are already known.
        if (!isAutoAction || NeedShowTips()) co_await ZQUIDialogManager::ShowUntilClosed<Tips>();
    }

    void Init(Node* node) override
    {
        CommonIntroduceTips::Init(node);
        // Written on opening, not on closing, so opening them by the button also uses up the
        // automatic showing.
        SetTipsShown();
    }
};

class WinStreakCakeTips final : public WinStreakTips<WinStreakCakeTips>
{
public:
    static constexpr const char *Prefab = "Assets/Duviriz/Act_WinStreakCake/map/Prefab/popup_cake_tips.prefab",
                                *ShowKey = "KEY_SHOW_WinStreakCakeTips";
};

class WinStreakIceCreamTips final : public WinStreakTips<WinStreakIceCreamTips>
{
public:
    static constexpr const char *Prefab = "Assets/Duviriz/Act_WinStreakIceCream/map/Prefab/popup_icecream_tips.prefab",
                                *ShowKey = "KEY_SHOW_WinStreakIceCreamTips";
};

class WinStreakMusicFestivalTips final : public WinStreakTips<WinStreakMusicFestivalTips>
{
public:
    static constexpr const char
        *Prefab = "Assets/Duviriz/Act_WinStreakMusicFestival/map/Prefab/popup_musicFestival_tips.prefab",
        *ShowKey = "KEY_SHOW_WinStreakMusicFestivalTips";
};
