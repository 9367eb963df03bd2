/*
 * Keeps the on/off state in a base class and leaves showing and reporting it to the subclass. A
 * tap flips the state, shows it and then reports it.
 */
#include "ui/widgets/ZQUISelectButton.h"

void ToggleButton::Describe(Description<ToggleButton>& is)
{
    is.Also<ZQUIButton>();
    is.Field("select", &ToggleButton::m_select);
}

void ToggleButton::SetSelect(bool select)
{
    m_select = select;
    if (Image* image = GetNode().Get<Image>()) ShowState(*image);
}

void ToggleButton::OnTouched()
{
    // This comes first, so a handler that asks Select() gets the new state.
    SetSelect(!m_select);
    ReportState();
}

void ZQUISelectButton::Describe(Description<ZQUISelectButton>& is)
{
    is.Also<ToggleButton>();
    is.Field("normal", &ZQUISelectButton::NormalSpriteFrame);
    is.Field("selected", &ZQUISelectButton::SelectSpriteFrame);
}
REGISTER_COMPONENT(ZQUISelectButton);

void ZQUISelectButton::ShowState(Image& image) const
{
    image.SetSprite(Select() ? SelectSpriteFrame : NormalSpriteFrame);
    image.SetNativeSize();
}
