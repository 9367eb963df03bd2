#pragma once

#include "events/races/screens/RacePage.h"
#include "events/races/tennis_match/TennisMatchManager.h"
#include "ui/tips/CommonIntroduceTips.h"

// How the tennis match is played.
class TennisMatchTips final : public EventTips<TennisMatchTips>
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_TennisMatch/map/Prefab/tips.prefab";
};

// The invitation to the match, which leads to the next level.
class TennisMatchPopup final : public PopupBase
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_TennisMatch/map/Prefab/MainPopup.prefab";
    static Task<> Show();
    static PopupDataConfig* SampleRow() { return RowNamed(TennisMatchManager::RowName); }

    void Bind(Binder& b) override;

private:
    void OnDataAssigned() override;
    void OnGoBtnClicked();

    Ref<ZQUILangText> m_timeText;
};

// The strip of what wins in a row are worth. A cursor lights up the next one.
class TennisMatchBoardAniNode final : public Component, public ZQUIObject
{
public:
    void InitView();
    void CheckBoardAnimation(); // from the value shown last

    void Bind(Binder& b) override;
    void Created() override { BindNodeAndEvent(*this, GetNode()); }

private:
    const Node* StepOf(int level) const; // null for a value that isn't on the board
    void PlaceCursor(float x);
    void UpdateRectMask();

    Ref<Node> m_cursor, m_content, m_window;
};

// The leaderboard of the tennis match.
class TennisMatchMainPage final : public RacePage
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_TennisMatch/map/Prefab/MainPage.prefab";

    TennisMatchMainPage();
    static Task<> Show(Action<> completeCallback = {});
    static PopupDataConfig* SampleRow() { return RowNamed(TennisMatchManager::RowName); }
    static Task<> SetStage();
    static void HideSample();

    void Bind(Binder& b) override;
    void OnStart() override;

private:
    void ShowTips() override { TennisMatchTips::ShowTips(); }
    void OnUpdateView() override { m_strip->CheckBoardAnimation(); }
    void OnRankChange(bool isClimb) override;

    Ref<TennisMatchBoardAniNode> m_strip;
};
