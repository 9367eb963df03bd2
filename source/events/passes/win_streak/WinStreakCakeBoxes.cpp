/*
 * Shows two full-screen moments of the cake event: a gift box that opens and the finished cake.
 * Each Show loads its prefab through Open, and its task lasts until the player is done with it.
 * The views listen for the back key from creation to destruction. A view can vanish during a wait,
 * so its reference is tested again afterwards.
 */
#include "events/passes/win_streak/WinStreakCakeBoxes.h"

#include "engine/animation/Animator.h"
#include "engine/base/Format.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "popups/rewards/ZQRewardGift.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(WinStreakCakeGiftBoxPopup);
REGISTER_COMPONENT(WinStreakCakeCompletePopup);

using Sound = Enum_CD11_Sounds_gt;

void WinStreakCakeView::Created()
{
    BindNodeAndEvent(*this, GetNode());
    // Destroyed takes the listener off again; the two must stay paired.
    ZQInputController::AddListener(this);
}

template <class View>
Task<Ref<View>> WinStreakCakeView::Open()
{
    const auto prefab = co_await ZQAsyncLoader::LoadAssetAsync<Template>(View::Prefab);
    if (!prefab) ZQDebug::LogError(std::string("资源加载失败=====>") + View::Prefab);
    // The component is added when the prefab doesn't carry it. Callers must be ready for null.
    co_return prefab ? Ref<View>(&prefab->Instantiate().template GetOrAdd<View>()) : nullptr;
}

// ---- a box

void WinStreakCakeGiftBoxPopup::Bind(Binder& b)
{
    b.Node("gift_ani", _awardAnimator);
    // These names must match the state awaited in Show, so awardIndex has to be 1, 2 or 3.
    for (const char* state : {"open_1", "open_2", "open_3"}) b.Animation("gift_ani", state);
    b.Node("gift_ani/gift", m_gift);
    b.Node("gift_ani/opened", m_opened);
}

Task<> WinStreakCakeGiftBoxPopup::Show(const Sprite* box, int awardIndex, RewardReceipt receipt)
{
    constexpr const char* ID_ANI_AWARDINDEX = "awardIndex";
    CommonRewardDialog::CacheResource();
    constexpr int BelowDialogs = 49;
    const Ref<WinStreakCakeGiftBoxPopup> view = co_await Open<WinStreakCakeGiftBoxPopup>();
    if (view)
    {
        // Input is blocked just while the box opens. The block ends with these braces, before the
        // reward dialog needs the player's touch.
        const InputBlock block;
        view->m_gift->SetSprite(box);
        view->m_opened->SetSprite(OpenedGiftBox(box));
        view->_awardAnimator->SetInt(ID_ANI_AWARDINDEX, awardIndex);
        // An awardIndex of 2 waits for "open_2".
        co_await ZQAnimatorExt::WhilePlaying(view->_awardAnimator, Format("open_{0}", awardIndex));
        if (view) view->GetNode().Get<Canvas>()->SetOrder(BelowDialogs); // the goods come out of it
    }
    ZQKitchenSoundsManager::Play(Sound::CustomerLike);
    // The goods are shown even when the box could not be loaded. The box stays beneath the dialog
    // until that has ended.
    co_await CommonRewardDialog::ShowRewardAnimation(receipt);
    if (view) view->GetNode().Destroy();
}

// ---- the finished cake

void WinStreakCakeCompletePopup::Bind(Binder& b)
{
    b.Button("btn_get", [this] { GetNode().Destroy(); });
}

Task<> WinStreakCakeCompletePopup::Show()
{
    // The button destroys the node, which empties this reference and ends the loop below. If
    // loading failed, it is empty from the start and Show returns at once.
    const Ref<WinStreakCakeCompletePopup> view = co_await Open<WinStreakCakeCompletePopup>();
    if (view) ZQKitchenSoundsManager::Play(Sound::LevelWon2);
    while (view) co_await NextFrame();
}
