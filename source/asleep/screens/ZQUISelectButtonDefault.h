/*
 * Paints a toggle in the colour of its state and passes each reported state to one handler.
 */
#pragma once

#include "ui/widgets/ZQUISelectButton.h"

// A toggle with a colour for each state.
class ZQUISelectButtonDefault final : public ToggleButton
{
public:
    static void Describe(Description<ZQUISelectButtonDefault>& is);

    Color NormalColor, SelectColor;

    void SetSelectedChangedHandle(Action<bool> handle) { m_OnSelectedChangedHandle = std::move(handle); }

private:
    void ShowState(Image& image) const override { image.SetColor(Select() ? SelectColor : NormalColor); }
    // Kept apart from ShowState, so that painting the image alone does not call the handler.
    void ReportState() override { m_OnSelectedChangedHandle(Select()); }

    Action<bool> m_OnSelectedChangedHandle;
};
