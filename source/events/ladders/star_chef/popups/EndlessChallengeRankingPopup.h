#pragma once

#include "framework/time/ZQTimeSystem.h"
#include "ui/dialogs/ZQ47UIDialog.h"

class Animator;
class RankingList;
class ZQUILangText;

// The weekly ranking of the star-chef show. When the week is over, it pays the player's rank, and closes by itself.
class EndlessChallengeRankingPopup final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_EndlessChallenge/map/Prefab/ranking_popup.prefab";
    struct Data
    {
        Action<> CompleteCallback; // when it has closed
    } data;
    static Data Sample() { return {}; }
    static Task<> SetStage();
    static void HideSample();
    static Task<> Show(Action<> completeCallback = {}); // the callback also runs if it can't open

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnStart() override;
    void OnShow() override;
    void OnAnimationIn() override;
    void OnShowed() override;
    void OnClosed() override;

private:
    static constexpr const char* ComesIn = "rangking_in";

    Task<> PlayEntrance();
    Task<> Update();
    Task<> PayRank();
    void UpdateCountDown();
    void ShowOver();
    void OnPlayBtnClicked();

    Countdown _timerId;
    Task<> m_update;
    Ref<Animator> _animator;
    Ref<ZQUILangText> _countDownText;
    Ref<Node> _btnPlay;
    Ref<RankingList> _scrollRect;
};
