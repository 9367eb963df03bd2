/*
 * Registers listeners with a static event dispatcher, raises events and checks who was called, in
 * what order and with which arguments. The listeners append to one shared string, which is emptied
 * before an event is raised and compared as a whole afterwards, so a missing, extra or misplaced
 * call shows up as a different text. Listeners can also run a hook in the middle of a dispatch,
 * which lets a test change the registrations while the dispatcher is walking through them.
 * Compile-time checks cover which method signatures an event accepts.
 */
#include "SceneTest.h"

#include "framework/events/ZQEventDispatcher.h"

namespace
{
using GameEvents::AddCoin;
constexpr GameEvent<> SaveData{Enum_CD0_GConfig_event::SaveData};
std::string calls;

// Each handler writes the subscriber's letter, its argument and a space, so OnCoins(5) on b gives
// "b5 ". That makes the letters in the expected strings readable as the order of the calls.
class Subscriber : public Object
{
public:
    explicit Subscriber(char name) : m_name(name) {}

    void OnEvent() { Record(""); }
    void OnCoins(int coins) { Record(std::to_string(coins)); }
    void OnOpen(bool isOpen) { Record(isOpen ? "open" : "closed"); }
    void OnKeyAndCoins(EventKey event, int coins)
    {
        Record(std::to_string(static_cast<int>(event.id)) + "/" + std::to_string(coins));
    }

    // Runs after the call has been recorded and while the dispatch is still going on. Empty means
    // that nothing more happens.
    std::function<void()> then;

private:
    void Record(const std::string& what)
    {
        calls += m_name + what + " ";
        if (then) then();
    }
    char m_name;
};

class ZQEventDispatcherTest : public testing::Test
{
protected:
    void Add(Subscriber& subscriber) { ZQEventDispatcher::AddEventAction(SaveData, &subscriber, &Subscriber::OnEvent); }
    void Remove(Subscriber& subscriber)
    {
        ZQEventDispatcher::RemoveEventAction(SaveData, &subscriber, &Subscriber::OnEvent);
    }
    std::string Raise()
    {
        calls.clear();
        ZQEventDispatcher::DoEventAction(SaveData);
        return calls;
    }

    Singletons singletons;
    Subscriber a{'a'}, b{'b'}, c{'c'}, d{'d'};
};
} // namespace

TEST_F(ZQEventDispatcherTest, CallsEachListenerOnceTheLastRegisteredFirst)
{
    // The second registration of a is ignored and doesn't move it: were it moved, a would come
    // first instead of last.
    for (Subscriber* subscriber : {&a, &b, &c, &a}) Add(*subscriber);
    EXPECT_EQ(Raise(), "c b a ");
    Remove(a);
    // Removing a listener that is no longer registered must do nothing.
    Remove(a);
    EXPECT_EQ(Raise(), "c b ");

    std::optional<Subscriber> reused('x');
    Add(*reused);
    // emplace destroys 'x' and builds 'y' in the same storage. The address and method are equal,
    // so a comparison by those alone would take y for a duplicate and keep the dead x's entry.
    Add(reused.emplace('y'));
    EXPECT_EQ(Raise(), "y c b ") << "a new object at the same address is a new listener";
    // Destroyed without being removed, the subscriber must drop out of the dispatch by itself.
    reused.reset();
    EXPECT_EQ(Raise(), "c b ");

    // removeAll clears the event's earlier listeners, here b and c, before d is added.
    ZQEventDispatcher::AddEventAction(SaveData, &d, &Subscriber::OnEvent, {.removeAll = true});
    EXPECT_EQ(Raise(), "d ");
}

TEST_F(ZQEventDispatcherTest, ListenersMayChangeDuringADispatch)
{
    // Each case runs its change when c is called, after d and before b and a. "now" is the order
    // in that same dispatch and "next" the order in the following one. A listener removed before
    // its turn is skipped at once, while one that is added again goes to the front but waits for
    // the next dispatch. In the last case c drops its hook first, or the nested event would
    // recurse without end; the nested "d c b a " then sits between the outer "d c " and "b a ".
    const struct
    {
        const char* what;
        std::function<void()> whenCIsCalled;
        const char *now, *next;
    } cases[] = {
        {"removes itself", [this] { Remove(c); }, "d c b a ", "d b a "},
        {"removes listeners that have run", [this] { Remove(d), Remove(c); }, "d c b a ", "b a "},
        {"removes listeners that haven't run", [this] { Remove(b), Remove(a); }, "d c ", "d c "},
        {"removes all", [] { ZQEventDispatcher::RemoveAllEventAction(SaveData); }, "d c ", ""},
        {"registers itself again", [this] { Remove(c), Add(c); }, "d c b a ", "c d b a "},
        {"raises it again", [this] { c.then = {}, ZQEventDispatcher::DoEventAction(SaveData); }, "d c d c b a b a ",
         "d c b a "},
    };
    for (const auto& [what, whenCIsCalled, now, next] : cases)
    {
        for (Subscriber* subscriber : {&a, &b, &c, &d}) Add(*subscriber);
        c.then = whenCIsCalled;
        EXPECT_EQ(Raise(), now) << what;
        // Without its hook c changes nothing more, so the second raise shows just the lasting
        // effect.
        c.then = {};
        EXPECT_EQ(Raise(), next) << what;
        // Listeners left over would keep their old places when the next case adds them, and spoil
        // its order.
        ZQEventDispatcher::RemoveAllEventAction(SaveData);
    }
}

// Some events are hardly ever raised, and pages that listen to them are opened again and again.
TEST_F(ZQEventDispatcherTest, ListenersOfClosedPagesDontPileUp)
{
    // Its lifetime can be followed through enable_shared_from_this, although the listener is given
    // a plain pointer.
    struct Dialog : std::enable_shared_from_this<Dialog> // most dialogs are no Object
    {
        void OnEvent() {}
    };
    ZQEventObserver observer;
    for (int i = 0; i < 3; i++)
    {
        Subscriber page('p');
        observer.Add(SaveData, std::make_shared<EventListenerFor<>>(&page, &Subscriber::OnEvent));
        const auto dialog = std::make_shared<Dialog>();
        observer.Add(SaveData, std::make_shared<EventListenerFor<>>(dialog.get(), &Dialog::OnEvent));
        // Both objects of the former round are gone by now without having been removed, and no
        // event was raised that could sweep them out. If their entries stayed, the second round
        // would count 4 and the third 6.
        EXPECT_EQ(observer.GetActions(SaveData)->size(), 2u);
    }
}

TEST_F(ZQEventDispatcherTest, FreeFunctionsCompareByAddress)
{
    void (*const f)() = [] { calls += "f "; };
    void (*const g)() = [] { calls += "g "; };
    // f is registered twice but stays one listener in its first place, so it is called last.
    for (const auto function : {f, g, f}) ZQEventDispatcher::AddEventAction(SaveData, function);
    Add(a);
    EXPECT_EQ(Raise(), "a g f ");
    ZQEventDispatcher::RemoveEventAction(SaveData, g);
    EXPECT_EQ(Raise(), "a f ");
}

// The requires expression turns a rejected listener into false instead of a compile error. A
// handler may take the event's arguments, or the key followed by them. OnOpen is refused although
// int converts to bool, so convertible arguments aren't enough.
template <auto Listener>
constexpr bool CanListenToCoins =
    requires(Subscriber* subscriber) { ZQEventDispatcher::AddEventAction(AddCoin, subscriber, Listener); };
static_assert(CanListenToCoins<&Subscriber::OnCoins> && CanListenToCoins<&Subscriber::OnKeyAndCoins>);
static_assert(!CanListenToCoins<&Subscriber::OnEvent> && !CanListenToCoins<&Subscriber::OnOpen>);

TEST_F(ZQEventDispatcherTest, ListenersGetTheArgumentsOfTheirOwnEventOnly)
{
    // Its text has the same digits as AddCoin's numeric id, 129001, yet the two must stay separate
    // events: raising or clearing one may not touch the other's listeners.
    constexpr GameEvent<int> SameDigits{"129001"};
    const auto raise = [](GameEvent<int> event) {
        calls.clear();
        ZQEventDispatcher::DoEventAction(event, 5);
        return calls;
    };
    ZQEventDispatcher::AddEventAction(AddCoin, &b, &Subscriber::OnCoins);
    ZQEventDispatcher::AddEventAction(AddCoin, &d, &Subscriber::OnKeyAndCoins);
    ZQEventDispatcher::AddEventAction(SameDigits, &a, &Subscriber::OnCoins);
    EXPECT_EQ(raise(AddCoin), "d129001/5 b5 ");
    EXPECT_EQ(raise(GameEvents::AddDiamond), "");

    ZQEventDispatcher::RemoveAllEventAction(AddCoin);
    EXPECT_EQ(raise(AddCoin), "");
    EXPECT_EQ(raise(SameDigits), "a5 ");
}
