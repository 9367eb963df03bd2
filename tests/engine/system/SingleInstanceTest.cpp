/*
 * Lets two starts meet in one folder: the later one either calls the running one forward and gives
 * way, or takes over when that one closes without answering.
 */
#include "engine/system/SingleInstance.h"

#include "engine/system/Files.h"

#include <gtest/gtest.h>

#include <future>
#include <optional>
#include <thread>

TEST(SingleInstance, ASecondStartCallsTheFirstForwardOrFollowsIt)
{
    const std::string folder = testing::TempDir() + "instance";
    Files::MakeFolder(folder);
    std::optional<SingleInstance> first(folder);
    SingleInstance second(folder);
    ASSERT_TRUE(first->Begin());
    EXPECT_FALSE(first->TakeCall());

    const auto startSecond = [&] { return std::async(std::launch::async, [&] { return second.Begin(); }); };
    const auto isCalled = [&] { return Files::Exists(folder + "/come-forward"); };
    // Begin waits for an answer, so it runs on a thread of its own while this one polls TakeCall.
    std::future<bool> begins = startSecond();
    while (!first->TakeCall()) std::this_thread::yield();
    EXPECT_FALSE(begins.get()) << "the first one has answered";

    begins = startSecond();
    while (!isCalled()) std::this_thread::yield();
    first.reset(); // it was just closing
    EXPECT_TRUE(begins.get());
    EXPECT_FALSE(isCalled());
}
