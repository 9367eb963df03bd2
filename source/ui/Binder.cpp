/*
 * Carries out a screen's table, which is run anew for each pass; a call does its work only in the
 * passes that concern it. Nodes and masks are bound at once, while handlers are collected and wait
 * for ConnectButtons, which looks up their paths and sets the callbacks. Lookups that fail are
 * gathered in m_missing, and the Check pass does nothing but fill that list.
 */
#include "ui/Binder.h"

#include "engine/animation/Animator.h"
#include "engine/base/Log.h"
#include "ui/ZQUIButton.h"
#include "ui/ZQUITouchMask.h"

static const RegisteredComponent<ZQUITouchMask> registered("ZQUITouchMask");

void Binder::Node(std::string_view path, Ref<::Node>& field)
{
    if (::Node* node = FindFor(path, static_cast<bool>(field))) field = node;
}

::Node* Binder::FindFor(std::string_view path, bool isFilled)
{
    // Looks the path up only to record it if missing. The answer is still null, so the caller
    // neither sets the field nor adds a component.
    if (m_pass == Pass::Check) Find(path);
    return m_pass == Pass::Nodes && (m_overrideAll || !isFilled) ? Find(path) : nullptr;
}

::Node* Binder::Find(std::string_view path)
{
    ::Node* node = m_root.Find(path);
    if (!node) m_missing.emplace_back(path);
    return node;
}

void Binder::AddHandler(Kind kind, std::string_view path, Action<> call, ButtonOptions options, float secondsBetween)
{
    if (m_pass == Pass::Check) Find(path);
    if (m_pass == Pass::Buttons)
        m_handlers.push_back({kind, std::string(path), std::move(call), options, secondsBetween});
}

void Binder::AddMask(std::string_view path, Action<> call)
{
    if (m_pass != Pass::Masks && m_pass != Pass::Check) return;
    ::Node* node = Find(path);
    // Leaves before GetOrAdd, so that a check doesn't change the nodes.
    if (m_pass == Pass::Check) return;
    if (node)
        node->GetOrAdd<ZQUITouchMask>().SetTouchDownCallBack(std::move(call));
    else
        Log::Warning("ZQUITouchMask: " + m_root.Name() + " has no node " + std::string(path));
}

void Binder::Animation(std::string_view path, std::string_view state)
{
    if (m_pass != Pass::Check) return;
    const ::Node* node = Find(path);
    const Animator* animator = node ? node->Get<Animator>() : nullptr;
    // A missing node was already noted by Find; this adds the path with the state, as in
    // "Bg/title: open".
    if (node && (!animator || !animator->HasState(state)))
        m_missing.push_back(std::string(path) + ": " + std::string(state));
}

std::vector<Ref<ZQUIButton>> Binder::ConnectButtons()
{
    // Stable, so handlers of one kind keep the table's order and the later one overrides the
    // earlier.
    std::stable_sort(m_handlers.begin(), m_handlers.end(),
                     [](const Handler& a, const Handler& b) { return a.kind < b.kind; });
    std::vector<Ref<ZQUIButton>> buttons;
    for (Handler& handler : m_handlers)
    {
        ::Node* node = Find(handler.path);
        if (!node) continue;
        ZQUIButton& button = node->GetOrAdd<ZQUIButton>();
        // Only ever switched on, so a handler without it doesn't undo what another on the same
        // button asked for.
        if (handler.options.quick) button.SetCanQuickTouch(true);
        // Double and long handlers come after the touched one and would overwrite its choice: a
        // button bound with scale false stays so when a long touch is added.
        const bool setsScale = handler.kind != Kind::Double && handler.kind != Kind::Long;
        if (setsScale) button.SetEnableTouchScaleAni(handler.options.scale);
        switch (handler.kind)
        {
        case Kind::Touched: button.SetTouchedCallBack(std::move(handler.call)); break;
        case Kind::Double: button.SetDoubleTouchCallBack(std::move(handler.call)); break;
        case Kind::Long: button.SetLongTouchCallBack(std::move(handler.call), handler.secondsBetween); break;
        case Kind::Down: button.SetTouchDownCallBack(std::move(handler.call)); break;
        case Kind::Up:
            // The button reports each release with a flag; the handler hears only those where it
            // is true.
            button.SetTouchUpCallBack([call = std::move(handler.call)](bool wasHeld) {
                if (wasHeld) call();
            });
            break;
        }
        buttons.emplace_back(&button);
    }
    // The calls have been moved out, so a second ConnectButtons must find nothing to connect.
    m_handlers.clear();
    return buttons;
}
