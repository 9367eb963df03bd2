/*
 * Drives the menu with two animator flags, one for folded and one for shown. Taps, Fold and Expand
 * meet in SetFolded, which keeps one folding task at a time. That task reports the begin and end
 * of the animation through Delegate; a tap sends TRIGGER before them and plays a sound.
 */
#include "map/hub/FoldedMenu.h"

#include "framework/scene/ZQAnimatorExt.h"
#include "map/hub/HubHooks.h"
#include "map/knapsack/Knapsack.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(FoldedMenu);

void FoldedMenu::Bind(Binder& b)
{
    b.Node("", m_animator);
    for (const char* state : {Folds, Expands, ComesIn, GoesOut}) b.Animation("", state);
    b.Button("btn_more", this, &FoldedMenu::OnMoreClicked, {.quick = true});
    b.Button("btn_setting", [] { HubHooks::openSettings(); });
    b.Button("btn_knapsack", Knapsack::Show);
}

void FoldedMenu::Created()
{
    constexpr float AtItsEnd = 1;
    BindNodeAndEvent(*this, GetNode());
    for (const auto& [flag, state] : {std::pair(ID_ANI_SHOW, ComesIn), std::pair(ID_ANI_FOLD, Folds)})
    {
        // Each state is played from its end, so the menu stands there shown and folded at once,
        // without a visible animation.
        m_animator->SetBool(flag, true);
        m_animator->Play(state, AtItsEnd);
    }
}

void FoldedMenu::OnMoreClicked()
{
    // The current state is the new direction: an expanded menu gives true here, and so it folds.
    const bool folded = m_isMenuExpand;
    Delegate(folded, FoldEvent::TRIGGER);
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::DropDownPopup);
    SetFolded(folded);
}

void FoldedMenu::SetFolded(bool folded)
{
    m_isMenuExpand = !folded;
    // Asking for the state it already has starts no animation, and listeners hear no begin or end.
    if (m_animator->GetBool(ID_ANI_FOLD) == folded) return;
    m_folding.End(); // an animation that is cut short reports no end
    m_folding = OnFoldStatusChange(folded);
}

Task<> FoldedMenu::OnFoldStatusChange(bool folded)
{
    m_animator->SetBool(ID_ANI_FOLD, folded);
    Delegate(folded, FoldEvent::ANI_BEGIN);
    co_await ZQAnimatorExt::WhilePlaying(m_animator, folded ? Folds : Expands);
    Delegate(folded, FoldEvent::ANI_END);
}

Task<> FoldedMenu::Show()
{
    m_animator->SetBool(ID_ANI_SHOW, true);
    co_await ZQAnimatorExt::WhilePlaying(m_animator, ComesIn);
}

Task<> FoldedMenu::Hide()
{
    m_animator->SetBool(ID_ANI_SHOW, false);
    co_await ZQAnimatorExt::WhilePlaying(m_animator, GoesOut);
}
