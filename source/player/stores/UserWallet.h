#pragma once

class UserValues;

// The player's coins, of which each world has its own, and his diamonds. Those are earned and spent through
// GameEvents::AddDiamond.
class UserWallet
{
public:
    explicit UserWallet(UserValues& values) : m_values(values) {}

    int Diamonds();
    int Coins(int world);
    // The only way in which coins are booked: the cloud save and displays follow. GameEvents::AddCoin comes here, too, for the
    // latest world. A negative value spends; the result is clamped at 0.
    void AddCoins(int world, int value);

private:
    UserValues& m_values;
};

UserWallet& TheWallet();
