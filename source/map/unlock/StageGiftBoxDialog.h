#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

class Text;

// Tells the player how many keys a stage's box still lacks.
class StageGiftBoxDialog final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/stage_lock_popup.prefab";
    struct Data
    {
        int currentKeyCount = 0, targetKeyCount = 0;
    } data;
    static Data Sample() { return {3, 5}; }
    static Task<> Show(int currentKeyCount, int targetKeyCount); // completes when it is gone

    void Bind(Binder& b) override;
    void OnStart() override;

private:
    void OnGatherBtnClicked();

    Ref<Text> m_keyText;
};
