/*
 * Declares what the yacht adds to the shared start, win, lose and give-up popups: mainly its own
 * prefabs and its data manager as the source of progress. The step display is a component, while
 * the start, win and lose popups are dialogs.
 */
#pragma once

#include "events/ladders/voyage/fight/VoyageLosePopup.h"
#include "events/ladders/voyage/fight/VoyageStartPopup.h"
#include "events/ladders/voyage/fight/VoyageWinPopup.h"
#include "level/popups/leave/ConfirmProgress_Act.h"

// Each of the four blocks has its own gift.
class ZQ_Popup_YachtProgress final : public VoyageProgress
{
public:
    static void Describe(Description<ZQ_Popup_YachtProgress>& is);
    // Anything below 1 counts as 1, so 0 gives 1, while 8 gives 6.
    int GetStartLv(int level) const override;
    void Bind(Binder& b) override;

private:
    void UpdateItemUI(int level) override;

    // Index 0 serves levels 1 to 5, index 3 levels 16 to 20.
    std::vector<const Sprite*> m_gifts; // by block
    Ref<Image> m_Icon;
};

class ZQ_Popup_Level_Yacht final : public VoyageStartPopup
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_YachtActivity/fight/Prefab/popup_level_yacht.prefab";
    static Data Sample() { return SampleOf(LevelType::Yacht); }
    // Null when there is no such level. The caller's name is for the log.
    static Task<std::shared_ptr<ZQ_Popup_Level_Yacht>> Show(std::string fromlocation);
};

class ZQ_Popup_Win_Yacht final : public VoyageWinPopup
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_YachtActivity/fight/Prefab/win_yacht.prefab";
    // Takes no voyage, so that a caller who knows only the popup's type can get the yacht's data.
    static Data OnSaveWin();
};

class ZQ_Popup_Lose_Yacht final : public VoyageLosePopup
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_YachtActivity/fight/Prefab/lose_yacht.prefab";
    ZQ_Popup_Lose_Yacht();

private:
    void ShowTip() override { ShowItemTip(); }
};

// The steps that giving up would cost.
class ConfirmProgress_Yacht final : public ConfirmProgress_Act
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_YachtActivity/fight/Prefab/ConfirmProgress_Yacht.prefab";
    static constexpr const char* Icon = "Assets/Duviriz/Act_YachtActivity/icon/icon.png";
    void Init() override;
};
