#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

class AvatarStage;

// Announces one or two new avatars. Unlocking them is the caller's business.
class AvatarUnlockDialog final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/get_head_portrait.prefab";
    struct Data
    {
        std::vector<int> avatars; // at least one
    } data;
    static Data Sample() { return {{8013, 9012}}; }

    static Task<> Show(std::vector<int> avatars); // completes when it has closed; without avatars, at once

    void Bind(Binder& b) override;
    void OnShow() override;

private:
    Ref<AvatarStage> m_stage;
};
