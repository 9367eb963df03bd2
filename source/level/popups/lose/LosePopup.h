#pragma once

#include "level/popups/boosters/LevelLoadout.h"
#include "ui/dialogs/ZQ47UIDialog.h"

class ZQ_ActFightDropContainer;
class ZQ_Com_LevelProp_Lose;
class ZQ_Com_PopupBackground;
class ZQUILangText;

// The tutorial's tips after every second loss.
namespace LoseHooks
{
inline Hook<void(Node& button, Action<> upgrade)> showUpgradeTip;
inline Hook<void(const CF2_1& level, ZQ_Com_ItemProp& boosters)> showItemTip;
} // namespace LoseHooks

// The base of the popups after a loss: how far the player got, the events' drops, and the way back to the map. A kind of
// level derives from it, starts its template from lose_frame.prefab, and gives `Show<Popup>` to LevelHooks::popups.
class LosePopup : public ZQ47UIDialog
{
public:
    static constexpr const char* Stage = Screens::Level;

    template <class Popup>
    static Task<bool> Show()
    {
        ReportLoss();
        co_return co_await ZQUIDialogManager::ShowDialog<Popup>(ZQUIDialogManager::WhenBusy::WaitForTurn) != nullptr;
    }

    void Bind(Binder& b) override;
    void OnStart() override;
    void OnShow() override;
    void OnShowed() override;
    void OnDestory() override;
    bool OnEscapePressed() override;

protected:
    // What the popup has, each with all before it. The template needs only these parts.
    enum class Parts { Result, Boosters, Retry };
    explicit LosePopup(Parts parts) : m_parts(parts) {}

    virtual void OnBtn_Close();
    virtual void ShowTip() {} // once, after every second loss
    void ShowItemTip() const;

    LevelSetup m_level;

private:
    static void ReportLoss();
    static Task<> Retry(std::vector<Enum_CD0_GConfig_data> boosters);
    static Task<> RetryAfterRefill(std::vector<Enum_CD0_GConfig_data> boosters);
    static void Restart(std::vector<Enum_CD0_GConfig_data> boosters);
    void OnBtn_Retry();
    Task<> WaitForTheAd();

    const Parts m_parts;
    bool m_WaitClose = false;     // a retry is under way, behind an ad
    bool m_isRefilling = false;   // the energy dialog lies above, and may close this popup for a retry
    bool m_LoseSoundPlay = false; // OnShow can run again before the first one has ended
    Task<> m_retry, m_adPatience;
    LevelLoadout m_loadout;
    Ref<ZQ_Com_PopupBackground> m_PopupBackground;
    Ref<ZQ_Com_LevelProp_Lose> m_levelProp;
    Ref<ZQ_ActFightDropContainer> m_ActFightDropContainer;
    Ref<ZQUILangText> m_reason;
    Ref<Image> m_title_bg, m_limits_bg;
    Ref<Node> m_TipIcon;
};
