#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

// Asks the player for a rating in the store. A player who isn't happy is led to the help desk.
class RateUsPopup final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/evaluate/popup_5star.prefab";
    struct Data
    {
        int kitchenId = 0;
        Action<> CompleteCallback; // when it has closed
    } data;
    static Data Sample() { return {.kitchenId = 1}; }
    static Task<> Show(int kitchenId);

    void Bind(Binder& b) override;
    void OnShowed() override;
    void OnClosed() override;

private:
    void OnConfirm();
    void OnRefuse();
};
