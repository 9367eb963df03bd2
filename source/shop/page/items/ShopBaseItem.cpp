/*
 * Gives a card its product, its entrance and exit, and its purchase. SetData binds the nodes once,
 * lets the derived class fill them and then starts the entrance. m_entrance holds that routine, so
 * Show can tell that one is running and Dismiss can stop it.
 */
#include "shop/page/items/ShopBaseItem.h"

#include "engine/animation/Animator.h"
#include "engine/base/Random.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "shop/products/ShopDataManager.h"
#include "ui/binding/Binder.h"

void ShopBaseItem::Bind(Binder& b)
{
    b.Node("", m_animator);
    b.Animation("", EntranceState);
}

// Not in Created: the shop may build its page while another dialog hides it.
void ShopBaseItem::AssignNodes()
{
    if (!std::exchange(m_bNodeAssigned, true)) BindNodeAndEvent(*this, GetNode());
}

void ShopBaseItem::SetData(const ShopDataConfig* config)
{
    m_config = config;
    // Nodes filled earlier stay as they are, but the buy button does nothing from now on.
    if (!config) return;
    AssignNodes();
    UpdateComponents();
    Show();
}

void ShopBaseItem::Show()
{
    if (m_animator && IsActive() && m_entrance.IsOver()) m_entrance = RandomDelaySetShowState();
}

Routine ShopBaseItem::RandomDelaySetShowState()
{
    constexpr int LongestDelay = 300; // milliseconds
    co_await Delay(Random::visuals.Int(0, LongestDelay));
    m_animator->SetBool(ID_ANI_SHOW, true);
    co_await m_animator->Ended(EntranceState);
    InAnimationComplete();
}

void ShopBaseItem::Dismiss()
{
    // Ended first, or a card still waiting for its random delay would set the parameter to true
    // again afterwards.
    m_entrance.End();
    if (m_animator) m_animator->SetBool(ID_ANI_SHOW, false);
}

// So that it makes its entrance again when the shop comes back.
void ShopBaseItem::Disabled()
{
    Dismiss();
    if (m_animator && m_animator->HasState(HiddenState)) m_animator->Play(HiddenState);
}

void ShopBaseItem::OnBuyBtnClicked()
{
    if (!m_config) return;
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::ShopPurchase);
    ShopDataManager::Instance().PurchaseItem(m_config, PayPage);
}
