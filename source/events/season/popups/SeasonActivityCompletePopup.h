#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

// Celebrates that all gifts of a season's path are collected.
class SeasonActivityCompletePopup final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_Season/map/Prefab/Season_VelkoFair/Complete.prefab";
    // Until the player goes on. At once when it is open already, or can't open.
    static Task<> Show();

    void Bind(Binder& b) override;
    void OnStart() override;
};
