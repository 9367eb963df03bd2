#pragma once

#include "engine/base/Action.h"
#include "engine/input/Handlers.h"
#include "engine/scene/ComponentClass.h"

#include <string>

// A page that the simulated phone shows above the whole game: its own, or another app's. Its template lies in
// Assets/GameCfg/Phone, and it goes by its button or the back key.
class PhoneSheet final : public Component
{
public:
    static Node* Show(const std::string& page, Action<> closed = {});           // null without its template
    static void ShowPage(const std::string& destination, Action<> closed = {}); // a sheet that only names it
    static bool IsShown();

    // The template at this address, above the whole game, without any behaviour.
    static Node* Place(const std::string& address);

    void Close() { m_isClosing = true; }
    void Update() override;

private:
    Action<> m_closed;
    bool m_isClosing = false; // until the next frame, so that the back key closes nothing else
};

// A button of the phone's own screens, which don't share the game's sounds and debounce.
class SystemButton final : public Component, public PointerDownHandler, public PointerClickHandler
{
public:
    Action<> onTap;

    void OnPointerDown(PointerEvent&) override {}
    void OnPointerClick(PointerEvent&) override { onTap(); }
};
