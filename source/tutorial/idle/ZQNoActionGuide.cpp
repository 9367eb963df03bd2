#include "tutorial/idle/ZQNoActionGuide.h"

#include "engine/input/Input.h"
#include "engine/scene/Scene.h"
#include "engine/time/Clock.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "tutorial/overlay/ZQ_Guide.h"
#include "ui/dialogs/ZQUIDialogManager.h"

void ZQNoActionGuide::Describe(Description<ZQNoActionGuide>& is)
{
    is.Field("target", &ZQNoActionGuide::m_target);
    is.Field("hand", &ZQNoActionGuide::_guideHand);
}
REGISTER_COMPONENT(ZQNoActionGuide);

bool ZQNoActionGuide::IsPlayerBusy()
{
    return !Input::Touches().empty() || Input::IsPressed(Input::Button::Left) || ZQUIDialogManager::IsAnyDialogShow() ||
           ZQ_Guide::Active(); // a lesson has a hand of its own
}

// Searches the whole scene, so it is only asked when the hand is about to appear or vanish.
static bool IsMapCovered() { return Scene::Current().Find<ZQCanvasEvent>(); }

void ZQNoActionGuide::Update()
{
    if (GlobalEventInterrupter::IsEventInterrupted()) return;
    Ticks += Clock::Delta();
    const bool isHandDue = IsGuideEnable && Ticks > GuideHandStatusUpdateDuration;
    if (IsPlayerBusy() || (isHandDue && IsMapCovered()))
    {
        DelayActionEnumerator.End();
        IsGuideEnable = false;
        return UpdateGuideHandStatus(false);
    }
    if (!IsGuideEnable && DelayActionEnumerator.IsOver()) DelayActionEnumerator = DelayInvokeGuide();
    if (isHandDue) UpdateGuideHandStatus(!_guideHand->IsActiveSelf());
    if (IsGuideEnable) PlaceHand(); // the button moves in a window that changes its shape
}

Task<> ZQNoActionGuide::DelayInvokeGuide()
{
    co_await Seconds(NoActionGuideDuration);
    if (!m_target || !_guideHand || IsMapCovered()) co_return; // Update starts it anew
    PlaceHand();
    IsGuideEnable = true;
    UpdateGuideHandStatus(true);
}

void ZQNoActionGuide::PlaceHand() const
{
    if (m_target && _guideHand) _guideHand->SetPosition(m_target->Position().xy());
}

void ZQNoActionGuide::UpdateGuideHandStatus(bool isShown)
{
    Ticks = 0;
    if (_guideHand) _guideHand->SetActive(isShown);
}
