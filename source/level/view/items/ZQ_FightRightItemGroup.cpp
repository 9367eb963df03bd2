/*
 * Fills the props bar and fits it to the screen. Init stores the canvas and pause button, sets up
 * the buttons and lays them out; after that, Update repeats the layout whenever the screen size
 * changes.
 */
#include "level/view/items/ZQ_FightRightItemGroup.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/base/Format.h"
#include "engine/drawing/Screen.h"
#include "level/engine/run/ZQ_FightScreen.h"
#include "player/stores/UserItems.h"
#include "ui/screen/ZQNotchInfoManager.h"

void ZQ_FightRightItemGroup::Bind(Binder& b)
{
    b.Node("ani", m_Ani);
    // Node names count from 1, so index 0 binds "ani/props1/props".
    for (std::size_t i = 0; i < m_props.size(); i++) b.Node(Format("ani/props{0}/props", i + 1), m_props[i]);
}

void ZQ_FightRightItemGroup::Init(Node* btnPause, Canvas& canvas)
{
    BindNode(*this, GetNode());
    m_BtnPause = btnPause;
    m_Canvas = &canvas;
    OnUpdateUI();
    OnUpdateOrientation();
}

void ZQ_FightRightItemGroup::OnUpdateUI()
{
    using Prop = Enum_CD0_GConfig_data;
    // The order is fixed by Item1 to Item4 and by the numbered scene slots, so both must follow a
    // change here.
    constexpr std::array Props{Prop::Candy, Prop::Cake, Prop::MagicWand, Prop::MagicHat};
    for (std::size_t i = 0; i < m_props.size(); i++)
    {
        m_props[i]->Init(Props[i]);
        // The parent is switched, which takes the whole slot away with its button.
        m_props[i]->GetNode().Parent()->SetActive(UserItems::IsItemUnlock(Props[i]));
    }
    m_Ani->SetActive(std::ranges::any_of(Props, UserItems::IsItemUnlock)); // no empty tray
}

void ZQ_FightRightItemGroup::Update()
{
    // Before Init there is no canvas, and the layout needs its scale factor.
    if (m_Canvas && Screen::Size() != m_screenSize) OnUpdateOrientation();
}

void ZQ_FightRightItemGroup::OnUpdateOrientation()
{
    constexpr float PhoneX = 60, PadX = 90, PadPauseX = 25;
    m_screenSize = Screen::Size();
    const bool isPad = ZQ_FightScreen::IsPad();
    const ZQ_CustomerPosCfg& layout =
        isPad ? ZQ_FightScreen::Cfg_IPad : ZQ_FightScreen::Cfg_IPhone; // the guests keep theirs
    // Converted to canvas units: a notch of 90 at a scale factor of 1.5 gives 60.
    const float notch = ZQNotchInfoManager::Instance().GetRightNotchHeight() / m_Canvas->ScaleFactor();

    m_Ani->SetAt({isPad ? PadX : PhoneX - notch, layout.ItemRightY});
    GetNode().SetAt({GetNode().At().x, layout.ItemRightY});
    GetNode().SetScale(layout.ItemRightScale);
    if (Node* pause = ZQObject::Find(m_BtnPause, "ani")) pause->SetAt({isPad ? PadPauseX : -notch, pause->At().y});
}
