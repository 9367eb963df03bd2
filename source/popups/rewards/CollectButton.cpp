/*
 * Turns a press into something that a coroutine can await. WaitUntilPressed makes the button ready
 * and stores a fresh completion; Press takes it out and sets it, so a second press finds nothing.
 */
#include "popups/rewards/CollectButton.h"

#include "engine/animation/Animator.h"
#include "ui/binding/ZQUIButton.h"

REGISTER_COMPONENT(CollectButton);

void CollectButton::Describe(Description<CollectButton>& is) { is.Field("hint", &CollectButton::m_continueObject); }

void CollectButton::Created()
{
    ZQUIButton::BindEventTouched(GetNode(), {this, &CollectButton::Press});
    SetReady(false);
}

void CollectButton::SetReady(bool ready)
{
    GetNode().GetOrAdd<ZQUIButton>().SetEnabled(ready);
    GetNode().GetOrAdd<Animator>().Play(ready ? "ready" : "waiting");
    if (m_continueObject) m_continueObject->SetActive(ready);
}

Task<> CollectButton::WaitUntilPressed()
{
    SetReady(true);
    co_await m_pressed.emplace();
    SetReady(false);
}

void CollectButton::Press()
{
    // Emptied before it is set, so a waiter that resumes at once can already store the completion
    // for its next press.
    if (const auto pressed = std::exchange(m_pressed, std::nullopt)) pressed->Set(true);
}
