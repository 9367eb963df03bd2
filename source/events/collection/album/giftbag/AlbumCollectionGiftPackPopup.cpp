/*
 * Shows the album's gift bag before and after its purchase. InitView fills the offer, the price or
 * purchased button and the numbered rows of extra rewards, and it runs again when the bag is
 * bought. OnShowed follows the entrance animation as well as the return from the bought goods, and
 * there UnlockRows opens the locks once. A click on a row leads to Claim, which pays the reward,
 * opens any packs that came with it, and closes the popup when no row is left. What is bought,
 * unlocked and claimed is asked of TheGiftBag each time rather than kept here.
 */
#include "events/collection/album/giftbag/AlbumCollectionGiftPackPopup.h"

#include "engine/ui/Image.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/album/giftbag/AlbumExtraRewardItemView.h"
#include "events/collection/album/giftbag/AlbumGiftBag.h"
#include "events/collection/album/packs/AlbumOpenPackDialog.h"
#include "events/collection/album/pages/AlbumPrefabs.h"
#include "events/collection/album/pages/AlbumSamples.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "player/rewards/ZQRewardHelper.h"
#include "popups/rewards/ZQRewardItem.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/sprites/ZQResourceLoader.h"

REGISTER_DIALOG(AlbumCollectionGiftPackPopup);

namespace
{
using Sound = Enum_CD11_Sounds_gt;
constexpr const char* ComesIn = "GifPack_in";
} // namespace

PopupDataConfig* AlbumCollectionGiftPackPopup::SampleRow() { return RowNamed(AlbumCollectionManager::GiftBagRow); }
Task<> AlbumCollectionGiftPackPopup::SetStage() { return AlbumSamples::InTheMiddle(); }

Task<> AlbumCollectionGiftPackPopup::Show(Action<> completeCallback)
{
    const auto popup = co_await ZQUIDialogManager::ShowDialog<AlbumCollectionGiftPackPopup>(
        AlbumPrefabs::OfOpened("GiftPack"), ZQUIDialogManager::WhenBusy::WaitForTurn);
    BindOutsideQueue(popup, AlbumCollectionManager::GiftBagRow, std::move(completeCallback));
}

void AlbumCollectionGiftPackPopup::Bind(Binder& b)
{
    PackPopup::Bind(b);
    b.Node("", m_animator);
    b.Animation("", ComesIn);
    b.Node("Bg/bag", m_bags);
    b.Node("Bg/content/pack", m_offer);
    b.Node("Bg/content/pack/packCell/packIcon", m_cardPackIcon);
    b.Node("Bg/content/pack/content", m_giftBagContent);
    b.Node("Bg/content/pack/btn_price", m_btnPrice);
    b.Node("Bg/content/pack/btn_purchased", m_btnPurchased);
    b.Node("Bg/content/rewards", m_extraRewardContent);
}

void AlbumCollectionGiftPackPopup::OnConfig()
{
    PackPopup::OnConfig();
    // Goes with OnAnimationIn, which plays the entrance itself.
    OptionsShowAni = ZQUIDialogOptionsShowAni::Custom;
}

void AlbumCollectionGiftPackPopup::OnAnimationIn()
{
    // OnShowed is called at the end of the entrance, so the rows don't unlock while the popup is
    // still moving in.
    ZQAnimatorExt::Play(*m_animator, ComesIn, {this, &AlbumCollectionGiftPackPopup::OnShowed});
}

void AlbumCollectionGiftPackPopup::OnDataAssigned()
{
    PackPopup::OnDataAssigned();
    // Has to be matched by the removal in OnRemoved with the same event and method, or the event
    // would call a popup that is gone.
    ZQEventDispatcher::AddEventAction(AlbumCollectionManager::AlbumCollectionCompleteDelegate, this,
                                      &AlbumCollectionGiftPackPopup::RefreshRows);
    InitView();
}

void AlbumCollectionGiftPackPopup::OnRemoved()
{
    PackPopup::OnRemoved();
    ZQEventDispatcher::RemoveEventAction(AlbumCollectionManager::AlbumCollectionCompleteDelegate, this,
                                         &AlbumCollectionGiftPackPopup::RefreshRows);
}

// ---- the bag

void AlbumCollectionGiftPackPopup::InitView()
{
    // Before the purchase this is the product on offer, afterwards the one that was bought.
    m_giftShopDataConfig = TheGiftBag().GetCurrentPackConfig();
    const bool isBought = TheGiftBag().IsGiftBagPurchased();
    // This method runs again after a purchase. The list has to start empty, because its size gives
    // the number of the next row.
    m_extraRewardItems.clear();
    if (m_giftShopDataConfig) ShowContents(*m_giftShopDataConfig);
    m_btnPrice->SetActive(!isBought);
    m_btnPurchased->SetActive(isBought);
    if (!m_giftShopDataConfig) return;

    for (const AlbumGiftBagConfig* row :
         TheGiftBag().GetGiftBagExtraRewardConfigs(m_giftShopDataConfig->product_id_internal))
    {
        // The row nodes are named from 1: with two rows already in the list, the next is \"3\". If
        // the prefab has no such node, the remaining rows are left out.
        Node* node = m_extraRewardContent->Child(std::to_string(m_extraRewardItems.size() + 1));
        if (!node) break;
        node->SetActive(true);
        m_extraRewardItems.push_back(node->Get<AlbumExtraRewardItemView>());
        m_extraRewardItems.back()->SetData(*row, {this, &AlbumCollectionGiftPackPopup::OnExtraRewardItemClicked});
    }
}

void AlbumCollectionGiftPackPopup::ShowContents(const ShopDataConfig& product)
{
    constexpr float IconSize = 80;
    Sell(*m_offer, &product);
    // One picture per tier: a product of tier 2 shows the child named \"2\" and hides the others.
    for (Node* bag : m_bags->Children())
        bag->SetActive(bag->Name() == std::to_string(AlbumGiftBag::GiftBagTierOf(product)));

    // Counts only the rewards that take a cell. Contents of pack, A, pack, B give the icon of the
    // first pack, A in cell \"1\" and B in cell \"2\"; the second pack isn't drawn. A reward
    // without a cell of its own is skipped.
    std::size_t shown = 0;
    bool hasPack = false; // the first one is the bag's picture
    for (const RewardObject& reward : ZQRewardHelper::BuildRewardList(product.Contents()))
        if (reward.mItemType == RewardItemType::AlbumPack)
        {
            if (!std::exchange(hasPack, true))
                m_cardPackIcon->SetSprite(
                    ZQResourceLoader::Instance().GetSpriteAsync(std::to_string(reward.mRewardID)));
        }
        else if (Node* cell = m_giftBagContent->Child(std::to_string(++shown)))
        {
            cell->SetActive(true);
            cell->GetBelow<ZQRewardItem>()->SetReward(reward, IconSize, IconSize);
        }
}

// The purchase itself has been recorded. This dialog comes back after the goods, and then opens the extra rewards.
void AlbumCollectionGiftPackPopup::OnBought(const ShopDataConfig&)
{
    // Comes before the goods, so that the purchased button is already in place when they uncover
    // the popup again.
    InitView();
    ShowGoods({});
}

// ---- the extra rewards

void AlbumCollectionGiftPackPopup::OnShowed()
{
    PackPopup::OnShowed();
    // Called on every showing; UnlockRows itself decides whether there is anything to open.
    UnlockRows();
}

void AlbumCollectionGiftPackPopup::RefreshRows()
{
    for (const Row& row : m_extraRewardItems) row->UpdateView();
}

// Once for each purchase.
Task<> AlbumCollectionGiftPackPopup::UnlockRows()
{
    constexpr float Apart = 0.1f;
    if (!TheGiftBag().IsGiftBagPurchased() || TheGiftBag().ExtraRewardUnlocked()) co_return;
    // Written before the first wait, so that another OnShowed during the animation doesn't start
    // it again. The rows need it too: their UpdateView plays the open state only when this flag is
    // set.
    TheGiftBag().SetExtraRewardUnlocked(true);
    ZQKitchenSoundsManager::Play(Sound::OnePlusSixUnlockDrop);
    const InputBlock block;
    // The number of tasks so far sets the delay, so the rows start 0, 0.1, 0.2 seconds in and so
    // on. They overlap, and input stays blocked until the last has finished.
    std::vector<Task<>> unlocks;
    for (const Row& row : m_extraRewardItems)
        unlocks.push_back(row->ShowUnlockAnimation(Apart * static_cast<float>(unlocks.size())));
    co_await AllOf(std::move(unlocks));
}

// Wraps the plain pointer in a Ref, which the coroutine keeps as its own copy across its waits.
void AlbumCollectionGiftPackPopup::OnExtraRewardItemClicked(AlbumExtraRewardItemView* row) { Claim(row); }

Task<> AlbumCollectionGiftPackPopup::Claim(Row row)
{
    const auto receipt = TheGiftBag().ClaimExtraReward(*row->Config());
    // Nothing was paid, so the rows are only brought up to date with what is stored.
    if (!receipt) co_return RefreshRows();
    {
        const InputBlock block;
        ZQKitchenSoundsManager::Play(Sound::OnePlusSixFreeReward);
        row->ShowGetAnimation();
        // A copy flies, placed under the popup's own node and on the same spot, so the row keeps
        // its reward while its own animation plays.
        const Ref<Node> flying = &row->RewardItem().GetNode().Copy(GetNode());
        flying->SetPosition(row->RewardItem().GetNode().Position());
        co_await flying->Get<ZQRewardItem>()->ShowFloatCollectionAnimation();
        // The copy may have gone together with the popup during the wait.
        if (flying) flying->Destroy();
    }
    // The last extra reward changes what the map shows for the bag, so the map is told before any
    // pack is opened.
    if (!TheGiftBag().ExsitNotObtainedGiftBagReward()) ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
    // The reward may have been a card pack. Packs are opened right away, and this coroutine waits
    // for that before it touches the rows.
    if (const auto packs = TheAlbum().GetUserPackIds(); !packs.empty())
    {
        // The callback holds its own copy, and setting that one wakes the wait below.
        const Completion<bool> opened;
        AlbumOpenPackDialog::Show(packs, [opened] { opened.Set(true); });
        co_await opened;
        co_await NextFrame(); // that dialog has closed by then
    }
    if (IsDestory()) co_return; // the bag's time has run out meanwhile
    RefreshRows();
    // The popup stays open for the next row and closes itself after the last.
    if (!TheGiftBag().ExsitNotObtainedGiftBagReward()) OnClose();
}
