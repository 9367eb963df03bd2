/*
 * Sends copies of a coin or diamond icon from a point in the popup to the matching icon of the
 * currency bar. The public methods choose the currency, its icon and the timing; Fly then creates
 * the icons one after another and ends after a last pause.
 */
#include "level/popups/win/WinRewardFlights.h"

#include "engine/scene/Scene.h"
#include "level/view/effects/ZQ_FightFlyAni.h"
#include "popups/currency/CurrencyBar.h"
#include "popups/currency/CurrencyIcons.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(WinRewardFlights);

struct WinRewardFlights::Kind
{
    CurrencyType currency;
    Ref<Node> original, target;
    float speed;
    float interval, atEnd; // seconds between two icons, and after the last
};

// Null when there is no bar or it has no such icon; Fly then starts no icon and goes straight to
// its last pause.
template <class Icon>
static Node* IconOfBar()
{
    const CurrencyBar* bar = CurrencyBar::Instance();
    const Icon* icon = bar ? bar->GetNode().GetBelow<Icon>(Node::Which::All) : nullptr;
    return icon ? &icon->GetNode() : nullptr;
}

void WinRewardFlights::Bind(Binder& b)
{
    b.Node("Coin_ani", m_Prefab_Coin_ani);
    b.Node("Diamond_ani", m_Prefab_Diamond_ani);
}

Task<> WinRewardFlights::OnPlayAwardAnimation_Coin(Flight flight)
{
    return Fly({CurrencyType::COIN, m_Prefab_Coin_ani, IconOfBar<CurrencyCoinIcon>(), 1.5f, 0.1f, 0.9f}, flight);
}

Task<> WinRewardFlights::OnPlayAwardAnimation_Diamond(Flight flight)
{
    return Fly({CurrencyType::DIAMOND, m_Prefab_Diamond_ani, IconOfBar<CurrencyDiamondIcon>(), 1, 0.05f, 0.2f}, flight);
}

// Each icon carries a fifth of the amount, so there are never more than nine.
Task<> WinRewardFlights::Fly(Kind kind, Flight flight)
{
    // 219 coins give a step of 43, so five icons carry 43 and a sixth the last 4. An amount of 9
    // gives a step of 1 and nine icons.
    const int step = std::max(1, flight.amount / 5);
    for (int flown = 0; flown < flight.amount && kind.target;)
    {
        flown = std::min(flown + step, flight.amount);
        Node& icon = kind.original->Copy(kind.target->Parent()); // there it is drawn above the bar
        icon.SetPosition(flight.from);
        icon.SetWorldScale(GetNode().WorldScale());
        icon.SetActive(true);
        icon.GetOrAdd<LayoutIgnored>();

        auto& ani = icon.Add<ZQ_FightWinFlyAni>();
        const Vec2 bend{(kind.target->Position().x - flight.from.x) / 2, flight.from.y};
        // The icon carries the total to show when it lands, not its own share: with 1000 before
        // and all 219 flown, the last one sets 1219.
        ani.Value = flight.before + flown;
        ani.SetTarget(*kind.target, bend, bend, kind.speed);
        // The icon hangs below the bar's parent and can outlive this popup. The Ref notices that,
        // and a late landing then leaves the bar alone.
        ani.SetCompletedTriggerValue([popup = Ref<WinRewardFlights>(this), currency = kind.currency](int value) {
            if (popup) CurrencyBar::Instance()->UpdateTextValue(currency, value);
        });
        if (kind.currency == CurrencyType::COIN)
            ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::ComboOrDoubleCoinsTotal);
        co_await Seconds(kind.interval);
    }
    co_await Seconds(kind.atEnd);
}
