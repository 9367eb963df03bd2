#pragma once

#include "events/collection/drink_mixer/DrinkMixerManager.h"
#include "popups/PopupBase.h"
#include "ui/tips/CommonIntroduceTips.h"

class Text;

// How the drink mixer is played.
class DrinkMixerTips final : public EventTips<DrinkMixerTips>
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_DrinkMixer/map/Prefab/tips.prefab";
};

// The invitation. From its first showing on, blue levels bring bottles.
class DrinkMixerPopup final : public PopupBase
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_DrinkMixer/map/Prefab/DrinkMixer.prefab";
    static Task<> Show();
    static PopupDataConfig* SampleRow() { return RowNamed(DrinkMixerManager::RowName); }

    void Bind(Binder& b) override;
    void OnShow() override;

private:
    void OnDataAssigned() override;
    void OnGoBtnClicked();

    Ref<Text> m_countDownText;
};
