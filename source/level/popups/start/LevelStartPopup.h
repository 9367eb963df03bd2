#pragma once

#include "level/popups/boosters/LevelLoadout.h"
#include "ui/dialogs/ZQ47UIDialog.h"
#include "ui/language/ZQUILangText.h"

class Image;
class ZQ_ActFightDropContainer;
class ZQ_ActFightLeftIcon;
class ZQ_Com_LevelProp;
class ZQ_Com_PopupBackground;

// The base of every popup that starts a level: the goal, the boosters, the events that the level feeds, and Play. Only one
// is open at a time. A kind of level derives from it, finds its row, and shows itself with `Data`; its template uses
// popup_level_base.prefab.
class LevelStartPopup : public ZQ47UIDialog
{
public:
    struct Data
    {
        LevelSetup level; // is played as it is shown
        int number = 0;   // the title's {0}; {1} is the star grade
        std::string startLog = "开始关卡";
        bool FoodGuideDisableFlag = false; // no new dish is explained
        Action<> leaveMap;                 // removes an event's map, once the loading screen covers it
    } data;

    // The popup of this kind that is open; null when it is just closing.
    template <class Popup>
    static std::shared_ptr<Popup> FindOpen()
    {
        const auto popup = ZQUIDialogManager::GetDialog<Popup>();
        return popup && !popup->IsClosing() ? popup : nullptr;
    }
    // Offers the level in the open popup, which keeps the boosters that were chosen, or else in a new one.
    template <class Popup>
    static Task<std::shared_ptr<Popup>> ShowOrRefresh(Data level)
    {
        const auto open = FindOpen<Popup>();
        if (!open) co_return co_await ZQUIDialogManager::ShowDialog<Popup>(std::move(level));
        open->data = std::move(level);
        if (open->GetNode()->IsActive()) open->OnShow(); // one that is covered is drawn anew when it comes back
        co_return open;
    }

    void OnStartFight(); // without asking for energy

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnStart() override;
    void OnShow() override;
    void OnShowed() override;

protected:
    // Behind the wait overlay. Check the result with IsComplete.
    static Task<std::shared_ptr<ZQ_FightConfig>> LoadKitchen(int worldId, int kitchenId, LevelType type);

    virtual void OnUpdateUI(); // each time it comes to the top; overrides call the base
    virtual void OnPlay() {}   // the player has committed to the level, which starts next

    LevelLoadout m_loadout;
    Ref<ZQUILangText> m_text_level;

private:
    void OnBtn_Play();

    Ref<ZQ_Com_PopupBackground> m_PopupBackground;
    Ref<Image> m_title_image, m_limits_bg, m_pre;
    Ref<ZQ_Com_LevelProp> m_levelProp;
    Ref<ZQ_ActFightDropContainer> m_ActFightDropContainer;
    Ref<ZQ_ActFightLeftIcon> m_ActLeftContainer;
};
