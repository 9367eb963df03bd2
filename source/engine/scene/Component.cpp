/*
 * Runs a component's life cycle: each Ensure method checks a flag, so that its callback runs once
 * per change of state, and Enabled and Disabled come in pairs.
 */
#include "engine/scene/Component.h"

#include "engine/scene/Node.h"
#include "engine/scene/Scene.h"

Component::~Component() = default;

// The default callbacks run once, and unsubscribe the component.
void Component::FixedUpdate() { m_wants &= ~Fixed; }
// An override must not call this one, or it clears its own subscription.
void Component::Update() { m_wants &= ~Frame; }
void Component::LateUpdate() { m_wants &= ~Late; }
void Component::RectResized() { m_wants &= ~Resize; }

bool Component::IsTouched(Vec2) const { return false; }
bool Component::LetsTouchIn(Vec2) const { return true; }

bool Component::IsActive() const { return m_isEnabled && m_node && m_node->IsActive() && !IsDestroyed(); }

void Component::SetEnabled(bool enabled)
{
    if (m_isEnabled == enabled) return;
    m_isEnabled = enabled;
    // On an inactive node only the flag changes, as EnsureEnabled checks IsActive.
    if (enabled)
        EnsureEnabled();
    else
        EnsureDisabled();
}

void Component::Destroy()
{
    if (IsDestroyed()) return;
    auto& parts = m_node->m_components;
    const auto me = std::find_if(parts.begin(), parts.end(), [this](const auto& part) { return part.get() == this; });
    // Ownership moves out before the erase, which would otherwise delete the component while its
    // own method runs. The scene then keeps it until the deferred deletion.
    std::unique_ptr<Component> part = std::move(*me);
    parts.erase(me);
    InvalidateRefs();
    Scene::Current().DeferDelete(std::move(part));
}

void Component::EnsureCreated()
{
    if (m_wasCreated) return;
    m_wasCreated = true;
    Created();
}

void Component::EnsureEnabled()
{
    if (m_wasEnabled || !IsActive()) return;
    // Set before the callback, so that an Enabled that disables its own component still gets its
    // Disabled.
    m_wasEnabled = true;
    Scene::Current().List(*this);
    Enabled();
}

void Component::EnsureDisabled()
{
    if (!m_wasEnabled) return;
    m_wasEnabled = false;
    EndTasks(Tasks::OnlyRoutines);
    Disabled();
}
