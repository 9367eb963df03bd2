#pragma once

#include "engine/base/Ease.h"
#include "events/ladders/voyage/map/VoyageMapScene.h"

class Animator;
class YachtGift;
class YachtStartLevel;

// The yacht's route. The boat lies at the level that is to be played, and sails on after a win, by way of the boxes.
class YachtMapScene final : public VoyageMapScene
{
public:
    YachtMapScene();
    void Bind(Binder& b) override;
    void Started() override;
    void Destroyed() override;
    void UpdateView() override;
    void OnTipsClicked() override;
    void OpenLevelPopup() override;

private:
    Task<> HandOutPrize() override;
    Task<> Travel() override;
    Task<> ShowLesson() override;
    std::shared_ptr<ZQUIDialog> StartPopup() const override;
    Task<> ShowComplete(Action<> leave) override;
    void GiftBoxClickCallback(VoyageGift* gift) override;

    YachtGift* FindGift(int level) const;
    float PlaceOf(int level) const; // along the route
    void PlaceBoat(int level);
    Task<> SailTo(float x, float seconds, Ease ease);
    Task<> ShowRoute();

    Ref<Node> boat;
    Ref<Animator> m_BalloonAnimator;
    Ref<YachtStartLevel> m_start;
};
