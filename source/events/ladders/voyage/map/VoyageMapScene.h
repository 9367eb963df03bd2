#pragma once

#include "events/ladders/voyage/Voyage.h"
#include "framework/time/ZQTimeSystem.h"
#include "map/event/EventMapScene.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "popups/rewards/ZQRewardGift.h"
#include "presentation/input/ZQTouchAbleGameObject.h"

class ZQUIDialog;
struct CommomRewardData;

// A prize on a ladder's map. A tap shows what it holds.
class VoyageGift : public ZQTouchAbleGameObject
{
public:
    Action<VoyageGift*> GiftClickCallback;

    void Created() override;
    GiftBoxParam TakeBox(); // hides it, since it flies now

private:
    void OnGiftTouched() { GiftClickCallback(this); }
};

// The map of a ladder. An arrival charges the energy of the last level, hands out a prize that is due, and leads to the next
// level.
class VoyageMapScene : public EventMapScene
{
public:
    static VoyageMapScene* Of(const Voyage& voyage); // null while it isn't shown
    void Started() override;
    void Destroyed() override;
    virtual void UpdateView();
    Task<> ShowNextRun(); // a start popup that is open offers its first level, and not one of the run before

protected:
    explicit VoyageMapScene(Voyage& voyage) : m_voyage(voyage) {}

    Task<> ShowPrize(VoyageGift* gift, const RewardReceipt& reward) const;

    // The steps of the arrival at which the ladders differ, in their order.
    virtual Task<> HandOutPrize() = 0; // calls ClaimPrize; does nothing when none is due
    virtual Task<> Travel() { co_return; }
    virtual Task<> ShowLesson() = 0;
    virtual std::shared_ptr<ZQUIDialog> StartPopup() const = 0; // null while none is open

    virtual Task<> ShowComplete(Action<> leave) = 0;
    virtual void GiftBoxClickCallback(VoyageGift* gift) = 0;
    static void ShowContents(const Node& place, const CommomRewardData& reward,
                             ZQCommonRewardTips::ArrowPosition arrow);

    // The next prize that is due; the last one finishes the event.
    std::optional<Voyage::Prize> ClaimPrize();

    Voyage& m_voyage;

private:
    Task<> Arrive() final;
    void WatchRun();
    void AskForNextRun();

    bool m_isComplete = false; // the last prize has been handed out
    Countdown m_runEnds;
};
