#pragma once

#include "engine/scene/ComponentClass.h"

#include <string>

// Shows the symbol of the store's currency in the text on its node, before a price.
class CurrencyCodeUpdater final : public Component
{
public:
    static std::string Symbol(); // "$"; the code itself for a currency that has none
    static std::string WithSymbol(const std::string& amount) { return Symbol() + amount; } // "€2.75"

    void Created() override;

private:
    void ShowSymbol();
};
