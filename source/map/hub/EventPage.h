#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/scene/Scene.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "popups/currency/CurrencyGuards.h"
#include "presentation/camera/ZQCameraController.h"
#include "presentation/input/ZQInputController.h"
#include "ui/binding/ZQUIObject.h"

#include <algorithm>

// Base of an event's full-screen page, which lies over the world map. It takes the back key and, if it wants, the map's buttons and
// its music, and gives them back when it leaves. Only one of a kind is open at a time.
class EventPage : public Component, public ZQUIObject, public ZQEscapeListener
{
public:
    // Only looks at the scene's own children, where pages are: the map's entry asks this in each frame, and a map has thousands of nodes.
    template <class Page>
    static bool IsOpen()
    {
        return std::ranges::any_of(Scene::Current().Root().Children(),
                                   [](const Node* node) { return node->IsActive() && node->Get<Page>(); });
    }

    static bool HasMap(); // a page that hides the map's buttons is open

    void Created() override { BindNodeAndEvent(*this, GetNode()); }
    void Started() override;
    bool OnEscapePressed() final;

protected:
    enum class Takes { Nothing, Music, MapAndMusic, Map };
    explicit EventPage(Takes takes) : m_takes(takes) {}

    // Opens one from its template, and prepares it before it starts. `closed` runs when it has left, or couldn't open.
    template <class Page>
    static Task<> Open(std::string address, Action<> closed, std::function<void(Page&)> prepare = [](Page&) {})
    {
        const auto prefab = co_await ZQAsyncLoader::LoadAssetAsync<Template>(address);
        if (!prefab || IsOpen<Page>()) co_return closed();
        Page& page = prefab->Instantiate().template GetOrAdd<Page>();
        page.m_closed = std::move(closed);
        page.TakeMap();
        prepare(page);
    }

    virtual void OnBack() = 0; // the back key, while the page answers taps
    void Leave();
    void GiveMapBack(); // earlier than it leaves, for one that goes out slowly
    // For a page that leads to another: what should run when that has closed.
    Action<> TakeClosedCallback() { return std::exchange(m_closed, {}); }

    std::optional<CurrencyBarState> m_currencyBar; // until the map is back

private:
    static bool IncludesMap(Takes what) { return what == Takes::Map || what == Takes::MapAndMusic; }
    void TakeMap();
    static void GiveBack(Takes taken);

    Takes m_takes;
    std::optional<ZQCameraController::Still> m_cameraStill; // while the page lies over the map
    Action<> m_closed;
};
