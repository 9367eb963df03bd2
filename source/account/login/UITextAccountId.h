#pragma once

#include "ui/language/ZQUILangText.h"

// Shows the account's user id in the text of its node.
class UITextAccountId final : public Component
{
public:
    void SetUserId(const std::string& userId);
};
