/*
 * Checks a typed code on the device before ZQCDKeyManager gets it: an empty or overlong one ends
 * in a tip.
 */
#include "account/settings/ZQCDKeyDialog.h"

#include "engine/ui/InputField.h"
#include "shop/purchases/ZQCDKeyManager.h"
#include "ui/tips/FloatTips.h"

REGISTER_DIALOG(ZQCDKeyDialog);

void ZQCDKeyDialog::Show() { ZQUIDialogManager::ShowDialog<ZQCDKeyDialog>(); }

void ZQCDKeyDialog::Bind(Binder& b)
{
    b.Node("Bg/content/input/text_input", m_inputText);
    b.Button("Bg/btn_confirm", this, &ZQCDKeyDialog::OnConfirmBtnClicked);
    b.CloseButton("Bg/btn_close", this);
}

void ZQCDKeyDialog::OnConfirmBtnClicked()
{
    constexpr int EnterACodeText = 9200049, TooLongText = 9200068;
    constexpr std::size_t MostCharacters = 32;
    const auto refuse = [](int why) { FloatTips::ShowTips(why); };
    const std::string code = m_inputText->GetText();
    if (code.empty()) return refuse(EnterACodeText);
    // Exactly 32 passes. The field's own length is used since code.size() would count bytes, and a
    // character outside ASCII has several in UTF-8.
    if (m_inputText->Length() > MostCharacters) return refuse(TooLongText);
    ZQCDKeyManager::Instance().VerifyCDKey(code); // it also refuses a code of too many bytes
}
