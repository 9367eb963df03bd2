/*
 * Declares the dining car's popups: the invitation, the one for completion, and the rules. Each
 * names its prefab and leaves most of the work to a voyage or event base class. The invitation
 * alone overrides Bind and OnShow, to add its kitchen icon.
 */
#pragma once

#include "events/ladders/voyage/map/VoyagePopups.h"

// The invitation shows the kitchen of this run.
class DiningCarPopup final : public VoyagePopup
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_DiningCar/map/Prefab/DiningCar.prefab";
    DiningCarPopup();
    static PopupDataConfig* SampleRow();
    // The callback may be left out, as the map icon does.
    static Task<> Show(Action<> completeCallback = {});

    void Bind(Binder& b) override;
    void OnShow() override;

private:
    Ref<Image> _iconImage;
};

class DiningCarCompletePopup final : public VoyageCompletePopup
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_DiningCar/map/Prefab/popup_diningCar_complete.prefab";
    static Task<> Show(Action<> completeCallback) { return ShowOnce<DiningCarCompletePopup>(completeCallback); }
};

// How the event is played.
class DiningCarActivityTips final : public EventTips<DiningCarActivityTips>
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_DiningCar/map/Prefab/popup_diningCar_tips.prefab";
};
