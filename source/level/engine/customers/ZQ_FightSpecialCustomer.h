#pragma once

#include <deque>

struct CF0_7;

// The rare guests of a level, who have their own looks. Never before the fifth guest and never two at once; the longer
// none has come, the likelier is the next one.
class ZQ_FightSpecialCustomer
{
public:
    void UpdateSpecialCustomerList(const CF0_7& chances); // draws who comes to this run, if anybody

    // For the next guest after so many: 0 when it is a usual one.
    int GetRandomSpecialCustomerId(int customerCount, bool isOneThere);

    static bool IsSpecial(int customerId) { return customerId >= 900; }

private:
    std::deque<int> CustomerSpecialList; // in the order in which they come
    int CurrentPercent = 50;
};
