#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "ui/binding/ZQUIObject.h"

class Animator;
class ZQUILangText;

// The bubble that explains a cell of the pass, or its gift boxes. It hides after five seconds, or when the page is touched.
class GoldenTicketTextTipView final : public Component, public ZQUIObject
{
public:
    void ShowTips(Vec2 worldPosition, int textId);
    void RemoveTips() { GetNode().SetActive(false); }

    void Bind(Binder& b) override;
    void Created() override { BindNode(*this, GetNode()); }

private:
    Routine HideLater();

    Ref<Node> m_tipNodeTransform, m_bubble;
    Ref<Animator> m_animator;
    Ref<ZQUILangText> m_tipsText;
    Task<> m_timer;
};
