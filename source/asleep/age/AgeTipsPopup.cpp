/*
 * Closes from either button, and drops the show animation after the base's OnConfig.
 */
#include "asleep/age/AgeTipsPopup.h"

REGISTER_DIALOG(AgeTipsPopup);

void AgeTipsPopup::Bind(Binder& b)
{
    b.CloseButton("Bg/btn_confirm", this);
    b.CloseButton("Bg/btn_close", this);
}

void AgeTipsPopup::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    OptionsShowAni = ZQUIDialogOptionsShowAni::None;
}
