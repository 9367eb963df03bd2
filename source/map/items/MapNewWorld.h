#pragma once

#include "engine/base/Action.h"
#include "map/items/MapItem.h"

class MapTouchAbleGameObject;

// The signpost at the end of a world's road. Its title follows the language by itself.
class MapNewWorld final : public MapItem
{
public:
    void SetOnClickCallback(Action<> callback) { m_clickCallback = std::move(callback); }
    void OnNewWorldBtnClicked() { m_clickCallback(); }

    void Bind(Binder& b) override;

private:
    void ConnectTaps() override;

    Ref<MapTouchAbleGameObject> m_btnNewWorld;
    Action<> m_clickCallback;
};
