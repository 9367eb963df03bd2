/*
 * Flies a gift box to its opening place, opens it, spreads the rewards and sends them to the
 * currency bar. ShowRewardAnimation puts the request into RewardQueue, which calls Open when its
 * turn comes. Open loads the template and starts Play without awaiting it, so the queue gets the
 * node at once and can wait for it to go. Play awaits one step after the other and destroys the
 * node itself at the end.
 */
#include "popups/rewards/ZQGiftBoxRewardView.h"

#include "engine/animation/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "player/rewards/ZQRewardHelper.h"
#include "popups/currency/CurrencyGuards.h"
#include "popups/rewards/AvatarExchange.h"
#include "popups/rewards/CollectButton.h"
#include "popups/rewards/RewardQueue.h"
#include "popups/rewards/RewardRows.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(ZQGiftBoxRewardView);

std::string GiftBoxOptions::YourReward()
{
    constexpr int YourRewardText = 9100045;
    return ZQLanguageManager::Instance().GetLanString(YourRewardText);
}

// ---- requests

Task<> ZQGiftBoxRewardView::ShowRewardAnimation(GiftBoxParam param, RewardReceipt receipt, GiftBoxOptions options)
{
    // Nothing would fly to the bar, so the request completes without taking a turn in the queue.
    if (!RewardQueue::HasGoods(receipt.Reward())) co_return;
    co_await RewardQueue::Show(receipt,
                               {.open = [=](RewardReceipt shown) { return Open(param, std::move(shown), options); }});
}

Task<Ref<Node>> ZQGiftBoxRewardView::Open(GiftBoxParam param, RewardReceipt receipt, GiftBoxOptions options)
{
    const auto prefab = co_await ZQAsyncLoader::LoadAssetAsync<Template>(Prefab);
    if (!prefab) co_return nullptr;
    Node& node = prefab->Instantiate();
    node.GetOrAdd<ZQGiftBoxRewardView>().Play(param, std::move(receipt), std::move(options));
    co_return &node;
}

// ---- the view

void ZQGiftBoxRewardView::Bind(Binder& b)
{
    b.Node("", m_rootAnimator);
    b.Node("mask", m_maskNode);
    b.Node("title", m_titleText);
    b.Node("open_position", m_giftOpenPosition);
    b.Node("gift_ani", m_animationBox);
    b.Node("gift_ani/container", m_giftAniAnimator);
    b.Animation("gift_ani/container", BoxOpens);
    b.Node("gift_ani/container/gift", m_giftBoxImage);
    b.Node("gift_ani/container/opened/picture", m_openBoxImage);
    b.Node("gift_ani/container/content", m_rewardContainer);
    b.Node("btn", m_getButton);
    b.Node("trans", m_exchange);
}

void ZQGiftBoxRewardView::Created()
{
    BindNode(*this, GetNode());
    // Destroyed takes the listener out again, so that no key press reaches a view that is gone.
    ZQInputController::AddListener(this);
}

bool ZQGiftBoxRewardView::OnEscapePressed()
{
    m_getButton->Press();
    return true;
}

Task<> ZQGiftBoxRewardView::Play(GiftBoxParam param, RewardReceipt receipt, GiftBoxOptions options)
{
    constexpr int AboveTheView = 99; // a sorting order
    // Held until Play ends. For the flight, Collect adds a state of its own that asks for all the
    // currencies.
    const CurrencyBarState bar(CurrencyType::NONE, AboveTheView);
    // Taken before the first wait, so that the diamonds for exchanged avatars count as owed until
    // the exchange at the end shows them.
    CurrencyOwed exchangeDiamonds = AvatarExchange::Owe(receipt.ExchangedAvatars());
    m_maskNode->SetActive(options.MaskVisibility);
    ShowTitle(options.title);

    co_await FlyBox(param);
    options.boxFlyCompleteAction();
    co_await OpenBox(ZQRewardHelper::BuildRewardList(receipt.Reward()));
    // With autoCollection the rewards leave as soon as the opening animation has ended.
    if (!options.autoCollection) co_await m_getButton->WaitUntilPressed();
    co_await Collect();
    co_await m_exchange->Show(receipt.ExchangedAvatars(), exchangeDiamonds);
    co_await RewardQueue::UntilCovered(GetNode());
    // This is what completes the request: RewardQueue::Show waits for the node to go.
    GetNode().Destroy();
}

void ZQGiftBoxRewardView::ShowTitle(const std::string& title)
{
    constexpr float FadeSeconds = 0.5f;
    Node& node = m_titleText->GetNode();
    node.SetActive(!title.empty());
    m_titleText->SetText(title);
    // Starts invisible, or the title would show at full strength before it fades in.
    node.GetOrAdd<CanvasGroup>().opacity = 0;
    Tween(node).Then(FadeTo(node, 1), FadeSeconds);
}

void ZQGiftBoxRewardView::SetBoxSprite(const Sprite* sprite)
{
    // Without a sprite both pictures are off, but the flight and the opening still run, so the
    // rewards come out all the same.
    for (Image* image : {m_giftBoxImage.Get(), m_openBoxImage.Get()}) image->SetEnabled(sprite != nullptr);
    if (!sprite) return;
    m_giftBoxImage->SetSprite(sprite);
    m_giftBoxImage->SetNativeSize();
    // The closed picture again if the box has no opened one.
    m_openBoxImage->SetSprite(OpenedGiftBox(sprite));
}

Task<> ZQGiftBoxRewardView::FlyBox(GiftBoxParam param)
{
    SetBoxSprite(param.Sprite);
    Node& box = *m_animationBox;
    box.SetPosition(param.worldPosition);
    box.SetScale(param.Scale);
    // The callback below holds a copy that shares its state with this one, so setting it there
    // resumes the wait here.
    const Completion<bool> arrived;
    Tween(*this)
        .Then(MoveTo(box, m_giftOpenPosition->Position().xy()), param.duration, Ease::InCubic)
        .With(ScaleTo(box, 1), param.duration)
        .OnEnd([arrived] { arrived.Set(true); });
    co_await arrived;
}

Task<> ZQGiftBoxRewardView::OpenBox(std::vector<RewardObject> rewards)
{
    constexpr int itemPerRow = 4;
    // Set before the animation starts, or its event could pass unheard. The rewards are copied
    // into the callback, which stays with the trigger. Show isn't awaited there, so the items pop
    // up while the box is still opening.
    m_giftAniAnimator->GetNode().GetOrAdd<ZQAnimatorEventTrigger>().Event1 = [this, rewards] { // the lid comes off
        ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::LevelChestOpen);
        m_rewardContainer->Show(rewards, itemPerRow);
    };
    m_giftAniAnimator->SetBool(ID_ANI_OPEN, true);
    m_rootAnimator->SetBool(ID_ANI_SHOW, true);
    m_giftAniAnimator->Play(BoxOpens); // so that it ends even where the template lacks the state
    co_await m_giftAniAnimator->Ended(BoxOpens);
    m_giftAniAnimator->SetBool(ID_ANI_OPEN, false);
}

Task<> ZQGiftBoxRewardView::Collect()
{
    const CurrencyBarState bar(CurrencyType::ALL);
    m_rootAnimator->SetBool(ID_ANI_SHOW, false); // the box and the title make way for the bar
    co_await EndOfFrame();                       // the bar's icons, which the rewards fly to, have their places by then
    co_await m_rewardContainer->Collect();
}
