#pragma once

#include "engine/time/Task.h"
#include "presentation/input/ZQTouchAbleGameObject.h"

// The wheel of fortune on a season's map.
class SceneWheelItem final : public ZQTouchAbleGameObject
{
public:
    static void Describe(Description<SceneWheelItem>& is) { is.Also<ZQTouchAbleGameObject>(); }

    void RefreshTipNode(); // the hint that the score is enough for a spin
    void OnWheelItemTouched() { OpenWheel(); }
    Node* GetGuideNode() const { return _guideNode; }

    static Task<> OpenWheel(); // until it is closed. Says so when everything is won already

    void Created() override;
    void Started() override;

    // asleep
    void SimWheelItemTouched() { OpenWheel(); }

private:
    Ref<Node> _tipNode, _guideNode;
};
