#pragma once

#include "engine/scene/ComponentClass.h"

// The testers' nodes that the scenes may carry. In the released game they remove themselves as soon as they start.
class GMNode : public Component
{
public:
    void Started() override { GetNode().Destroy(); }
};

// The testers' menu, with its panels.
class GMMode final : public GMNode
{
public:
    bool ShowGMPanel = false, ShowPropPanel = false, ShowAdsPanel = false;
};

class GM_CurrencyDebug final : public GMNode
{
};
class ZQ_TimeSystemDebug final : public GMNode
{
};

// A node that is there only while both switches for debug views are on.
class ZQ_GM_Node final : public GMNode
{
public:
    void UpdateStatus();
};

class GM_AdsPanel final : public Component
{
};
