/*
 * Draws a level's button in one of three faces, chosen by comparing its level with the event's
 * next one. UpdateView reads both numbers afresh and then sets the face, the number's style, the
 * response to taps and the standing animation together, so it has to run again whenever the
 * event's progress changes. The derived class supplies the next level, the name of its face and
 * the popup that a tap opens.
 */
#include "map/event/EventLevelItem.h"

#include "engine/animation/Animator.h"
#include "engine/ui/Text.h"
#include "map/items/MapLevelFontManager.h"
#include "map/items/MapMarkers.h"
#include "ui/binding/Binder.h"

static constexpr const char *Rests = "levelltem_normal", *Shakes = "item_shake_standby", *JumpsIn = "levelltem_in_jump",
                            *ScalesIn = "levelltem_in_scale";

void EventLevelItem::Bind(Binder& b)
{
    b.Node("touchNode", m_touchNode);
    b.Node("touchNode/icon", m_rootAnimator);
    b.Node("touchNode/icon/number", m_text);
    b.Node("touchNode/icon/yellow", m_faces[Done]);
    // The same word names the node here and the number's style in UpdateView, so both must exist
    // under it.
    b.Node(std::string("touchNode/icon/") + m_nextFace, m_faces[Next]);
    b.Node("touchNode/icon/gray", m_faces[Locked]);
    for (const char* state : {Rests, Shakes, JumpsIn, ScalesIn}) b.Animation("touchNode/icon", state);
}

void EventLevelItem::ConnectTaps() { m_touchNode->SetTouchedCallbackAction({this, &EventLevelItem::OnItemTouched}); }

// A node named "12" is level 12. A name that doesn't begin with a number gives 0.
int EventLevelItem::Level() const { return m_level > 0 ? m_level : std::atoi(GetNode().Name().c_str()); }

void EventLevelItem::UpdateView()
{
    AssignProperty();
    const int next = NextLevel();
    // If the next level is 5, then 4 is Done, 5 is Next and 6 is Locked. When all are won, the
    // next lies beyond the last and no button is left to play.
    const Face face = Level() < next ? Done : Level() == next ? Next : Locked;
    for (std::size_t i = 0; i < m_faces.size(); i++) m_faces[i]->SetActive(i == face);
    // In the order of Face, which is the index below.
    const std::array styles{"yellow", m_nextFace, "gray"};
    m_text->SetText(std::to_string(Level()));
    m_text->SetStyle(MapLevelFontManager::GetFontMaterial(styles[face]));
    m_touchNode->SetResponseTouchEvent(face == Next);
    Play(face == Next ? Shakes : Rests);
}

void EventLevelItem::OnItemTouched() { OpenLevelPopup(); }

void EventLevelItem::Play(const char* state)
{
    if (m_rootAnimator && m_rootAnimator->IsActive()) m_rootAnimator->Play(state);
}

void EventLevelItem::ClearAnimation() { Play(Rests); }
void EventLevelItem::ShowJumpAnimation() { Play(JumpsIn); }

void EventLevelItem::ShowScaleAnimation()
{
    // Must come first, since Play does nothing while the animator is inactive.
    GetNode().SetActive(true);
    Play(ScalesIn);
}
