/*
 * Lists the slots of the wheel's current level with the chance of each. OnStart copies a template
 * line for every slot, and SetData fills it with an item or the ball. The list is built once per
 * opening and doesn't follow later changes of the level.
 */
#include "events/season/wheel/WheelProbabilityDialog.h"

#include "engine/base/Format.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "events/season/state/SeasonWheel.h"
#include "popups/rewards/ZQRewardItem.h"

REGISTER_DIALOG(WheelProbabilityDialog);
REGISTER_COMPONENT(WheelProbabilityItemView);

void WheelProbabilityItemView::Bind(Binder& b)
{
    b.Node("item", m_item);
    b.Node("ball", m_ball);
    b.Node("probability", m_probability);
}

void WheelProbabilityItemView::SetData(const SeasonWheelConfig& slot)
{
    constexpr float IconSize = 75;
    // The nodes must be bound before the lines below use them.
    BindNodeAndEvent(*this, GetNode());
    if (!slot.upgrade) m_item->SetReward(slot.GetRewardData());
    m_item->SetIconSize(IconSize, IconSize);
    m_item->GetNode().SetActive(!slot.upgrade);
    m_ball->SetActive(slot.upgrade);
    // This is the published percentage, not the weight that the draw uses, so the two must be kept
    // in step in the config.
    m_probability->SetText(Format("{0}%", slot.display_probability));
}

Task<> WheelProbabilityDialog::Show() { co_await ZQUIDialogManager::ShowDialog<WheelProbabilityDialog>(); }

void WheelProbabilityDialog::Bind(Binder& b)
{
    b.Node("Bg/ScrollView", m_scroll);
    b.Node("Bg/ScrollView/Viewport/Content", m_content);
    b.Node("Bg/probabilityItem", m_itemTemplate);
    b.CloseButton("Bg/btn_close", this);
}

void WheelProbabilityDialog::OnStart()
{
    ZQ47UIDialog::OnStart();
    // Scrolling stays off until OnShowed, when the entrance is over.
    m_scroll->SetEnabled(false);
    for (const SeasonWheelConfig* slot : TheSeasonWheel().GetWheelConfigsByLevel(TheSeasonWheel().GetWheelLevel()))
    {
        Node& line = m_itemTemplate->GetNode().Copy(m_content);
        line.SetActive(true);
        line.Get<WheelProbabilityItemView>()->SetData(*slot);
    }
}

void WheelProbabilityDialog::OnShowed()
{
    ZQ47UIDialog::OnShowed();
    m_scroll->SetEnabled(true);
}
