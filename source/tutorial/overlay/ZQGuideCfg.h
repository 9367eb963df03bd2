#pragma once

#include "config/CD2_1_Guide.h"
#include "engine/scene/Node.h"

enum class ZQ_GuideTargetType { Circle = 0, RoundedRect = 1 };

// One thing that a lesson points at: any node of a screen, of a level or of the map.
struct ZQGuideCfg
{
    Enum_CD2_1_Guide_ht m_TargetType = Enum_CD2_1_Guide_ht::Highlight;
    Ref<Node> m_GObject;
    ZQ_GuideTargetType m_HighlightType = ZQ_GuideTargetType::Circle;
    float Width = 0, Height = 0; // in pixels of the design
    bool AutoSize = true;        // a part of a screen gets a hole of its own size
};
