/*
 * Declares the popup that leads through the new player's milestones. The cards are made from two
 * templates in its prefab, and the popup reads their rows and running tasks instead of keeping a
 * state of its own.
 */
#pragma once

#include "popups/PopupBase.h"

class NoviceAwardItemView;
class ScrollView;
class Text;
class ZQProgressBarImage;
class ZQUILangText;

// The way of a new player's milestones, from card to card.
class NoviceAwardPopup final : public PopupBase
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_NoviceAward/map/Prefab/NoviceAward.prefab";

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnStart() override;
    void OnShowed() override;
    void OnUpdateDialog(float seconds) override;
    bool OnEscapePressed() override;

private:
    void OnDataAssigned() override;
    void GenerateAwards();
    void ShowProgress();
    void ScrollToLastCollectable();
    void OnAwardCollected();
    void OnBoxBtnClicked();
    bool IsAnimationStatus() const;

    Ref<ScrollView> m_scrollRect;
    Ref<Node> m_awardContent, m_track;
    Ref<ZQProgressBarImage> m_progress;
    Ref<ZQUIButton> m_btnGo, m_btnBox;
    Ref<Text> m_countDownText;
    Ref<ZQUILangText> m_finalLevelText;
    // Templates: the second is for milestones with several kinds of reward.
    Ref<NoviceAwardItemView> m_prefabObj, m_finalPrefabObj;
    // In order of id, as the manager gives them; the last is the final milestone.
    std::vector<Ref<NoviceAwardItemView>> m_cards;
};
