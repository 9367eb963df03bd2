#pragma once

#include "events/ladders/voyage/map/VoyageMapScene.h"
#include "map/event/EventLevelItem.h"

class ZQUILangText;
struct YachtRewardConfig;

// A level on the yacht's route. Every fifth one has a flag.
class YachtLevelItem final : public EventLevelItem
{
public:
    YachtLevelItem() : EventLevelItem("green") {}
    void UpdateView() override;
    void Bind(Binder& b) override;

private:
    int NextLevel() const override;
    void OpenLevelPopup() override;

    Ref<Node> _flagIcon;
};

// A box at the route, for winning the level before it. It is gone once it has been handed out.
class YachtGift final : public VoyageGift
{
public:
    static void Describe(Description<YachtGift>& is);
    int RewardLevel = 0;

    const YachtRewardConfig* Row() const;
    void Started() override;
};

// Where the boat stops for the box above it.
class YachtGiftPosition final : public Component
{
};

// The big button that offers the next level.
class YachtStartLevel final : public Component, public ZQUIObject
{
public:
    void Bind(Binder& b) override;
    void Created() override;
    void UpdateView();
    void OnStartButtonClicked();

private:
    Ref<ZQUILangText> lvText;
};
