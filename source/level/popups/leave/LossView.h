#pragma once

#include "engine/time/Task.h"
#include "level/popups/leave/ZQ_ActFightConfirmItem.h"
#include "ui/binding/Binder.h"

class ZQUILangText;

// Shows what giving up would cost: up to four items under a headline, or an event's panel. It sits on loss_view.prefab.
class LossView final : public Component, public ZQUIObject
{
public:
    void Bind(Binder& b) override;

    void ShowItems(const LostItems& items);
    Task<bool> ShowProgress(std::string panelAddress); // false when the panel can't be loaded

private:
    Task<> AddCell(ZQ_ActFightConfirmItem item);

    Ref<ZQUILangText> m_InDetail;
    Ref<Node> m_InContent, m_InProgress, m_ItemPrefab;
};
