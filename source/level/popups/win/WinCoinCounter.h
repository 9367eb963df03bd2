#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "ui/binding/ZQUIObject.h"

class Animator;
class Text;

// The coins of the win popup, and the two badges that raise them: the combo's, and the one that doubles. It only shows.
class WinCoinCounter final : public Component, public ZQUIObject
{
public:
    void Bind(Binder& b) override;

    void SetCoins(int coins);
    int ShownCoins() const { return m_CurrentShowCoin; }
    Node& ComboObject() const;

    Task<> PlayComboAnimation(int comboCoins);      // brings the combo badge in
    Task<> PlayComboAnimationAsync(int comboCoins); // takes it away, and counts its coins into the total
    Task<> PlayDoubleCoinAnimation();
    void Stop(); // the total stays as it is

private:
    Task<> CountIn(int coins, int steps);
    void Bump();

    Ref<Animator> m_ElementAnimator, m_ComboAnimator, m_DoubleCoinAnimator;
    Ref<Text> m_CoinText, m_ComboText;
    int m_CurrentShowCoin = 0;
    bool m_isStopped = false;
};
