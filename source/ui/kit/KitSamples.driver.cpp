// Screens that show the kit to developers, in the gallery and in the all-screens test. Nothing in the game opens them.

#include "ui/binding/ZQUIButton.h"
#include "ui/dialogs/ZQ47UIDialog.h"
#include "ui/tips/FloatTips.h"

class KitSample : public ZQ47UIDialog
{
public:
    void Bind(Binder& b) override { b.CloseButton("Bg/btn_close", this); }
    // The buttons tell their names.
    void OnShow() override
    {
        ZQ47UIDialog::OnShow();
        for (ZQUIButton* button : GetNode()->AllBelow<ZQUIButton>())
            if (!button->IsAnswered())
                button->SetTouchedCallBack([name = button->GetNode().Name()] { FloatTips::ShowTips(name); });
    }
};

// Every part of the kit, in each of its states.
class KitSampleSheet final : public KitSample
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/KitSamples/Prefab/sheet.prefab";
};
REGISTER_DIALOG(KitSampleSheet);

// The frame of an event page, with a palette, a backdrop and a header.
class KitSampleEvent final : public KitSample
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/KitSamples/Prefab/event.prefab";
};
REGISTER_DIALOG(KitSampleEvent);

// The frame of an offer, likewise.
class KitSampleOffer final : public KitSample
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/KitSamples/Prefab/offer.prefab";
};
REGISTER_DIALOG(KitSampleOffer);
