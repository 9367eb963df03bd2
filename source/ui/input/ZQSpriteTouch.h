/*
 * Stops presses by having handlers that do nothing: a search for the nearest handler ends at this
 * node, so an ancestor's down, up or click handler isn't reached. Drag and scroll handlers are
 * absent, so those still find an ancestor.
 */
#pragma once

#include "engine/input/Handlers.h"
#include "engine/scene/ComponentClass.h"

// Swallows every press on its node and below, as a hint does.
class ZQSpriteTouch final : public Component,
                            public PointerDownHandler,
                            public PointerUpHandler,
                            public PointerClickHandler,
                            public PointerEnterHandler,
                            public PointerExitHandler
{
public:
    void OnPointerDown(PointerEvent&) override {}
    void OnPointerUp(PointerEvent&) override {}
    void OnPointerClick(PointerEvent&) override {}
    void OnPointerEnter(PointerEvent&) override {}
    void OnPointerExit(PointerEvent&) override {}
};
