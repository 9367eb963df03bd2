#pragma once

#include "engine/scene/Component.h"
#include "engine/time/Task.h"
#include "framework/util/LockedQueue.h"

#include <functional>

// Brings work from other threads back to the main one. It is made for a websocket client, which this game never opens.
class ZQWebSocketRunner final : public Component
{
public:
    static void Setup(); // when the game starts, on the main thread
    static ZQWebSocketRunner& Instance() { return *_instance; }

    // From any thread: calls the function on the main thread, in its next frame.
    void Run(std::function<void()> waitForUpdate) { m_posted.Push(std::move(waitForUpdate)); }

    void Update() override;
    void Destroyed() override;

private:
    Task<> CallNextFrame(std::function<void()> waitForUpdate);

    LockedQueue<std::function<void()>> m_posted;
    static inline ZQWebSocketRunner* _instance = nullptr; // not a Ref, because other threads read it
};
