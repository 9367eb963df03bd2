#pragma once

#include "config/Ids.h"
#include "engine/time/Task.h"
#include "ui/binding/Binder.h"

#include <optional>

class Animator;
class Image;
class ZQ_Level_VideoBufItem;
class ZQUILangText;

// The panel over a level popup that shuffles the timed boosters, and stops at the one that an ad has brought
// (widgets/buff_panel.prefab). It only shows: the booster is recorded before.
class ZQ_Popup_VideoBufItem final : public Component, public ZQUIObject
{
public:
    void Init(ZQ_Level_VideoBufItem& videoBufItem);
    void Show(Enum_CD0_GConfig_data item);
    void Resume(); // a popup that comes back shows what it couldn't, or hasn't shown to its end

    void Bind(Binder& b) override;
    void Disabled() override;

private:
    Task<> OnAnimationStart(Enum_CD0_GConfig_data item);

    Ref<ZQ_Level_VideoBufItem> m_VideoBufItem;
    Ref<Animator> m_Animation;
    Ref<Image> m_icon;
    Ref<ZQUILangText> m_seconds;
    std::optional<Enum_CD0_GConfig_data> m_item; // until it has been shown
    Task<> m_showing;
};
