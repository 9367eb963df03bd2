#pragma once

#include "engine/scene/ComponentClass.h"

#include <string>

// Shows the symbol of the store's currency in the text on its node, which stands before a price.
class CurrencyCodeUpdater final : public Component
{
public:
    static std::string Symbol(); // "$"; the code itself for a currency that has none

    void Created() override;

private:
    void ShowSymbol();
};
