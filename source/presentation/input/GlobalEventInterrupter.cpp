#include "presentation/input/GlobalEventInterrupter.h"

#include "engine/input/PointerInputModule.h"
#include "engine/time/Clock.h"
#include "engine/time/FramePace.h"
#include "framework/core/Singletons.h"
#include "presentation/SceneInstance.h"

#include <algorithm>

REGISTER_COMPONENT(GlobalEventInterrupter);
REGISTER_COMPONENT(UIEventMask);
REGISTER_COMPONENT(ZQCanvasEvent);

namespace
{
// Across scenes: the first show after a level begins in its kitchen, and the rest comes on the map.
struct ShowsInARow
{
    double seconds = 0, lastAt = 0;

    float NextPace()
    {
        constexpr float Fastest = 2.5f, GrowsPerSecond = 1;
        constexpr double SecondsOfCalm = 2.5, LongestGap = 3; // who takes longer looks at what has come
        if (Clock::Now() > lastAt + LongestGap) seconds = 0;
        lastAt = Clock::Now();
        seconds += Clock::AwakeDelta();
        return std::clamp(1 + GrowsPerSecond * static_cast<float>(seconds - SecondsOfCalm), 1.0f, Fastest);
    }
};
} // namespace

GlobalEventInterrupter* GlobalEventInterrupter::Instance() { return SceneInstance<GlobalEventInterrupter>(); }

void GlobalEventInterrupter::Created()
{
    SceneInstance<GlobalEventInterrupter>() = this;
    GetNode().SetActive(false);
}

void GlobalEventInterrupter::StarInterruptEvent()
{
    if (Instance()) Instance()->SetStarted(true);
}

void GlobalEventInterrupter::StopInterruptEvent()
{
    if (Instance()) Instance()->SetStarted(false);
}

bool GlobalEventInterrupter::IsEventInterrupted() { return Instance() && Instance()->GetNode().IsActive(); }

void GlobalEventInterrupter::Update()
{
    const double seconds = Clock::AwakeDelta(); // as the shows
    Clock::SetScale(NextPace());
    if (std::erase_if(m_blocks, [=](InputBlock* block) { return (block->m_secondsLeft -= seconds) < 0; })) Refresh();
}

// ---- the speed of shows

void GlobalEventInterrupter::Enabled() { m_shownAt = Clock::Now(); }
void GlobalEventInterrupter::Disabled()
{
    m_isHurried = false;
    Clock::SetScale(1);
}

void GlobalEventInterrupter::OnPointerDown(PointerEvent&)
{
    const bool isSecondTap = Clock::Now() <= m_shownAt + Input::SecondsOfADoubleTap; // on what has started the show
    if (!isSecondTap) m_isHurried = true;
}

bool GlobalEventInterrupter::IsHurried() { return IsEventInterrupted() && Instance()->m_isHurried; }

float GlobalEventInterrupter::NextPace() const
{
    constexpr float Hurry = 6;
    if (m_isHurried) return Hurry;
    const bool isShow = m_isStarted || std::ranges::count(m_blocks, true, &InputBlock::m_isShow) > 0;
    return isShow ? Singletons::The<ShowsInARow>().NextPace() : 1;
}

// ---- blocking

void GlobalEventInterrupter::SetStarted(bool started)
{
    m_isStarted = started;
    Refresh();
}

void GlobalEventInterrupter::Refresh()
{
    GetNode().SetActive(m_isStarted || !m_blocks.empty());
    FramePace::StaySmooth(); // something happens that the player shouldn't disturb
}

InputBlock::InputBlock(bool isShow) : m_blocker(GlobalEventInterrupter::Instance()), m_isShow(isShow)
{
    if (!m_blocker) return;
    m_blocker->m_blocks.push_back(this);
    m_blocker->Refresh();
}

InputBlock::~InputBlock()
{
    if (!m_blocker) return;
    std::erase(m_blocker->m_blocks, this);
    m_blocker->Refresh();
}

void InputBlock::ReleaseAll()
{
    GlobalEventInterrupter* blocker = GlobalEventInterrupter::Instance();
    if (!blocker) return;
    blocker->m_blocks.clear();
    blocker->Refresh();
}

void ZQCanvasEvent::Update() { m_isUIOverride = PointerInputModule::IsAnyOverCanvas(); }
