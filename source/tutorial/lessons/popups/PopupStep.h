#pragma once

#include "engine/base/ClassName.h"
#include "tutorial/lessons/IsDone.h"
#include "tutorial/overlay/ZQ_Guide.h"
#include "ui/dialogs/ZQUIDialog.h"

using Guide = Enum_CD2_1_Guide_gt;

// A step that points at a part of a popup. The popup may be closed at any moment, which ends the lesson.
template <std::derived_from<ZQUIDialog> Popup, class Base = ZQ_GuideFight>
class PopupStep : public Base
{
public:
    using Base::Base;
    void OnInit(Popup& popup) { m_popup = std::static_pointer_cast<Popup>(popup.shared_from_this()); }
    bool FindTargets() final
    {
        if (m_popup->IsDestory()) return this->ErrorStop("找不到" + ClassName(typeid(*m_popup)));
        return PointAtPopup() || this->ErrorStop("找不到目标");
    }

protected:
    virtual bool PointAtPopup() = 0;
    template <class Next>
    void ShowNext() const
    {
        if (!m_popup->IsDestory()) ZQ_Guide::ShowSync<Next>(*m_popup);
    }

    std::shared_ptr<Popup> m_popup;
};
