/*
 * Runs the screen that lists one kitchen's upgrades and sells them. OnLoadRes fetches the
 * kitchen's data and pictures, and OnShow then builds a cell for each row and selects one, which
 * fills the detail panel. Both ways of buying, the cost button and the tutorial, meet in
 * OnUpgradeCompleted, which records the upgrade at once and leaves the views to a coroutine. The
 * cells refer to m_kitchen and to the picture set held by m_pictures, so these must stay in place
 * as long as the list does.
 */
#include "level/popups/upgrades/ZQ_Popup_Upgrade.h"

#include "engine/animation/Tween.h"
#include "engine/ui/ScrollView.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/tables/ZQ_FightDataLoader.h"
#include "level/popups/upgrades/UpgradeDetails.h"
#include "level/popups/upgrades/UpgradeFloat.h"
#include "level/popups/upgrades/ZQDialog_popup_upgradeExchange.h"
#include "map/progress/MapDataManager.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "popups/currency/CurrencyBar.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/language/ZQUILangText.h"
#include "ui/lists/ZQScrollView.h"
#include "ui/sprites/ZQ_SpriteAtlas.h"

namespace
{
// Gives 0 when the world or the kitchen has no config; the world is tested before its kitchen is
// looked up.
int KitchenNameId(const ZQ_FightManager::Level& level)
{
    const MapWorldConfig* world = MapDataManager::Instance().GetWorldCfg(level.worldId);
    const MapKitchenConfig* kitchen = world ? world->GetKitchenCfg(level.kitchenId) : nullptr;
    return kitchen ? kitchen->NameId() : 0;
}

// A purchase from the map is reported with level 0 and star 0, because the level data names only
// the kitchen there.
void ReportUpgrade(const ZQ_Popup_Upgrade::Data& screen, UpgradeCost cost)
{
    const ZQ_FightManager::Level& level = screen.level;
    const bool hasLevel = screen.from == Enum_UpgradeShowFrom::InLevel;
    QTRParam record;
    record.Model(QTRParam::MainMap).WorldID(level.worldId).KitchenID(level.kitchenId);
    record.Level(hasLevel ? level.level : 0).Star(hasLevel ? level.star : 0);
    // A payment of 500 coins and 16 diamonds is sent as "gem_coin" with gem 16 and, from the line
    // for coins below, coin 500. One of 660 coins alone is sent as "coin".
    if (cost.diamond > 0 && cost.coin > 0)
        record.AddParam("res_type", "gem_coin").AddParam("gem", cost.diamond);
    else if (cost.coin > 0)
        record.AddParam("res_type", "coin");
    if (cost.coin > 0) record.AddParam("coin_world", level.worldId).AddParam("coin", cost.coin);
    QTRPro_SGameEvent::SendEvent_ResourceUse(record.SetResSourcePosition("use_upgrade"));
}
} // namespace

REGISTER_DIALOG(ZQ_Popup_Upgrade);

Task<std::shared_ptr<ZQ_Popup_Upgrade>> ZQ_Popup_Upgrade::Show(Data data)
{
    return ZQUIDialogManager::ShowDialog<ZQ_Popup_Upgrade>(data);
}

int ZQ_Popup_Upgrade::CurrencyBarDisplayType() const
{
    // Both currencies are shown because an upgrade that the coins don't cover can be completed
    // with diamonds.
    return static_cast<int>(CurrencyType::COIN | CurrencyType::DIAMOND);
}
int ZQ_Popup_Upgrade::CurrencyBarAlignment() const { return static_cast<int>(Corner::MiddleRight); }

void ZQ_Popup_Upgrade::Bind(Binder& b)
{
    b.Node("Bg/title/txt", m_KitchenNameText);
    // The next two lines take two components from the same node: ScrollView gives the content and
    // viewport sizes, ZQScrollView manages the cells.
    b.Node("Bg/OrderView", m_ScrollRect);
    b.Node("Bg/OrderView", m_OrderItemScrollView);
    b.Node("Bg/pantry", m_pantry);
    b.Node("Bg/detail", m_details);
    b.Node("Bg/detail/content", m_DetailContent);
    b.Node("Bg/detail/content/btn/btn_cost", m_UpgradeBtnCost);
    b.Node("Bg/floats", m_floats);
    b.Node("Prefab/OrderItem", m_OrderItem);
    b.Node("Prefab/eff_halostar", m_UpgradeItemParticle);
    b.CloseButton("Bg/btn_return", this);
    b.Button("Bg/detail/content/btn/btn_cost", this, &ZQ_Popup_Upgrade::OnBtn_Upgrade);
}

// ---- the life cycle

void ZQ_Popup_Upgrade::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    OptionsShowAni = ZQUIDialogOptionsShowAni::None;
}

Task<> ZQ_Popup_Upgrade::OnLoadRes(bool resume)
{
    // A resumed load keeps what is there. Filling m_kitchen again would pull the data from under
    // cells that already refer to it.
    if (resume) co_return;
    const int world = data.level.worldId, kitchen = data.level.kitchenId;
    m_kitchen.emplace(co_await ZQ_FightDataLoader::Instance().LoadKitchenData(world, kitchen, data.levelType));
    const std::string folder = ZQ_FightDataLoader::ParseKitchenAssetPath(world, kitchen);
    m_pictures = co_await ZQAsyncLoader::LoadAssetAsync<Template>(folder + "/UpgradeIcon.prefab");
    // The screen still opens without the pictures: the cells then get a null picture set and hide
    // their icons.
    if (!m_pictures) ZQDebug::LogError("ZQ_Popup_Upgrade, UpgradeIcon.prefab is null");
    // A template that fails to load is skipped, and the others are still placed under m_floats.
    for (const std::string& address : UpgradeFloat::templates.Members())
        if (const auto button = co_await ZQAsyncLoader::LoadAssetAsync<Template>(address); button && m_floats)
            button->Instantiate(m_floats);
}

void ZQ_Popup_Upgrade::OnShow()
{
    ZQ47UIDialog::OnShow();
    // A later show finds the list filled and leaves it alone, so no cell is added twice and the
    // selection stays.
    if (!m_kitchen || !m_OrderItemList.empty()) return;
    // Held from here until OnDestory resets it, so it covers the screen's whole life above a lost
    // level.
    if (data.inFight) m_touchOff.emplace();
    m_KitchenNameText->OnSetLanCfgId(KitchenNameId(data.level));
    m_details->Init();
    CountItemData();
    if (m_OrderItemList.empty()) return; // the tables are missing

    m_kitchen->UpdateAllUpgraded();
    // Must come before the search below, which reads the Recommend flags that this call sets.
    UpdateRecommendation();
    // The recommended cell is selected only if it still has a price; otherwise the first cell in
    // the list is. OnSelect without an argument counts as the game's choice.
    const auto recommended = std::ranges::find_if(
        m_OrderItemList, [this](const auto& cell) { return cell->Recommend && m_kitchen->Price(cell->UpgradeConfig); });
    (recommended == m_OrderItemList.end() ? *m_OrderItemList.front() : **recommended).OnSelect();
}

void ZQ_Popup_Upgrade::OnShowed()
{
    ZQ47UIDialog::OnShowed();
    // The tutorial is asked for main levels only. Once one of its steps has started, the list is
    // not scrolled.
    if (IsDestory() || (data.levelType == LevelType::Main && guides(*this))) return;
    if (const Cell* cell = m_CurrentSelectUpgradeItem; cell && cell->Recommend) ScrollTo(*cell);
}

void ZQ_Popup_Upgrade::OnClosed()
{
    if (IsDestory()) return;
    ZQ47UIDialog::OnClosed();
    // The hook learns whether anything was bought while this screen was open. After a lost level
    // it is not called.
    if (!data.inFight) onClosedOnMap(m_DoUpgradeAction);
}

void ZQ_Popup_Upgrade::OnDestory()
{
    // The animation ends before the base class tears the screen down, since its coroutine works on
    // the cells and the detail panel.
    m_upgradeAnimation.End();
    m_touchOff.reset();
    ZQ47UIDialog::OnDestory();
}

// ---- the list

void ZQ_Popup_Upgrade::CountItemData()
{
    // One pool of views and one grid of three columns serve all the cells. The cell size comes
    // from the template node, so a change to the prefab carries over to the layout.
    const auto views = std::make_shared<ZQObjectPool>();
    views->Init(m_OrderItem);
    const auto grid = std::make_shared<ZQScrollViewItemConfig>();
    grid->CellCount = 3;
    grid->Top = 28;
    grid->Bottom = 10;
    grid->Width = static_cast<int>(m_OrderItem->Size().x);
    grid->Height = static_cast<int>(m_OrderItem->Size().y);
    grid->SetObjectPool(views);

    // This pointer reaches into the template that m_pictures keeps loaded, and each cell stores
    // it.
    const ZQ_PopSprites* pictures = m_pictures ? m_pictures->Root().Get<ZQ_PopSprites>() : nullptr;
    m_OrderItemScrollView->Init();
    for (const CF6* row : m_kitchen->Rows())
    {
        const auto& cell = m_OrderItemList.emplace_back(std::make_shared<Cell>(*row, *m_kitchen, pictures));
        cell->Cfg = grid;
        cell->SetSelect({this, &ZQ_Popup_Upgrade::OnSelectOrderItem});
        m_OrderItemScrollView->AddItem(cell);
    }
    m_OrderItemScrollView->OnCountItems();
    m_OrderItemScrollView->OnUpdateItems(ZQScrollView::Refill::All);
    // A row that passes in front of the jars would leave their lids in the gap above it.
    m_pantry->SetActive(m_ScrollRect->Content()->Size().y <= m_ScrollRect->Viewport()->Size().y);
}

// Sets the flag on every cell but redraws just those where it changes: when the recommendation
// moves from one cell to another, two are redrawn. An id that matches no cell clears the mark
// everywhere.
void ZQ_Popup_Upgrade::UpdateRecommendation()
{
    const int recommended = m_kitchen->GetRecommendId();
    for (const auto& cell : m_OrderItemList)
    {
        const bool isRecommended = cell->UpgradeConfig.id == recommended;
        if (std::exchange(cell->Recommend, isRecommended) != isRecommended) cell->OnUpdateUI();
    }
}

// Near the top of the view, as far as the list goes.
void ZQ_Popup_Upgrade::ScrollTo(const Cell& cell)
{
    constexpr float BelowTheTop = 50;
    Node& content = *m_ScrollRect->Content();
    // beyondView is how far the content can scroll, and 0 when it fits. cell.y is the cell's
    // middle, negative downwards, so a cell at -500 with a height of 200 has its top at 400. The
    // list then scrolls to 350, or to beyondView if that is less.
    const float beyondView = std::max(0.0f, content.Size().y - m_ScrollRect->Viewport()->Size().y),
                top = -cell.y - m_OrderItem->Size().y / 2;
    content.SetAt({content.At().x, std::clamp(top - BelowTheTop, 0.0f, beyondView)});
    m_OrderItemScrollView->OnUpdateItems(ZQScrollView::Refill::All);
}

// The list keeps ownership, so the pointer is good only as long as the screen's cells exist.
ZQ_Popup_UpgradeItem* ZQ_Popup_Upgrade::GetUpgradeItemById(int upgradeId) const
{
    const auto found =
        std::ranges::find(m_OrderItemList, upgradeId, [](const auto& cell) { return cell->UpgradeConfig.id; });
    return found == m_OrderItemList.end() ? nullptr : found->get();
}

void ZQ_Popup_Upgrade::OnSelectOrderItem(Cell& cell, Cell::SelectedBy who)
{
    // The new cell has already marked itself as selected when it calls this. Clearing it here on a
    // repeated tap would remove that mark.
    if (m_CurrentSelectUpgradeItem && m_CurrentSelectUpgradeItem != &cell) m_CurrentSelectUpgradeItem->ClearSelect();
    m_CurrentSelectUpgradeItem = &cell;
    const auto showDetails = [&] { m_details->OnUpdateItemDetail(cell, *m_kitchen); };
    if (who == Cell::SelectedBy::Game) return showDetails(); // such as the next star's price, which must be read first
    m_UpgradeBtnCost->Get<ZQUIButton>()->ShowChoice(showDetails);
}

// ---- buying

void ZQ_Popup_Upgrade::OnBtn_Upgrade()
{
    Cell* cell = m_CurrentSelectUpgradeItem;
    if (!cell || !m_upgradeAnimation.IsOver()) return; // until then the button shows the price that was just paid
    const std::optional<int> price = m_kitchen->Price(cell->UpgradeConfig);
    if (!price) return;

    const int world = m_kitchen->WorldId();
    // Coins alone are tried first. If Pay refuses, the exchange dialog takes over and the upgrade
    // waits for its callback.
    if (const UpgradeCost inCoins{.coin = *price}; inCoins.Pay(world)) return OnUpgradeCompleted(*cell, inCoins);
    // The callback holds a shared pointer to the screen, because `cell` is a plain pointer into
    // its list and the dialog may answer after the screen has closed.
    ZQDialog_popup_upgradeExchange::Show(
        world, *price, [self = shared_from_this(), this, cell](UpgradeCost paid) { OnUpgradeCompleted(*cell, paid); });
}

// Takes just the coin part of the split price and still grants the whole upgrade. With 500 coins
// against a price of 660 it pays 500, asks for no diamonds and opens no dialog.
void ZQ_Popup_Upgrade::OnUpgradeGuide()
{
    Cell* cell = m_CurrentSelectUpgradeItem;
    const std::optional<int> price = cell ? m_kitchen->Price(cell->UpgradeConfig) : std::nullopt;
    if (!price) return;
    const UpgradeCost coins{.coin = UpgradeCost::Of(*price, m_kitchen->WorldId()).coin};
    if (coins.Pay(m_kitchen->WorldId())) OnUpgradeCompleted(*cell, coins);
}

// Expects the payment to have been made. The upgrade is stored before any animation starts, so
// closing the screen midway costs the player nothing but the effects.
void ZQ_Popup_Upgrade::OnUpgradeCompleted(Cell& cell, UpgradeCost cost)
{
    m_DoUpgradeAction = true;
    m_kitchen->Upgrade(cell.UpgradeConfig);
    ReportUpgrade(data, cost);
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::UpgradeButton);
    // After an exchange the screen may be destroyed and kept alive only by the callback, with
    // nothing left to animate.
    if (!IsDestory()) m_upgradeAnimation = PlayUpgrade(cell);
}

// The screen can be destroyed during each wait, so IsDestory is checked after both before a node
// or cell is touched again.
Task<> ZQ_Popup_Upgrade::PlayUpgrade(Cell& cell)
{
    constexpr float CellEffectSeconds = 1;
    constexpr int UntilTheEffectCoversIt = 100;
    // Upgrade has already run, so this count includes the star just bought.
    co_await m_details->PlayUpgrade(cell, m_kitchen->Stars(cell.UpgradeConfig));
    if (IsDestory()) co_return;
    UpdateRecommendation();
    cell.OnSelect(); // the player may have gone on to another
    // A cell that is scrolled out of view may have no node. It then gets no effect, but the rest
    // goes on.
    if (const Node* view = cell.LinkedObject())
    {
        Node& effect = m_UpgradeItemParticle->Copy(view->Parent());
        effect.SetPosition(view->Position());
        // The tween refers to the copy alone and not to this coroutine, so the copy can outlast it
        // and remove itself after a second.
        Tween(effect).Wait(CellEffectSeconds).OnEnd([&effect] { effect.Destroy(); });
    }
    co_await Delay(UntilTheEffectCoversIt);
    if (IsDestory()) co_return;
    // UpdateRecommendation redraws a cell only if its mark changes, so the bought cell needs its
    // own redraw to show the new star.
    cell.OnUpdateUI();
    m_details->HideEffect();
}
