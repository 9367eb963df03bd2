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
    float interval; // seconds between two icons
};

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
    return Fly({CurrencyType::COIN, m_Prefab_Coin_ani, IconOfBar<CurrencyCoinIcon>(), 2, 0.06f}, flight);
}

Task<> WinRewardFlights::OnPlayAwardAnimation_Diamond(Flight flight)
{
    return Fly({CurrencyType::DIAMOND, m_Prefab_Diamond_ani, IconOfBar<CurrencyDiamondIcon>(), 2, 0.05f}, flight);
}

// Each icon carries a fifth of the amount, so there are never more than nine.
Task<> WinRewardFlights::Fly(Kind kind, Flight flight)
{
    const int step = std::max(1, flight.amount / 5);
    Ref<Node> last;
    for (int flown = 0; flown < flight.amount && kind.target;)
    {
        flown = std::min(flown + step, flight.amount);
        Node& icon = kind.original->Copy(kind.target->Parent()); // there it is drawn above the bar
        icon.SetPosition(flight.from);
        icon.SetWorldScale(GetNode().WorldScale());
        icon.SetActive(true);
        icon.GetOrAdd<LayoutIgnored>();
        last = &icon;

        auto& ani = icon.Add<ZQ_FightWinFlyAni>();
        const Vec2 to = kind.target->Position().xy(), above{flight.from.x, (flight.from.y + to.y) / 2},
                   beside{(flight.from.x + to.x) / 2, to.y}; // up first, off the number that counts down
        ani.Value = flight.before + flown;
        ani.SetTarget(*kind.target, above, beside, kind.speed);
        ani.SetCompletedTriggerValue([popup = Ref<WinRewardFlights>(this), currency = kind.currency](int value) {
            if (popup) CurrencyBar::Instance()->UpdateTextValue(currency, value);
        });
        if (kind.currency == CurrencyType::COIN)
            ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::ComboOrDoubleCoinsTotal);
        flight.onTakenOff(flight.amount - flown);
        co_await Seconds(kind.interval);
    }
    while (last && last->IsActive()) co_await NextFrame(); // it stands still if the bar is hidden
}
