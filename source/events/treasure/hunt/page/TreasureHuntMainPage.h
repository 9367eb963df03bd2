#pragma once

#include "events/treasure/hunt/TreasureHuntManager.h"
#include "events/treasure/hunt/rewards/TreasureHuntExitTips.h"
#include "framework/time/ZQTimeSystem.h"
#include "map/hub/EventPage.h"

class Animator;
class ScrollView;
class Text;
class TreasureHuntBoxItem;
class TreasureHuntRewardItem;
class TreasureHuntRoundItem;

// The page on which a run is played: the boxes of the round, the ladder of rounds, and the strip of what has been won. It
// shows what the manager has decided at the tap, so it can be left at any moment, and goes on from there.
class TreasureHuntMainPage final : public EventPage
{
public:
    using Card = TreasureHuntManager::Card;

    TreasureHuntMainPage() : EventPage(Takes::MapAndMusic) {}
    // The callback runs when the page has closed, or couldn't open.
    static Task<> Show(std::string activityName, Card cardType, Action<> completeCallback = {});
    static std::string AddressOf(const std::string& activityName);
    static Task<> ShowSample();

    void Bind(Binder& b) override;
    void Started() override;
    void RectResized() override { ScrollToRound(Entrance::First); }

private:
    using Opened = TreasureHuntManager::Opened;

    Task<> ComeIn();
    Task<> ShowLessons();

    // ---- what it shows
    enum class Entrance { First, Next };
    void UpdateView(Entrance entrance);
    void AddRounds();
    void ScrollToRound(Entrance entrance);
    TreasureHuntRewardItem& AddToStrip(const TreasureHuntRewardConfig& reward);
    Task<> Idle(); // now and then a box wiggles

    // ---- a tap on a box
    void OnBoxItemClicked(TreasureHuntBoxItem& box);
    Task<> OpenBox(Ref<TreasureHuntBoxItem> box);
    // With a joker, the end of the run, or the next choice. The box that has just shown the joker leaves once he is paid.
    Task<> GoOn(Ref<TreasureHuntBoxItem> withJoker = {});
    Task<> ShowJoker(TreasureHuntBoxItem& box);
    Task<> AskAfterJoker(Ref<TreasureHuntBoxItem> opened);
    Task<> ShowReward(TreasureHuntBoxItem& box, Opened opened);
    Task<> RevealOthers(const TreasureHuntBoxItem& box, int joker, TreasureHuntManager::Rewards rewards);
    Task<> FlyToStrip(TreasureHuntBoxItem& box, Ref<TreasureHuntRewardItem> target);
    Task<> SendBoxesOut();

    // ---- leaving
    void OnBack() override { OnFinishBtnClicked(); }
    void OnFinishBtnClicked();
    Task<> AskToCashOut();
    Task<> EndRun();
    void DestoryMainPage();
    Task<> Close();

    int CurrentRound() const { return TreasureHuntManager::GetUserCurrentRound(_activityName, _cardType); }
    int TotalRounds() const { return TheHunt().GetTotalRound(_cardType); }

    std::string _activityName;
    Card _cardType{};
    Countdown m_countdown;
    std::optional<CurrencyTouchOff> m_currencyTouch;
    Task<> m_flow; // what a tap has started. One at a time
    Task<> m_idle, m_closing;

    std::vector<TreasureHuntBoxItem*> _huntBoxItems;
    std::vector<TreasureHuntRoundItem*> _roundItems; // all but the last, which stands above the ladder
    Ref<Animator> _animator, _boxOpenLightAnimator;
    Ref<Node> _contenView, _boxContainer, _specialBg, _boxGuideNode, _boardGuideNode, _btnFinish, _circleParticle;
    Ref<Node> _rewardItemTemplate, _roundItemTemplate, _roundGroup, _maxRoundNormal, _maxRoundGreen;
    Ref<ScrollView> _scrollRect, _roundScrollRect;
    Ref<Text> _countDownText, _maxRoundNormalText, _maxRoundGreenText;
};
