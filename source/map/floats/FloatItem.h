#pragma once

#include "config/Ids.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "framework/time/ZQTimeSystem.h"
#include "ui/binding/ZQUIObject.h"

class Animator;
class Text;
struct PopupDataConfig;

// The icon of a schedule row at the map's edge, and the base of every event's own icon. It counts the row's time down, and
// a tap opens the row's popup. Each rebuild of its strip replaces it, so it keeps nothing that must last.
class FloatItem : public Component, public ZQUIObject
{
public:
    static constexpr const char* ID_ANI_SHOW = "Show"; // the optional bool of its animator

    PopupDataConfig* Config() const { return m_config; }
    virtual void UpdateItem(PopupDataConfig& config);
    virtual void OnButtonClicked();

    // An icon that needs its guide goes to the front of its strip, and shows the guide at the end of the map's entry.
    virtual bool NeedGuide() { return false; }
    virtual Task<> ShowGuide() { co_return; }

    Task<> ComeIntoView() const; // in its strip, once that has come in
    bool IsInLesson() const { return m_isInLesson; }

    virtual void ShowAnimation();
    virtual void HideAnimation();

    void Bind(Binder& b) override;
    void Created() override { AssignNodes(); }
    void Destroyed() override { m_countdown.Close(); }

protected:
    virtual void AssignNodes();     // binds once
    virtual void OnTimerUpdate() {} // at each step of the countdown, before its text is written
    // Points at this icon, and opens it once the player has tapped there.
    Task<> Teach(Enum_CD2_1_Guide_gt guide, std::optional<Enum_CD2_1_Guide_gt> lastStep = {});
    void ShowRedDot(bool isShown) const; // something waits for the player
    Vec2 GetRedDotPosition() const;
    // Replaces the running countdown. Its end rebuilds the strips.
    void StartCountdown(std::int64_t seconds);

    PopupDataConfig* m_config = nullptr;
    Ref<Text> m_itemCountDownText; // these may be missing
    Ref<Node> m_timeRoot, m_redDot;
    Ref<Animator> m_animator;

private:
    void ShowTimeLeft(std::int64_t ticks);

    Countdown m_countdown;
    bool m_isAssigned = false, m_isInLesson = false;
};

// For an icon that shows, on each entry to the map, what the player has collected for its event in the last levels.
class FloatItemCollectAnimationInterface
{
public:
    virtual Task<> CheckCollectionAnimation() = 0; // ends at once when there is nothing to show

protected:
    ~FloatItemCollectAnimationInterface() = default;
};
