#pragma once

#include "presentation/input/ZQInputController.h"
#include "ui/dialogs/CurrencyDisplay.h"
#include "ui/dialogs/ZQ47UIDialogManager.h"
#include "ui/registry/Screens.h"

#include <optional>

// The base of all the game's dialogs: it plays the open and close sounds, hides the dialog below, closes on the back key,
// and chooses what the currency bar shows.
class ZQ47UIDialog : public ZQUIDialog, public ZQEscapeListener
{
public:
    void OnConfig() override;
    void OnShow() override;
    void OnShowed() override;
    void OnHide() override;
    void OnClose(std::function<void()> completed = {}) override;
    void OnClosed() override;
    void OnDestory() override;
    bool OnEscapePressed() override;

    virtual int CurrencyBarDisplayType() const { return CurrencyDisplay::None; }
    virtual int CurrencyBarAlignment() const { return CurrencyDisplay::MiddleCenter; }

protected:
    void OnRemoved() override; // however it was closed: gives back the back key and the currency bar

    bool m_CanPlayDefaultSound = true; // false: it plays an open sound of its own

private:
    static constexpr int NoToken = -1;

    void OnQueued() override;
    CurrencyDisplay* BarWithToken() const;

    std::optional<ZQInputController::KeyOff> m_keyOff; // until it is fully shown
    int m_currencyBarToken = NoToken;
};
