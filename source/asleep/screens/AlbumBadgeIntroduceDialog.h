/*
 * Defines a dialog that takes no data: Show() opens it from its prefab and waits for ShowDialog(),
 * and the button at "Bg/btn_close" closes it.
 */
#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

// Shows the badges that a finished album brings.
class AlbumBadgeIntroduceDialog final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_AlbumCollection/map/Prefab/BadgeIntroduce.prefab";

    static Task<> Show() { co_await ZQUIDialogManager::ShowDialog<AlbumBadgeIntroduceDialog>(); }

    void Bind(Binder& b) override { b.CloseButton("Bg/btn_close", this); }
};
