#pragma once

#include "level/engine/run/ZQ_FightManager.h"
#include "tutorial/lessons/level/LevelTargets.h"
#include "tutorial/overlay/ZQ_Guide.h"

// The steps of lessons in a running level. A lesson lists them with the last one first, because each names the next:
//
//     using ZQ_Guide_50 = TapFood<Guide::ServeCoffee, 4010, ZQ_Guide_60>;
//     using ZQ_Guide_40 = TapFood<Guide::ServeCrepe, 4050, ZQ_Guide_50>;
//
// What a step points at must be there when it shows. If it isn't, the lesson ends, and the level goes on.

using Guide = Enum_CD2_1_Guide_gt;

template <class Next>
void ShowNext()
{
    if constexpr (!std::is_void_v<Next>) ZQ_Guide::ShowSync<Next>();
}

// Only speaks.
template <Guide guide, class Next = void>
struct Speak : ZQ_GuideFight
{
    Speak() : ZQ_GuideFight(guide) {}
    void OnNext() override { ShowNext<Next>(); }
};

// Points at parts of the level's screen, in circles of these diameters.
class ViewStep : public ZQ_GuideFight
{
protected:
    using ZQ_GuideFight::ZQ_GuideFight;
    bool PointAtPart(const char* path, float diameter, const char* errorUnlessThere = NoSuchPart);
    // Of the bubble at that seat, which must have its guest.
    bool PointAtOrder(int seat, std::string_view part, float diameter);

private:
    static constexpr char NoSuchPart[] = "找不到引导配置数据target_icon:{0}";
};

template <Guide guide, const char* path, class Next = void, int diameter = 180>
struct ShowHud : ViewStep
{
    ShowHud() : ViewStep(guide) {}
    bool FindTargets() override { return PointAtPart(path, diameter); }
    void OnNext() override { ShowNext<Next>(); }
};

// Points into the kitchen. The overlay takes the player's tap there, so the step passes it on.
class KitchenStep : public ZQ_GuideFight
{
protected:
    explicit KitchenStep(Guide guide, int millisecondsToWait = 0) : ZQ_GuideFight(guide), m_wait(millisecondsToWait) {}
    Task<> OnShow(ZQ_Guide& guide) override;

    bool PointAtSlot(int device, float size = 180);
    bool PointAtFood(int food);
    void Tap() const;

    Ref<ZQ_DeviceTool> m_Tool;
    Ref<ZQ_Food> m_Food;

private:
    int m_wait; // for a food that is still on its way
};

template <Guide guide, int device, class Next, int size = 180>
struct TapDevice : KitchenStep
{
    TapDevice() : KitchenStep(guide) {}
    bool FindTargets() override { return PointAtSlot(device, size); }
    void OnNext() override
    {
        if (!m_Tool) return;
        Tap();
        ShowNext<Next>();
    }
};

template <Guide guide, int food, class Next = void, int millisecondsToWait = 0>
struct TapFood : KitchenStep
{
    TapFood() : KitchenStep(guide, millisecondsToWait) {}
    bool FindTargets() override { return PointAtFood(food); }
    void OnNext() override
    {
        Tap();
        ShowNext<Next>();
    }
};

// The level goes on for the moment between this step and the next.
template <class Step>
struct ThenResume : Step
{
    void OnNext() override
    {
        TheLevel().OnGuideTriggerContinue();
        Step::OnNext();
    }
};

// Lets the player watch until a food has come into being, which doesn't take as long as usual.
class WatchStep : public KitchenStep
{
protected:
    WatchStep(Guide guide, int food, int millisecondsToWait = 0)
        : KitchenStep(guide, millisecondsToWait), m_awaited(food)
    {
    }
    void OnUpdate(float seconds) override;
    void CookFaster(ZQ_DeviceTool* slot) const; // and the drink, which will be served with it
    // An impatient player can tap the step away; then there is nothing to go on with.
    template <class Next>
    void ShowNextIfCompleted() const
    {
        if (Completed) ShowNext<Next>();
    }

private:
    int m_awaited;
    float m_UpdateTick = 0; // seconds
};

template <Guide guide, int device, int food, class Next>
struct WatchDevice : WatchStep
{
    WatchDevice() : WatchStep(guide, food) {}
    bool FindTargets() override
    {
        const bool isThere = PointAtSlot(device);
        CookFaster(m_Tool);
        return isThere;
    }
    void OnNext() override { ShowNextIfCompleted<Next>(); }
};

// Starts a lesson with a level of the first world, at its first star unless another one is named.
template <class First>
void TeachAt(std::string_view number, int kitchen, int level, int star = 1)
{
    LevelHooks::startLesson.Add(number, [=] {
        return TheLevel().CurrentLevel() == ZQ_FightManager::Level{1, kitchen, level, star} &&
               ZQ_Guide::ShowSync<First>();
    });
}
