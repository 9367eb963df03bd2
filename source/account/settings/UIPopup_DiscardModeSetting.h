#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

// Lets the player choose whether two taps or three throw a food away.
class UIPopup_DiscardModeSetting final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/setting/popup_discardmode.prefab";
    static void Show();

    void Bind(Binder& b) override;
    void OnStart() override { UpdateTicks(); }

private:
    void OnTouchSelect(bool isTripleTap);
    void UpdateTicks();

    Ref<Node> m_Touch2Flag, m_Touch3Flag;
};
