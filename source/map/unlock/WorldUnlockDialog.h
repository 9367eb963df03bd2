#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

class Text;

// Answers a tap on the signpost to the next world: the keys that the world on screen still lacks, or the way there.
class WorldUnlockDialog final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/world_lock_popup.prefab";
    struct Data
    {
        int keys = 0, total = 0;
    } data;
    static Data Sample() { return {96, 124}; }
    static Task<> Show(); // completes when it is gone

    void Bind(Binder& b) override;
    void OnStart() override;

private:
    void OnPlayBtnClicked();
    void OnCollectBtnClicked();

    Ref<Node> m_btnCollect, m_btnEnter;
    Ref<Text> m_keyNumberText;
};
