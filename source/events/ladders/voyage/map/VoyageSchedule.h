#pragma once

#include "events/ladders/voyage/Voyage.h"
#include "map/event/EventMapScene.h"
#include "map/floats/RemotePackFloatItem.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"

// The icon at the world map's edge. It leads to the invitation, and later straight to the ladder's map.
class VoyageFloatItem : public RemotePackFloatItem
{
protected:
    explicit VoyageFloatItem(Voyage& voyage) : m_voyage(voyage) {}
    virtual void ShowInvitation() = 0;

private:
    void OnItemClicked() final;

    Voyage& m_voyage;
};

void BeginNextRun(Voyage& voyage); // maybe while its map is shown

// A new run of the row begins the ladder anew. Before that it pays what the player has won and not yet collected.
template <class Manager, class Popup>
struct VoyagePolicy : ZQPopupPolicyBase
{
    using Row = ZQPopupPolicyBase::Row;
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override { registry.Register(Manager::RowName, this); }
    // A run never ends under a player who is in one of its levels: the win still counts for it.
    std::optional<bool> CheckAvailable(Row&) const override
    {
        return Manager::Instance().IsOnScreen() ? std::optional(true) : std::nullopt;
    }
    bool HasSomethingToLose(Row&) const override { return Manager::Instance().LevelToPlay() > 1; }
    void OnRefresh(Row&) const override { BeginNextRun(Manager::Instance()); }
    Task<OpenedPopup> CreatePopup(Row&, std::string path, bool) const override
    {
        return OpenDialog<Popup>(std::move(path));
    }
};

// Plugs a ladder's map in. `name` is that of its LevelType.
struct VoyageMap
{
    Voyage& (*voyage)();
    std::string logText;
    const char* address;
};
void AddVoyageMap(const char* name, VoyageMap map);
