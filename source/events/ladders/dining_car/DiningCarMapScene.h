/*
 * Declares the dining car's map: the scene, its levels with their labels, and the gift. The scene
 * and the level item override steps of their base classes and get the state of the run from
 * TheDiningCar(). The label adds nothing to its base.
 */
#pragma once

#include "events/ladders/voyage/map/VoyageMapScene.h"
#include "map/event/EventLevelItem.h"
#include "map/items/MapMarkers.h"

// A level beside the train.
class DiningCarLevelItem final : public EventLevelItem
{
public:
    DiningCarLevelItem() : EventLevelItem("green") {}

private:
    int NextLevel() const override;
    void OpenLevelPopup() override;
};

class DiningCarLevelLabel final : public MapLevelLabel
{
};

// The one prize, for all five levels.
class DiningCarGift final : public VoyageGift
{
public:
    // Taps on the gift need the touchable component, so it is described along with the gift.
    static void Describe(Description<DiningCarGift>& is) { is.Also<ZQTouchAbleGameObject>(); }
};

// The train with its five levels.
class DiningCarMapScene final : public VoyageMapScene
{
public:
    DiningCarMapScene();
    void Bind(Binder& b) override;
    void OnTipsClicked() override;
    void OpenLevelPopup() override;

private:
    Task<> HandOutPrize() override;
    Task<> Travel() override;
    Task<> ShowLesson() override;
    std::shared_ptr<ZQUIDialog> StartPopup() const override;
    Task<> ShowComplete(Action<> leave) override;
    void GiftBoxClickCallback(VoyageGift* gift) override;

    // Found by Bind, and needed by HandOutPrize as the place the prize comes from.
    Ref<DiningCarGift> _giftBox;
};
