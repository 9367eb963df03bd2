#include "SceneTest.h"

#include "engine/time/Task.h"
#include "framework/core/SingleTon.h"
#include "framework/core/ZQSingleton.h"

namespace
{
Story told;

class Pantry final : public ZQSingleton<Pantry>
{
public:
    Pantry() { told.push_back("pantry opens"); }
    ~Pantry() override { told.push_back("pantry closes"); }
    int eggs = 12;
};

class Chef final : public SingleTon<Chef>
{
public:
    ~Chef() override { told.push_back("chef takes an egg, " + std::to_string(--Pantry::Instance().eggs) + " left"); }
    int Hats() const { return m_hats; }
    Task<> Whistle()
    {
        co_await Delay(1);
        told.push_back("must not be heard");
    }

protected:
    void Init() override
    {
        Pantry::Instance();
        told.push_back("chef is ready");
        m_hats = &Chef::Instance() == this ? 1 : 2;
    }

private:
    int m_hats = 0;
};
} // namespace

TEST(SingletonsTest, EachIsMadeOnceAndEndsBeforeWhatItWasMadeOf)
{
    for (int game = 0; game < 2; game++)
    {
        told.clear();
        {
            const Singletons singletons;
            EXPECT_EQ(Chef::Instance().Hats(), 1) << "asked for while it is being made, it is still the same";
            Chef::Instance().Whistle();
            EXPECT_EQ(told, (Story{"pantry opens", "chef is ready"}));
        }
        Clock::Advance(1);
        Wait::ResumeDue();
        EXPECT_EQ(told, (Story{"pantry opens", "chef is ready", "chef takes an egg, 11 left", "pantry closes"}));
    }
}
