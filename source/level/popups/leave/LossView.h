#pragma once

#include "engine/time/Task.h"
#include "level/popups/leave/ZQ_ActFightConfirmItem.h"
#include "ui/binding/Binder.h"

class ZQUILangText;

// Shows what an unwon level would cost: the panel of the first event that would lose its progress, or else up to four things
// below a headline. It sits on loss_view.prefab.
class LossView final : public Component, public ZQUIObject
{
public:
    static std::string OnCheckActConfirmProgress(const LostItems& items); // the panel's address, or empty

    void Bind(Binder& b) override;

    Task<bool> Show(LostItems items); // true when it is a panel

private:
    Task<bool> ShowProgress(std::string panelAddress); // false when the panel can't be loaded
    Task<> AddCell(ZQ_ActFightConfirmItem item);

    Ref<ZQUILangText> m_InDetail;
    Ref<Node> m_InContent, m_InProgress, m_ItemPrefab;
};
