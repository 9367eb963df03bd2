#pragma once

#include "engine/base/Action.h"
#include "map/items/MapItem.h"

class Animator;
class MapTouchAbleGameObject;
class Sprite;
class SpriteRenderer;
class Text;
struct MapStageConfig;

// The box at the end of the latest stage. It counts the stage's keys, and shakes once it has them all.
class MapStageGiftBox final : public MapItem
{
public:
    using UnlockAction = Action<const MapStageConfig&>;

    // Also shows it.
    void SetData(const MapStageConfig& stageCfg, int currentStageObtainedCount, UnlockAction unlockCallback);
    void UpdateView();
    void ShowKeyLanding();

    const Sprite* GetGiftBoxSprite() const;
    const Node& GetKeyTranform() const { return *m_keyTransform; }

    void OnItemTouched();

    void Bind(Binder& b) override;

    // asleep
    const MapStageConfig* StageConfig() const { return m_stageConfig; }
    void SimulatedTouch() { OnItemTouched(); }

private:
    static constexpr const char *ID_ANI_SHAKE = "Shake", *KeyLands = "key_in";

    void ConnectTaps() override;
    bool IsFull() const;

    const MapStageConfig* m_stageConfig = nullptr;
    int m_currentStageObtainedCount = 0;
    UnlockAction m_unlockAction;

    Ref<MapTouchAbleGameObject> m_touchNode;
    Ref<Text> m_text;
    Ref<SpriteRenderer> m_icon;
    Ref<Animator> m_iconAnimator, m_animator;
    Ref<Node> m_handAnimationNode, m_keyTransform, m_shine;
};
