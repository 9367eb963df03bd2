#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/ui/Text.h"

#include <string>

// The start screen's notice for a banned account. Today such an account is only marked.
class ZQBlackDialog final : public Component
{
public:
    static void Describe(Description<ZQBlackDialog>& is) { is.Field("text", &ZQBlackDialog::m_text); }
    void Show(const std::string& userid);

private:
    Ref<Text> m_text;
};
