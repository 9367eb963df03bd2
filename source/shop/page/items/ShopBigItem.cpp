/*
 * Adds a name, a coloured face, a list of props and an optional countdown to the common shop card.
 * The shop sets PropsItemPrefab and onExpired first, and SetData then reaches UpdateComponents,
 * which uses both.
 */
#include "shop/page/items/ShopBigItem.h"

#include "engine/animation/Animator.h"
#include "framework/core/ZQDebug.h"
#include "popups/rewards/ZQRewardItem.h"
#include "popups/schedule/PopupDataConfig.h"
#include "shop/products/ShopDataConfig.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(ShopBigItem);

namespace
{
// The dearer a bundle, the nobler the colour of its card.
constexpr struct
{
    float fromDollars;
    const char* state;
} CardFaces[] = {{0, "teal"}, {5, "pink"}, {10, "purple"}, {20, "gold"}};
} // namespace

void ShopBigItem::Bind(Binder& b)
{
    ShopItem::Bind(b);
    b.Node("title/name_text", m_productNameText);
    b.Node("timeLimited", m_countDownContainer);
    b.Node("timeLimited/time_text", m_countDownTimeText);
    b.Node("props", m_propsContainer);
    b.Node("face", m_face);
    for (const auto& face : CardFaces) b.Animation("face", face.state);
}

void ShopBigItem::UpdateComponents()
{
    ShopItem::UpdateComponents();
    m_productNameText->OnSetLanCfgId(m_config->name_id);
    // Each face that the price reaches is played, and the last one stays, so the table must rise
    // in price. At 12 dollars teal, pink and purple are played and purple remains; exactly 20
    // gives gold.
    for (const auto& [fromDollars, state] : CardFaces)
        if (m_config->price_us >= fromDollars) m_face->Play(state);
    m_countDownContainer->SetActive(m_config->IsCountDownProduct());
    if (m_config->IsCountDownProduct()) UpdateTime();
    LoadProps();
}

void ShopBigItem::UpdateTime()
{
    const std::int64_t secondsLeft = m_config->RefPopupDataConfig()->GetLeftCountDownTime();
    // At least a second, so that the rebuild at its end can't start the next one at once.
    m_timerId = ZQTimeSystem::OpenCountdown(std::max<std::int64_t>(secondsLeft, 1), onExpired,
                                            ZQTimeSystem::WriteTo(*m_countDownTimeText), &GetNode());
}

void ShopBigItem::LoadProps()
{
    const Props props = m_config->PropsDictionary();
    // A bundle without props needs no prefab. One with props logs the error and stays without
    // them.
    if (!props.empty() && !PropsItemPrefab) return ZQDebug::LogError("资源未正确加载");
    for (const auto& [item, count] : props)
    {
        // Copies are added and earlier ones aren't removed, so a second SetData on the same card
        // would list the props twice.
        Node& cell = PropsItemPrefab->Copy(m_propsContainer);
        cell.SetActive(true);
        cell.GetOrAdd<ZQRewardItem>().UpdatePropItem(item, count);
    }
}
