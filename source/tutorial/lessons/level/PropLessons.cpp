// The four props: first who needs one, and then its button, which the step presses. That one is a gift.

#include "config/Enum_CD0_GConfig_data.h"
#include "level/engine/items/FirstMagicHat.h"
#include "level/view/customers/ZQ_FightOrder.h"
#include "level/view/items/ZQ_FightRightItem.h"
#include "player/stores/UserItems.h"
#include "tutorial/lessons/IsDone.h"
#include "tutorial/lessons/level/KitchenSteps.h"
#include "ui/dialogs/ZQUIDialogManager.h"

using Prop = Enum_CD0_GConfig_data;

namespace
{
// Marks the prop as free until the lesson is over, however that happens.
class PropStep : public ViewStep
{
public:
    // `unmark` is the last step's. It is only needed if this one doesn't find the button, and so can't mark it anew.
    void OnInit(Action<> unmark = {}) { m_Action1 = std::move(unmark); }

protected:
    using ViewStep::ViewStep;
    bool FindButton(Prop prop)
    {
        m_Item = LevelTargets::FindProp(prop);
        return m_Item || ErrorStop("找不到引导配置数据:{0}");
    }
    bool OfferFree(Prop prop)
    {
        if (!FindButton(prop)) return false;
        m_Item->SetFreeUse(true);
        m_Action1 = [button = m_Item] {
            if (button) button->SetFreeUse(false);
        };
        return true;
    }

    Ref<ZQ_FightRightItem> m_Item;
};

template <Guide guide, Prop prop, class Next, int... seats>
struct ShowPatience : PropStep
{
    ShowPatience() : PropStep(guide) {}
    bool FindTargets() override { return (PointAtOrder(seats, "PatienceBar", 220) && ...) && OfferFree(prop); }
    void OnNext() override { ZQ_Guide::ShowSync<Next>(std::move(m_Action1)); }
};

template <Guide guide, Prop prop>
struct UseProp : PropStep
{
    UseProp() : PropStep(guide) {}
    bool FindTargets() override { return OfferFree(prop) && PointAt(&m_Item->GetNode(), 150); }
    void OnNext() override
    {
        if (!m_Item) return;
        TheItems().AddItemCount(prop, 1);
        m_Item->Use(PropUse::Free); // in the same frame, so a death between the two leaves none behind
    }
};
} // namespace

using ZQ_Guide_520 = UseProp<Guide::TapCandy, Prop::Candy>;
using ZQ_Guide_570 = UseProp<Guide::TapCake, Prop::Cake>;
using ZQ_Guide_650 = UseProp<Guide::TapMagicWand, Prop::MagicWand>;

using ZQ_Guide_510 = ThenResume<ShowPatience<Guide::CandyIntro, Prop::Candy, ZQ_Guide_520, 2>>;
using ZQ_Guide_560 = ShowPatience<Guide::CakeIntro, Prop::Cake, ZQ_Guide_570, 2, 3>;
using ZQ_Guide_640 = ShowPatience<Guide::MagicWandIntro, Prop::MagicWand, ZQ_Guide_650, 2>;

// Who has been given the first hat already uses one of his own.
struct ZQ_Guide_1120 final : PropStep
{
    ZQ_Guide_1120() : PropStep(Guide::TapMagicHat) {}
    bool FindTargets() override
    {
        const bool isThere = GiveFirstMagicHat() ? OfferFree(Prop::MagicHat) : FindButton(Prop::MagicHat);
        return isThere && PointAt(&m_Item->GetNode(), 150);
    }
    void OnNext() override
    {
        if (m_Item) m_Item->Use(PropUse::Free);
    }
};

// The orders that are waiting, in any level that gets crowded.
class ZQ_Guide_1110 final : public ZQ_GuideFight
{
public:
    static void OnCheck()
    {
        const auto [world, kitchen, level, star] = TheLevel().CurrentLevel();
        const bool isWithoutHat = world == 1 && kitchen == 3 && level == 8;
        if (isWithoutHat || !IsCrowded() || IsDone(Guide::MagicHatIntro)) return;
        if (!ZQUIDialogManager::IsIdle()) return; // the level only notices after a moment that a page has opened
        if (UserItems::IsItemUnlock(Prop::MagicHat)) ZQ_Guide::ShowSync<ZQ_Guide_1110>();
    }

    ZQ_Guide_1110() : ZQ_GuideFight(Guide::MagicHatIntro) {}
    bool FindTargets() override
    {
        const auto& customers = TheLevel().FightData()->CustomerListInFight();
        if (customers.empty()) return ErrorStop("找不到ZQ_Customer");
        for (const auto& customer : customers)
            if (customer->IsWaitingOrder() && customer->Order())
                AddTarget(&customer->Order()->GetNode(), 251, 220, /*autoSize=*/false);
        return true;
    }
    void OnNext() override { ShowNext<ZQ_Guide_1120>(); }

private:
    // Nobody is about to order, and at least two guests wait for six dishes.
    static bool IsCrowded()
    {
        constexpr int FewestGuests = 2;
        constexpr std::size_t FewestDishes = 6;
        int waiting = 0;
        std::size_t dishes = 0;
        for (const auto& customer : TheLevel().FightData()->CustomerListInFight())
        {
            if (customer->Status() == ZQ_Customer_Status::WaitingShowOrder) return false;
            if (customer->IsWaitingOrder()) waiting++;
            if (customer->Order()) dishes += customer->Order()->GetServeFoodList().size();
        }
        return waiting >= FewestGuests && dishes >= FewestDishes;
    }
};

PLUG_IN(PropLessons)
{
    TeachAt<ZQ_Guide_510>("510", 2, 4);
    TeachAt<ZQ_Guide_560>("560", 2, 9);
    TeachAt<ZQ_Guide_640>("640", 2, 19);
    LevelHooks::watchGuests.Add("1110", ZQ_Guide_1110::OnCheck);
}
