#include "framework/scene/ZQAnimatorExt.h"

#include "engine/scene/Node.h"

namespace
{
// Sits beside an animator and keeps the one call that Play was given.
class ZQAnimatorEventReceiver final : public Component
{
public:
    std::string animationName;
    Task<> call;
};
REGISTER_COMPONENT(ZQAnimatorEventReceiver);

// On a node that is shown for it; false when there is no such movement.
bool PlayFromBeginning(Animator& animator, const std::string& animationName)
{
    if (!animator.HasState(animationName)) return false;
    animator.GetNode().SetActive(true);
    animator.Play(animationName, 0);
    return true;
}

Task<> CallAtEnd(Animator& animator, std::string animationName, Action<> complete)
{
    co_await animator.Ended(animationName);
    complete();
}
} // namespace

namespace ZQAnimatorExt
{
void Play(Animator& animator, const std::string& animationName, Action<> complete)
{
    auto& receiver = animator.GetNode().GetOrAdd<ZQAnimatorEventReceiver>();
    receiver.call.End();
    animator.Play(animationName);
    receiver.animationName = animationName;
    receiver.call = CallAtEnd(animator, animationName, std::move(complete));
}

void ClearAnimationEvent(Animator& animator, std::string_view animationName)
{
    auto* receiver = animator.GetNode().Get<ZQAnimatorEventReceiver>();
    if (receiver && receiver->animationName == animationName) receiver->call.End();
}

Task<bool> PlayAsync(Animator& animator, std::string animationName)
{
    if (!PlayFromBeginning(animator, animationName)) co_return false;
    co_return co_await animator.Ended(animationName);
}

Task<bool> PlayAsync(Animator& animator, std::string animationName, ZQAnimatorEventTrigger& trigger,
                     ZQAnimatorEventTriggerEnum trigerFuncEnum)
{
    if (!PlayFromBeginning(animator, animationName)) co_return false;
    co_return co_await ThenAsync(trigger, trigerFuncEnum);
}

Task<bool> ThenAsyncCompleted(Animator& animator, std::string animationName)
{
    if (!animator.HasState(animationName)) co_return false;
    co_return co_await animator.Ended(animationName);
}

Task<bool> ThenAsync(ZQAnimatorEventTrigger& trigger, ZQAnimatorEventTriggerEnum trigerFuncEnum)
{
    constexpr Action<> ZQAnimatorEventTrigger::*Events[] = {
        &ZQAnimatorEventTrigger::Event1, &ZQAnimatorEventTrigger::Event2, &ZQAnimatorEventTrigger::Event3};
    const Completion<bool> called;
    trigger.*Events[static_cast<int>(trigerFuncEnum) - 1] = [called] { called.Set(true); };
    co_return co_await called;
}
} // namespace ZQAnimatorExt
