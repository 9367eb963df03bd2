#pragma once

#include "engine/drawing/Camera.h"

// Sits on the UI root. It gives the dialog manager its camera, parent node, overlays and loader, and updates it each frame.
class ZQUIRootObject : public Component
{
public:
    static void Describe(Description<ZQUIRootObject>& is);

    void Created() override;
    void Update() override;

private:
    Ref<Node> m_DialogParentObj, m_DialogMaskObj, m_DialogLoadingObj;
    Ref<Camera> m_UICamera;
};

// The game's UI root: it uses the game's loader, and an exception from a dialog doesn't end the frame.
class ZQ47UIRoot final : public ZQUIRootObject
{
public:
    static void Describe(Description<ZQ47UIRoot>& is) { is.Also<ZQUIRootObject>(); }

    void Created() override;
    void Update() override;
};
