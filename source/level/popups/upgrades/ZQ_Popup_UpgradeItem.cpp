/*
 * Draws one upgrade in a scrolling list and passes its taps to the owner. The list lends the cell
 * a node and may take it away again, so the state stays in the cell and is drawn anew whenever a
 * node is updated.
 */
#include "level/popups/upgrades/ZQ_Popup_UpgradeItem.h"

#include "engine/base/Format.h"
#include "engine/ui/Image.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/sprites/ZQ_SpriteAtlas.h"

void ZQ_Popup_UpgradeItem::Bind(Binder& b)
{
    m_stars.Bind(b);
    b.Node("recommend", m_recommend);
    b.Node("icon", m_Icon);
    b.Node("lock", m_Lock);
    b.Node("select", m_Select);
    b.Button("", [this] { OnSelect(SelectedBy::Player); }, {.quick = true, .aimed = true, .scale = false});
}

void ZQ_Popup_UpgradeItem::SetLinkedObject(Node* view)
{
    // A null view means the node was taken back. A new one needs its fields and events bound
    // afresh, replacing those of the earlier node.
    ZQScrollViewItem::SetLinkedObject(view);
    if (!view) return;
    BindNode(*this, *view, /*overrideAll*/ true);
    ZQUIButton::BindEvents(*this, *view);
}

void ZQ_Popup_UpgradeItem::UpdateLinkedObject()
{
    ZQScrollViewItem::UpdateLinkedObject();
    OnUpdateUI();
}

void ZQ_Popup_UpgradeItem::OnUpdateUI()
{
    if (!LinkedObject()) return;
    const int stars = m_kitchen.Stars(UpgradeConfig);
    m_Select->SetActive(m_Selected);
    m_Lock->SetActive(stars == 0);
    // A locked upgrade shows its lock and not the recommendation, even while Recommend is set.
    m_recommend->SetActive(Recommend && stars > 0);
    m_stars.Show(stars);
    ShowPicture(*m_Icon, stars);
}

void ZQ_Popup_UpgradeItem::ShowPicture(Image& image, int stars) const
{
    const bool hasPicture = m_PopSprites && stars >= 1 && stars <= KitchenUpgrades::MaxStars;
    // Sprites are named by id and stars: upgrade 1203 at two stars uses "1203_2". At zero stars
    // there is no picture.
    image.SetSprite(hasPicture ? m_PopSprites->GetSpriteByName(Format("{0}_{1}", UpgradeConfig.id, stars)) : nullptr);
    image.GetNode().SetActive(image.GetSprite() != nullptr);
}

void ZQ_Popup_UpgradeItem::OnSelect(SelectedBy who)
{
    ShowSelected(true);
    m_SelectAction(*this, who);
}

void ZQ_Popup_UpgradeItem::ShowSelected(bool selected)
{
    m_Selected = selected;
    if (LinkedObject()) m_Select->SetActive(selected);
}
