#pragma once

#include "engine/base/Action.h"
#include "engine/time/Task.h"
#include "engine/ui/Canvas.h"
#include "framework/events/GameEvents.h"
#include "popups/currency/CurrencyGuards.h"
#include "ui/binding/ZQUIObject.h"
#include "ui/dialogs/CurrencyDisplay.h"

#include <array>
#include <map>
#include <optional>

class Animator;
class DiamondClickTips;
class DiamondPlushBtn;
class HeartBroken;
class Image;
class Sprite;
class Text;
class ZQUILangText;

// The strip at the top of the screen that shows energy, coins, diamonds, stars and the season score. It changes no store
// (CurrencyEvents does), but its updates also refill the energy. Screens borrow it through the guards of CurrencyGuards.h.
class CurrencyBar final : public Component, public ZQUIObject, public CurrencyDisplay
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/currency.prefab";

    // Created on first use, and hidden until a display state is applied. Null when its template is missing.
    static CurrencyBar* Instance();
    static CurrencyBar* Existing() { return s_instance; }

    Ref<Node> pacIcon; // the knapsack; PackIconShown shows it

    // ---- display states. The topmost one holds; with none pushed, the scene's default does.

    static constexpr int KeepCurrentSortingOrder = CurrencyBarState::KeepCurrentSortingOrder;
    static constexpr int BelowDialogs = -1; // a sorting order

    int PushState(CurrencyType displayType, int sortingOrder = KeepCurrentSortingOrder,
                  Corner alignment = Corner::MiddleCenter, std::optional<SortingLayer> sortingLayer = {});
    void PopState(int token) override;
    void UpdateSortingOrder(int token, int sortingOrder) override;
    // Also drops all pushed states.
    void SetDefaultState(CurrencyType displayType, int sortingOrder = BelowDialogs,
                         Corner alignment = Corner::MiddleCenter, SortingLayer sortingLayer = SortingLayer::Default);

    void SetCurrentDisplayType(CurrencyType displayType); // until the next state is applied; so is the alignment
    void UpdateLayoutAlignment(Corner alignment);
    CurrencyType CurrentDisplayType() const { return m_displayType; }
    int GetSortingOrder() const { return m_canvas->Order(); }

    // ---- numbers

    enum class Countdown { Keep, Update };
    void UpdateUI(Countdown countdown);
    void ForceUpdate() { UpdateUI(Countdown::Keep); }
    void ForceUpdateThewUI(); // even while energy is frozen

    // Prefer a CurrencyFreeze. A release also ends the guards' hold on these currencies. Stars can't be frozen.
    void SetCurrencyUpdateInterrupted(bool interrupted, CurrencyType type);
    void Release(CurrencyType type);
    // Leaves the guards' hold alone. The next refresh shows the numbers.
    void ReleaseUnguarded(CurrencyType type) { m_interrupted = Without(m_interrupted, type); }
    bool IsFrozen(CurrencyType type) const; // any of them
    // Coins or diamonds: shows the unabbreviated count, and pulses the icon.
    void UpdateTextValue(CurrencyType type, int count);
    static std::string ParseCurrencyValueString(CurrencyType type, int value); // 12345 diamonds are "12k"

    // ---- icons

    void TriggerScale(CurrencyType type); // coins or diamonds
    enum class Energy { Counted, Unlimited };
    void TriggerThewScale(Energy icon);

    // Each world has its own coin. Null, and an error in the log, for a world without one.
    const Sprite* GetWorldCoinIcon(int worldId) const;
    const Sprite* GetCurrentWorldCoinIcon() const;
    const Sprite* GetLatestWorldCoinIcon() const;
    void UpdateCoinIcon();

    // ---- taps

    bool TouchEnable() const { return m_touchEnable && m_touchGuards == 0; }
    void SetTouchEnable(bool enable) { m_touchEnable = enable; } // prefer a CurrencyTouchOff

    // ---- the heart that breaks after a lost level

    // Keeps the energy from before the level on screen, until the next check.
    void StopThewUpdateAndAdjustThew();
    // Shows the energy lost since the last check. `complete` runs when the caller may go on, which the first time is
    // after a tutorial step; `brokenAnimationComplete` when the heart has broken. Both run at once when nothing is shown.
    void CheckBrokenAnimation(Action<> complete = {}, Action<> brokenAnimationComplete = {});

    void Bind(Binder& b) override;
    void Created() override;
    void FitToScreen();
    void Update() override;

    // asleep
    Corner CurrencyAlignment() const;
    void DefaultLayoutAlignment() { UpdateLayoutAlignment(Corner::MiddleCenter); }
    Canvas& ParentCanvas() const { return *m_canvas; }
    void EnableUpdateUI() { m_UpdateUI = true; } // the refresh once a second
    void DisableUpdateUI() { m_UpdateUI = false; }
    const std::string& GetNextThewTimeString() const { return currentThewTimeString; } // "01:05"; empty when full
    void TriggerDiamondClickAction() { OnClickDiamond(); }

private:
    friend class CurrencyFreeze;
    friend class CurrencyOwed;
    friend class CurrencyTouchOff;
    friend class CurrencyWorld;
    friend class PackIconShown;

    struct ZQCurrencyBarStateEntry
    {
        int Token = 0;
        CurrencyType DisplayType = CurrencyType::ALL;
        int SortingOrder = BelowDialogs;
        Corner Alignment = Corner::MiddleCenter;
        SortingLayer SortingLayerName = SortingLayer::Default;
    };
    // A currency that is an icon and a number.
    struct Counter
    {
        CurrencyType type;
        const char* path;
        Ref<Node> group;
        Ref<ZQUILangText> text;
        int value = 0;
    };
    struct EnergyValues
    {
        int units = 0, unlimitedSeconds = 0;
        bool isUnlimited = false, isFull = false;
    };

    int PushState(int displayType, int alignment) override;
    void ApplyTopState();

    void OnCurrencyChanged(GameEvents::Id event, int amount);
    void AssignValues();
    Counter* FindCounter(CurrencyType type);
    void Withhold(CurrencyType type, int amount, int world);
    int StoredValue(CurrencyType type) const;
    int PartOnScreen(CurrencyType type, int amount, int world) const;
    int DueValue(CurrencyType type, std::int64_t missing = 0) const;
    void ShowField(Node& field, bool isShown);
    void ShowCounter(const Counter& counter);
    void UpdatePack();

    static int WorldOnScreen();
    int CoinWorld() const; // whose coins the bar shows
    const Sprite* FindCoin(int worldId, const std::string& error) const;

    void OnClickThew();
    void OnClickCoin();
    void OnClickDiamond();

    void BindEnergy(Binder& b);
    static EnergyValues ReadEnergy();
    void WithholdUnlimitedEnergy(int seconds);
    void ShowEnergy();
    void ShowCountdown();
    void UpdateThewRefreshTime();
    Task<> BreakHeart(Action<> complete, Action<> brokenAnimationComplete);
    void ShowLoss(int lost);
    void CheckBrokenGuide(Action<> complete);
    void OnHeartCracked();
    void HeartBrokenCallback();

    static inline Ref<CurrencyBar> s_instance;

    Ref<Canvas> m_canvas;
    Ref<Layout> m_Root_Group;
    Ref<Image> m_Coin_icon;
    int m_coinWorld = 0; // whose coin that is
    std::vector<CurrencyWorld*> m_worlds;
    Ref<DiamondClickTips> m_diamondClickTips;
    Ref<DiamondPlushBtn> m_diamondPlushBtn;
    std::array<Counter, 4> m_counters{{{CurrencyType::COIN, "root/currency_coin"},
                                       {CurrencyType::DIAMOND, "root/currency_diamond"},
                                       {CurrencyType::STAR, "root/currency_star"},
                                       {CurrencyType::SEASON_ACTIVITY, "root/currency_season_activity"}}};

    Ref<Node> m_thew, m_thewPlus, m_infinityThew, m_ThewGuideNode;
    Ref<ZQUILangText> m_Text_Thew, m_Thew_Update_Text, m_Thew_Fll_Text;
    Ref<Text> m_InfinityThew_Text, m_Thew_Broken_before, m_HeartBrokenText;
    Ref<Animator> m_HeartBrokenAnimator;
    Ref<HeartBroken> m_HeartBroken;
    EnergyValues m_energy;
    std::string currentThewTimeString;
    int m_lostEnergy = 0; // since the last check

    std::vector<ZQCurrencyBarStateEntry> m_stateStack; // oldest first
    ZQCurrencyBarStateEntry m_defaultState;
    int m_nextToken = 1;
    CurrencyType m_displayType = CurrencyType::ALL;
    std::map<const Node*, std::uint64_t> m_hiddenIn; // the frames, by fields

    CurrencyType m_interrupted{}; // frozen without a guard
    std::vector<CurrencyFreeze*> m_freezes;
    std::vector<CurrencyOwed*> m_owed;
    int m_touchGuards = 0, m_packGuards = 0;
    bool m_touchEnable = true;
    bool m_UpdateUI = true;
    std::int64_t m_shownSecond = 0; // of this run
    Vec2 m_screen;                  // for which the bar's scale was chosen
};
