/*
 * Declares a list cell that pairs a config row with the kitchen's progress and reports its
 * selection through a callback. The owner sets that callback before the first selection, then
 * clears the old cell itself when another is chosen.
 */
#pragma once

#include "level/popups/upgrades/KitchenUpgrades.h"
#include "level/popups/upgrades/UpgradeStars.h"
#include "ui/lists/ZQScrollViewItem.h"

class Image;
class ZQ_PopSprites;

// The cell of one upgrade in the upgrade screen's list.
class ZQ_Popup_UpgradeItem final : public ZQScrollViewItem, public ZQUIObject
{
public:
    // `pictures` may be null. Both outlive the cell.
    ZQ_Popup_UpgradeItem(const CF6& row, const KitchenUpgrades& kitchen, const ZQ_PopSprites* pictures)
        : UpgradeConfig(row), m_kitchen(kitchen), m_PopSprites(pictures)
    {
    }

    const CF6& UpgradeConfig;
    bool Recommend = false;

    // Reads StoredStars, whereas the drawing goes by Stars.
    int GetItemStar() const { return m_kitchen.StoredStars(UpgradeConfig); }
    void ShowPicture(Image& image, int stars) const; // hides the image when there is none

    // Lets the owner tell a tap from a selection made by code, which is the default in OnSelect.
    enum class SelectedBy { Player, Game };
    void SetSelect(Action<ZQ_Popup_UpgradeItem&, SelectedBy> callback) { m_SelectAction = std::move(callback); }
    void OnSelect(SelectedBy who = SelectedBy::Game);
    void ClearSelect() { ShowSelected(false); }
    void OnUpdateUI();

    void Bind(Binder& b) override;
    void SetLinkedObject(Node* view) override;
    void UpdateLinkedObject() override;

private:
    void ShowSelected(bool selected);

    const KitchenUpgrades& m_kitchen;
    const ZQ_PopSprites* m_PopSprites;
    // Kept here and not in the node, so the mark survives while the cell has no view.
    bool m_Selected = false;
    Action<ZQ_Popup_UpgradeItem&, SelectedBy> m_SelectAction;

    UpgradeStars m_stars;
    Ref<Image> m_Icon;
    Ref<Node> m_recommend, m_Lock, m_Select;
};
