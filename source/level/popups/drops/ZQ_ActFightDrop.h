#pragma once

#include "engine/scene/Component.h"
#include "engine/time/Task.h"

struct PopupDataConfig;

// The popup that shows the drops: the one before a level, after a win, or after a loss.
enum class ZQ_ActFightDropEntryType { PopLevel, Win, Lose };

// The base of a drop: the tag of a live event that hangs beside a level popup, with a countdown and the player's progress.
class ZQ_ActFightDrop : public Component
{
public:
    void SetActConfig(PopupDataConfig& act, ZQ_ActFightDropEntryType et);

    virtual bool Enable() const { return true; } // for the event's own use; the column doesn't ask
    virtual Task<> OnInit() = 0;                 // binds and fills the tag, which is still hidden
    virtual void OnShow() { m_Show = true; }     // the column has slid in; updates begin

    void Update() final;

protected:
    virtual void OnUpdate(float tick) = 0;    // ten times a second, for texts
    virtual void OnUpdateAni(float /*dt*/) {} // each frame, for bars

    ZQ_ActFightDropEntryType m_EntryType{};
    PopupDataConfig* m_ActConfig = nullptr;

private:
    float m_UpdateTick = 0;
    bool m_Show = false;
};
