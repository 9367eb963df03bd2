#pragma once

#include "engine/ui/Image.h"
#include "ui/binding/ZQUIButton.h"

// The base of the buttons that a tap switches on and off. With a tap handler bound, that runs instead.
class ToggleButton : public ZQUIButton
{
public:
    static void Describe(Description<ToggleButton>& is);

    bool Select() const { return m_select; }
    void SetSelect(bool select); // reports nothing

    void Started() override { SetSelect(m_select); }

private:
    void OnTouched() final;
    virtual void ShowState(Image& image) const = 0;
    virtual void ReportState() = 0;

    bool m_select = false;
};

// A toggle with a sprite for each state, shown at its own size.
class ZQUISelectButton final : public ToggleButton
{
public:
    static void Describe(Description<ZQUISelectButton>& is);

    const Sprite *NormalSpriteFrame = nullptr, *SelectSpriteFrame = nullptr;

    using Handle = Action<ZQUISelectButton&, bool>;
    void SetSelectedChangedHandle(Handle handle) { m_OnSelectedChangedHandle = std::move(handle); }

private:
    void ShowState(Image& image) const override;
    void ReportState() override { m_OnSelectedChangedHandle(*this, Select()); }

    Handle m_OnSelectedChangedHandle;
};
