#pragma once

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"
#include "ui/binding/ZQUIObject.h"

class Image;
class Text;

// The button over a season's map that collects the idle income from wherever the camera is.
class PlacementUINode final : public Component, public ZQUIObject
{
public:
    void UpdateView();
    void OnTick(int dt); // the seconds until the next income
    void OnReady();
    void OnClaimBtnClicked();
    void SetOnClaimBtnClickedCallback(Action<bool> callback) { _claimCallback = std::move(callback); }

    void Bind(Binder& b) override;
    void Created() override { BindNodeAndEvent(*this, GetNode()); }
    void Started() override;

    // asleep
    void SimClaimBtnClicked() { OnClaimBtnClicked(); }

private:
    void ShowIfOnline();

    Ref<Image> _bgImage;
    Ref<Node> _timeNode, _claimNode;
    Ref<Text> _countDownText;
    Action<bool> _claimCallback; // whether income is pending
};
