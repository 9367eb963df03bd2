#pragma once

#include <atomic>
#include <future>
#include <thread>
#include <vector>

// Calls `work` with each number below `count`, on up to `threads` cores. Returns when all is done. No thread is kept for the next
// call: the driver plays on in forked copies of the game, which have none but their own.
void SideBySide(std::size_t count, std::size_t threads, const auto& work)
{
    std::atomic<std::size_t> next = 0;
    const auto takeTurns = [&] {
        for (std::size_t i = next++; i < count; i = next++) work(i);
    };
    std::vector<std::future<void>> helpers;
    for (std::size_t i = 1; i < std::min<std::size_t>(threads, std::thread::hardware_concurrency()); i++)
        helpers.push_back(std::async(takeTurns)); // later, in this thread, if the system has none left
    takeTurns();
    for (const std::future<void>& helper : helpers) helper.wait();
}
