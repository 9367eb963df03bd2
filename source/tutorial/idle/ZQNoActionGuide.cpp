#include "tutorial/idle/ZQNoActionGuide.h"

#include "engine/input/Input.h"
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

void ZQNoActionGuide::Update()
{
    if (GlobalEventInterrupter::IsEventInterrupted()) return;
    Ticks += Clock::Delta();
    if (IsPlayerBusy())
    {
        DelayActionEnumerator.End();
        m_isWaiting = IsGuideEnable = false;
        return UpdateGuideHandStatus(false);
    }
    if (!std::exchange(m_isWaiting, true)) DelayActionEnumerator = DelayInvokeGuide();
    if (IsGuideEnable && Ticks > GuideHandStatusUpdateDuration) UpdateGuideHandStatus(!_guideHand->IsActiveSelf());
}

Task<> ZQNoActionGuide::DelayInvokeGuide()
{
    co_await Seconds(NoActionGuideDuration);
    if (!m_target || !_guideHand) co_return;
    _guideHand->SetPosition(m_target->Position().xy());
    IsGuideEnable = true;
    UpdateGuideHandStatus(true);
}

void ZQNoActionGuide::UpdateGuideHandStatus(bool isShown)
{
    Ticks = 0;
    if (_guideHand) _guideHand->SetActive(isShown);
}
