#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/ui/Text.h"

#include <string>

// Tells a player whose account was closed why the game doesn't start.
class ZQBlackDialog final : public Component
{
public:
    static void Describe(Description<ZQBlackDialog>& is) { is.Field("text", &ZQBlackDialog::m_text); }
    void Show(const std::string& userid);

private:
    Ref<Text> m_text;
};
