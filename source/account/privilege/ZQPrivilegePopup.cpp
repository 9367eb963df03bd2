/*
 * Presents the membership and lets a member collect the daily award. OnStart fills the reward
 * cells once, while UpdateView derives the text and the button from ZQPrivilegeManager on each
 * show, on each return to the app and after a claim. The button either claims the award or opens
 * the membership page, depending on the state at the tap.
 */
#include "account/privilege/ZQPrivilegePopup.h"

#include "engine/animation/Animator.h"
#include "framework/events/ZQEventDispatcher.h"
#include "player/ZQPrivilegeManager.h"
#include "player/rewards/ZQRewardHelper.h"
#include "popups/currency/CurrencyGuards.h"
#include "popups/rewards/ZQRewardItem.h"
#include "presentation/input/GlobalEventInterrupter.h"

REGISTER_DIALOG(ZQPrivilegePopup);

void ZQPrivilegePopup::Show() { ZQUIDialogManager::ShowDialog<ZQPrivilegePopup>(); }

void ZQPrivilegePopup::Bind(Binder& b)
{
    b.Node("Bg/content", m_content);
    b.Node("Bg/content/Text", m_descriptionText);
    b.Node("Bg/btn_confirm", m_btnConfirm);
    b.Node("Bg/btn_confirm/txt", m_btnText);
    b.Animation("Bg/btn_confirm", "enabled");
    b.Animation("Bg/btn_confirm", "disabled");
    b.Button("Bg/btn_confirm", this, &ZQPrivilegePopup::OnBtnConfirm);
    b.CloseButton("Bg/btn_close", this);
}

void ZQPrivilegePopup::OnStart()
{
    // Has to be removed in OnDestory with the same arguments, because the dispatcher would
    // otherwise keep a handler for a dialog that is gone.
    ZQEventDispatcher::AddEventAction(GameEvents::OnApplicationFocus, this, &ZQPrivilegePopup::OnApplicationFocus);
    const std::vector<RewardObject> award = ZQRewardHelper::BuildRewardList(ZQPrivilegeManager::DailyAward());
    for (ZQRewardItem* cell : m_content->AllBelow<ZQRewardItem>())
    {
        // The number of cells filled so far is also the index of the next reward. With three
        // rewards and five cells, the loop stops at the fourth cell and leaves the last two as
        // they are; rewards beyond the last cell aren't displayed.
        if (m_propsItems.size() == award.size()) break;
        cell->SetReward(award[m_propsItems.size()]);
        m_propsItems.emplace_back(cell);
    }
}

void ZQPrivilegePopup::OnShow()
{
    ZQ47UIDialog::OnShow();
    UpdateView();
}

void ZQPrivilegePopup::OnDestory()
{
    ZQEventDispatcher::RemoveEventAction(GameEvents::OnApplicationFocus, this, &ZQPrivilegePopup::OnApplicationFocus);
    ZQ47UIDialog::OnDestory();
}

// The player may have joined on the store's page.
void ZQPrivilegePopup::OnApplicationFocus(bool focus)
{
    if (focus) UpdateView();
}

void ZQPrivilegePopup::UpdateView()
{
    constexpr int InvitationText = 9200081, TodaysGiftText = 9200082;
    constexpr int FindOutMoreText = 9200083, CollectText = 9200084, CollectedText = 9200085;
    const ZQPrivilegeManager& privilege = ZQPrivilegeManager::Instance();
    // Three states come out of this: not a member, member with an award waiting, and member who
    // has already collected. A player who isn't a member never counts as having collected.
    const bool isMember = privilege.UserHasPrivilege(), isTaken = isMember && !privilege.DailyAwardAvailable();
    const int membersLabel = isTaken ? CollectedText : CollectText;
    m_descriptionText->OnSetLanCfgId(isMember ? TodaysGiftText : InvitationText);
    m_btnText->OnSetLanCfgId(isMember ? membersLabel : FindOutMoreText);
    m_btnConfirm->Play(isTaken ? "disabled" : "enabled");
}

void ZQPrivilegePopup::OnBtnConfirm()
{
    ZQPrivilegeManager& privilege = ZQPrivilegeManager::Instance();
    if (privilege.UserHasPrivilege())
        ProcessPrivilegeAward();
    else
        privilege.GotoPrivilegePage();
}

Task<> ZQPrivilegePopup::ProcessPrivilegeAward()
{
    // Created before the claim, so it is already in force when the award is granted. If the claim
    // fails, it ends at once and no animation runs.
    const CurrencyFreeze freeze;
    if (!ZQPrivilegeManager::Instance().ClaimDailyAward()) co_return;
    // Redrawn before the animation, so the button shows the award as collected while the rewards
    // are still flying.
    UpdateView();

    // These guards live in the coroutine and end only after the last flight has landed, in the
    // reverse order of their creation.
    const InputBlock block;
    const CurrencyBarState bar(CurrencyType::ALL);
    const PackIconShown pack;
    std::vector<Task<>> flights;
    for (const Ref<ZQRewardItem>& cell : m_propsItems)
        flights.push_back(cell->ShowCollectAnimation(1, ZQRewardItem::Cell::Stays));
    co_await AllOf(std::move(flights));
}
