/*
 * Puts a won level's diamonds into the bank and shows them falling in. DepositForWin changes the
 * bank at once and returns a function that makes the widget later, with the numbers from before
 * and after. Play and DropJewel work only on these copied numbers, so an animation that is cut
 * short loses no diamonds.
 */
#include "offers/piggy_bank/ZQ_WinPiggy.h"

#include "engine/assets/Assets.h"
#include "engine/scene/Template.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "offers/piggy_bank/PiggyBankManager.h"
#include "popups/schedule/PopupManager.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(ZQ_WinPiggy);

namespace
{
constexpr const char *TableIn = "pig_table_in", *TableOut = "pig_table_out", *TableJumps = "pig_table_jump",
                     *JewelIn = "jewel_in", *JewelFull = "jewel_full";
} // namespace

WinShow ZQ_WinPiggy::DepositForWin()
{
    const bool isRunning = PopupManager::Instance().GetActivePopupByPN("acivity_piggy", /*isDialogWin=*/true);
    if (!isRunning || !PiggyBankManager::ConllectDiamondAvailable()) return {};
    PiggyBankManager::EmptyExpired(); // with its size, by which the new one fills
    const int before = PiggyBankManager::GetCurrentStorageDiamond();
    // The rate depends on what the bank holds, so it is read before the deposit changes that.
    Deposit deposit{.before = before,
                    .perLevel = PiggyBankManager::GetDiamondPerLevel(before),
                    .isFull = PiggyBankManager::IsPiggyBankFull()};
    if (!deposit.isFull) PiggyBankManager::IncreaseDiamond(deposit.perLevel);
    // Read back instead of added up, so that the shown count ends at what the bank really holds.
    deposit.after = PiggyBankManager::GetCurrentStorageDiamond();

    return [deposit](Node& place) -> WinWidget* {
        const auto prefab = Assets::LoadTemplate("Assets/Duviriz/Act_PiggyBank/map/Prefab/win_piggy.prefab");
        // Without the template there is no widget, but the deposit is already made.
        auto* widget = prefab ? prefab->Instantiate(&place).Get<ZQ_WinPiggy>() : nullptr;
        if (widget) widget->m_deposit = deposit;
        return widget;
    };
}

void ZQ_WinPiggy::Bind(Binder& b)
{
    b.Node("", m_Animator);
    for (const char* state : {TableIn, TableOut, TableJumps}) b.Animation("", state);
    b.Node("pig_pot/Diamond", m_DiamondParent);
    b.Node("pig_pot/DiamondAniPrefab", m_DiamondAniPrefab);
    b.Node("pop/normal", m_NormalObj);
    b.Node("pop/normal/Text", m_Text);
    b.Node("pop/full", m_FullObj);
}

void ZQ_WinPiggy::Created() { BindNodeAndEvent(*this, GetNode()); }

// However much was added, the last jewels bring the count to its end. Those for a full bank add nothing.
Task<> ZQ_WinPiggy::Play()
{
    // Five jewels are enough to reach the sum, since each counts a fifth, rounded down, plus 1.
    // For 12 diamonds the step is 12 / 5 + 1 = 3, which gives 3, 6, 9, 12, and the rest stay at
    // 12.
    constexpr int Steps = 5, Jewels = Steps + 2;
    constexpr float BetweenJewels = 0.08f, AfterTheLast = 0.3f;
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::PiggyBankShows);
    m_NormalObj->SetActive(!m_deposit.isFull);
    m_FullObj->SetActive(m_deposit.isFull);
    m_shownCount = m_deposit.before;
    m_Text->SetText(std::to_string(m_shownCount));
    co_await ZQAnimatorExt::PlayAsync(*m_Animator, TableIn);
    for (int jewel = 1; jewel <= Jewels; jewel++)
    {
        // Not awaited: each jewel falls on its own while the next ones start.
        DropJewel(m_deposit.perLevel / Steps + 1);
        co_await Seconds(jewel < Jewels ? BetweenJewels : AfterTheLast);
    }
    // A jewel that lands after this still counts, but no longer makes the table jump, as that
    // would break into the exit that Leave() plays on the same animator.
    m_stopsJumping = true;
}

Task<> ZQ_WinPiggy::DropJewel(int step)
{
    Node& jewel = m_DiamondAniPrefab->Copy(m_DiamondParent);
    jewel.SetActive(true);
    co_await ZQAnimatorExt::PlayAsync(*jewel.Get<Animator>(), m_deposit.isFull ? JewelFull : JewelIn);
    jewel.Destroy();
    if (m_deposit.isFull) co_return;
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::PiggyBankDiamondsIn);
    // The step is rounded up, so without this limit the count would run past the sum.
    m_shownCount = std::min(m_shownCount + step, m_deposit.after);
    m_Text->SetText(std::to_string(m_shownCount));
    if (!m_stopsJumping) m_Animator->Play(TableJumps);
}

void ZQ_WinPiggy::Leave() { m_Animator->Play(TableOut); }
