/*
 * Shows a reward row as one of five resting animator states, and claims it when tapped. The state
 * isn't stored: it is worked out at each update from the row, the purchases of the pass and the
 * level that the page's track has come to. A tap on a ready cell claims; on another it goes to the
 * page through OnItemClickCallback. A claim is booked first, then shown in a dialog or by flying
 * from the cell, and at last reported through OnAwardCollected.
 */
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
// Waiting: it is reached, but needs the pass.
constexpr const char *Normal = "normal", *Locked = "locked", *Waiting = "waiting", *Ready = "ready",
                     *Claimed = "claimed", *BecomesReady = "golden_item_btnIn", *IsTaken = "golden_item_get";

// What a dialog shows of a claimed prize: its avatars alone, or a card pack with the other props. None: it flies from its cell.
std::optional<RewardReceipt> ForDialog(const RewardReceipt& receipt)
{
    const CommomRewardData& reward = receipt.Reward();
    const auto isPack = [](const auto& prop) { return ZQPropHelper::IsAlbumPackProp(prop.first); };
    const auto only = [&](CommomRewardData shown) {
        return RewardReceipt::AlreadyGranted(std::move(shown), receipt.ExchangedAvatars());
    };
    // Avatars come first: a reward with both avatars and a card pack shows the avatars alone.
    if (!reward.AvatarIds.empty()) return only({.AvatarIds = reward.AvatarIds});
    if (std::ranges::any_of(reward.PropsDictionary, isPack)) return only({.PropsDictionary = reward.PropsDictionary});
    return std::nullopt;
}
} // namespace

void GoldenTicketRewardItem::Bind(Binder& b)
{
    b.Node("", m_animator);
    for (const char* state : {Normal, Locked, Waiting, Ready, Claimed, BecomesReady, IsTaken}) b.Animation("", state);
    b.Node("item", m_propItem);
    b.Optional("super_flag", m_superFlag);
    b.Node("guideNode", m_guideNode);
    b.Button("", this, &GoldenTicketRewardItem::OnItemBtnClicked);
    b.Button("btn_claim", this, &GoldenTicketRewardItem::OnGetBtnClicked);
}

void GoldenTicketRewardItem::Created() { BindNodeAndEvent(*this, GetNode()); }

void GoldenTicketRewardItem::SetData(const Row& config)
{
    // Only the pointer is kept, so the row must outlive its use by the cell.
    m_config = &config;
    UpdateView();
}

bool GoldenTicketRewardItem::IsShowingGiftBox() const
{
    return m_config && GoldenTicketManager::IsGiftBoxRow(*m_config);
}

// The page's track must have come to its level, too.
bool GoldenTicketRewardItem::IsReached() const
{
    // The score can be ahead of the track. While the track is at level 3, a row of level 4 isn't
    // reached, even if its award is available. The row is read unchecked here and in State, so
    // callers make sure that there is one.
    return ThePass().IsAwardAvailable(*m_config) && ThePass().GetMainProgressLastLevel() >= m_config->level;
}

const char* GoldenTicketRewardItem::State() const
{
    // The order decides: a claimed row stays claimed whatever else holds, and a paid row without
    // the pass never gets as far as Ready.
    if (m_config->IsAwardObtained()) return Claimed;
    if (m_config->IsPaid() && !ThePass().IsGoldenTicketPackPurchased()) return IsReached() ? Waiting : Locked;
    return IsReached() ? Ready : Normal;
}

// This compares addresses, not text. It works because State returns the very constants declared
// above.
bool GoldenTicketRewardItem::IsReady() const { return m_config && State() == Ready; }

void GoldenTicketRewardItem::UpdateView()
{
    if (!m_config) return;
    UpdateState();
    m_propItem->UpdateItem(*m_config);
}

void GoldenTicketRewardItem::UpdateState()
{
    m_animator->Play(State());
    if (m_superFlag)
        m_superFlag->SetActive(!m_config->IsAwardObtained() && ThePass().IsGoldenTicketSuperPackPurchased());
}

void GoldenTicketRewardItem::ShowGetBtnAnimation()
{
    // Played over the resting state, so the cell must have been updated first, as
    // GoldenTicketStep::ShowDotAnimation does.
    if (IsActive() && IsReady()) m_animator->Play(BecomesReady);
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
    // Read before the waits below, during which the cell may be given another row.
    const bool isGiftBox = IsShowingGiftBox();
    const auto receipt = ThePass().Claim(row);
    // Without a receipt nothing is shown, and OnAwardCollected doesn't run.
    if (!receipt) co_return;
    // Only the state changes; m_propItem keeps its picture, which the hide animation below still
    // needs.
    UpdateState(); // a gift box stays one, though its avatar is now of this month
    if (row.IsActivation())
        co_await GoldenTicketPurchasePopup::ShowUntilClosed();
    else if (isGiftBox)
        co_await CommonRewardDialog::ShowRewardAnimation(*receipt);
    else if (const auto shown = ForDialog(*receipt))
        co_await CommonRewardDialog::ShowRewardAnimation(*shown);
    else
    {
        ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::RewardPopupShow);
        m_animator->Play(IsTaken);
        co_await m_propItem->DoHideAnimation(receipt->Reward());
    }
    OnAwardCollected();
}
