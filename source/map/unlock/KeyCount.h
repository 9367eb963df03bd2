#pragma once

#include "engine/base/Format.h"
#include "map/scene/GameMapScene.h"

// What the dialogs about missing keys share.
namespace KeyCount
{
inline std::string Missing(int keys, int needed) { return Format("<color=red>{0}</color>/{1}", keys, needed); }

// The "Collect keys" button leads to the level that holds the next one.
inline void LeadToNextKey()
{
    if (GameMapScene* map = GameMapScene::Find())
        map->LocateToBlueLevel({.needAnimation = true, .openLevelPopup = true});
}
} // namespace KeyCount
