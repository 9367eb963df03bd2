#pragma once

#include "engine/ui/Text.h"
#include "ui/binding/Binder.h"

class Animator;

enum class ZQ_Popup_ActProgressItemEnum { Gray, Green, Yellow }; // ahead, passed, current

// One step of an event's ladder of levels (widgets/progress_step.prefab).
class ZQ_Popup_ActProgressItem final : public Component, public ZQUIObject
{
public:
    using State = ZQ_Popup_ActProgressItemEnum;

    void Init() { BindNodeAndEvent(*this, GetNode()); }
    void OnUpdateUI(int lv, int shipLv); // this step's number, and the one where the player stands

    void PlayAniToGreen() { PlayAniTo(State::Green); }
    void PlayAniToYellow() { PlayAniTo(State::Yellow); }
    void PlayAniToGray() { PlayAniTo(State::Gray); }

    void Bind(Binder& b) override;

    // asleep
    State ItemEnum() const { return m_ItemEnum; }

private:
    void PlayAniTo(State state);
    void SetState(State state);

    State m_ItemEnum = State::Gray;
    Ref<Animator> m_Animator;
    Ref<Text> m_Text;
    Ref<Node> m_IconY, m_IconGray, m_IconGreen;
};
