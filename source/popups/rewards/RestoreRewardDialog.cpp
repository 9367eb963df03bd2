/*
 * Puts the reward dialog's panel on a canvas of its own. ShowReward hands the queue a function
 * that loads the prefab in its turn, instantiates it and starts Play, which shows the currency
 * bar, runs the panel and destroys the node. Open doesn't wait for Play, because the queue needs
 * the node early, to watch it.
 */
#include "popups/rewards/RestoreRewardDialog.h"

#include "engine/scene/Scene.h"
#include "engine/ui/Canvas.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "popups/currency/CurrencyGuards.h"
#include "popups/rewards/RewardQueue.h"
#include "ui/screen/UIMainCamera.h"

namespace
{
constexpr int AboveEverything = 999; // a sorting order of the layer UI
} // namespace

Task<> RestoreRewardDialog::ShowReward(RewardReceipt receipt, std::string title, RewardPanel::Collection collection)
{
    return RewardQueue::Show(std::move(receipt),
                             {.open = [=](RewardReceipt shown) { return Open(std::move(shown), title, collection); }});
}

Task<Ref<Node>> RestoreRewardDialog::Open(RewardReceipt receipt, std::string title, RewardPanel::Collection collection)
{
    const auto prefab = co_await ZQAsyncLoader::LoadAssetAsync<Template>(RewardPanel::Prefab);
    if (!prefab) co_return nullptr;
    Node& node = prefab->Instantiate();
    node.SetName("RestoreRewardDialog");
    node.Add<RestoreRewardDialog>().Play(std::move(receipt), std::move(title), collection);
    co_return &node;
}

Task<> RestoreRewardDialog::Play(RewardReceipt receipt, std::string title, RewardPanel::Collection collection)
{
    constexpr RewardPanel::Style Style{.itemPerRow = 4, .secondsBeforeAutoCollection = 1, .hasBar = true};
    // One order above the panel's canvas, 1000 over 999, so that the panel doesn't cover the bar.
    // It stays until Play ends.
    const CurrencyBarState bar(CurrencyType::ALL, AboveEverything + 1, Corner::MiddleCenter, SortingLayer::UI);
    OnUpdateCanvas();
    RewardPanel& panel = GetNode().GetOrAdd<RewardPanel>();
    // An empty subtitle crops nothing, so only MakeRoomForBar takes height from the rows.
    panel.SetTitles(title, "");
    panel.MakeRoomForBar();
    co_await panel.Play(std::move(receipt), Style, collection);
    co_await RewardQueue::UntilCovered(GetNode());
    // Completes the request: the queue holds its caller for as long as this node exists.
    GetNode().Destroy();
}

void RestoreRewardDialog::OnUpdateCanvas()
{
    Canvas& canvas = GetNode().GetOrAdd<Canvas>();
    canvas.SetCamera(UIMainCamera::UICamera());
    canvas.SetSortingLayer(SortingLayer::UI);
    canvas.SetOrder(AboveEverything);
}
