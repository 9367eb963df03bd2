/*
 * Declares the invitation to the yacht, the popup for a completed route and the page of tips. The
 * shared voyage and tips classes do the work; these add the prefabs and ways to open them.
 */
#pragma once

#include "events/ladders/voyage/map/VoyagePopups.h"

class YachtActivityPopup final : public VoyagePopup
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_YachtActivity/map/Prefab/YachtActivity.prefab";
    YachtActivityPopup();
    static PopupDataConfig* SampleRow();
    static Task<> Show(Action<> completeCallback = {});
};

class YachtActivityCompletePopup final : public VoyageCompletePopup
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_YachtActivity/map/Prefab/popup_yachtcomplete.prefab";
    // Goes through ShowOnce, whereas the invitation uses Open with the event's row name.
    static Task<> Show(Action<> completeCallback) { return ShowOnce<YachtActivityCompletePopup>(completeCallback); }
};

// How the event is played.
class YachtActivityTips final : public EventTips<YachtActivityTips>
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_YachtActivity/map/Prefab/popup_yacht_tips.prefab";
};
