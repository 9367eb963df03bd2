/*
 * Puts the user id on its node, if that has a ZQUILangText.
 */
#include "account/login/UITextAccountId.h"

#include "engine/scene/Node.h"

REGISTER_COMPONENT(UITextAccountId);

void UITextAccountId::SetUserId(const std::string& userId)
{
    if (auto* text = GetNode().Get<ZQUILangText>()) text->SetText(userId);
}
