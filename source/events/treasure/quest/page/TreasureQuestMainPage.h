#pragma once

#include "events/treasure/quest/page/TreasureQuestPieces.h"
#include "framework/time/ZQTimeSystem.h"
#include "map/hub/EventPage.h"

class CanvasGroup;
class Text;
class TreasureQuestPhaseView;
class ZQProgressBarImage;

// The treasure quest's page, over the map: the phase at which the player digs, and the gifts for all phases on a bar.
class TreasureQuestMainPage final : public EventPage
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_TreasureQuest/map/Prefab/MainPage.prefab";

    TreasureQuestMainPage() : EventPage(Takes::Music) {}
    static Task<> Show(Action<> completeCallback = {}); // which runs when the page has closed, or couldn't open

    void Bind(Binder& b) override;
    void Started() override;

private:
    void InitView();
    void UpdateCountDown();
    Task<> ShowHints();

    // ---- the phases. Each step is stored before it is shown, and a page that opens in the middle goes on from there
    bool OpenPhase(); // the current one, behind the last. False without a node for it
    Task<> OnPhaseComplete();
    Task<> CheckProgressAnimation();
    Task<> ShowPhaseReward();
    Task<> GotoNextPhase();
    Task<> ShowFinalReward();

    void OnPhaseGiftBoxClicked(TreasureQuestGiftBox* box);
    void OnBack() override { OnCloseBtnClicked(); }
    Task<> OnCloseBtnClicked();
    void DestoryMainPage();

    Countdown m_countdown;
    std::vector<TreasureQuestGiftBox*> _giftBoxes;
    Task<> m_phase;

    TreasureQuestParts m_parts;
    Ref<TreasureQuestPhaseView> _currentPhaseView;
    Ref<Node> _contenView, _templateContainer, m_ui, _rewardContent, _finishText;
    Ref<Text> _countDownText;
    Ref<ZQProgressBarImage> _progress;
};
