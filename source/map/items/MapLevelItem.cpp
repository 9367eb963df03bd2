/*
 * Draws a level's button from its config and the player's progress, and opens the level when it is
 * tapped. SetLevelConfig stores the config and calls UpdateView, which picks the plain face and
 * clears earlier marks. The setters for blue, pink and flag and HideArrow therefore have to come
 * after it. Blue and pink both go through ShowMark, which returns to the plain face that
 * UpdateView chose.
 */
#include "map/items/MapLevelItem.h"

#include "engine/animation/Animator.h"
#include "engine/base/Format.h"
#include "engine/ui/Text.h"
#include "framework/core/ZQDebug.h"
#include "level/popups/start/ZQ_Popup_Level.h"
#include "map/items/MapLevelFontManager.h"
#include "map/items/MapMarkers.h"
#include "map/progress/MapDataManager.h"
#include "map/unlock/FindPinkLevelDialog.h"
#include "popups/schedule/PopupManager.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(MapLevelItem);

namespace
{
constexpr const char *Rests = "levelltem_normal", *Shakes = "item_shake_standby", *JumpsIn = "levelltem_in_jump",
                     *ScalesIn = "levelltem_in_scale";

struct FaceLook
{
    const char *node, *number;
};
// Indexed by the value of Face, so the rows must keep the order of that enum. Face::Gray is 3,
// which gives the node "gray" and the style "level-gray".
constexpr FaceLook FaceLooks[] = {{"normal", "yellow"}, {"blue", "blue"}, {"pink", "pink"}, {"gray", "gray"}};

// Asks the current world only; while there is none, no level counts as pink.
bool IsPinkOnScreen(const MapLevelConfig& level)
{
    const MapWorldConfig* world = MapDataManager::Instance().CurrentMapWorldConfig();
    return world && world->IsPinkLevel(&level);
}
} // namespace

void MapLevelItem::Bind(Binder& b)
{
    b.Node("touchNode", m_touchNode);
    b.Node("touchNode/icon", m_rootAnimator);
    b.Node("touchNode/icon/number", m_text);
    for (std::size_t i = 0; i < m_faces.size(); i++)
        b.Node(std::string("touchNode/icon/") + FaceLooks[i].node, m_faces[i]);
    for (std::size_t i = 0; i < m_stars.size(); i++) b.Node("stars/level_" + std::to_string(i + 1), m_stars[i]);
    b.Node("activity_flag", m_flagIcon);
    b.Node("key", m_keyIcon);
    b.Node("touchNode/icon/normal/arrow/picture", m_arrow);
    for (const char* state : {Rests, Shakes, JumpsIn, ScalesIn}) b.Animation("touchNode/icon", state);
}

void MapLevelItem::ConnectTaps() { m_touchNode->SetTouchedCallbackAction({this, &MapLevelItem::OnItemTouched}); }

// ---- looks

void MapLevelItem::SetLevelConfig(const MapLevelConfig& level)
{
    // Only the address is kept, so the config has to outlive this item.
    m_levelConfig = &level;
    UpdateView();
}

void MapLevelItem::UpdateView()
{
    AssignProperty();
    if (!m_levelConfig) return;
    const bool isReached = !m_levelConfig->IsAfterLatestLevel();
    const int stars = m_levelConfig->GetCurrentStarNum();
    m_plainFace = isReached ? Face::Normal : Face::Gray;
    m_text->SetText(std::to_string(m_levelConfig->level));
    // The badge's position is compared with the star count: 2 stars show the second badge alone,
    // and 0 stars show none.
    for (int count = 1; const Ref<Node>& badge : m_stars) badge->SetActive(count++ == stars);
    m_keyIcon->SetActive(isReached && m_levelConfig->HasUnobtainedKey());
    // A level after the latest one takes no taps.
    m_touchNode->SetResponseTouchEvent(isReached);
    m_flagIcon->SetActive(false);
    m_arrow->SetActive(true);
    ShowFace(m_plainFace);
    // Ends a shake that an earlier mark may have left running.
    ClearAnimation();
}

void MapLevelItem::ShowFace(Face face)
{
    const auto shown = static_cast<std::size_t>(face);
    for (std::size_t i = 0; i < m_faces.size(); i++) m_faces[i]->SetActive(i == shown);
    m_text->SetStyle(MapLevelFontManager::GetFontMaterial(FaceLooks[shown].number));
}

// The mark isn't stored, so the next UpdateView removes it. Unmarking restores both the plain face
// and the resting animation.
void MapLevelItem::ShowMark(bool isMarked, Face face)
{
    AssignProperty();
    ShowFace(isMarked ? face : m_plainFace);
    Play(isMarked ? Shakes : Rests);
}

void MapLevelItem::SetIsBlueLevel(bool isBlue)
{
    // Without an available config for the event, a blue level still shakes but keeps its plain
    // face.
    constexpr auto BlueLevelEvent = Enum_PopupDataConfig_PopupType::BlueLevelActivity;
    ShowMark(isBlue,
             PopupManager::Instance().GetAvailableFloatConfig(BlueLevelEvent).empty() ? m_plainFace : Face::Blue);
}

void MapLevelItem::SetIsPinkLevel(bool isPink) { ShowMark(isPink, Face::Pink); }

void MapLevelItem::SetIsFlagLevel(bool isFlag)
{
    AssignProperty();
    m_flagIcon->SetActive(isFlag);
}

void MapLevelItem::HideArrow()
{
    AssignProperty();
    m_arrow->SetActive(false);
}

// ---- animations

void MapLevelItem::Play(const char* state)
{
    // A state asked for while the animator is unbound or inactive is dropped, not played later.
    if (m_rootAnimator && m_rootAnimator->IsActive()) m_rootAnimator->Play(state);
}

void MapLevelItem::ClearAnimation() { Play(Rests); }
void MapLevelItem::ShowJumpAnimation() { Play(JumpsIn); }
void MapLevelItem::ShowScaleAnimation() { Play(ScalesIn); }

// ---- taps

void MapLevelItem::OnItemTouched()
{
    if (!m_levelConfig) return;
    ZQDebug::Log(Format("MapLevelItem touched------>level:{0}", m_levelConfig->level));
    // A level with all its stars leads to the dialog instead of the level, unless it is pink: that
    // one opens whatever its stars are.
    if (m_levelConfig->GetCurrentStarNum() == MapLevelConfig::MaxStars && !IsPinkOnScreen(*m_levelConfig))
        FindPinkLevelDialog::Show();
    else
        OpenLevelPopup(*m_levelConfig);
}

void MapLevelItem::OpenLevelPopup(const MapLevelConfig& level)
{
    ZQ_Popup_Level::Show(level, {.type = IsPinkOnScreen(level) ? LevelType::Pink : LevelType::Main,
                                 .isFlagLevel = MapDataManager::Instance().IsFlagLevel(&level)});
}
