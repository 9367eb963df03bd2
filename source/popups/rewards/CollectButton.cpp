#include "popups/rewards/CollectButton.h"

#include "ui/binding/ZQUIButton.h"

REGISTER_COMPONENT(CollectButton);

void CollectButton::Describe(Description<CollectButton>& is) { is.Field("hint", &CollectButton::m_continueObject); }

Task<> CollectButton::ShowUntilPressed()
{
    const auto show = [this](bool shown) {
        GetNode().SetActive(shown);
        if (m_continueObject) m_continueObject->SetActive(shown);
    };
    ZQUIButton::BindEventTouched(GetNode(), {this, &CollectButton::Press});
    show(true);
    co_await m_pressed.emplace();
    show(false);
}

void CollectButton::Press()
{
    if (const auto pressed = std::exchange(m_pressed, std::nullopt)) pressed->Set(true);
}
