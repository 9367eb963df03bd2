#pragma once

#include "account/login/ZQAccount.h"

// The account's flows as the player sees them: overlays, tips and the choice between two saves.
namespace AccountFlows
{
struct Callbacks
{
    Action<> connected; // an account is bound
    Action<> synced;    // afterwards the player has chosen one of two saves
};

// What a connect button does on this build's channel.
void Connect(Callbacks callbacks);
// Binds an account of that kind. A failure shows a message.
Task<> Bind(AccountType kind, Callbacks callbacks);
} // namespace AccountFlows

// The Chinese Android stores have one account, and no dialog to choose it.
namespace ZQAndroidCNLoginHelper
{
void OnChannelLogin(AccountFlows::Callbacks callbacks);
}
