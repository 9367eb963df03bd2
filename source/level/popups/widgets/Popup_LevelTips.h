#pragma once

#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"

// The speech bubble that explains an icon of a level popup, and hides itself after five seconds. One serves a popup:
//
//     <use template="Assets/Duviriz/RidurovOzaze/UI/Prefab/widgets/tips.prefab"/>     it is "Tips/props_tip"
class Popup_LevelTips final : public Component, public ZQUIObject
{
public:
    static void Describe(Description<Popup_LevelTips>& is);

    // Points at the target. `args` fill the text's {0}, {1} …
    template <class... Args>
    void Show(const Node& target, int lanId, const Args&... args)
    {
        ShowAt(target);
        m_Text->OnSetLanCfgId(lanId);
        m_Text->OnSetText(args...);
    }
    void Hide(const Action<>& complete = {});

    void Bind(Binder& b) override { b.Node("tips/ani/group/Text", m_Text); }
    void Update() override;

private:
    void ShowAt(const Node& target);

    Ref<ZQUILangText> m_Text;
    float m_ShowTick = 0; // seconds
    bool m_DestoryOnHide = false;
};
