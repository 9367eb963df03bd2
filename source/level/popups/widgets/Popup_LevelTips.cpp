/*
 * Places a speech bubble at a target, restarts its clock and hides it when the time is up.
 */
#include "level/popups/widgets/Popup_LevelTips.h"

#include "engine/time/Clock.h"

void Popup_LevelTips::Describe(Description<Popup_LevelTips>& is)
{
    is.Field("destroy-on-hide", &Popup_LevelTips::m_DestoryOnHide);
}
REGISTER_COMPONENT(Popup_LevelTips);

void Popup_LevelTips::ShowAt(const Node& target)
{
    Node& bubble = GetNode();
    // Binds the text before Show writes to it.
    BindNode(*this, bubble);
    bubble.Parent()->SetLastSibling(); // above what a derived template has added
    bubble.SetActive(false);           // so that it pops up again
    bubble.SetPosition(target.Position().xy());
    bubble.SetActive(true);
    // A bubble moved to another icon gets its full time again.
    m_ShowTick = 0;
}

void Popup_LevelTips::Hide(const Action<>& complete)
{
    GetNode().SetActive(false);
    // `complete` still runs after the node has been told to destroy itself.
    if (m_DestoryOnHide) GetNode().Destroy();
    complete();
}

void Popup_LevelTips::Update()
{
    constexpr float SecondsShown = 5;
    m_ShowTick += Clock::Delta();
    if (m_ShowTick > SecondsShown) Hide();
}
