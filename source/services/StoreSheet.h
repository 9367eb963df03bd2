#pragma once

#include "engine/base/Action.h"
#include "engine/base/PlugList.h"
#include "engine/scene/ComponentClass.h"

#include <string>

namespace libmediation
{
// The simulated store's payment sheet. It lies above the whole game, and says that nothing is charged.
class StoreSheet final : public Component
{
public:
    struct Order
    {
        std::string product;
        Action<> confirm, cancel; // the back key cancels too
    };
    static inline Hook<std::string(const std::string& product)> priceOf; // as the game's buttons write it
    static Node* Show(const Order& order); // null when its template is missing; the caller destroys it

    void Update() override;

private:
    Action<> m_cancel;
};
} // namespace libmediation
