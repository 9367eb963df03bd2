/*
 * Fills the panel for the selected upgrade: either the lock with the level that opens it, or the
 * stars, pictures, values and price. OnUpdateItemDetail derives all of it from the cell's row and
 * the kitchen's rules, so calling it again after a purchase brings the panel up to date.
 * PlayUpgrade changes only the picture, in the middle of its animation.
 */
#include "level/popups/upgrades/UpgradeDetails.h"

#include "engine/animation/Animator.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "level/popups/upgrades/ZQ_Popup_UpgradeItem.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(UpgradeDetails);

void UpgradeDetails::Bind(Binder& b)
{
    m_stars.Bind(b, "content/");
    for (int slot = 1; Attribute & attribute : m_attributes)
    {
        // The template counts from 1, so prop_1 to prop_3 become m_attributes[0] to [2], the order
        // in which the values are passed later.
        const std::string path = Format("content/upgrade/prop_{0}", slot++);
        b.Node(path, attribute.line);
        b.Node(path + "/arr", attribute.arrow);
        b.Node(path + "/value1", attribute.value1);
        b.Node(path + "/value2", attribute.value2);
    }
    b.Node("txt", m_UpgradeItemNameText);
    b.Node("content", m_DetailContent);
    b.Node("content/icon", m_UpgradeIcon);
    b.Node("content/icon", m_UpgradeIconAnimator);
    b.Node("content/icon_hide", m_UpgradeIconHide);
    b.Node("content/icon_particle", m_UpgradeIconParticle);
    b.Node("content/max", m_UpgradeMax);
    b.Node("content/btn", m_UpgradeBtn);
    b.Node("content/btn/btn_cost/Text", m_UpgradeBtnText);
    b.Node("lock", m_Lock);
    b.Node("lock/txt", m_LockTxt);
    b.Animation("content/icon", "Upgrade");
}

void UpgradeDetails::OnUpdateItemDetail(const ZQ_Popup_UpgradeItem& cell, const KitchenUpgrades& kitchen)
{
    constexpr int FirstStar = 1;
    const CF6& row = cell.UpgradeConfig;
    const int stars = kitchen.Stars(row);
    m_UpgradeItemNameText->OnSetLanCfgId(row.name);
    m_UpgradeItemNameText->RefreshText();
    m_DetailContent->SetActive(stars > 0);
    m_Lock->SetActive(stars == 0);
    // A locked upgrade must stop here, because Attribute::Show indexes with stars - 1 and needs at
    // least one star.
    if (stars == 0) return m_LockTxt->OnSetText(kitchen.UnlockLevel(row), FirstStar);

    m_stars.Show(stars);
    cell.ShowPicture(*m_UpgradeIcon, stars);
    cell.ShowPicture(*m_UpgradeIconHide, stars + 1);
    m_attributes[0].Show(row.coins, stars);
    m_attributes[1].Show(row.seconds, stars);
    m_attributes[2].Show(row.portions, stars);

    const std::optional<int> price = kitchen.Price(row);
    // Having no price means three stars here, since the locked case has already returned.
    m_UpgradeMax->SetActive(!price);
    m_UpgradeBtn->SetActive(price.has_value());
    if (price) m_UpgradeBtnText->SetText(std::to_string(*price));
}

void UpgradeDetails::Attribute::Show(std::array<int, 3> values, int stars) const
{
    const bool hasNext = stars < KitchenUpgrades::MaxStars;
    // With values 10, 15, 15, one star shows 10 and 15 with the arrow. Two stars show 15 twice,
    // with the arrow and second value grey. Three stars show a single 15, in value2.
    const int now = values[static_cast<std::size_t>(stars) - 1];
    const int next = hasNext ? values[static_cast<std::size_t>(stars)] : now;
    // A zero on either side hides the whole line.
    line->SetActive(now > 0 && next > 0);
    arrow->SetActive(hasNext);
    const bool staysTheSame = hasNext && next == now; // and would look like an error in green
    arrow->Get<Image>()->SetGrey(staysTheSame);
    value2->SetGrey(staysTheSame);
    value1->GetNode().SetActive(hasNext);
    value1->SetText(std::to_string(now));
    value2->SetText(std::to_string(next));
}

// `cell` is used again after a wait, so it must stay alive until the picture is swapped.
Task<> UpgradeDetails::PlayUpgrade(const ZQ_Popup_UpgradeItem& cell, int stars)
{
    constexpr float HalfTheAnimation = 0.15f; // the picture is smallest then
    // HideEffect has to switch it off before the next upgrade, or this changes nothing.
    m_UpgradeIconParticle->SetActive(true);   // it plays at each activation
    m_UpgradeIconAnimator->Play("Upgrade", 0);
    co_await Seconds(HalfTheAnimation);
    cell.ShowPicture(*m_UpgradeIcon, stars);
    co_await Seconds(HalfTheAnimation);
}
