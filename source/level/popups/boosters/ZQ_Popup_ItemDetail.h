/*
 * Ties a static prefab to its close button; the page takes no data, so Show needs no arguments and
 * returns the dialog's task.
 */
#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

// The page that describes the four boosters.
class ZQ_Popup_ItemDetail final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/RidurovOzaze/UI/Prefab/popup_boostsDescri.prefab";
    static Task<std::shared_ptr<ZQ_Popup_ItemDetail>> Show();

    void Bind(Binder& b) override
    {
        b.Button("Bg/btn_close", [this] { OnClose(); }, {.quick = true});
    }
};
