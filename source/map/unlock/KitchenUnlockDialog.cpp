/*
 * Presents a kitchen with its award and either lets the player in or shows how many keys are
 * missing. UpdateView compares the keys and records the answer in m_canEnter, which later decides
 * what closing means. With enough keys, every way of closing first unlocks the kitchen and lets
 * the award fly to the currency bar; otherwise the dialog just closes. Without a kitchen it
 * announces that more is to come.
 */
#include "map/unlock/KitchenUnlockDialog.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD2_1_Guide_gt.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/time/ZQTimeSystem.h"
#include "map/items/MapMarkers.h"
#include "map/progress/MapDataManager.h"
#include "map/progress/MapUnlocks.h"
#include "map/scene/MapGuide.h"
#include "map/unlock/KeyCount.h"
#include "popups/currency/CurrencyGuards.h"
#include "popups/rewards/ZQRewardItem.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "ui/language/ZQUILangText.h"

REGISTER_DIALOG(KitchenUnlockDialog);

namespace
{
constexpr const char* KitchenPicture = "Assets/Duviriz/GameMap/world_{0}/Texture/kitchen_lock/bg_{1}.png";
constexpr const char* LockedPicture = "Assets/Duviriz/GameMap/base/Texture/locked.png";
constexpr Props::Item EnergyMinutes = Props::Item::UnlimitedEnergyOneMinute;
} // namespace

KitchenUnlockDialog::Data KitchenUnlockDialog::Sample()
{
    return {MapDataManager::Instance().GetWorldCfg(1)->GetKitchenCfg(4)};
}

Task<> KitchenUnlockDialog::Show(const MapKitchenConfig* kitchen)
{
    return ZQUIDialogManager::ShowUntilClosed<KitchenUnlockDialog>({kitchen});
}

void KitchenUnlockDialog::Bind(Binder& b)
{
    b.Node("PropsItem_Right", m_prefabItem);
    b.Node("Bg/title/Text", m_titleText);
    b.Node("Bg/content/pic", m_kitchenPic);
    b.Node("Bg/new", m_newKitchenNode);
    b.Node("Bg/decscription", m_decscriptionText);
    b.Node("Bg/award_Text", m_awardText);
    b.Node("Bg/award", m_awardContent);
    b.Node("Bg/btn_collect", m_btnCollect);
    b.Node("Bg/btn_collect/key_number", m_keyNumberText);
    b.Node("Bg/btn_enter", m_btnEnter);
    b.Node("Bg/btn_ok", m_btnOk);
    b.Button("Bg/btn_collect", this, &KitchenUnlockDialog::OnCollectBtnClicked);
    for (const char* button : {"Bg/btn_enter", "Bg/btn_ok", "Bg/btn_close"}) b.CloseButton(button, this);
}

const MapWorldConfig& KitchenUnlockDialog::World() const
{
    return *MapDataManager::Instance().GetWorldCfg(data.kitchen->world);
}

Task<> KitchenUnlockDialog::OnLoadRes(bool resume)
{
    const MapKitchenConfig* kitchen = data.kitchen;
    // On a resume the picture is left as it was first loaded.
    if (!resume)
        co_await SetSprite(m_kitchenPic,
                           kitchen ? Format(KitchenPicture, kitchen->world, kitchen->kitchen) : LockedPicture);
}

void KitchenUnlockDialog::UpdateView()
{
    constexpr int ComingSoon = 9120021;
    const MapKitchenConfig* kitchen = data.kitchen;
    m_titleText->OnSetLanCfgId(kitchen ? kitchen->NameId() : ComingSoon);
    for (Node* part : {m_newKitchenNode.Get(), m_awardText.Get(), m_awardContent.Get()})
        part->SetActive(kitchen != nullptr);
    for (Node* part : {m_decscriptionText.Get(), m_btnOk.Get()}) part->SetActive(kitchen == nullptr);
    if (kitchen)
    {
        const int keys = World().GetCurrentKeyCount(), needed = World().GetTotalKeyCountBeforeKitchen(kitchen->kitchen);
        // Having exactly the needed number is enough: 12 of 12 enters, 11 of 12 offers the collect
        // button. OnClose relies on this value too.
        m_canEnter = keys >= needed;
        m_keyNumberText->SetText(KeyCount::Missing(keys, needed));
        LayoutAward();
    }
    m_btnEnter->SetActive(m_canEnter);
    m_btnCollect->SetActive(kitchen && !m_canEnter);
}

// Adds one item per kind of reward. Unlimited energy is held back from the loop over the props so
// that it comes last, with its count as minutes.
void KitchenUnlockDialog::LayoutAward()
{
    const CommomRewardData reward = data.kitchen->GetRewardData();
    if (reward.diamond > 0) AddAwardItem().UpdateCurrencyItem(CurrencyType::DIAMOND, reward.diamond);
    if (reward.coin > 0)
    {
        ZQRewardItem& coins = AddAwardItem();
        coins.UpdateCurrencyItem(CurrencyType::COIN, reward.coin);
        coins.UpdateCoinIcon(data.kitchen->world);
        // A marker by which OnShowed finds the coins again.
        if (IsFirstOfSecondWorld()) coins.GetNode().Add<ZQ_Guide_World2Coin>();
    }
    for (const auto& [prop, count] : reward.PropsDictionary)
        if (prop != EnergyMinutes) AddAwardItem().UpdatePropItem(prop, count);
    if (const int minutes = reward.PropsDictionary.Count(EnergyMinutes))
        AddAwardItem().UpdatePropItem(EnergyMinutes, minutes);
}

// Copies the template item and switches the copy on. The items are kept because FlyAward animates
// them later.
ZQRewardItem& KitchenUnlockDialog::AddAwardItem()
{
    Node& node = m_prefabItem->Copy(m_awardContent);
    node.SetActive(true);
    return *m_awardItems.emplace_back(&node.GetOrAdd<ZQRewardItem>());
}

bool KitchenUnlockDialog::IsFirstOfSecondWorld() const
{
    return data.kitchen->world == 2 && data.kitchen->kitchen == 1;
}

// There the player learns that each world has its own coins.
void KitchenUnlockDialog::OnShowed()
{
    constexpr Vec2 AroundTheCoins{150, 150};
    ZQ47UIDialog::OnShowed();
    // The lesson is left out while keys are missing, and the marker exists only in the first
    // kitchen of world 2.
    const auto* coins = m_canEnter ? GetNode()->GetBelow<ZQ_Guide_World2Coin>() : nullptr;
    if (!coins) return;
    // A node of its own gives the lesson an area of fixed size around the coins. It is a child of
    // the dialog, so it needs no clean-up here.
    Node& place = Node::New("guideNode", GetNode());
    place.SetSize(AroundTheCoins);
    place.SetPosition(coins->GetNode().Position().xy());
    MapGuide::Show(Enum_CD2_1_Guide_gt::RestaurantIntroCoins, &place);
}

// This button shows only while keys are missing, so OnClose takes its plain branch and the map
// moves once the dialog has closed.
void KitchenUnlockDialog::OnCollectBtnClicked() { OnClose(KeyCount::LeadToNextKey); }

// The close buttons end up here as well, so none of them can skip the award. The exchange lets
// only the first call through: a second tap during the flight does nothing, and its `completed`
// isn't called.
void KitchenUnlockDialog::OnClose(std::function<void()> completed)
{
    if (!m_canEnter)
        ZQ47UIDialog::OnClose(std::move(completed));
    else if (!IsDestory() && !std::exchange(m_isCollecting, true))
        ProcessAward(std::move(completed));
}

Task<> KitchenUnlockDialog::ProcessAward(std::function<void()> completed)
{
    OnDisableButtons();
    // Unlocks before the animation, so the award doesn't depend on the flight being finished.
    // Without a receipt nothing flies.
    if (const auto receipt = MapUnlocks::UnlockKitchen(World(), *data.kitchen)) co_await FlyAward(receipt->Reward());
    // Calls the base class directly, because this class's own OnClose would stop at m_isCollecting
    // and the dialog would never close.
    ZQ47UIDialog::OnClose(std::move(completed));
}

Task<> KitchenUnlockDialog::FlyAward(CommomRewardData reward)
{
    const InputBlock block;
    const CurrencyBarState bar(CurrencyType::ALL);
    // Holds the new amounts back from the bar while the items are still flying. It lives until the
    // end of the function, as do the input block and the bar's state, so all three are released
    // together.
    CurrencyFreeze freeze;
    freeze.Withhold(CurrencyType::DIAMOND, reward.diamond);
    freeze.Withhold(CurrencyType::COIN, reward.coin);
    // The prop counts minutes and the bar seconds: 30 minutes are withheld as 1800.
    if (const int minutes = reward.PropsDictionary.Count(EnergyMinutes))
        freeze.Withhold(CurrencyType::THEW, minutes * static_cast<int>(ZQTimeSystem::SecondsPerMinute));

    std::vector<Task<>> flights; // a prop's flight shows the knapsack itself
    for (const Ref<ZQRewardItem>& item : m_awardItems) flights.push_back(item->ShowCollectAnimation());
    // Waits for all flights, so the dialog closes after the longest one.
    co_await AllOf(std::move(flights));
}
