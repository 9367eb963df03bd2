/*
 * Takes an award row from hidden to counted. OnInit leaves its parts switched off, ShowIcon
 * reveals the icon once a sprite has loaded, and OnPlayAnimation switches on the "ani" node that
 * holds them. OnPlayAnimationDouble gives two animation events their targets, the flash and the
 * caller's trigger, and then plays the badge. A roll begun by ZQ_UIAward::OnSetAniNumberTarget is
 * carried on frame by frame in OnUpdateAnimation.
 */
#include "level/popups/win/ZQ_Popup_Win_Award.h"

#include "engine/animation/Animator.h"
#include "engine/time/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/assets/ZQGameResManager.h"
#include "presentation/animation/AnimationEventHandler.h"
#include "ui/binding/Binder.h"
#include "ui/dialogs/ZQUIDialog.h"

void ZQ_Popup_Win_Award::Bind(Binder& b)
{
    b.Node("ani", ani);
    b.Node("ani/icon", icon);
    b.Node("ani/icon/eff", m_eff_icon);
    b.Node("ani/text", text);
    b.Node("ani/db", dbicon);
    b.Node("ani/db/eff", m_eff_db);
    b.Node("ani/db/text", textMutiple);
    b.Animation("ani", "popup_win_icondb");
}

void ZQ_Popup_Win_Award::OnInit()
{
    ZQ_UIAward::OnInit();
    for (Node* hidden : {&ani->GetNode(), &icon->GetNode(), m_eff_db.Get(), m_eff_icon.Get()}) hidden->SetActive(false);
    HideMultiplier();
}

void ZQ_Popup_Win_Award::OnSetNumber(int number)
{
    // The base keeps the number in RewardCount, which is where a later roll starts.
    ZQ_UIAward::OnSetNumber(number);
    text->SetText(std::to_string(number));
}

// With id 0 GetSprite gives null for a prop or an avatar, and ShowIcon then leaves the icon
// hidden.
Task<> ZQ_Popup_Win_Award::OnLoadIcon() { ShowIcon(co_await GetSprite(ShowRewardType(), 0)); }

Task<> ZQ_Popup_Win_Comm::OnLoadIcon() { ShowIcon(co_await ZQGameResManager::LoadAssetAsync<Sprite>(rewardIcon)); }

void ZQ_Popup_Win_Award::ShowIcon(const Sprite* sprite)
{
    icon->SetSprite(sprite);
    icon->GetNode().SetActive(sprite);
}

void ZQ_Popup_Win_Award::OnPlayAnimation() { ani->GetNode().SetActive(true); }

void ZQ_Popup_Win_Award::OnPlayAnimationDouble(Action<> trigger, bool isDb, int dobuleNumber)
{
    const Node& node = ani->GetNode();
    if (auto* flash = node.Get<AnimationEventHandler1>())
        flash->EventDelegate = {this, &ZQ_Popup_Win_Award::ShowBoomEffect};
    if (auto* roll = node.Get<AnimationEventHandler>()) roll->EventDelegate = std::move(trigger);
    // Off first, so that ShowBoomEffect really switches it on at the flash, also when the badge is
    // played again.
    m_eff_icon->SetActive(false);
    m_eff_db->SetActive(true);

    // The double wins over a number. With neither, the badge keeps the picture it has.
    if (isDb)
        LoadDbSprite(dbicon, "Assets/Duviriz/UI_Pub/Sprites/double_icon.png");
    else if (dobuleNumber > 1)
    {
        if (!multiplierBadge.empty()) LoadDbSprite(dbicon, multiplierBadge);
        textMutiple->SetText("x" + std::to_string(dobuleNumber));
        textMutiple->GetNode().SetActive(true);
    }
    ani->Play("popup_win_icondb", 0);
}

Task<> ZQ_Popup_Win_Award::LoadDbSprite(Ref<Image> image, std::string asset)
{
    return ZQUIDialog::SetSprite(image, std::move(asset));
}

void ZQ_Popup_Win_Award::ShowBoomEffect() { m_eff_icon->SetActive(true); }
void ZQ_Popup_Win_Award::HideMultiplier() { textMutiple->GetNode().SetActive(false); }

// Rounds up, so the roll slows down to steps of 1 and always arrives.
void ZQ_Popup_Win_Award::OnUpdateAnimation()
{
    constexpr float RollSpeed = 5;
    if (!NumAni) return;
    // Covers a share of what is left. From 10 to 20 in frames of 0.05 s, 2.5 becomes 3 and gives
    // 13, then come 15, 17, 18, 19 and 20. The clamp makes a frame longer than 0.2 s land on the
    // target instead of passing it.
    const float step = static_cast<float>(NumTarget - NumStart) * Clamp01(Clock::Delta() * RollSpeed);
    NumStart += static_cast<int>(std::ceil(step));
    text->SetText(std::to_string(NumStart));
    NumAni = NumStart < NumTarget;
}
