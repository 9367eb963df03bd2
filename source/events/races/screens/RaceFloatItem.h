#pragma once

#include "events/races/ranking/RaceManager.h"
#include "map/floats/RemotePackFloatItem.h"

class Text;

// A race's icon at the map's edge: the player's rank, and in place of the time left whether it can be joined or is over. On
// each entry to the map it shows the points of the last levels.
class RaceFloatItem : public RemotePackFloatItem, public FloatItemCollectAnimationInterface
{
public:
    void Bind(Binder& b) override;
    void UpdateItem(PopupDataConfig& config) override;
    void OnButtonClicked() override { OpenOnceDownloaded(); } // also when the race is over
    Task<> CheckCollectionAnimation() override;

    void UpdateItemView();
    void UpdateRedDot() const;
    static void ClearRedDot(RaceManager& race); // its page has been seen
    // The rank that a page or a tag has just read. An icon that looked again could show another, as each look moves the opponents.
    static void ShowRank(const RaceManager& race, int rank);

protected:
    explicit RaceFloatItem(RaceManager& race) : m_race(race) {}

    enum class Time { Left, NotJoined, Over };
    struct Look
    {
        Time time;
        bool hasRank;
    };
    virtual Look CurrentLook() const = 0;
    // By default it can be joined or is over, and wasn't looked at.
    virtual bool NeedsRedDot() const { return m_race.NeedRedDot(); }
    virtual bool ShowsCollectedCount() const { return true; }
    virtual void OpenRace() = 0;

    RaceManager& m_race;

private:
    static constexpr const char *ANI_ID_COLLECT_SHOW = "ShowCollection", *Collects = "little_icon";

    void OnItemClicked() final;

    Ref<Node> _phaseNode, _finishText, _startText;
    Ref<Text> _phaseText, _collectCount;
};
