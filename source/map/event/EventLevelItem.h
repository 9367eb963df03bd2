#pragma once

#include "map/items/MapItem.h"

#include <array>

class Animator;
class MapTouchAbleGameObject;
class Text;

// A level's button on an event's map: done, to be played, or locked. Only the one to be played answers taps. Its node is named
// by the level's number.
class EventLevelItem : public MapItem
{
public:
    template <class Event>
    static void Describe(Description<Event>& is)
    {
        is.Field("level", &EventLevelItem::m_level);
    }

    int Level() const; // as authored, else the node's name
    virtual void UpdateView();
    void OnItemTouched();

    void ShowScaleAnimation(); // also activates it

    void Bind(Binder& b) override;

    // asleep
    void SimulatedTouch() { OnItemTouched(); }
    void ClearAnimation();
    void ShowJumpAnimation();

protected:
    // The node and the number's style for the level that is to be played.
    explicit EventLevelItem(const char* nextFace) : m_nextFace(nextFace) {}

    virtual int NextLevel() const = 0; // the one to be played; beyond the last when all are won
    virtual void OpenLevelPopup() = 0;

private:
    enum Face { Done, Next, Locked };

    void ConnectTaps() override;
    void Play(const char* state);

    int m_level = 0;
    const char* m_nextFace;
    Ref<MapTouchAbleGameObject> m_touchNode;
    Ref<Animator> m_rootAnimator;
    std::array<Ref<Node>, 3> m_faces;
    Ref<Text> m_text;
};
