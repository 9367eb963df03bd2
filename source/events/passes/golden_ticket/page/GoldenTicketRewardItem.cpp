#include "events/passes/golden_ticket/page/GoldenTicketRewardItem.h"

#include "engine/animation/Animator.h"
#include "events/passes/golden_ticket/page/GoldenRewardPropsItem.h"
#include "events/passes/golden_ticket/popups/GoldenTicketPurchasePopup.h"
#include "player/rewards/ZQPropHelper.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(GoldenTicketRewardItem);

namespace
{
bool NeedsDialog(const CommomRewardData& reward)
{
    return !reward.AvatarIds.empty() || std::ranges::any_of(reward.PropsDictionary, [](const auto& prop) {
        return ZQPropHelper::IsAlbumPackProp(prop.first);
    });
}
} // namespace

void GoldenTicketRewardItem::Bind(Binder& b)
{
    b.Node("", m_animator);
    for (const char* state : {Locked, Ready, Claimed}) b.Animation("", state);
    b.Node("item", m_propItem);
    b.Optional("super_flag", m_superFlag);
    b.Button("", this, &GoldenTicketRewardItem::OnItemBtnClicked);
    b.Button("btn_claim", this, &GoldenTicketRewardItem::OnGetBtnClicked);
}

void GoldenTicketRewardItem::Created() { BindNodeAndEvent(*this, GetNode()); }

void GoldenTicketRewardItem::SetData(const Row& config)
{
    m_config = &config;
    UpdateView();
}

bool GoldenTicketRewardItem::IsShowingGiftBox() const
{
    return m_config && GoldenTicketManager::IsGiftBoxRow(*m_config);
}

// Only once the page's track has come to its level.
bool GoldenTicketRewardItem::IsReady() const
{
    return m_config && !m_config->IsAwardObtained() && ThePass().IsAwardAvailable(*m_config) &&
           (!m_config->IsPaid() || ThePass().IsGoldenTicketPackPurchased()) &&
           ThePass().GetMainProgressLastLevel() >= m_config->level;
}

void GoldenTicketRewardItem::UpdateView()
{
    if (!m_config) return;
    const bool isClaimed = m_config->IsAwardObtained();
    m_animator->Play(isClaimed ? Claimed : IsReady() ? Ready : Locked);
    if (m_superFlag)
        m_superFlag->SetActive(m_config->level > 0 && !isClaimed && ThePass().IsGoldenTicketSuperPackPurchased());
    m_propItem->UpdateItem(*m_config);
}

void GoldenTicketRewardItem::OnItemBtnClicked()
{
    if (IsReady())
        OnGetBtnClicked();
    else
        OnItemClickCallback(*this);
}

// ---- claiming

Task<> GoldenTicketRewardItem::OnGetBtnClicked()
{
    if (!m_config) co_return;
    const Row& row = *m_config; // the cell may show another one when the reward has been seen
    const bool isGiftBox = IsShowingGiftBox();
    const auto receipt = ThePass().Claim(row);
    if (!receipt) co_return;
    UpdateView();
    if (row.IsActivation())
        co_await GoldenTicketPurchasePopup::ShowUntilClosed();
    else if (isGiftBox || NeedsDialog(receipt->Reward()))
        co_await CommonRewardDialog::ShowRewardAnimation(*receipt);
    else
    {
        ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::RewardPopupShow);
        co_await m_propItem->DoHideAnimation(receipt->Reward());
    }
    OnAwardCollected(row.IsActivation());
}
