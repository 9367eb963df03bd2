#pragma once

#include "engine/base/Log.h"
#include "engine/input/Handlers.h"

#include <exception>
#include <string>

// Delivers input events to their handlers. An exception from one handler is logged, and the others still run.
namespace Dispatch
{
// One way to call one kind of handler.
template <class Handler, class Data>
struct Event
{
    void (Handler::*call)(Data&);
};

// Whether an enabled component of the active node handles this kind.
template <class Handler>
bool CanHandleEvent(const Node* node)
{
    if (!node || !node->IsActive()) return false;
    for (const auto& component : node->Components())
        if (component->IsActive() && dynamic_cast<Handler*>(component.get())) return true;
    return false;
}

// The node itself or its nearest parent that handles this kind.
template <class Handler>
Node* GetEventHandler(Node* node)
{
    while (node && !CanHandleEvent<Handler>(node)) node = node->Parent();
    return node;
}

// Calls all handlers of the kind on this very node; false when it has none.
template <class Handler, class Data>
bool Execute(Node* node, Data& data, Event<Handler, Data> event)
{
    if (!node || !node->IsActive()) return false;
    struct Listener
    {
        Ref<Component> component;
        Handler* handler;
    };
    // Handlers may raise events themselves, so each dispatch uses the end of one shared stack.
    static std::vector<Listener> listeners;
    const std::size_t first = listeners.size();
    for (const auto& component : node->Components())
        if (component->IsActive())
            if (auto* handler = dynamic_cast<Handler*>(component.get()))
                listeners.push_back({component.get(), handler});

    const std::size_t end = listeners.size();
    for (std::size_t i = first; i < end; i++)
    {
        const Listener listener = listeners[i];
        if (!listener.component) continue;
        try
        {
            (listener.handler->*event.call)(data);
        }
        catch (const std::exception& error)
        {
            Log::Error(std::string("A touch handler failed: ") + error.what());
        }
    }
    listeners.resize(first);
    return end > first;
}

// The same for the nearest node, from this one upwards, that has such a handler; returns that node.
template <class Handler, class Data>
Node* ExecuteHierarchy(Node* node, Data& data, Event<Handler, Data> event)
{
    const Ref<Node> handler = GetEventHandler<Handler>(node);
    Execute(handler, data, event);
    return handler;
}
} // namespace Dispatch
