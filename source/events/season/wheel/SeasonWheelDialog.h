#pragma once

#include "popups/PopupBase.h"

class Animator;
class CanvasGroup;
class Image;
class SeasonWheelRewardItemView;
class Text;
class ZQ_SpriteAtlas;
struct SeasonWheelConfig;

// The season's wheel, which takes the score of the idle income. Each slot is won once. The ball among them lifts the wheel to its
// next level; when all of the last level is won, the wheel is complete.
class SeasonWheelDialog final : public PopupBase
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_Season/map/Prefab/SeasonWheel.prefab";
    static Task<> SetStage();
    static Task<> Show(); // until it is closed

    void Bind(Binder& b) override;
    void OnStart() override;
    void OnConfig() override;
    void OnAnimationIn() override;
    void OnShowed() override;
    int CurrencyBarDisplayType() const override;
    int CurrencyBarAlignment() const override;

private:
    using Slot = Ref<SeasonWheelRewardItemView>;

    void LayOutSlots();
    void UpdateView();
    void SetSpinGray(bool isGray);

    void OnSpinClicked();
    Task<> Spin(const SeasonWheelConfig& prize);
    Task<> TurnTo(std::size_t index);
    void KeepTicksUpright();
    Task<> ShowBall(Slot slot, int diamonds);
    Task<> ShowNextLevel();
    Task<> LetBallGrow(Slot slot);
    Task<> PlayEffect(const Node& effect, const Node& place); // until its particles are gone
    void Progress();

    std::vector<Slot> m_slots; // in their order on the wheel

    Ref<Animator> m_animator, m_arrow;
    Ref<ZQ_SpriteAtlas> m_pictures;
    Ref<Node> m_turning, m_container, m_center, m_btnCost, m_tips, m_tipsFinal, m_starsOfBall, m_starsOfWheel;
    Ref<Text> m_costText;
    Ref<SeasonWheelRewardItemView> m_slotTemplate;
    std::array<Ref<Animator>, 3> m_lights; // by level, like the next
    std::array<Ref<Node>, 3> m_levelMarks;
    Ref<Image> m_face, m_frame, m_centerPicture, m_arrowPicture, m_blurPicture;
    Ref<CanvasGroup> m_blur;
};
