/*
 * Checks the lifetime of singletons within a Singletons scope: they are created at the first
 * Instance() and destroyed with the scope, a user before what it uses. Chef calls Pantry in Init()
 * and again in its destructor, and both write to lifeEvents, whose order is then compared.
 */
#include "SceneTest.h"

#include "asleep/framework/ZQTask.h"
#include "framework/core/SingleTon.h"
#include "framework/core/ZQSingleton.h"

namespace
{
Story lifeEvents;

class Pantry final : public ZQSingleton<Pantry>
{
public:
    Pantry() { lifeEvents.push_back("pantry opens"); }
    ~Pantry() override { lifeEvents.push_back("pantry closes"); }
    int eggs = 12;
};

class Chef final : public SingleTon<Chef>
{
public:
    ~Chef() override
    {
        // Needs Pantry to be alive still: 12 eggs less this one give the 11 in the expected
        // events.
        lifeEvents.push_back("chef takes an egg, " + std::to_string(--Pantry::Instance().eggs) + " left");
    }
    int Hats() const { return m_hats; }
    Task<> Whistle()
    {
        co_await ZQTask::Delay(1);
        lifeEvents.push_back("must not run");
    }

protected:
    void Init() override
    {
        Pantry::Instance();
        lifeEvents.push_back("chef is ready");
        // Asks for the instance while it is still being set up; 2 would mean that another object
        // came back.
        m_hats = &Chef::Instance() == this ? 1 : 2;
    }

private:
    int m_hats = 0;
};

class Oven final : public SingleTon<Oven>
{
public:
    bool isHot = false;

protected:
    void Init() override
    {
        if (Pantry::Instance().eggs == 0) throw std::runtime_error("nothing to bake");
        isHot = true;
    }
};
} // namespace

TEST(SingletonsTest, EachIsCreatedOnceAndDestroyedBeforeItsDependencies)
{
    // The second round must start afresh, again with 12 eggs, and so give the same events.
    for (int game = 0; game < 2; game++)
    {
        lifeEvents.clear();
        {
            const Singletons singletons;
            EXPECT_EQ(Chef::Instance().Hats(), 1) << "Instance() within Init() returns the same object";
            Chef::Instance().Whistle();
            EXPECT_EQ(lifeEvents, (Story{"pantry opens", "chef is ready"}));
        }
        // Whistle()'s delay falls due after Chef is gone, so its coroutine must not resume.
        Clock::Advance(1);
        Wait::ResumeDue();
        EXPECT_EQ(lifeEvents, (Story{"pantry opens", "chef is ready", "chef takes an egg, 11 left", "pantry closes"}));
    }
}

TEST(SingletonsTest, OneWhoseInitThrowsIsNotKept)
{
    const Singletons singletons;
    Pantry::Instance().eggs = 0;
    EXPECT_THROW(Oven::Instance(), std::runtime_error);
    // The failed Oven was dropped, so the next Instance() runs Init() again and finds an egg.
    Pantry::Instance().eggs = 1;
    EXPECT_TRUE(Oven::Instance().isHot);
}
