#pragma once

#include <deque>
#include <string_view>

class Node;
struct CF0_7;

// Mixes a few special customers into a run: none among the first four, and never two at once. Each ordinary arrival raises
// the chance of the next special one.
class ZQ_FightSpecialCustomer
{
public:
    static constexpr int StartPercent = 50, AddPercent = 10;

    // Draws the run's special customers, possibly none. `level` is for the log: "1-2-15".
    void UpdateSpecialCustomerList(const CF0_7& chances, std::string_view level);
    bool LoadSpecialCustomerPrefab(); // false, and the run gets none of them, when their templates are missing
    int Count() const { return static_cast<int>(CustomerSpecialList.size()); } // still to come

    // For the arrival that is number `customerCount` of the run. 0: an ordinary customer.
    int GetRandomSpecialCustomerId(int customerCount, bool isOneInRoom);

    static bool IsSpecial(int customerId) { return customerId >= 900; }
    static const Node* GetRandomSpecialCustomerPrefab(int id); // null when there is none, or none is loaded

private:
    std::deque<int> CustomerSpecialList; // in the order of arrival
    int CurrentPercent = StartPercent;
};
