#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/ui/InputField.h"
#include "ui/binding/ZQUIObject.h"
#include "ui/widgets/ZQUISelectButton.h"

#include <vector>

// Puts diamonds into the piggy bank.
class GM_PiggyBank final : public Component, public ZQUIObject
{
public:
    void Bind(Binder& b) override;
    void Created() override;

private:
    static void Add(int diamonds);
};

// Gives the player some of each prop whose toggle is on.
class GM_PropsDebug final : public Component, public ZQUIObject
{
public:
    void Bind(Binder& b) override;
    void Created() override;

private:
    void AddProps();

    Ref<InputField> m_input;
    std::vector<Ref<ZQUISelectButton>> m_toggles; // in the order of the props
};
