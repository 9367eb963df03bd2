#pragma once

#include "engine/time/Task.h"
#include "level/popups/upgrades/UpgradeStars.h"

#include <array>

class Animator;
class Image;
class KitchenUpgrades;
class Text;
class ZQ_Popup_UpgradeItem;
class ZQUILangText;

// The panel of the upgrade screen that shows the selected upgrade: its picture, what its next star changes, and the price.
class UpgradeDetails final : public Component, public ZQUIObject
{
public:
    void Init() { BindNode(*this, GetNode()); }
    void OnUpdateItemDetail(const ZQ_Popup_UpgradeItem& cell, const KitchenUpgrades& kitchen);
    // The picture of its new star takes the old one's place. The rest follows by OnUpdateItemDetail.
    Task<> PlayUpgrade(const ZQ_Popup_UpgradeItem& cell, int stars);
    void HideEffect() { m_UpgradeIconParticle->SetActive(false); }

    void Bind(Binder& b) override;

private:
    // One value of an upgrade, now and after the next star.
    struct Attribute
    {
        Ref<Node> line, arrow;
        Ref<Text> value1, value2;
        void Show(std::array<int, 3> values, int stars) const;
    };
    std::array<Attribute, 3> m_attributes;

    UpgradeStars m_stars;
    Ref<ZQUILangText> m_UpgradeItemNameText, m_LockTxt;
    Ref<Node> m_DetailContent, m_Lock, m_UpgradeMax, m_UpgradeBtn, m_UpgradeIconParticle;
    Ref<Image> m_UpgradeIcon, m_UpgradeIconHide;
    Ref<Animator> m_UpgradeIconAnimator;
    Ref<Text> m_UpgradeBtnText;
};
