/*
 * Keeps the strip's numbers and icons in step with the stores, and lets guards hold parts of it
 * back. UpdateUI settles whose coins are shown, copies stored values into the counters that aren't
 * frozen, and draws them all. Amounts still owed to the bar are subtracted on the way, so a store
 * may run ahead of the screen. Created has to bind the nodes before any refresh.
 */
#include "popups/currency/CurrencyBar.h"

#include "engine/animation/Animator.h"
#include "engine/assets/Assets.h"
#include "engine/drawing/Screen.h"
#include "engine/scene/Template.h"
#include "engine/time/Clock.h"
#include "engine/ui/Image.h"
#include "framework/core/ZQDebug.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/math/ZQMath.h"
#include "framework/time/ZQTimeSystem.h"
#include "player/EnergySystem.h"
#include "player/PlayerHooks.h"
#include "player/stores/UserWallet.h"
#include "popups/currency/CurrencyHooks.h"
#include "popups/currency/CurrencyIcons.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(CurrencyBar);

CurrencyBar* CurrencyBar::Instance()
{
    if (s_instance) return s_instance;
    // Created sets s_instance while the template is instantiated, so it isn't assigned here. If
    // the template is missing, the next call tries again.
    if (const auto prefab = Assets::LoadTemplate(Prefab)) prefab->Instantiate().SetActive(false);
    return s_instance;
}

void CurrencyBar::Bind(Binder& b)
{
    b.Node("", m_canvas);
    b.Node("root", m_Root_Group);
    b.Node("ui_pack", pacIcon);
    b.Animation("ui_pack", "in");
    b.Animation("ui_pack", "out");
    for (Counter& counter : m_counters)
    {
        // The path names the group and also leads to its number, as in "root/currency_coin/Text".
        b.Node(counter.path, counter.group);
        b.Node(counter.path + std::string("/Text"), counter.text);
    }
    b.Node("root/currency_coin/coin_icon", m_Coin_icon);
    b.Node("root/currency_diamond/tips", m_diamondClickTips);
    b.Node("root/currency_diamond/btn_plus", m_diamondPlushBtn);
    b.Button("root/currency_coin", this, &CurrencyBar::OnClickCoin);
    b.Button("root/currency_diamond", this, &CurrencyBar::OnClickDiamond);
    b.Button("root/currency_diamond/btn_plus", this, &CurrencyBar::OnClickDiamond);
    BindEnergy(b);
}

void CurrencyBar::Created()
{
    s_instance = this;
    BindNodeAndEvent(*this, GetNode());
    FitToScreen();
    ZQEventDispatcher::AddEventAction(GameEvents::CurrencyChanged, this, &CurrencyBar::OnCurrencyChanged);
    UpdateUI(Countdown::Update);
}

void CurrencyBar::FitToScreen()
{
    constexpr float TabletShape = 1.3333334f, MostlyByWidth = 0.3f, ByWidth = 0;
    m_screen = Screen::Size();
    // Longer side over shorter, so turning the device changes nothing. 1920 × 1080 gives about
    // 1.78 and the match 0.3; 1024 × 768 is exactly 4:3, not above it, and gets 0.
    const float shape = std::max(m_screen.x, m_screen.y) / std::min(m_screen.x, m_screen.y);
    m_canvas->SetMatch(shape > TabletShape ? MostlyByWidth : ByWidth);
}

void CurrencyBar::Update()
{
    // Stands outside the m_UpdateUI check, so energy refills even while the display refresh is
    // off.
    EnergySystem::Instance().Tick();
    if (m_screen != Screen::Size()) FitToScreen();
    const std::int64_t second = ZQTimeSystem::GetTimeStampRuntime();
    // Refreshes at most once per second. While m_UpdateUI is false the shown second isn't
    // advanced, so the refresh catches up soon after it is turned on.
    if (m_UpdateUI && std::exchange(m_shownSecond, second) != second) UpdateUI(Countdown::Update);
}

void CurrencyBar::OnCurrencyChanged(GameEvents::Id event, int amount)
{
    // Only losses add up; a gain doesn't reduce them. With 2 lost so far, an amount of -5 makes 7.
    // The 64-bit subtraction keeps the sum from overflowing before it is saturated.
    if (event == GameEvents::Id::AddEnergy && amount < 0)
        m_lostEnergy = ZQMath::Saturate(std::int64_t{m_lostEnergy} - amount);
    ForceUpdate();
}

// ---- numbers

void CurrencyBar::UpdateUI(Countdown countdown)
{
    // Comes first, so that even a frozen coin counter changes to the new world's number along with
    // its icon.
    if (m_coinWorld != CoinWorld()) UpdateCoinIcon();
    AssignValues();
    ShowEnergy();
    for (const Counter& counter : m_counters) ShowCounter(counter);
    m_diamondClickTips->GetNode().SetActive(m_diamondClickTips->NeedShowTips);
    m_diamondPlushBtn->GetNode().SetActive(!m_diamondClickTips->NeedShowTips);
    if (countdown == Countdown::Update) ShowCountdown();
}

void CurrencyBar::AssignValues()
{
    // A frozen counter keeps its last value, which is still drawn.
    for (Counter& counter : m_counters)
        if (!IsFrozen(counter.type)) counter.value = DueValue(counter.type);
    if (!IsFrozen(CurrencyType::THEW)) m_energy = ReadEnergy();
}

int CurrencyBar::StoredValue(CurrencyType type) const
{
    switch (type)
    {
    case CurrencyType::COIN: return TheWallet().Coins(CoinWorld());
    case CurrencyType::DIAMOND: return TheWallet().Diamonds();
    case CurrencyType::STAR: return CurrencyHooks::seasonStars();
    case CurrencyType::SEASON_ACTIVITY: return CurrencyHooks::seasonScore();
    default: return 0;
    }
}

// How much of it counts for the number on screen: nothing of the coins that another world has got.
int CurrencyBar::PartOnScreen(CurrencyType type, int amount, int world) const
{
    // The given world is resolved in the same way as CoinWorld, so both sides compare real worlds.
    return type == CurrencyType::COIN && PlayerHooks::WorldOrLatest(world) != CoinWorld() ? 0 : amount;
}

// The stored value, less what hasn't flown to the bar yet.
int CurrencyBar::DueValue(CurrencyType type, std::int64_t missing) const
{
    // With 500 stored, 120 owed and 30 passed as missing, the bar shows 350. The sum is kept in 64
    // bits, as several owed amounts together may exceed an int.
    for (const CurrencyOwed* owed : m_owed)
        if (owed->m_currency == type) missing += PartOnScreen(type, owed->m_amount, owed->m_world);
    // More may be owed than is stored, for instance after spending, and the bar then shows 0.
    return static_cast<int>(std::max<std::int64_t>(StoredValue(type) - missing, 0));
}

// Null for a currency without a counter, such as THEW, whose display is handled apart.
CurrencyBar::Counter* CurrencyBar::FindCounter(CurrencyType type)
{
    const auto found = std::ranges::find(m_counters, type, &Counter::type);
    return found == m_counters.end() ? nullptr : &*found;
}

// One dialog may hide it, and the next show it again in the same frame. Then it doesn't fade in anew.
void CurrencyBar::ShowField(Node& field, bool isShown)
{
    const bool wasShown = field.IsActiveSelf();
    field.SetActive(isShown);
    // Without this, each refresh of a field that stays hidden would renew its frame number, and
    // its next appearance would lose the fade.
    if (wasShown == isShown) return;
    std::uint64_t& hiddenIn = m_hiddenIn[&field];
    // A field that returns in the frame in which it was hidden starts "appear" at its end, which
    // skips the fade.
    if (!isShown)
        hiddenIn = Clock::Frame();
    else if (hiddenIn == Clock::Frame())
        field.Get<Animator>()->Play("appear", 1);
}

void CurrencyBar::ShowCounter(const Counter& counter)
{
    ShowField(*counter.group, HasAny(m_displayType, counter.type));
    counter.text->SetText(ParseCurrencyValueString(counter.type, counter.value));
}

std::string CurrencyBar::ParseCurrencyValueString(CurrencyType type, int value)
{
    // Division cuts off and never rounds up: 1,999,999 coins are "1m" and 15,999 diamonds "15k".
    // Thousands are shortened for diamonds alone, and only from 10,000, so 15,999 coins and 9,999
    // diamonds stay in full. Negative values show as 0.
    constexpr int unitBaseK = 1'000, unitBaseM = 1'000'000, unitBaseB = 1'000'000'000;
    const bool isShortened = type == CurrencyType::DIAMOND || type == CurrencyType::COIN;
    if (isShortened && value >= unitBaseB) return std::to_string(value / unitBaseB) + "b";
    if (isShortened && value >= unitBaseM) return std::to_string(value / unitBaseM) + "m";
    if (type == CurrencyType::DIAMOND && value >= 10 * unitBaseK) return std::to_string(value / unitBaseK) + "k";
    return std::to_string(std::max(value, 0));
}

void CurrencyBar::UpdateTextValue(CurrencyType type, int count)
{
    if (type != CurrencyType::DIAMOND && type != CurrencyType::COIN) return;
    Counter& counter = *FindCounter(type);
    // Lasts only until the next refresh, which overwrites the value unless it is frozen, and
    // abbreviates the text in either case.
    counter.value = count;
    counter.text->SetText(std::to_string(count));
    TriggerScale(type);
}

// ---- freezing

void CurrencyBar::SetCurrencyUpdateInterrupted(bool interrupted, CurrencyType type)
{
    if (interrupted)
        m_interrupted = m_interrupted | Without(type, CurrencyType::STAR);
    else
        Release(type);
}

void CurrencyBar::Release(CurrencyType type)
{
    // SEASON_ACTIVITY is named beside ALL, so that releasing it alone gets through too.
    if (!HasAny(type, CurrencyType::ALL | CurrencyType::SEASON_ACTIVITY)) return;
    ReleaseUnguarded(type);
    // The guards stay registered but lose these currencies, so their later end finds nothing of
    // them left to hold.
    for (CurrencyFreeze* freeze : m_freezes) freeze->m_currencies = Without(freeze->m_currencies, type);
    UpdateUI(Countdown::Update);
}

bool CurrencyBar::IsFrozen(CurrencyType type) const
{
    const auto holds = [type](const CurrencyFreeze* freeze) { return HasAny(freeze->m_currencies, type); };
    return HasAny(m_interrupted, type) || std::ranges::any_of(m_freezes, holds);
}

void CurrencyBar::Withhold(CurrencyType type, int amount, int world)
{
    // Energy has no counter, and its amount is in seconds of the unlimited kind.
    if (type == CurrencyType::THEW) return WithholdUnlimitedEnergy(amount);
    Counter* counter = FindCounter(type);
    if (!counter) return;
    // Written even while frozen. This amount comes on top of what is already owed: with 500
    // stored, 100 owed and 50 withheld, the number is 350.
    counter->value = DueValue(type, PartOnScreen(type, amount, world));
    ShowCounter(*counter);
}

// ---- icons

void CurrencyBar::TriggerScale(CurrencyType type)
{
    CurrencyBar_IconAni* icon = nullptr;
    if (type == CurrencyType::COIN) icon = GetNode().GetBelow<CurrencyBar_CoinAni>();
    if (type == CurrencyType::DIAMOND) icon = GetNode().GetBelow<CurrencyBar_DiamondAni>();
    if (icon) icon->TriggerScale();
}

void CurrencyBar::TriggerThewScale(Energy which)
{
    CurrencyBar_IconAni* icon = GetNode().GetBelow<CurrencyBar_ThewAni>();
    if (which == Energy::Unlimited) icon = GetNode().GetBelow<CurrencyBar_UnlimitedThewAni>();
    if (icon) icon->TriggerScale();
}

// The clip "out" lingers for the last pulse, and then deactivates the node.
void CurrencyBar::UpdatePack()
{
    // The old state is read before the node is activated. A pack that was already visible jumps to
    // the end of "in", which also breaks off a running "out"; "out" plays from its start.
    const bool isWanted = m_packGuards > 0, wasShown = pacIcon->IsActiveSelf();
    if (isWanted) pacIcon->SetActive(true);
    if (auto* animator = pacIcon->Get<Animator>(); animator && wasShown)
        animator->Play(isWanted ? "in" : "out", isWanted ? 1.0f : 0.0f);
}

int CurrencyBar::WorldOnScreen() { return PlayerHooks::WorldOrLatest(CurrencyHooks::worldOnScreen()); }

int CurrencyBar::CoinWorld() const
{
    // The world pushed last wins; without one, the bar follows the scene.
    return m_worlds.empty() ? WorldOnScreen() : PlayerHooks::WorldOrLatest(m_worlds.back()->m_world);
}

const Sprite* CurrencyBar::FindCoin(int worldId, const std::string& error) const
{
    const auto* worlds = GetNode().Get<ZQWorldCoins>();
    // A missing component and a world without a coin end alike: an error in the log and null,
    // which callers must handle.
    const Sprite* coin = worlds ? worlds->Of(worldId) : nullptr;
    if (!coin) ZQDebug::LogError(error);
    return coin;
}

constexpr const char* NoCoinForThisWorld = "找不到当前世界的金币icon,请检查!";

const Sprite* CurrencyBar::GetWorldCoinIcon(int worldId) const
{
    return FindCoin(worldId, Format("找不到世界{0}的金币icon,请检查!", worldId));
}

const Sprite* CurrencyBar::GetCurrentWorldCoinIcon() const { return FindCoin(WorldOnScreen(), NoCoinForThisWorld); }

const Sprite* CurrencyBar::GetLatestWorldCoinIcon() const
{
    return FindCoin(PlayerHooks::latestLevel().world, NoCoinForThisWorld);
}

void CurrencyBar::UpdateCoinIcon()
{
    const int before = std::exchange(m_coinWorld, CoinWorld());
    // A call without a change of world leaves a frozen number alone.
    if (m_coinWorld != before)
        FindCounter(CurrencyType::COIN)->value = DueValue(CurrencyType::COIN); // even while frozen
    const Sprite* coin = FindCoin(m_coinWorld, NoCoinForThisWorld);
    m_Coin_icon->SetSprite(coin);
    // Without a coin the image is switched off, and a later world that has one switches it on
    // again.
    m_Coin_icon->SetEnabled(coin != nullptr);
}

// ---- taps

void CurrencyBar::OnClickThew()
{
    if (TouchEnable()) CurrencyHooks::openEnergyDialog();
}

void CurrencyBar::OnClickCoin()
{
    if (TouchEnable() && !CurrencyHooks::isCoinTapIgnored()) CurrencyHooks::openCoinDialog();
}

void CurrencyBar::OnClickDiamond()
{
    if (!TouchEnable()) return;
    // Cleared before the refresh, which then swaps the tip for the plus button before the shop
    // opens.
    m_diamondClickTips->NeedShowTips = false;
    ForceUpdate();
    CurrencyHooks::openShop();
}
