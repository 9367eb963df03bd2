#pragma once

#include "engine/scene/Scene.h"
#include "ui/binding/ZQUIButton.h"

// The start screen's Play button; null while it isn't shown.
inline ZQUIButton* FindPlayButton()
{
    const Node* node = Scene::Current().Root().Find("SMainStart/Canvas/btn_ani/btn_play/btn_play");
    return node && node->IsActive() ? node->Get<ZQUIButton>() : nullptr;
}
