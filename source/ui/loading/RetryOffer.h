#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "ui/binding/Binder.h"
#include "ui/binding/ZQUIButton.h"

// The notice that loading has failed, with a button for another try. It is part of the start screen and of the loading
// screen, because a dialog would lie below the latter, and could be closed without an answer.
class RetryOffer final : public Component, public ZQUIObject
{
public:
    void Bind(Binder& b) override;
    void Created() override;

    // Shows it in place of the progress bar, until the button is tapped.
    Task<> Ask(Ref<Node> progressBar);

private:
    Ref<ZQUIButton> m_button;
};
