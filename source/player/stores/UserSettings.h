#pragma once

#include "engine/time/DateTime.h"

#include <string>

class UserValues;

// What the main store knows about the player himself: who he is, what he has set, and what he has seen or paid for.
class UserSettings
{
public:
    explicit UserSettings(UserValues& values) : m_values(values) {}

    std::string GetGUID(); // created on first use
    void UpdateLastPurchaseTime(DateTime dateTime);
    DateTime GetLastPurchaseDateTime(); // the year 1 when there was none

    void RemoveInterstitial();
    bool IsInterstitialRemoved();
    bool IsDebugIntersititialEnabled();
    static constexpr bool CanShowDebugView() { return false; } // whatever is stored: players never get the debug views
    void SetPlayedStartVideo(bool played);
    bool PlayedStartVideo();

    bool DiscardsByTripleTap(); // else by a double tap
    void SetDiscardsByTripleTap(bool isTriple);

    // asleep
    void SetEnableDebugIntersititial(bool on);
    void SetEnableStarCheck(bool on);
    bool IsStarCheckEnable();
    void SetCanShowDebugView(bool on);
    void SetUnlockedMapKitchenID(int id);
    int GetUnlockedMapKitchenID();
    void SetCurrentUnlockdFightKitchen(int kitchen);
    int GetCurrentUnlockdFightKitchen();

private:
    UserValues& m_values;
};

UserSettings& TheSettings();
