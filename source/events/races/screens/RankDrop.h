#pragma once

#include "events/races/ranking/RaceManager.h"
#include "level/popups/drops/ZQ_ActFightDrop.h"
#include "ui/binding/Binder.h"

class Text;
class ZQUILangText;

// The tag of a race beside the level popups: the player's rank and the time left, or an invitation.
class RankDrop : public ZQ_ActFightDrop, public ZQUIObject
{
public:
    void Bind(Binder& b) override;
    Task<> OnInit() final;

protected:
    explicit RankDrop(RaceManager& race) : m_race(race) {}
    void OnUpdate(float tick) final;
    virtual bool IsJoined() const = 0;
    virtual std::int64_t SecondsLeft() const = 0;
    virtual void OpenRace() = 0; // over the start popup

    RaceManager& m_race;

private:
    Ref<Node> m_medal;
    Ref<Text> m_rank;
    Ref<ZQUILangText> m_time;
    int m_shownRank = 0;
};
