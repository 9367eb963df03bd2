/*
 * Fills a scrolling list with a card for each configured world and leads the player to the one
 * that matters now. OnLoadRes builds the cards; the fade-in ends in OnShowed, which lets them
 * enter, jumps to the last unlocked world and, if another is due, starts UnlockNextWorld.
 * m_opening holds the running fade or unlocking so that hiding or removing the page can end it,
 * and m_block keeps taps away meanwhile. m_isMusicOn remembers whether the map's tune has to be
 * started again when the page goes.
 */
#include "map/chooser/WorldChoosePage.h"

#include "framework/core/ZQDebug.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "map/chooser/WorldItem.h"
#include "map/progress/MapDataManager.h"
#include "map/progress/MapUnlocks.h"
#include "map/scene/GameMapScene.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQBackgroundMusic.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/lists/ZQScrollPageView.h"
#include "ui/sprites/ZQ_SpriteAtlas.h"
#include "ui/tips/FloatTips.h"

REGISTER_DIALOG(WorldChoosePage);

Task<> WorldChoosePage::Show() { co_await ZQUIDialogManager::ShowDialog<WorldChoosePage>(); }

void WorldChoosePage::Bind(Binder& b)
{
    b.Node("", m_worldSprites);
    b.Node("Bg", m_animator);
    b.Animation("Bg", FadesIn);
    b.Node("Bg/ScrollView", m_PageView);
    b.Node("Bg/world_item_template", m_worldItemTemplate);
    b.CloseButton("Bg/btn_close", this);
}

void WorldChoosePage::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    // The page plays its own fade, in OnAnimationIn.
    OptionsShowAni = ZQUIDialogOptionsShowAni::Custom;
}

// ---- the cards

Task<> WorldChoosePage::OnLoadRes(bool resume)
{
    // On a resume the list isn't built again, or each world would get a second card.
    if (resume || IsDestory()) co_return;
    if (!m_PageView->ContentView())
    {
        ZQDebug::LogError("世界卡片模板或图片缓存未配置");
        co_return OnClose();
    }
    for (const MapWorldConfig& world : MapDataManager::Instance().WorldConfigs())
    {
        // With three cards per frame, the fourth, the seventh and the tenth wait for a new frame.
        // The test for empty is needed because 0 % 3 is 0 as well.
        if (!m_items.empty() && m_items.size() % WorldItemsPerFrame == 0) co_await NextFrame();
        // The page may have been closed during the wait.
        if (IsDestory()) co_return;
        if (!AddCard(world)) co_return OnClose();
    }
    // This card comes with the prefab and never gets SetData, so its Config() stays null. Code
    // that walks m_items has to allow for that.
    if (Node* closingCard = m_PageView->ContentView()->Child("new"))
    {
        closingCard->SetLastSibling();
        m_items.emplace_back(&closingCard->GetOrAdd<WorldItem>());
    }
}

bool WorldChoosePage::AddCard(const MapWorldConfig& world)
{
    const std::string number = std::to_string(world.world_id);
    const Sprite* picture = m_worldSprites->GetSpriteByName(WorldSpritePrefix + number);
    // Looked up before the card is made, so a missing picture leaves no half-filled card. The
    // caller then closes the whole page.
    if (!picture)
    {
        ZQDebug::LogError(Format("世界 {0} 的图片未配置", number));
        return false;
    }
    WorldItem& card = Instantiate(*m_worldItemTemplate, m_PageView->ContentView());
    card.GetNode().SetName(number);
    // The index equals the card's place in m_items, and ListPositionOf computes the scroll
    // position from it.
    card.GetNode().SetSiblingIndex(static_cast<int>(m_items.size()));
    card.SetData(world, {this, &WorldChoosePage::OnWorldItemClicked}, *picture);
    card.GetNode().SetActive(true);
    m_items.emplace_back(&card);
    return true;
}

Vec2 WorldChoosePage::ListPositionOf(const WorldItem& card) const
{
    const float step = card.GetNode().Size().x + m_PageView->gridSpace;
    // The content moves left to bring a card into view. With cards 300 wide and gaps of 20, the
    // third card has index 2 and needs x = -640. The height stays as it is.
    return {-step * static_cast<float>(card.GetNode().SiblingIndex()), m_PageView->ContentView()->At().y};
}

// ---- showing

void WorldChoosePage::OnShow()
{
    ZQ47UIDialog::OnShow();
    if (IsDestory()) return;
    ZQKitchenSoundsManager::PlayM(Enum_CD11_Sounds_gt::WorldChooser);
    m_isMusicOn = true;
}

void WorldChoosePage::OnAnimationIn()
{
    // A fade or an unlocking that still runs must not go on beside the new one.
    m_opening.End();
    m_opening = FadeIn();
}

Task<> WorldChoosePage::FadeIn()
{
    m_animator->Play(FadesIn, 0);
    co_await ZQAnimatorExt::WhilePlaying(m_animator, FadesIn);
    OnShowed();
}

void WorldChoosePage::OnShowed()
{
    ZQ47UIDialog::OnShowed();
    if (IsDestory()) return;
    m_PageView->UpdateLayout();
    const MapWorldConfig* due = MapUnlocks::FindWorldToUnlock();
    Ref<WorldItem> dueCard;
    for (WorldItem* card : m_items)
    {
        card->ShowInAnimation();
        // Each unlocked card overwrites the position of the one before, so the last in the list
        // wins.
        if (card->Config() && card->Config()->IsWorldUnlocked()) m_PageView->SetPosition(ListPositionOf(*card));
        // Without the test of due, the closing card would match when no world is due, as both are
        // null.
        if (due && card->Config() == due) dueCard = card;
    }
    if (dueCard)
        m_opening = UnlockNextWorld(dueCard);
    else
        m_block.reset();
}

Task<> WorldChoosePage::UnlockNextWorld(Ref<WorldItem> card)
{
    // The block from OnStart is gone if the page was hidden in between, so a page that comes back
    // needs a new one.
    if (!m_block) m_block.emplace();
    m_PageView->MoveToPositionWithAction(ListPositionOf(*card));
    while (card && m_PageView->IsContentMoving()) co_await NextFrame();
    // The card can vanish during either wait, so it is tested again after each.
    if (!card) co_return;
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::WorldIslandUnlocked);
    co_await card->ShowUnlockAnimation();
    if (!card) co_return;
    // Comes after the animation, so a page that is hidden in the middle of it leaves the world
    // locked.
    MapUnlocks::UnlockWorld(*card->Config());
    card->UpdateView();
    m_block.reset();
}

// The dialog that covers it needs taps. The opening starts anew when the page comes back.
void WorldChoosePage::OnHide()
{
    m_opening.End();
    m_block.reset();
    ZQ47UIDialog::OnHide();
}

void WorldChoosePage::OnRemoved()
{
    m_opening.End();
    m_block.reset();
    ZQ47UIDialog::OnRemoved();
    // The exchange lets the map's tune start once at most, and not at all if the page never got as
    // far as its own music.
    if (!std::exchange(m_isMusicOn, false)) return;
    if (auto* mapMusic = Scene::Current().Find<ZQBackgroundMusic>()) mapMusic->Play();
}

// ---- choosing

void WorldChoosePage::OnWorldItemClicked(WorldItem& item)
{
    constexpr int FinishTheWorldBefore = 9120023, NotOpenYet = 9120025, FirstWorld = 1;
    // Config() isn't null here: the closing card has no callback to this page and answers its taps
    // itself.
    const int world = item.Config()->world_id;
    if (item.Config()->IsWorldUnlocked())
    {
        GameMapScene* map = GameMapScene::Find();
        if (!map) return;
        // There the map itself starts its tune. On the way to others it already plays.
        if (world == FirstWorld || item.Config() == map->CurrentWorldConfig()) m_isMusicOn = false;
        map->GotoWorldWorld(world); // closes all dialogs
        return;
    }
    // For world 4 this asks about world 3. If that one is complete, the player has done their part
    // and the world just isn't open yet.
    const bool isReached = MapDataManager::Instance().IsWorldComplete(world - 1);
    FloatTips::ShowTips(isReached ? NotOpenYet : FinishTheWorldBefore);
}
