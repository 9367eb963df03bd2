/*
 * Shows one legal text under its title, both given as language ids in the data that the caller
 * passes.
 */
#include "account/privacy/LegalTextPopup.h"

REGISTER_DIALOG(LegalTextPopup);

void LegalTextPopup::Bind(Binder& b)
{
    b.Node("Bg/title/Text", m_title);
    b.Node("Bg/content/ScrollView/Viewport/Content/legal", m_text);
    b.CloseButton("Bg/btn_close", this);
}

void LegalTextPopup::OnStart()
{
    m_title->OnSetLanCfgId(data.own.title);
    m_text->OnSetLanCfgId(data.own.text);
}
