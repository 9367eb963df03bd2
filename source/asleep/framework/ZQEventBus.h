#pragma once

#include "framework/core/ZQSingleton.h"

#include <any>
#include <functional>
#include <map>
#include <string>
#include <vector>

// One subscription. The id names its subscriber; 0 if it was made without one.
struct ZQEventItem
{
    int id = 0;
    std::function<void(const std::any&)> callback;
};

// A second, simpler hub beside the event dispatcher: events are named by text, and carry one argument of any type. The
// first registered callback runs first. The game's own events go through ZQEventDispatcher, which checks their types.
class ZQEventBus final : public ZQSingleton<ZQEventBus>
{
public:
    using Callback = std::function<void(const std::any&)>;

    // With `remove`, the event's other callbacks of this id go first.
    void Register(const std::string& eventName, int id, Callback callback, bool remove);
    void RegisterCallback(const std::string& eventName, Callback callback);

    void Remove(const std::string& eventName, int id);
    void RemoveEvent(const std::string& eventName);
    void RemoveAll();

    // Callbacks may register and remove others meanwhile: one that is appended still gets this event.
    void Dispatch(const std::string& eventName, const std::any& arg);

private:
    std::map<std::string, std::vector<ZQEventItem>> m_Events;
};
