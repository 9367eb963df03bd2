#pragma once

#include "engine/time/Task.h"
#include "level/popups/leave/ZQ_ActFightConfirmItem.h"
#include "ui/binding/Binder.h"

class ZQUILangText;

// Shows all that an unwon level would cost, below a headline: a cell for each thing, in one or two rows. The first thing has
// an event's panel instead, if it is progress and the others fit into a row below. It sits on loss_view.prefab, and grows.
class LossView final : public Component, public ZQUIObject
{
public:
    static std::string OnCheckActConfirmProgress(const LostItems& items); // the panel's address, or empty

    void Bind(Binder& b) override;

    Task<> Show(LostItems items);
    float ExtraHeight() const { return m_extraHeight; } // for the frame around it

private:
    Task<bool> ShowProgress(std::string panelAddress); // false when the panel can't be loaded
    void Arrange(int cells, bool hasPanel);
    Task<> AddCell(ZQ_ActFightConfirmItem item);

    Ref<ZQUILangText> m_InDetail;
    Ref<Node> m_InContent, m_InProgress, m_ItemPrefab;
    float m_extraHeight = 0;
};
