#pragma once

#include "engine/animation/Animator.h"
#include "ui/dialogs/ZQ47UIDialog.h"

class Text;
class ZQUIButton;

// The end of the event: the bottles that are left turn into free energy, which the last level has paid already.
class DrinkMixerTransDialog final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_DrinkMixer/map/Prefab/complete.prefab";
    struct Data
    {
        int bottles = 0;
        Action<> complete; // by its button
    } data;
    static Data Sample() { return {.bottles = 7, .complete = HideSample}; }
    static void HideSample() { ZQUIDialogManager::CloseDialog<DrinkMixerTransDialog>(); }
    static Task<> Show(int bottles, Action<> complete);

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnStart() override { ShowCount(static_cast<float>(data.bottles)); }
    void OnAnimationIn() override;
    bool OnEscapePressed() override;

private:
    Task<> Play();
    void ShowCount(float bottles);
    void OnGetBtnClicked();

    Ref<Animator> m_animator;
    Ref<ZQUIButton> m_btnGet;
    Ref<Text> m_countText;
};
