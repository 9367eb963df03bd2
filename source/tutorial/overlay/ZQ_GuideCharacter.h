#pragma once

#include "config/CD2_1_Guide.h"
#include "engine/animation/Figure.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"

// The chef who explains a step, with her speech bubble.
class ZQ_GuideCharacter final : public Component, public ZQUIObject
{
public:
    void Bind(Binder& b) override;
    void Created() override { BindNodeAndEvent(*this, GetNode()); }
    void SetText(int text) { m_CharacterText->OnSetLanCfgId(text); }
    Task<> Say(int text, Enum_CD2_1_Guide_fa pose); // ends when she has come in
    Task<> Leave();                                 // at once if she isn't there
    bool IsComingIn() const { return m_isComingIn; }

private:
    Ref<Animator> m_CharacterAni;
    Ref<ZQUILangText> m_CharacterText;
    Ref<Figure> m_CharacterSkeleton;
    bool m_isComingIn = false;
};
