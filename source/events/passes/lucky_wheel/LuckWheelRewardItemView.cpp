/*
 * Draws one reward of the lucky wheel as an icon with an amount, and switches a light on it.
 * SetData turns a table row into a currency, an energy sprite or an item icon. The light is
 * optional in the prefab: without it ShowLight ends at once and RemoveLight does nothing.
 */
#include "events/passes/lucky_wheel/LuckWheelRewardItemView.h"

#include "config/CD0_GConfig.h"
#include "engine/animation/Animator.h"
#include "engine/assets/Sprite.h"
#include "events/passes/lucky_wheel/WheelRewardConfig.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "player/rewards/RewardObject.h"
#include "popups/rewards/ZQRewardItem.h"
#include "ui/binding/Binder.h"
#include "ui/sprites/ZQResourceLoader.h"

REGISTER_COMPONENT(LuckWheelRewardItemView);

void LuckWheelRewardItemView::Bind(Binder& b)
{
    b.Node("item", m_item);
    b.Optional("checkLight", m_animator);
}

void LuckWheelRewardItemView::SetData(const WheelRewardConfig& config)
{
    using Kind = Enum_WheelRewardConfig_RewardType;
    constexpr const char *AnyBooster = "Assets/Duviriz/UI_Pub/Sprites/icon/gift.png",
                         *Minutes = "Assets/Duviriz/UI_Pub/Sprites/icon/energy_minutes.png";
    // The binding comes first, since the cases below already use m_item.
    BindNodeAndEvent(*this, GetNode());
    switch (config.RewardType)
    {
    case Kind::Diamonds: return m_item->UpdateCurrencyItem(CurrencyType::DIAMOND, config.value);
    case Kind::Coins: return m_item->UpdateCurrencyItem(CurrencyType::COIN, config.value);
    case Kind::UnlimitedEnergy: return m_item->UpdateSpriteItem(Sprite::Load(Minutes), config.value);
    case Kind::Item: break;
    }
    // Just the Item kind gets here. With prop 0 and value 3 it shows the gift picture and a 3;
    // another prop is looked up by its icon name.
    m_item->UpdateSpriteItem(config.prop == 0 ? Sprite::Load(AnyBooster)
                                              : ZQResourceLoader::Instance().GetSpriteAsync(ItemIconName(config.prop)),
                             config.value);
}

Task<> LuckWheelRewardItemView::ShowLight()
{
    constexpr const char* LightComesOn = "light_in";
    if (!m_animator) co_return;
    // The flag stays set after the animation, until RemoveLight clears it.
    m_animator->SetBool(ID_ANI_SHOW_LIGHT, true);
    co_await ZQAnimatorExt::WhilePlaying(m_animator, LightComesOn);
}

void LuckWheelRewardItemView::RemoveLight()
{
    if (m_animator) m_animator->SetBool(ID_ANI_SHOW_LIGHT, false);
}
