#pragma once

#include "map/hub/MapArrival.h"
#include "presentation/input/ZQInputController.h"
#include "ui/binding/ZQUIObject.h"

#include <vector>

class EventLevelItem;
class FloatPanel;

// The map of a live event, which stands in place of the world map. This base has what all of them share: the way back, the
// tips button, the icons at the right edge, the currency bar, and the start of the arrival. An event derives its scene from
// it, and leads through the rest of the arrival in Arrive.
class EventMapScene : public MapArrival, public ZQUIObject, public ZQEscapeListener
{
public:
    static void Leave();    // destroys the one that is shown: the `leaveMap` of its levels' start popups
    void OnReturnClicked(); // back to the world map
    virtual void OnTipsClicked() = 0;
    // The start popup of the next level, also for Play in the dialogs that open above the map.
    virtual void OpenLevelPopup() = 0;
    static void RemoveTips(); // the bubble over a reward

    void Bind(Binder& b) override;
    void Created() override;
    void Started() override;
    void Destroyed() override;
    bool OnEscapePressed() override;

protected:
    // Runs once the loading screen has gone. The currency bar takes no taps until it ends, or calls EnableCurrencyBar.
    virtual Task<> Arrive() = 0;
    static void EnableCurrencyBar();

    void UpdateLevels();
    std::vector<EventLevelItem*> LevelItems() const;
    EventLevelItem* FindLevelItem(int level) const; // null, and a line in the log, if there is none

    Ref<Node> m_ButtonTips, lvItemContainer;
    Ref<FloatPanel> _rightFloatPanel;

private:
    void OnLoadingRemoved();
    Task<> RunArrival();
    void EndArrival();
};
