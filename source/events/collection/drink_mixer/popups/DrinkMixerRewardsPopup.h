#pragma once

#include "events/collection/drink_mixer/DrinkMixerConfig.h"
#include "events/collection/drink_mixer/popups/DrinkMixerProgressBar.h"
#include "framework/time/ZQTimeSystem.h"
#include "ui/dialogs/ZQ47UIDialog.h"

class ScrollView;
class Text;

// A level's reward on the strip.
class DrinkMixerRwardItemView final : public Component, public ZQUIObject
{
public:
    enum class Place { Inside, Last };
    void SetData(const DrinkMixerConfig& config, Place place, Action<DrinkMixerRwardItemView*> touched);
    const DrinkMixerConfig& Config() const { return *m_config; }
    Vec2 GetTipPosition() const { return m_tipNode->Position().xy(); }

    void Bind(Binder& b) override;

private:
    void OnItemTouched();

    const DrinkMixerConfig* m_config = nullptr;
    Action<DrinkMixerRwardItemView*> m_touched; // none: it shows everything already
    Ref<Text> m_levelText;
    Ref<ZQRewardItem> m_propItem;
    Ref<Node> m_finalGiftBox, m_normalNode, m_finalNode, m_obtainedNode, m_lockNode, m_tipNode;
    Ref<Node> m_dotBegin, m_dotNormal, m_dotEnd, m_dotPurple, m_dotGreen, m_dotLight, m_dotFinal;
};

// The rewards of all levels, and the way to more bottles.
class DrinkMixerRewardsPopup final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_DrinkMixer/map/Prefab/RewardPopup.prefab";
    static Task<> Show();
    static Task<> SetStage();

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnStart() override;

private:
    void ShowCards();
    void OnRewardItemTouched(DrinkMixerRwardItemView* card);
    void OnStartBtnClicked();

    Countdown m_countdown;
    Ref<ScrollView> m_scrollRect;
    Ref<Node> m_awardContent, m_cardTemplate;
    Ref<Text> m_countDownText, m_progressText;
    Ref<DrinkMixerProgressBar> m_progress;
    Ref<ZQRewardItem> m_barRewardItem;
};
