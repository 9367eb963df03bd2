#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "player/rewards/RewardReceipt.h"
#include "presentation/input/ZQInputController.h"
#include "ui/binding/ZQUIObject.h"

class Animator;
class Image;
class Sprite;

// The base of two views of the cake event that lie over all dialogs without being one. The popup queue waits for them, and
// the back key does nothing.
class WinStreakCakeView : public Component, public ZQUIObject, public ZQEscapeListener
{
public:
    void Created() override;
    void Destroyed() override { ZQInputController::RemoveEscapeListener(this); }
    bool OnEscapePressed() override { return true; }

protected:
    // Null, with a line in the log, when the template is missing.
    template <class View>
    static Task<Ref<View>> Open();
};

// A gift box from the cake's bar: it comes forward and opens, and its goods are shown.
class WinStreakCakeGiftBoxPopup final : public WinStreakCakeView
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_WinStreakCake/map/Prefab/cakegift_get.prefab";
    // `awardIndex` is its place on the bar, from which it comes.
    static Task<> Show(const Sprite* box, int awardIndex, RewardReceipt receipt);

    void Bind(Binder& b) override;

private:
    Ref<Animator> _awardAnimator;
    Ref<Image> m_gift, m_opened;
};

// The finished cake, when the last box has been collected.
class WinStreakCakeCompletePopup final : public WinStreakCakeView
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_WinStreakCake/map/Prefab/popup_cakecomplete.prefab";
    static Task<> Show(); // until the player has closed it

    void Bind(Binder& b) override;
};
