#pragma once

// What a guest is doing.
enum class ZQ_Customer_Status {
    MovingIn = 1,
    WaitingShowOrder = 10, // has just sat down
    WaitingOrder = 11,     // loses patience
    WaitingMovingOut = 12, // thanks, or complains
    MovingOut = 13,
    WaitDestory = 21 // out of the room
};
