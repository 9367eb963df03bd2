#pragma once

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "ui/binding/ZQUIObject.h"

class Animator;

// A "more" button that brings out the settings and knapsack buttons, and folds them away again. It starts folded.
class FoldedMenu final : public Component, public ZQUIObject
{
public:
    enum class FoldEvent { TRIGGER = 1, ANI_BEGIN = 2, ANI_END = 3 }; // TRIGGER: the player has tapped
    using OnMenuStatusChanged = Action<bool, FoldEvent>;              // whether it folds
    OnMenuStatusChanged Delegate;

    void Bind(Binder& b) override;
    void Created() override;

    // asleep
    bool IsMenuExpand() const { return m_isMenuExpand; }
    void Fold() { SetFolded(true); } // these two are silent
    void Expand() { SetFolded(false); }
    Task<> Show(); // the whole menu; both end with their animation
    Task<> Hide();

private:
    static constexpr const char *ID_ANI_FOLD = "Folded", *ID_ANI_SHOW = "Show";
    static constexpr const char *Folds = "menu_fold", *Expands = "menu_expand", *ComesIn = "menu_in",
                                *GoesOut = "menu_out";

    void OnMoreClicked();
    void SetFolded(bool folded);
    Task<> OnFoldStatusChange(bool folded);

    Ref<Animator> m_animator;
    bool m_isMenuExpand = false;
    Task<> m_folding;
};
