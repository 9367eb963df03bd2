/*
 * Keeps one node alive across scenes; its Update empties the queue of posted functions and starts
 * a coroutine for each, which calls it a frame later. Setup has to run before Instance is used.
 */
#include "asleep/framework/ZQWebSocketRunner.h"

#include "framework/core/GameStart.h"

void ZQWebSocketRunner::Setup()
{
    Node& node = Node::New("__ZQWebSocket__");
    node.SurviveSceneChange();
    _instance = &node.Add<ZQWebSocketRunner>();
}

void ZQWebSocketRunner::Update()
{
    if (m_posted.IsEmpty()) return;
    for (std::function<void()>& next : m_posted.Take()) CallNextFrame(std::move(next));
}

void ZQWebSocketRunner::Destroyed()
{
    if (_instance == this) _instance = nullptr;
}

Task<> ZQWebSocketRunner::CallNextFrame(std::function<void()> waitForUpdate)
{
    co_await NextFrame();
    waitForUpdate();
}

PLUG_IN(WebSocketRunner) { onGameStart.Add("WebSocketRunner", &ZQWebSocketRunner::Setup); }
