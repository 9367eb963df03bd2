#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/ui/Text.h"
#include "ui/binding/ZQUIButton.h"

#include <array>
#include <string>

class EnergySystem;

// A tester's panel for energy: it builds its own widgets on the node that it is put on, shows the state once a second, and
// changes it. No scene of the released game has one.
class EnergySystem_Test final : public Component
{
public:
    static void Describe(Description<EnergySystem_Test>& is);
    static constexpr const char* KEY_NET_WORK = "EnableNetWorkTime"; // in the player's store

    void Started() override;
    void Update() override;
    void Destroyed() override;

    void RefreshUI();

    // Each logs what it does.
    void Test_AddEnergy();
    void Test_TryConsume();
    void Test_NetworkTimeRecovery();
    void Test_RuntimeRecovery();
    void Test_SystemRestart();
    void Test_InfiniteEnergyState();

private:
    struct Toggle
    {
        int seconds;
        Ref<Node> node, checkmark;
    };

    void FindCanvas();
    void MakeWidgets();
    Text& FindOrMakeText(const char* name, Vec2 at, const char* initial);
    void FindOrMakeButton(const char* name, Vec2 at, const char* label, void (EnergySystem_Test::*pressed)());
    void FindOrMakeToggle(Toggle& toggle, Node& group, const char* name, float x, const char* label);
    void ChooseInterval(int seconds);
    void ShowNetworkSwitch();

    void OnEnergyValueChanged(int current, int maximum);
    void OnInfiniteStateChanged(bool isInfinite);

    void OnAddEnergy();
    void OnConsumeEnergy();
    void OnFillEnergy();
    void OnResetEnergy();
    void OnClearInfinite();
    void OnPrintState();
    void OnTestFullEnergy();
    void OnClearData();
    void OnDismiss() { GetNode().Destroy(); }
    void OnNetworkTimeToggle();

    bool verboseLogging = true, autoUpdate = true;
    float updateInterval = 1; // seconds

    EnergySystem* _energySystem = nullptr;
    double _lastUpdateTime = 0;
    Ref<Text> statusText, countdownText, modeText, networkTimeText, recoveryIntervalLabel, networkSwitchText;
    Ref<Node> recoveryIntervalGroup;
    std::array<Toggle, 4> m_toggles{Toggle{60, {}, {}}, Toggle{120, {}, {}}, Toggle{300, {}, {}},
                                    Toggle{1800, {}, {}}}; // the last one stands for any other interval
};
