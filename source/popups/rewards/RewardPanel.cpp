/*
 * Presents a reward in up to three acts: new avatars on their stage, the cells with their Get
 * button and flight, and the diamonds for avatars already owned. Play decides which acts take
 * place, and ShowAndCollect is the middle one. SetTitles and MakeRoomForBar belong before Play,
 * since they shrink the area that the cells are laid out in. Get is pressed by the player or by a
 * delayed task, which is kept outside the panels.
 */
#include "popups/rewards/RewardPanel.h"

#include "engine/animation/Animator.h"
#include "engine/animation/Tween.h"
#include "framework/core/Singletons.h"
#include "player/rewards/ZQRewardHelper.h"
#include "popups/currency/CurrencyGuards.h"
#include "popups/rewards/AvatarExchange.h"
#include "popups/rewards/AvatarStage.h"
#include "popups/rewards/CollectButton.h"
#include "popups/rewards/RewardQueue.h"
#include "popups/rewards/RewardRows.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"

#include <algorithm>

REGISTER_COMPONENT(RewardPanel);

namespace
{
// A single slot shared by all panels, so a delay can begin before a panel exists.
struct DelayedCollection
{
    Task<> pending;
};
} // namespace

void RewardPanel::Bind(Binder& b)
{
    b.Node("mask", m_maskNode);
    b.Node("Bg/shine", m_shine);
    b.Node("Bg/title", m_title);
    b.Node("Bg/title/Text", m_titleText);
    b.Node("Bg/sub_title", m_subTitleText);
    b.Node("Bg/content", m_rewardContainer);
    b.Node("Bg/content", m_rewardsAnimator);
    b.Animation("Bg/content", RewardsComeIn);
    b.Node("Bg/btn_get", m_getButton);
    b.Node("Bg/avatar", m_avatarStage);
    b.Node("Bg/trans", m_exchange);
}

void RewardPanel::SetTitles(const std::string& title, const std::string& subTitle)
{
    m_title->SetActive(!title.empty());
    m_titleText->SetText(title);
    m_subTitleText->GetNode().SetActive(!subTitle.empty());
    m_subTitleText->SetText(subTitle);
    if (!subTitle.empty()) CropRowsAbove(m_subTitleText->GetNode().Size().y);
}

void RewardPanel::MakeRoomForBar()
{
    constexpr float BarHeight = 80;
    for (Node* title : {m_title.Get(), &m_subTitleText->GetNode()}) title->SetAt(title->At() - Vec2{0, BarHeight});
    CropRowsAbove(BarHeight);
}

void RewardPanel::CropRowsAbove(float height)
{
    Node& rows = m_rewardContainer->GetNode();
    rows.SetSize(rows.Size() - Vec2{0, height});
    // Going down by half the height keeps the bottom edge in place. With a centred pivot, rows 400
    // high at 0 reach from 200 to -200; cropped by 80, they are 320 high at -40 and reach from 120
    // to -200.
    rows.SetAt(rows.At() - Vec2{0, height / 2});
}

Task<> RewardPanel::Play(RewardReceipt receipt, Style style, Collection collection)
{
    // Opened before the first act and held by this coroutine to the end, as the exchange settles
    // it by reference in the last one.
    CurrencyOwed exchangeDiamonds = AvatarExchange::Owe(receipt.ExchangedAvatars());
    CommomRewardData reward = receipt.Reward();
    const std::vector<int> avatars = std::exchange(reward.AvatarIds, {}); // they have a stage instead of a cell
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::RewardPopupShow);

    if (!avatars.empty())
    {
        m_getButton->GetNode().SetActive(false); // it would stand in the avatars' light
        co_await m_avatarStage->ShowUntilTapped(avatars);
    }
    // Avatars alone skip this act: their ids have been taken out of the reward, and no goods are
    // left for the cells.
    if (avatars.empty() || RewardQueue::HasGoods(reward)) co_await ShowAndCollect(reward, style, collection);
    if (receipt.ExchangedAvatars().empty()) co_return;
    // ShowAndCollect has hidden the mask for the flight; the exchange gets it back.
    if (style.hasBar) m_maskNode->SetActive(true);
    m_title->SetActive(false); // the bar takes its place
    m_subTitleText->GetNode().SetActive(false);
    co_await m_exchange->Show(receipt.ExchangedAvatars(), exchangeDiamonds);
}

Task<> RewardPanel::ShowAndCollect(CommomRewardData reward, Style style, Collection collection)
{
    constexpr float FadeSeconds = 0.3f, TitleFadeSeconds = 0.15f;
    const std::vector<RewardObject> rewards = ZQRewardHelper::BuildRewardList(reward, style.worldId);
    m_shine->SetActive(true);
    m_getButton->GetNode().SetActive(true);
    m_rewardContainer->Show(rewards, style.itemPerRow);
    m_rewardsAnimator->SetTrigger(ID_ANI_SHOW_REWARD);
    if (collection == Collection::ByTap)
        co_await m_getButton->WaitUntilPressed();
    else
    {
        // The pause counts from the end of the entrance, not from its start. With the default of
        // 0, the flight follows at once.
        co_await m_rewardsAnimator->Ended(RewardsComeIn);
        co_await Seconds(style.secondsBeforeAutoCollection);
    }
    // This reward is being collected now, so a delayed press has done its duty. Left pending, it
    // could press Get on the next reward's panel.
    Singletons::The<DelayedCollection>().pending.End();

    const auto isPack = [](const RewardObject& one) { return one.mItemType == RewardItemType::AlbumPack; };
    std::optional<CurrencyBarState> bar;
    // Card packs alone need no counters, but a single other reward among them brings the whole
    // bar. An empty list counts as packs alone. A view with a bar of its own gets no second one.
    if (!style.hasBar) bar.emplace(std::ranges::all_of(rewards, isPack) ? CurrencyType::NONE : CurrencyType::ALL);
    Tween(*m_shine).Then(FadeTo(*m_shine, 0), FadeSeconds);
    for (Node* title : {m_title.Get(), &m_subTitleText->GetNode()}) // the bar takes their place
        Tween(*title).Then(FadeTo(*title, 0), TitleFadeSeconds);
    Tween(*m_getButton).Then(FadeTo(m_getButton->GetNode(), 0), TitleFadeSeconds);
    if (style.hasBar) m_maskNode->SetActive(false);
    co_await EndOfFrame(); // the bar's icons, which the rewards fly to, have their places by then
    co_await m_rewardContainer->Collect();
}

void RewardPanel::DelayAutoCollectReward(float delaySeconds, RewardPanel* (*find)())
{
    Singletons::The<DelayedCollection>().pending = PressGetAfter(delaySeconds, find);
}

Task<> RewardPanel::PressGetAfter(float delaySeconds, RewardPanel* (*find)())
{
    co_await Seconds(delaySeconds);
    // The panel is looked up after the delay, because a pointer taken earlier could be stale. The
    // button is tested as well, for a panel whose nodes aren't bound yet.
    if (const RewardPanel* panel = find(); panel && panel->m_getButton) panel->m_getButton->Press();
}
