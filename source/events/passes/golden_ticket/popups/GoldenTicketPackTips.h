/*
 * Declares a dialog with two prefabs, of which Show picks one.
 */
#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

// What the pass, or the super pass, contains.
class GoldenTicketPackTips final : public ZQ47UIDialog
{
public:
    static constexpr const char *Prefab = "Assets/Duviriz/Act_GoldenTicket/map/Prefab/purchase_tips.prefab",
                                *SuperPrefab = "Assets/Duviriz/Act_GoldenTicket/map/Prefab/purchase_tips_super.prefab";
    enum class Kind { Normal, Super };
    static Task<> Show(Kind kind);

    // One Bind serves both prefabs, so each needs its close button at this path.
    void Bind(Binder& b) override { b.CloseButton("Bg/btn_close", this); }
};
