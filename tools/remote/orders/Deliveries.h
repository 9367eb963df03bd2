#pragma once

#include "config/Ids.h"

#include <map>
#include <string>
#include <vector>

struct ShopDataConfig;
struct World;

// Compares the simulated store's books with what reaches the player's stores. An order that the game confirms must bring its
// product's goods in that very frame, and an answer without a new order must bring nothing. It goes by the product table and the
// stores, not by what the game says that it has granted. The maker must hear of each order once, however often and however late the
// store answers.
class Deliveries
{
public:
    explicit Deliveries(World& world); // which keeps what outlasts a run of the game
    Deliveries(const Deliveries&) = delete;
    Deliveries& operator=(const Deliveries&) = delete;

    void FrameBegins();
    void FrameEnds();
    void SaveIsReplaced();

    // Fails if an order has been lost or doubled since the last check, or if what was bought for a time ends too early.
    void Check();
    // Fails unless the store has closed just those orders that have arrived and were reported, and none is open.
    void CheckBooks() const;

    static int ConfirmedOrders(); // in the store's books

private:
    using Amounts = std::map<std::string, int>;
    using Products = std::vector<const ShopDataConfig*>;

    Amounts Count() const;
    Products TakeConfirmed();
    void Compare(const Products& confirmed, const Amounts& gained);

    World& m_world;
    std::vector<Enum_CD0_GConfig_data> m_items; // that products contain

    Amounts m_before, m_spentBefore;
    std::vector<std::string> m_waiting; // orders that were open after the last frame
    Products m_answered;                // by the store, as paid for, in this frame
    bool m_isReplaced = false;          // in this frame
    std::string m_paidWhileChoosing;    // the product, while "Two saved games" is open
    std::string m_faults;
};
