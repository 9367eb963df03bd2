/*
 * Plays one round for each avatar: it comes in with its diamonds, a tap sends these to the
 * currency bar, and it goes out before the next one enters. Nothing is granted here. Owe opens a
 * debt for the whole list, and each flight settles one avatar's share of it. The caller holds that
 * debt, which must outlive Show because it is passed by reference.
 */
#include "popups/rewards/AvatarExchange.h"

#include "engine/animation/Animator.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "player/rewards/RewardClaim.h"
#include "popups/currency/CurrencyGuards.h"
#include "popups/currency/flights/ZQIconAnimationHelper.h"
#include "popups/rewards/AvatarStage.h"
#include "ui/binding/Binder.h"
#include "ui/binding/ZQUIButton.h"

REGISTER_COMPONENT(AvatarExchange);

void AvatarExchange::Bind(Binder& b)
{
    b.Node("", m_transAnimator);
    b.Animation("", ComesIn);
    b.Animation("", GoesOut);
    b.Node("", m_btnTrans);
    b.Node("icon", m_transAvatarIcon);
    b.Node("diamond_content", m_transDiamond);
    b.Node("diamond_content/num", m_amount);
}

CurrencyOwed AvatarExchange::Owe(const std::vector<int>& avatars)
{
    // Three avatars owe three times DiamondsPerOwnedAvatar. FlyDiamonds settles that amount once a
    // round, so nothing is left owing after the last one.
    return {CurrencyType::DIAMOND, static_cast<int>(avatars.size()) * RewardClaim::DiamondsPerOwnedAvatar};
}

Task<> AvatarExchange::Show(std::vector<int> avatars, CurrencyOwed& diamonds)
{
    if (avatars.empty()) co_return;
    const CurrencyBarState bar(CurrencyType::ALL);
    GetNode().SetActive(true);
    while (!IsActive()) co_await NextFrame(); // hidden by another dialog, it hasn't even found its nodes
    m_amount->SetText(std::to_string(RewardClaim::DiamondsPerOwnedAvatar));
    for (const int avatar : avatars)
    {
        AvatarStage::ShowAvatarOn(*m_transAvatarIcon, avatar);
        // The flight of the round before has hidden it.
        m_transDiamond->SetActive(true);
        m_transAnimator->Play(ComesIn);
        co_await m_transAnimator->Ended(ComesIn);
        co_await m_btnTrans->Tapped();
        co_await FlyDiamonds(diamonds);
        m_transAnimator->Play(GoesOut);
        co_await m_transAnimator->Ended(GoesOut);
    }
}

Task<> AvatarExchange::FlyDiamonds(CurrencyOwed& diamonds)
{
    using namespace ZQIconAnimationHelper;
    m_transDiamond->SetActive(false);
    // Lasts until the flight is over; the share is settled under it, before the icons take off.
    const CurrencyFreeze freeze;
    diamonds.Settle(RewardClaim::DiamondsPerOwnedAvatar);
    co_await ShowDiamondFlyAnimation(m_transDiamond->Position().xy(), IconsInABurst);
}
