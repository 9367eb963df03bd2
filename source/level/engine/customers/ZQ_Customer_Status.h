#pragma once

// The state of a customer.
enum class ZQ_Customer_Status {
    Init = 0, // created, not walking yet
    MovingIn = 1,
    WaitingShowOrder = 10, // has just sat down
    WaitingOrder = 11,     // loses patience
    WaitingMovingOut = 12, // plays its leave animation
    MovingOut = 13,
    WaitDestory = 21 // has left the room
};
