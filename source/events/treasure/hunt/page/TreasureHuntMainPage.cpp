/*
 * Plays a hunt from the page's entrance to the payout. The manager keeps the state of the run;
 * after a step the page asks it in GoOn whether a joker is pending, the run is complete, or the
 * next round is due. The task in m_flow carries the entrance, the opening of boxes and the
 * question about cashing out, and taps on boxes or on the finish button count only when it is
 * over, so these steps can't overlap. The countdown runs beside it and may close the page in the
 * middle of a step.
 */
#include "events/treasure/hunt/page/TreasureHuntMainPage.h"

#include "config/Enum_CD2_1_Guide_gt.h"
#include "engine/animation/Animator.h"
#include "engine/animation/Tween.h"
#include "engine/base/Random.h"
#include "engine/ui/Layout.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "events/treasure/hunt/TreasureHuntSamples.h"
#include "events/treasure/hunt/TreasureHuntTips.h"
#include "events/treasure/hunt/page/TreasureHuntBoxItem.h"
#include "events/treasure/hunt/page/TreasureHuntItemBezierAni.h"
#include "events/treasure/hunt/page/TreasureHuntRoundItem.h"
#include "events/treasure/hunt/rewards/TreasureHuntRewardItem.h"
#include "events/treasure/hunt/rewards/TreasureHuntRewardView.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "map/scene/MapGuide.h"
#include "popups/schedule/PopupDataConfig.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(TreasureHuntMainPage);

namespace
{
using Hunt = TreasureHuntManager;
using Guide = Enum_CD2_1_Guide_gt;
using Sound = Enum_CD11_Sounds_gt;
constexpr const char *PageComesIn = "mainpage_in", *PageGoesOut = "mainpage_out";

template <class Dialog>
void CloseOver()
{
    // Does nothing when no such dialog is open.
    if (const auto dialog = ZQUIDialogManager::GetDialog<Dialog>()) dialog->OnClose();
}
} // namespace

// ---- opening

std::string TreasureHuntMainPage::AddressOf(const std::string& activityName)
{
    return "Assets/Duviriz/Act_TreasureHunt/Prefab/" + activityName + "/MainPage.prefab";
}

Task<> TreasureHuntMainPage::Show(std::string activityName, Card cardType, Action<> completeCallback)
{
    co_await Open<TreasureHuntMainPage>(AddressOf(activityName), std::move(completeCallback),
                                        [&](TreasureHuntMainPage& page) {
                                            // Started already reads both fields, so they are set
                                            // while the page opens and not after the await. The
                                            // references stay valid because the parameters live in
                                            // this coroutine's frame.
                                            page._activityName = activityName;
                                            page._cardType = cardType;
                                        });
}

Task<> TreasureHuntMainPage::ShowSample()
{
    constexpr int SomeRounds = 4;
    TreasureHuntSamples::StartRun();
    // With rounds behind it the page also shows the finish button, which needs a round above 1.
    TreasureHuntSamples::WinRounds(SomeRounds);
    return Show(TreasureHuntSamples::Activity, TreasureHuntSamples::Card);
}

void TreasureHuntMainPage::Bind(Binder& b)
{
    b.Node("Bg", _animator);
    for (const char* state : {PageComesIn, PageGoesOut}) b.Animation("Bg", state);
    b.Node("Bg/content", _contenView);
    b.Node("Bg/content/box_bg/box", _boxContainer);
    b.Node("Bg/content/box_bg/light", _boxOpenLightAnimator);
    b.Animation("Bg/content/box_bg/light", "light_treasure_in");
    b.Animation("Bg/content/box_bg/light", "light_treasure_out");
    b.Node("Bg/content/box_bg/special", _specialBg);
    b.Node("Bg/content/box_bg/guideNode", _boxGuideNode);
    b.Node("Bg/content/reward/ScrollView", _scrollRect);
    b.Node("TreasureHuntPropsItem", _rewardItemTemplate);
    b.Node("Bg/content/timeLimited/time_text", _countDownText);
    b.Node("Bg/content/btn_finish", _btnFinish);
    b.Node("Bg/board/ScrollView", _roundScrollRect);
    b.Node("Bg/board/ScrollView/Viewport/Content", _roundGroup);
    b.Node("roundItem", _roundItemTemplate);
    b.Node("Bg/board/maxLevel/maxLevel_normal", _maxRoundNormal);
    b.Node("Bg/board/maxLevel/maxLevel_normal/text", _maxRoundNormalText);
    b.Node("Bg/board/maxLevel/maxLevel_green", _maxRoundGreen);
    b.Node("Bg/board/maxLevel/maxLevel_green/text", _maxRoundGreenText);
    b.Node("Bg/board/guideNode", _boardGuideNode);
    b.Node("eff_circle", _circleParticle);
    b.Button("Bg/content/btn_finish", this, &TreasureHuntMainPage::OnFinishBtnClicked);
    // Closing takes the same way as finishing, so it too asks before a run past its first round is
    // left.
    b.Button("Bg/content/btn_close", this, &TreasureHuntMainPage::OnFinishBtnClicked);
    b.Button("Bg/content/btn_descri", [this] { TreasureHuntTips::ShowTips(_activityName); });
}

void TreasureHuntMainPage::Started()
{
    constexpr int OverThePage = 11; // a sorting order
    EventPage::Started();
    m_currencyBar.emplace(CurrencyType::DIAMOND, OverThePage, Corner::MiddleLeft);
    m_currencyTouch.emplace();
    ZQKitchenSoundsManager::PlayM(Sound::TreasureHuntMusic);
    // These serve as originals or wait for their moment; AddRounds switches its copies on one by
    // one.
    for (Node* original : {_rewardItemTemplate.Get(), _roundItemTemplate.Get(), _circleParticle.Get()})
        original->SetActive(false);

    _huntBoxItems = _boxContainer->AllBelow<TreasureHuntBoxItem>(Node::Which::All);
    // Has to happen before ComeIn, whose UpdateView makes the boxes ask the manager with this
    // activity and card.
    for (TreasureHuntBoxItem* box : _huntBoxItems)
        box->InitBox(_activityName, _cardType, [this](TreasureHuntBoxItem& tapped) { OnBoxItemClicked(tapped); });
    AddRounds();
    for (const auto* reward : TheHunt().GetUserRewardList(_activityName, _cardType)) AddToStrip(*reward);
    // Without a schedule row there is no countdown, and time doesn't close the page.
    if (PopupDataConfig* row = Hunt::ScheduleRow(_activityName))
    {
        row->UpdatePopupIntervalAvailable();
        m_countdown =
            ZQTimeSystem::OpenCountdown(row->GetLeftCountDownTime(), {this, &TreasureHuntMainPage::DestoryMainPage},
                                        ZQTimeSystem::WriteTo(*_countDownText));
    }
    Hunt::Report(_cardType, "expo", CurrentRound());
    // Kept in m_flow, so boxes can't be opened before the entrance and the lessons are over.
    m_flow = ComeIn();
}

Task<> TreasureHuntMainPage::ComeIn()
{
    UpdateView(Entrance::First);
    {
        // Ends with this scope, because the dialogs and lessons that follow need the player's
        // taps.
        const InputBlock block;
        co_await ZQAnimatorExt::PlayAsync(*_animator, PageComesIn);
    }
    if (TheHunt().IsJokerPending(_activityName, _cardType) || TheHunt().IsRunComplete(_activityName, _cardType))
        co_return co_await GoOn(); // the game was closed before it could ask, or pay
    co_await ShowLessons();
}

Task<> TreasureHuntMainPage::ShowLessons()
{
    co_await MapGuide::Show(Guide::TreasureHuntProgressBar, _boardGuideNode, Guide::TreasureHuntChest);
    co_await MapGuide::Show(Guide::TreasureHuntChest, _boxGuideNode);
}

// ---- what it shows

void TreasureHuntMainPage::UpdateView(Entrance entrance)
{
    const int round = CurrentRound(), rounds = TotalRounds();
    const bool isSpecial = Hunt::IsSpecialRound(round);
    // The first view appears silently; only a later round is announced.
    if (entrance == Entrance::Next)
        ZQKitchenSoundsManager::Play(isSpecial ? Sound::TreasureGrandPrizeRound : Sound::TreasureChestEnters);
    _specialBg->SetActive(isSpecial);
    _btnFinish->SetActive(round > 1);
    for (Text* number : {_maxRoundNormalText.Get(), _maxRoundGreenText.Get()}) number->SetText(std::to_string(rounds));
    // The last round has no step on the board but this plate, which turns green when the round is
    // reached. With 10 rounds there are steps 1 to 9 and the plate for 10.
    _maxRoundNormal->SetActive(round < rounds);
    _maxRoundGreen->SetActive(round == rounds);
    for (TreasureHuntRoundItem* step : _roundItems) step->UpdateView(round);
    ScrollToRound(entrance);
    for (TreasureHuntBoxItem* box : _huntBoxItems) box->UpdateView(round);
    // OpenBox ends this task, so it is started again with each new view.
    m_idle = Idle();
}

void TreasureHuntMainPage::AddRounds()
{
    for (int round = 1; round < TotalRounds(); round++)
    {
        Node& node = _roundItemTemplate->Copy(_roundGroup);
        node.SetSiblingIndex(0); // the first round is at the bottom
        node.SetActive(true);
        // The list runs upwards from round 1, opposite to the order of the nodes, so round n is at
        // n - 1.
        _roundItems.push_back(&node.GetOrAdd<TreasureHuntRoundItem>());
        _roundItems.back()->SetRoundAndUpdateView(round, CurrentRound());
    }
}

void TreasureHuntMainPage::ScrollToRound(Entrance entrance)
{
    constexpr float ScrollSeconds = 0.3f;
    if (_roundItems.empty()) return;
    // The last round has no step and stays at the one below: round 10 with 9 steps gives min(10,
    // 9) - 1 = 8. Rounds have to count from 1, as a 0 would wrap around here.
    const auto step = std::min<std::size_t>(CurrentRound(), _roundItems.size()) - 1;
    Node& content = *_roundGroup;
    // Steps that were just added have no proper places until the layout has run.
    content.GetOrAdd<Layout>().Rebuild();
    const Vec2 from = content.At();
    // Jumps there at once, which serves to find the goal. For a later round the content is then
    // put back to where it was and slides to that goal.
    _roundScrollRect->CenterOn(_roundItems[step]->GetNode());
    if (entrance == Entrance::First) return;
    const Vec2 to = content.At();
    content.SetAt(from);
    Tween(*this).Then(SlideTo(content, to), ScrollSeconds, Ease::InOutQuart);
}

TreasureHuntRewardItem& TreasureHuntMainPage::AddToStrip(const TreasureHuntRewardConfig& reward)
{
    Node& content = *_scrollRect->Content();
    auto& item = TreasureHuntRewardItem::AddTo(content, *_rewardItemTemplate, reward);
    // Rebuilt right away, so that the new cell is already in the place that FlyToStrip aims at.
    content.GetOrAdd<Layout>().Rebuild();
    return item;
}

Task<> TreasureHuntMainPage::Idle()
{
    // With boxes on the page this loop has no end of its own; it runs until m_idle is ended.
    while (!_huntBoxItems.empty())
    {
        co_await Seconds(static_cast<float>(Random::visuals.Int(1, 4)));
        (*Random::visuals.Item(_huntBoxItems))->ShowStandbyAnimation();
    }
}

// ---- a tap on a box

void TreasureHuntMainPage::OnBoxItemClicked(TreasureHuntBoxItem& box)
{
    // A tap during another step is dropped, not kept for later.
    if (m_flow.IsOver()) m_flow = OpenBox(&box);
}

Task<> TreasureHuntMainPage::OpenBox(Ref<TreasureHuntBoxItem> box)
{
    // The manager settles the result before anything moves; what follows only shows it. Without a
    // result no box opens, and GoOn brings the page back in line with the run.
    const auto opened = TheHunt().OpenBox(_activityName, _cardType, box->index);
    if (!opened) co_return co_await GoOn();
    m_idle.End();
    _circleParticle->SetActive(false);
    Node& light = _boxOpenLightAnimator->GetNode();
    // The light moves below or above the box's column but keeps its own height.
    light.SetPosition(Vec2{box->GetNode().Position().x, light.Position().y});
    _boxOpenLightAnimator->Play("light_treasure_in", 0);
    {
        const InputBlock block;
        co_await (opened->reward ? ShowReward(*box, *opened) : ShowJoker(*box));
    }
    // The joker's box is passed on because it goes out only after the player has chosen to
    // continue. After a reward there is no box left to handle.
    co_await GoOn(opened->reward ? nullptr : box);
}

Task<> TreasureHuntMainPage::GoOn(Ref<TreasureHuntBoxItem> withJoker)
{
    // The state comes from the manager and not from the caller, so the same path serves a box that
    // was just opened and a run that is resumed in ComeIn.
    if (TheHunt().IsJokerPending(_activityName, _cardType))
        co_await AskAfterJoker(withJoker);
    else if (TheHunt().IsRunComplete(_activityName, _cardType))
        co_await EndRun();
    else
        UpdateView(Entrance::Next);
}

Task<> TreasureHuntMainPage::ShowJoker(TreasureHuntBoxItem& box)
{
    Node& node = box.GetNode();
    node.SetParent(_contenView, Node::Keep::WorldPlace); // above everything
    co_await box.ShowRewardAnimation(/*userAction=*/true, nullptr);
    // The world place is kept both ways, so the box doesn't jump when its parent changes.
    node.SetParent(_boxContainer, Node::Keep::WorldPlace);
}

Task<> TreasureHuntMainPage::AskAfterJoker(Ref<TreasureHuntBoxItem> opened)
{
    using Tips = TreasureHuntExitTips;
    constexpr float MomentOfRelief = 0.5f;
    const Tips::Choice choice = co_await Tips::Show(_activityName, _cardType, Tips::Occasion::Joker);
    // Only Leave gives the run up. Any other choice but GoOn closes the page without a reset, so a
    // joker that is still pending is asked about again in ComeIn.
    if (choice == Tips::Choice::Leave) TheHunt().ResetDataByType(_activityName, _cardType);
    if (choice != Tips::Choice::GoOn) co_return DestoryMainPage();
    // Empty when GoOn was called without a box, as from ComeIn; then none has opened and none has
    // to go out.
    if (opened)
    {
        const InputBlock block;
        co_await Seconds(MomentOfRelief);
        _boxOpenLightAnimator->Play("light_treasure_out", 0);
        co_await opened->ShowBoxOutAnimation();
    }
    UpdateView(Entrance::Next);
}

Task<> TreasureHuntMainPage::ShowReward(TreasureHuntBoxItem& box, Opened opened)
{
    // Read now: the event may end, and forget its rounds, while the box opens.
    Hunt::Rewards rewards = TheHunt().GetRewardConfisOfRound(_activityName, _cardType, opened.round);
    std::erase(rewards, opened.reward);
    // A null row makes a box show the joker. With the rewards A, B and C, A won and no joker met,
    // the list becomes null, B, C. He stands first so that he isn't cut off when there are fewer
    // boxes than rewards.
    if (opened.joker == 0) rewards.insert(rewards.begin(), nullptr); // he is shown too, unless he has been met

    const Ref<TreasureHuntRewardItem> won = &AddToStrip(*opened.reward);
    // The cell is in the strip before the flight, to hold the place, but stays invisible until the
    // reward lands on it.
    won->SetCanvasGroupAlpha(0);
    co_await box.ShowRewardAnimation(/*userAction=*/true, opened.reward);
    co_await RevealOthers(box, opened.joker, std::move(rewards));
    co_await FlyToStrip(box, won);
    // GoOn pays out next, and no further round needs the boxes, so they stay open.
    if (TheHunt().IsRunComplete(_activityName, _cardType)) co_return;
    _boxOpenLightAnimator->Play("light_treasure_out", 0);
    co_await SendBoxesOut();
}

// What else the round held.
Task<> TreasureHuntMainPage::RevealOthers(const TreasureHuntBoxItem& box, int joker, Hunt::Rewards rewards)
{
    _scrollRect->SetNormalizedPosition({1, 0}); // to where the reward flies
    std::vector<TreasureHuntBoxItem*> others = _huntBoxItems;
    // The chosen box already shows its reward, and the joker's box has been open since he was met.
    // Indexes count from 1, so a joker of 0 excludes no box.
    std::erase_if(others, [&](const auto* other) { return other == &box || other->index == joker; });
    // Otherwise the joker at the front of the list would turn up in the same box each time.
    Random::Shuffle(others, Random::visuals);
    std::vector<Task<>> reveals;
    // The shorter list decides: boxes without a reward stay closed, and rewards without a box
    // aren't shown.
    for (std::size_t i = 0; i < std::min(others.size(), rewards.size()); i++)
        reveals.push_back(others[i]->ShowRewardAnimation(/*userAction=*/false, rewards[i]));
    co_await AllOf(std::move(reveals));
}

Task<> TreasureHuntMainPage::FlyToStrip(TreasureHuntBoxItem& box, Ref<TreasureHuntRewardItem> target)
{
    constexpr float FlightSeconds = 0.3f;
    Node& won = box.RewardItem().GetNode();
    // A copy flies, because the original belongs to the box and is used again in later rounds. It
    // gets a new parent, so its position and world scale are set anew.
    Node& flying = won.Copy(_contenView);
    flying.SetPosition(won.Position());
    flying.SetWorldScale(won.WorldScale());
    flying.Get<TreasureHuntRewardItem>()->SetPropsVisiable(); // a new cell is empty at first
    won.SetActive(false);

    const Completion<bool> arrived;
    auto& flight = flying.GetOrAdd<TreasureHuntItemBezierAni>();
    flight.SetTargetPosition(target->GetNode().Position().xy(), FlightSeconds);
    // Turns the end of the flight into something this task can await. The flight destroys the copy
    // right after this call.
    flight.SeCompletedCallback([arrived] { arrived.Set(true); });
    co_await arrived;

    target->SetCanvasGroupAlpha(1);
    ZQKitchenSoundsManager::Play(Sound::PropCollected);
    // One particle node serves the whole strip, so it is moved to the cell first. OpenBox switches
    // it off again before the next reward.
    _circleParticle->SetPosition(target->GetNode().Position());
    _circleParticle->SetActive(true);
    co_await target->TriggerScale();
}

Task<> TreasureHuntMainPage::SendBoxesOut()
{
    std::vector<Task<>> exits;
    for (TreasureHuntBoxItem* box : _huntBoxItems) exits.push_back(box->ShowBoxOutAnimation());
    // The boxes start one after another by their index, and this waits for the last of them.
    co_await AllOf(std::move(exits));
}

// ---- leaving

// In the first round there is nothing to cash out, and the run waits.
void TreasureHuntMainPage::OnFinishBtnClicked()
{
    if (!m_flow.IsOver()) return;
    if (CurrentRound() < 2) return DestoryMainPage();
    // As part of m_flow, the question also keeps boxes from being opened while it is on screen.
    m_flow = AskToCashOut();
}

Task<> TreasureHuntMainPage::AskToCashOut()
{
    using Tips = TreasureHuntExitTips;
    const Tips::Choice choice = co_await Tips::Show(_activityName, _cardType, Tips::Occasion::CashOut);
    // With any other choice the round goes on as it was.
    if (choice == Tips::Choice::Leave) co_await EndRun();
}

Task<> TreasureHuntMainPage::EndRun()
{
    m_countdown.Close(); // it would close the page over the rewards
    {
        // Both objects last through the cash-out and the reward view, and are released before the
        // page starts to close.
        const CurrencyWorld paidWorld;
        const CurrencyFreeze freeze;
        // Without a haul the rewards are skipped, but the page still closes.
        if (auto haul = TheHunt().CashOut(_activityName, _cardType))
            co_await TreasureHuntRewardView::ShowReward(std::move(*haul));
    }
    DestoryMainPage();
}

void TreasureHuntMainPage::DestoryMainPage()
{
    // The countdown, the buttons and the flow can all end up here, and calls during a running
    // close are dropped. Closing has a task of its own because it is also started from inside
    // m_flow, where a new task would replace the one that is running.
    if (m_closing.IsOver()) m_closing = Close();
}

Task<> TreasureHuntMainPage::Close()
{
    // First stop what could still act on the page, then close the dialogs above it, so that the
    // exit plays on a page at rest.
    m_countdown.Close();
    m_idle.End();
    CloseOver<TreasureHuntExitTips>(); // the event may have ended meanwhile
    CloseOver<TreasureHuntTips>();
    m_currencyTouch.reset();
    GiveMapBack();
    {
        const InputBlock block;
        co_await ZQAnimatorExt::PlayAsync(*_animator, PageGoesOut);
    }
    // Comes last, since the exit animation needs the page to be there until it has ended.
    Leave();
}
