#pragma once

#include "level/popups/continue/ContinueOffer.h"
#include "ui/widgets/ZQProgressBarImage.h"

// Offers more customers or more time when a level has run out short of its goal, and says how little is missing.
class ZQ_Popup_End : public ContinueOffer
{
public:
    void Bind(Binder& b) override;
    void OnStart() override;
    void OnShow() override;

protected:
    using ContinueOffer::ContinueOffer;

private:
    Ref<Image> m_goalIcon;
    Ref<ZQProgressBarImage> m_goalBar;
    Ref<Text> m_goalText;
};

struct ZQ_Popup_End_Guest final : ZQ_Popup_End
{
    static constexpr const char* Prefab = "Assets/Duviriz/RidurovOzaze/UI/Prefab/Confirm/popup_End_Guest.prefab";
    ZQ_Popup_End_Guest() : ZQ_Popup_End(ContinueKind::Guests) {}
};

struct ZQ_Popup_End_Time final : ZQ_Popup_End
{
    static constexpr const char* Prefab = "Assets/Duviriz/RidurovOzaze/UI/Prefab/Confirm/popup_End_Time.prefab";
    ZQ_Popup_End_Time() : ZQ_Popup_End(ContinueKind::Time) {}
};
