#pragma once

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "presentation/input/ZQInputController.h"
#include "ui/binding/ZQUIObject.h"

class Animator;

// A "more" button that drops the settings and knapsack buttons down. It folds them away again, as do the back key and a tap on
// one of them. It starts folded.
class FoldedMenu final : public Component, public ZQUIObject, public ZQEscapeListener
{
public:
    enum class FoldEvent { TRIGGER = 1, ANI_BEGIN = 2, ANI_END = 3 }; // TRIGGER: the player has tapped
    using OnMenuStatusChanged = Action<bool, FoldEvent>;              // whether it folds
    OnMenuStatusChanged Delegate;

    void Fold() { SetFolded(true); } // these two are silent
    Task<> Show();                   // the whole menu; both end with their animation
    Task<> Hide();

    void Bind(Binder& b) override;
    void Created() override;
    bool OnEscapePressed() override;

    // asleep
    bool IsMenuExpand() const { return m_isMenuExpand; }
    void Expand() { SetFolded(false); }

private:
    static constexpr const char *ID_ANI_FOLD = "Folded", *ID_ANI_SHOW = "Show";
    static constexpr const char *Folds = "menu_fold", *Expands = "menu_expand", *ComesIn = "menu_in",
                                *GoesOut = "menu_out";

    void OnMoreClicked();
    void SetFolded(bool folded);
    Task<> OnFoldStatusChange(bool folded);
    void OnSettingClicked();
    void OnKnapsackClicked();

    Ref<Animator> m_animator;
    bool m_isMenuExpand = false;
    Task<> m_folding;
};
