#pragma once

#include "level/popups/win/WinHooks.h"
#include "ui/binding/ZQUIObject.h"

class Animator;
class ZQUILangText;

// The piggy bank beside a win popup. Diamonds fall into it, and its count rises to what it holds now.
class ZQ_WinPiggy final : public WinWidget, public ZQUIObject
{
public:
    struct Deposit
    {
        int before = 0, after = 0, perLevel = 0;
        bool isFull = false; // then nothing was added
    };
    static WinShow DepositForWin(); // nothing while the bank takes no diamonds

    void Bind(Binder& b) override;
    void Created() override;
    Task<> Play() override;
    void Leave() override;

private:
    Task<> DropJewel(int step);

    Deposit m_deposit;
    int m_shownCount = 0;
    bool m_stopsJumping = false;
    Ref<Animator> m_Animator;
    Ref<Node> m_DiamondParent, m_DiamondAniPrefab, m_NormalObj, m_FullObj;
    Ref<ZQUILangText> m_Text;
};
