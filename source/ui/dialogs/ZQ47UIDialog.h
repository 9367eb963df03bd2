#pragma once

#include "presentation/input/ZQInputController.h"
#include "ui/dialogs/ZQUIDialogManager.h"
#include "ui/registry/Screens.h"

#include <optional>

// The bar with the player's coins, diamonds and energy, as far as dialogs care: each says which of them it wants to see
// while it is open. The bar itself is built higher up and registers here.
struct CurrencyDisplay
{
    static constexpr int None = 1, MiddleCenter = 4;

    virtual ~CurrencyDisplay() = default;
    virtual int PushState(int displayType, int alignment) = 0; // answers with a token
    virtual void UpdateSortingOrder(int token, int order) = 0;
    virtual void PopState(int token) = 0;

    static inline CurrencyDisplay* current = nullptr;
};

// What all of the game's own dialogs share: they make a sound, hide the one below, close on the back key, and choose what
// the currency bar shows.
class ZQ47UIDialog : public ZQUIDialog, public ZQEscapeListener
{
public:
    void OnConfig() override;
    void OnStart() override;
    void OnShow() override;
    void OnShowed() override;
    void OnHide() override;
    void OnClose(std::function<void()> completed = {}) override;
    void OnClosed() override;
    void OnDestory() override;
    bool OnEscapePressed() override;

protected:
    virtual int CurrencyBarDisplayType() const { return CurrencyDisplay::None; }
    virtual int CurrencyBarAlignment() const { return CurrencyDisplay::MiddleCenter; }

    bool m_CanPlayDefaultSound = true; // else it plays its own

private:
    // The dialog's say over the currency bar, for as long as it is held.
    class CurrencyState
    {
    public:
        CurrencyState(int displayType, int alignment);
        ~CurrencyState();
        CurrencyState(const CurrencyState&) = delete;
        CurrencyState& operator=(const CurrencyState&) = delete;
        void SetOrder(int order) const;

    private:
        int m_token = -1;
    };

    void LetGoOfScreen();

    std::optional<ZQInputController::KeyOff> m_keyOff; // until it is fully shown
    std::optional<CurrencyState> m_currencyState;
};

// The root of all dialogs of a scene. A dialog that fails doesn't end the game.
class ZQ47UIRoot final : public ZQUIRootObject
{
public:
    static void Describe(Description<ZQ47UIRoot>& is);
    void Update() override;
};
