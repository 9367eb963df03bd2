/*
 * Checks whom the dispatcher calls, in which order and with which arguments. Guests append their
 * name and what they heard to the shared string heard, which the tests clear before raising an
 * event and compare afterwards. A guest's then runs inside the dispatch, so a test can change the
 * listeners while they are being called.
 */
#include "SceneTest.h"

#include "framework/events/ZQEventDispatcher.h"

namespace
{
using GameEvents::AddCoin;
constexpr GameEvent<> SaveData{Enum_CD0_GConfig_event::SaveData};
std::string heard;

class Guest : public Object
{
public:
    explicit Guest(char name) : m_name(name) {}

    void Hear() { Tell(""); }
    void HearCoins(int coins) { Tell(std::to_string(coins)); }
    void HearOpen(bool isOpen) { Tell(isOpen ? "open" : "closed"); }
    // A listener may take the event's key in front of the arguments.
    void HearKey(EventKey event, int coins)
    {
        Tell(std::to_string(static_cast<int>(event.id)) + "/" + std::to_string(coins));
    }

    std::function<void()> then;

private:
    void Tell(const std::string& what)
    {
        heard += m_name + what + " ";
        if (then) then();
    }
    char m_name;
};

class ZQEventDispatcherTest : public testing::Test
{
protected:
    void Listen(Guest& guest) { ZQEventDispatcher::AddEventAction(SaveData, &guest, &Guest::Hear); }
    void Leave(Guest& guest) { ZQEventDispatcher::RemoveEventAction(SaveData, &guest, &Guest::Hear); }
    std::string Raise()
    {
        heard.clear();
        ZQEventDispatcher::DoEventAction(SaveData);
        return heard;
    }

    Singletons singletons;
    Guest a{'a'}, b{'b'}, c{'c'}, d{'d'};
};
} // namespace

TEST_F(ZQEventDispatcherTest, CallsTheLastWhoCameFirstAndEachOnce)
{
    // a comes twice but is called once and keeps its first place. As the newest is called first, a
    // is the last.
    for (Guest* guest : {&a, &b, &c, &a}) Listen(*guest);
    EXPECT_EQ(Raise(), "c b a ");
    Leave(a);
    // The second removal finds nobody and changes nothing.
    Leave(a);
    EXPECT_EQ(Raise(), "c b ");

    std::optional<Guest> seat('x');
    Listen(*seat);
    // y is built at the address where x was. A dispatcher that compared addresses alone would take
    // y for x, who already listens.
    Listen(seat.emplace('y'));
    EXPECT_EQ(Raise(), "y c b ") << "who sits where somebody sat is somebody else";
    seat.reset();
    EXPECT_EQ(Raise(), "c b ");

    ZQEventDispatcher::AddEventAction(SaveData, &d, &Guest::Hear, {.removeAll = true});
    EXPECT_EQ(Raise(), "d ");
}

TEST_F(ZQEventDispatcherTest, WhoComesAndGoesMeanwhileDisturbsNobody)
{
    // now is what is heard while c acts, next what the following raise gives. Whoever is removed
    // before his turn isn't called any more, and whoever joins during a raise waits for the next
    // one. When c raises the event again, the inner round "d c b a" runs in full before the outer
    // one goes on with "b a".
    const struct
    {
        const char* what;
        std::function<void()> whenCIsCalled;
        const char *now, *next;
    } cases[] = {
        {"leaves", [this] { Leave(c); }, "d c b a ", "d b a "},
        {"sends those away who were called", [this] { Leave(d), Leave(c); }, "d c b a ", "b a "},
        {"sends those away who weren't", [this] { Leave(b), Leave(a); }, "d c ", "d c "},
        {"sends all away", [] { ZQEventDispatcher::RemoveAllEventAction(SaveData); }, "d c ", ""},
        {"comes anew", [this] { Leave(c), Listen(c); }, "d c b a ", "c d b a "},
        {"raises it again", [this] { c.then = {}, ZQEventDispatcher::DoEventAction(SaveData); }, "d c d c b a b a ",
         "d c b a "},
    };
    for (const auto& [what, whenCIsCalled, now, next] : cases)
    {
        // d joins last and is called first, so when c acts, d has been called and b and a are
        // still to come.
        for (Guest* guest : {&a, &b, &c, &d}) Listen(*guest);
        c.then = whenCIsCalled;
        EXPECT_EQ(Raise(), now) << what;
        // Otherwise c would change the listeners again during the second raise.
        c.then = {};
        EXPECT_EQ(Raise(), next) << what;
        ZQEventDispatcher::RemoveAllEventAction(SaveData);
    }
}

// Turns a listener whose parameters don't fit the event into false at compile time, so that the
// refusal itself can be asserted.
template <auto Listener>
constexpr bool CanListenToCoins = requires(Guest* guest)
{
    ZQEventDispatcher::AddEventAction(AddCoin, guest, Listener);
};
static_assert(CanListenToCoins<&Guest::HearCoins> && CanListenToCoins<&Guest::HearKey>);
static_assert(!CanListenToCoins<&Guest::Hear> && !CanListenToCoins<&Guest::HearOpen>);

TEST_F(ZQEventDispatcherTest, ListenersGetTheArgumentsOfTheirOwnEventOnly)
{
    // A text key with the same digits as AddCoin's number. The two must stay different events,
    // also when one of them is cleared.
    constexpr GameEvent<int> SameDigits{"129001"};
    const auto raise = [](GameEvent<int> event) {
        heard.clear();
        ZQEventDispatcher::DoEventAction(event, 5);
        return heard;
    };
    ZQEventDispatcher::AddEventAction(AddCoin, &b, &Guest::HearCoins);
    ZQEventDispatcher::AddEventAction(AddCoin, &d, &Guest::HearKey);
    ZQEventDispatcher::AddEventAction(SameDigits, &a, &Guest::HearCoins);
    EXPECT_EQ(raise(AddCoin), "d129001/5 b5 ");
    EXPECT_EQ(raise(GameEvents::AddDiamond), "");

    ZQEventDispatcher::RemoveAllEventAction(AddCoin);
    EXPECT_EQ(raise(AddCoin), "");
    EXPECT_EQ(raise(SameDigits), "a5 ");
}
