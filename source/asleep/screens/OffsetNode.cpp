/*
 * Moves one side anchor of a node inwards by the notch's share of the screen width. Update()
 * applies it again only when the orientation has changed.
 */
#include "asleep/screens/OffsetNode.h"

#include "engine/base/Format.h"
#include "engine/scene/ComponentClass.h"
#include "framework/core/ZQDebug.h"
#include "ui/screen/ZQNotchInfoManager.h"

REGISTER_COMPONENT(OffsetNode);

void OffsetNode::Started()
{
    m_originalAnchors = GetNode().GetAnchors();
    ApplyOffset();
}

void OffsetNode::Update()
{
    if (m_orientation != Screen::GetOrientation()) ApplyOffset();
}

void OffsetNode::ApplyOffset()
{
    const float notch = ZQNotchInfoManager::Instance().GetNotchHeight();
    ZQDebug::Log(Format("GetNotchHeight---->{0}", notch));
    m_orientation = Screen::GetOrientation();

    // Starting from the original anchors keeps the insets from adding up and gives the other side
    // back its own anchor after a turn.
    Node::Anchors anchors = m_originalAnchors;
    // A notch of 90 on a width of 1800 moves the left anchor to 0.05, or in any other orientation
    // the right one to 0.95.
    if (m_orientation == Screen::Orientation::LandscapeLeft)
        anchors.min.x = notch / Screen::Size().x;
    else
        anchors.max.x = 1 - notch / Screen::Size().x;
    GetNode().SetAnchors(anchors);
}
