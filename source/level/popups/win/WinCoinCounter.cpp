/*
 * Animates the coin total of the win popup. The combo and the doubling both end in CountIn, which
 * raises the shown number frame by frame with sound and vibration. Stop sets a flag that is never
 * cleared, and a running count leaves its loop at the next check.
 */
#include "level/popups/win/WinCoinCounter.h"

#include "engine/ui/Text.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "platform/ZQBaseSDKManager.h"
#include "presentation/animation/AnimationEventHandler.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(WinCoinCounter);

void WinCoinCounter::Bind(Binder& b)
{
    b.Node("ele", m_ElementAnimator);
    b.Node("ele/txt_number", m_CoinText);
    b.Node("Combo", m_ComboAnimator);
    b.Node("Combo/text2", m_ComboText);
    b.Node("DoubleCoins", m_DoubleCoinAnimator);
    b.Animation("ele", "popup_win_coin");
    b.Animation("Combo", "combo_AddCoin_in");
    for (const char* state : {"Double_in", "Double_out"}) b.Animation("DoubleCoins", state);
}

Node& WinCoinCounter::ComboObject() const { return m_ComboAnimator->GetNode(); }

void WinCoinCounter::SetCoins(int coins)
{
    m_CurrentShowCoin = coins;
    m_CoinText->SetText(std::to_string(coins));
}

Task<> WinCoinCounter::PlayComboAnimation(int comboCoins)
{
    m_ComboText->SetText("+" + std::to_string(comboCoins));
    co_await ZQAnimatorExt::PlayAsync(*m_ComboAnimator, "combo_AddCoin_in");
}

Task<> WinCoinCounter::PlayComboAnimationAsync(int comboCoins)
{
    constexpr int Steps = 20;
    ComboObject().SetActive(false);
    Bump();
    co_await CountIn(comboCoins, Steps);
}

Task<> WinCoinCounter::PlayDoubleCoinAnimation()
{
    constexpr int Steps = 30;
    // An ad can still pay after Continue has stopped the counter.
    if (m_isStopped) co_return;
    if (m_CurrentShowCoin > 0) ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::ComboOrDoubleCoinsTotal);
    Node& badge = m_DoubleCoinAnimator->GetNode();
    // An event in the badge's animation makes the total bounce, so the template decides the
    // moment.
    badge.GetOrAdd<AnimationEventHandler>().EventDelegate = {this, &WinCoinCounter::Bump};
    co_await ZQAnimatorExt::PlayAsync(*m_DoubleCoinAnimator, "Double_in");
    if (!m_isStopped) co_await ZQAnimatorExt::PlayAsync(*m_DoubleCoinAnimator, "Double_out");
    // Counting in as much as is shown doubles it: 219 goes to 438. The amount is passed by value,
    // so it stays fixed while the total rises.
    co_await CountIn(m_CurrentShowCoin, Steps);
    badge.SetActive(false);
}

void WinCoinCounter::Stop()
{
    m_isStopped = true;
    ComboObject().SetActive(false);
    m_DoubleCoinAnimator->GetNode().SetActive(false);
}

static void Ring()
{
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::WinComboCoinsCollected);
    ZQBaseSDKManager::Instance().triggerVibrator(VibratorLevel::Medium);
}

// One step in each frame.
Task<> WinCoinCounter::CountIn(int coins, int steps)
{
    constexpr int StepsPerSound = 3, PauseAfterwards = 50;
    // The division rounds down, so a count can take more than `steps` frames: 35 coins in 20 steps
    // move 1 a frame for 35 frames, and 50 move 2 for 25. The minimum of 1 keeps smaller amounts
    // moving.
    const int step = std::max(1, coins / steps);
    Ring();
    for (int tick = 0; coins > 0 && !m_isStopped; tick++)
    {
        // The last step takes just the remainder, so the total ends exactly on the sum.
        const int moved = std::min(step, coins);
        coins -= moved;
        SetCoins(m_CurrentShowCoin + moved);
        co_await NextFrame();
        if (tick % StepsPerSound == 0) Ring();
    }
    co_await Delay(PauseAfterwards);
}

void WinCoinCounter::Bump() { m_ElementAnimator->Play("popup_win_coin", 0); }
