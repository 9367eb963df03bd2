#pragma once

#include "engine/time/Task.h"
#include "map/items/MapItem.h"

#include <array>

class Animator;
class MapTouchAbleGameObject;
class Text;
struct MapLevelConfig;

// A level's button on the world map. Its node is named by the level's global number.
class MapLevelItem final : public MapItem
{
public:
    void SetLevelConfig(const MapLevelConfig& level);
    void UpdateView(); // as a plain level, without marks
    const Node& KeyIcon() const { return *m_keyIcon; }

    // Blue and pink levels shake. The blue face is shown only while an event is played on blue levels.
    void SetIsBlueLevel(bool isBlue);
    void SetIsPinkLevel(bool isPink);
    void SetIsFlagLevel(bool isFlag);
    void HideArrow(); // of a level that shakes: a hand points at it

    void ClearAnimation();
    void ShowJumpAnimation(); // and then it shakes: the first level of a new stage
    void ShowScaleAnimation();

    void OnItemTouched();
    static void OpenLevelPopup(const MapLevelConfig& level); // as a pink level, if it is one

    void Bind(Binder& b) override;

    // asleep
    const MapLevelConfig* LevelConfig() const { return m_levelConfig; }
    void SimulatedTouch() { OnItemTouched(); }

private:
    enum class Face { Normal, Blue, Pink, Gray };

    void ConnectTaps() override;
    void ShowFace(Face face);
    void ShowMark(bool isMarked, Face face);
    void Play(const char* state);

    const MapLevelConfig* m_levelConfig = nullptr;
    Face m_plainFace = Face::Normal;
    Ref<MapTouchAbleGameObject> m_touchNode;
    Ref<Animator> m_rootAnimator;
    std::array<Ref<Node>, 4> m_faces; // by Face
    std::array<Ref<Node>, 3> m_stars; // a badge for each count
    Ref<Text> m_text;
    Ref<Node> m_flagIcon, m_keyIcon, m_arrow;
};
