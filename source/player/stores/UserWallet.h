#pragma once

class UserValues;

// The player's coins, of which each world has its own, and his diamonds. Earning and spending usually go through the currency
// events, so that displays and daily tasks follow.
class UserWallet
{
public:
    explicit UserWallet(UserValues& values) : m_values(values) {}

    int Diamonds();
    int Coins(int world);
    void AddCoins(int world, int value); // a negative value spends; the result is clamped at 0

private:
    UserValues& m_values;
};

UserWallet& TheWallet();
