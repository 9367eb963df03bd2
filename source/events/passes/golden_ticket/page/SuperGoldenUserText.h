#pragma once

#include "engine/scene/Component.h"

// Turns the text on its node golden for the owner of the super pass.
class SuperGoldenUserText final : public Component
{
public:
    void Started() override;
};
