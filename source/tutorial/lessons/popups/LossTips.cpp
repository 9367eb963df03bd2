// After every second loss of a level: what would help. A tap beside it closes the tip.

#include "config/Enum_CD0_GConfig_data.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/lose/LosePopup.h"
#include "player/stores/UserItems.h"
#include "tutorial/overlay/ZQ_Guide.h"

using Guide = Enum_CD2_1_Guide_gt;

class ZQ_Guide_LoseTipUpgrade final : public ZQ_GuideCore
{
public:
    static void OnCheck(Node& button, const Action<>& upgrade)
    {
        ZQ_Guide::ShowSync<ZQ_Guide_LoseTipUpgrade>(button, upgrade);
    }

    ZQ_Guide_LoseTipUpgrade() : ZQ_GuideCore(Guide::LoseUpgradeButton) {}
    void OnInit(Node& button, const Action<>& upgrade)
    {
        m_BtnGameobject = &button;
        // A copy, because the caller's action may be gone by the time the player taps.
        m_OnClickUpgrade = upgrade;
    }
    bool FindTargets() override
    {
        PointAt(m_BtnGameobject, 220);
        // True even if PointAt finds nothing, so unlike the item tip this one isn't stopped by a
        // missing button.
        return true;
    }
    void OnNext() override { m_OnClickUpgrade(); }

private:
    Ref<Node> m_BtnGameobject;
    Action<> m_OnClickUpgrade;
};

// Suggests the one booster that fits how the level was lost, and selects it at the tap.
class ZQ_Guide_LoseTipItem final : public ZQ_GuideCore
{
public:
    static void OnCheck(const CF2_1& level, const ZQ_Com_ItemProp& boosters)
    {
        const auto [booster, guide] = TipFor(TheLevel().LoseConditionType(), level.t);
        ZQ_Com_Item* slot = boosters.GetItem(booster);
        // No second choice: without a slot here, or while the booster is locked, there is no tip.
        if (slot && UserItems::IsItemUnlock(booster)) ZQ_Guide::ShowSync<ZQ_Guide_LoseTipItem>(guide, *slot);
    }

    ZQ_Guide_LoseTipItem() : ZQ_GuideCore(Guide::None) {}
    void OnInit(Guide guide, ZQ_Com_Item& slot)
    {
        // Replaces the None from the constructor, as the type depends on the loss.
        m_GuideType = guide;
        item = &slot;
    }
    bool FindTargets() override { return PointAt(item ? &item->GetNode() : nullptr, 180) || ErrorStop("找不到目标"); }
    void OnNext() override
    {
        if (item && !item->Selected()) item->OnBtn_Item_Btn(); // one that is free is selected already
    }

private:
    using Booster = Enum_CD0_GConfig_data;
    static std::pair<Booster, Guide> TipFor(Enum_CF2_1_lc reason, Enum_CF2_1_t goal)
    {
        // The first match wins, so the goal matters only if the reason is None. Angry with
        // EarnCoins gives InstantCook, None with EarnCoins gives DoubleProfit, and what is left,
        // such as None with another goal, gives AutoServing.
        if (reason == Enum_CF2_1_lc::Angry) return {Booster::InstantCook, Guide::InstantCookTip};
        if (reason == Enum_CF2_1_lc::Burnt) return {Booster::UltraCooker, Guide::UltraCookerTip};
        if (reason == Enum_CF2_1_lc::None && goal == Enum_CF2_1_t::EarnCoins)
            return {Booster::DoubleProfit, Guide::DoubleProfitTip};
        return {Booster::AutoServing, Guide::AutoServingTip};
    }

    Ref<ZQ_Com_Item> item;
};

PLUG_IN(LossTips)
{
    LoseHooks::showUpgradeTip.Add("832", ZQ_Guide_LoseTipUpgrade::OnCheck);
    LoseHooks::showItemTip.Add("840", ZQ_Guide_LoseTipItem::OnCheck);
}
