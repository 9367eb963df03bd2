/*
 * Runs the wheel on screen, while TheSeasonWheel holds the level, the draw and the claims.
 * OnSpinClicked draws the prize first, and Spin then turns the wheel to the slot that shows it,
 * claims it and plays either the reward or the change of level. Progress brings the model and the
 * view to the next state at the end. The waits may outlive the dialog, so steps after them check
 * for that. LayOutSlots must run whenever the level changes, because m_slots and the angles derive
 * from it.
 */
#include "events/season/wheel/SeasonWheelDialog.h"

#include "config/Enum_CD2_1_Guide_gt.h"
#include "engine/animation/Animator.h"
#include "engine/animation/Tween.h"
#include "engine/base/Format.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "events/season/state/SeasonHarvest.h"
#include "events/season/state/SeasonWheel.h"
#include "events/season/wheel/LevelUpgradeBallTransDialog.h"
#include "events/season/wheel/SeasonWheelRewardItemView.h"
#include "events/season/wheel/SeasonWheelTips.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/math/ZQMath.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "map/scene/MapGuide.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "popups/currency/CurrencyGuards.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/particles/ZQUIParticle.h"
#include "ui/sprites/ZQ_SpriteAtlas.h"
#include "ui/tips/FloatTips.h"
#include "ui/widgets/ZQUIGray.h"

REGISTER_DIALOG(SeasonWheelDialog);

namespace
{
using Sound = Enum_CD11_Sounds_gt;
constexpr auto SpinLesson = Enum_CD2_1_Guide_gt::SeasonWheelScoreButton;

void Report(const char* action)
{
    QTRPro_SGameEvent::SendEvent_Activity("get_activity_kitchen_wheel", action, TheSeasonWheel().GetWheelPhase());
}

// Callers don't wait for this, so a sound can fall in the middle of an animation. It uses nothing
// of the dialog and may finish after it.
Task<> PlayLater(float seconds, Sound sound)
{
    co_await Seconds(seconds);
    ZQKitchenSoundsManager::Play(sound);
}
} // namespace

Task<> SeasonWheelDialog::SetStage()
{
    // Prepares a state with score in hand and the second slot of level 1 already won, since at(1)
    // counts from 0.
    TheHarvest().IncreaseCurrentPlacementScore(240);
    TheSeasonWheel().GetWheelConfigsByLevel(1).at(1)->SetAwardObtained(true);
    co_return;
}

Task<> SeasonWheelDialog::Show() { co_await ZQUIDialogManager::ShowUntilClosed<SeasonWheelDialog>(); }

void SeasonWheelDialog::Bind(Binder& b)
{
    PopupBase::Bind(b);
    b.Node("Bg", m_animator);
    b.Node("Bg", m_pictures);
    for (const char* state :
         {"SeasonWheel_in", "SeasonWheel_upgrade_out", "SeasonWheel_upgrade_in", "SeasonWheel_complete"})
        b.Animation("Bg", state);
    b.Node("Bg/content/bg_sub", m_turning);
    b.Node("Bg/content/bg_sub", m_face);
    b.Node("Bg/content/bg_sub/rewardContainer", m_container);
    b.Node("Bg/content/bg_sub/frame", m_frame);
    b.Node("Bg/content/bg_sub/blur", m_blur);
    b.Node("Bg/content/bg_sub/blur", m_blurPicture);
    b.Node("Bg/content/arrow", m_arrow);
    b.Node("Bg/content/arrow", m_arrowPicture);
    b.Node("Bg/content/centrl", m_center);
    b.Node("Bg/content/centrl", m_centerPicture);
    // Node names count levels from 1 and the arrays from 0: m_lights[0] is bound to
    // "Bg/content/lv1".
    for (std::size_t i = 0; i < m_lights.size(); i++)
    {
        b.Node(Format("Bg/content/lv{0}", i + 1), m_lights[i]);
        b.Node(Format("Bg/wheelLevel/{0}/icon", i + 1), m_levelMarks[i]);
    }
    b.Node("Bg/btn_cost", m_btnCost);
    b.Node("Bg/btn_cost/num", m_costText);
    b.Node("Bg/tips", m_tips);
    b.Node("Bg/tips_final", m_tipsFinal);
    b.Node("rewardItem", m_slotTemplate);
    b.Node("particles/lucky_wheel_1", m_starsOfBall);
    b.Node("particles/lucky_wheel_2", m_starsOfWheel);
    b.Button("Bg/btn_cost", this, &SeasonWheelDialog::OnSpinClicked);
    b.Button("Bg/btnQ", [] { SeasonWheelTips::ShowTips(); });
}

void SeasonWheelDialog::OnConfig()
{
    OptionsShow = ZQUIDialogOptionsShow::Default;
    OptionsClose = ZQUIDialogOptionsClose::RestorePrevious;
    OptionsShowAni = ZQUIDialogOptionsShowAni::Custom;
}

void SeasonWheelDialog::OnStart()
{
    PopupBase::OnStart();
    // This may change the level, so it comes before the slots and the view are read from the
    // model.
    TheSeasonWheel().AdvanceWheel();
    LayOutSlots();
    UpdateView();
}

void SeasonWheelDialog::OnAnimationIn() { ComeIn(m_animator, "SeasonWheel_in", "SeasonWheel_wait"); }

void SeasonWheelDialog::OnShowed()
{
    PopupBase::OnShowed();
    Report("expo");
    MapGuide::Show(SpinLesson, m_btnCost);
}

int SeasonWheelDialog::CurrencyBarDisplayType() const { return static_cast<int>(CurrencyType::SEASON_ACTIVITY); }
int SeasonWheelDialog::CurrencyBarAlignment() const { return static_cast<int>(Corner::MiddleLeft); }

// ---- the view

void SeasonWheelDialog::LayOutSlots()
{
    // The old views go first, and the wheel returns to 0 because the last spin left it at its
    // prize's angle.
    m_slots.clear();
    m_container->DestroyChildren();
    m_turning->SetRotation(0);
    const SeasonWheel::WheelSlots slots = TheSeasonWheel().WheelSlotsInOrder();
    for (const SeasonWheelConfig* slot : slots)
    {
        Node& node = m_slotTemplate->GetNode().Copy(m_container);
        node.SetActive(true);
        // The new slot is not in m_slots yet, so the size is its index. With 8 slots the third
        // gets 360 / 8 * 2 = 90 degrees.
        node.SetRotation(360.0f / static_cast<float>(slots.size()) * static_cast<float>(m_slots.size()));
        m_slots.emplace_back(node.Get<SeasonWheelRewardItemView>());
        m_slots.back()->SetData(*slot);
    }
    KeepTicksUpright();
    // The score itself is unchanged here, but listeners such as WheelUIButton must ask again
    // whether a spin is possible, because the wheel has changed.
    ZQEventDispatcher::DoEventAction(SeasonHarvest::OnPlacementScoreChanged);
}

void SeasonWheelDialog::UpdateView()
{
    const int level = TheSeasonWheel().GetWheelLevel(), cost = TheSeasonWheel().GetSpinCost(level);
    m_costText->SetText(std::to_string(cost));
    SetSpinGray(TheHarvest().GetCurrentPlacementScore() < cost);
    // Levels count from 1: at level 2 only the mark and the light at index 1 are on.
    for (int i = 0; i < SeasonWheel::LastWheelLevel; i++)
    {
        m_levelMarks[i]->SetActive(i + 1 == level);
        m_lights[i]->GetNode().SetActive(i + 1 == level);
    }
    const bool isLast = level == SeasonWheel::LastWheelLevel;
    m_tips->SetActive(!isLast);
    m_tipsFinal->SetActive(isLast);

    for (const auto& [image, name] : {std::pair{m_face, "zp_jlp_{0}"},
                                      {m_frame, "zp_jlpsub_{0}"},
                                      {m_centerPicture, "zp_zx_{0}"},
                                      {m_arrowPicture, "zp_xz_{0}"},
                                      {m_blurPicture, "blur_{0}"}})
        image->SetSprite(m_pictures->GetSprite(Format(name, level)));
    // The blur is seen only during a spin, where TurnTo fades it in and out.
    m_blur->opacity = 0;
}

// With its labels, whose outlines are green.
void SeasonWheelDialog::SetSpinGray(bool isGray)
{
    isGray ? ZQUIGray::SetGray(m_btnCost) : ZQUIGray::RemoveGray(m_btnCost);
    for (Text* label : m_btnCost->AllBelow<Text>()) label->SetGrey(isGray);
}

// ---- a spin

void SeasonWheelDialog::OnSpinClicked()
{
    constexpr int AllWon = 9305074, TooLittleScore = 9305077;
    const auto say = [](int text) {
        ZQFloatTipsColor::ShowTips(ZQLanguageManager::Instance().GetLanString(text),
                                   {.color = ZQFloatTipsColor::TipsColor::Purple});
    };
    // A complete wheel is checked first, so that its player isn't told to gather more score.
    if (TheSeasonWheel().IsWheelCompleted()) return say(AllWon);
    if (!TheSeasonWheel().CanSpin()) return say(TooLittleScore);
    Report("attend_event");
    // The prize is settled before the wheel moves, and the turn merely leads to it. Without a
    // prize the view is refreshed and nothing turns.
    const SeasonWheelConfig* prize =
        TheSeasonWheel().DrawWheelReward(TheSeasonWheel().GetWheelLevel(), TheSeasonWheel().GetWheelPhase());
    UpdateView();
    if (prize) Spin(*prize);
}

// The score is taken when the wheel stops, so a spin that ends with the game costs nothing.
Task<> SeasonWheelDialog::Spin(const SeasonWheelConfig& prize)
{
    // Slots are matched by address, so the prize must be the very row that SetData received, not a
    // copy. It must also outlive the spin, which holds it by reference across its waits. If no
    // slot shows it, the spin ends with nothing claimed.
    const auto found = std::ranges::find(m_slots, &prize, [](const Slot& slot) { return slot->Data(); });
    if (found == m_slots.end()) co_return;
    const Slot slot = *found;
    {
        // Input is blocked for the turn and the light only. The block ends with this scope,
        // because the dialogs that follow need taps.
        const InputBlock block;
        const int cost = TheSeasonWheel().GetSpinCost(TheSeasonWheel().GetWheelLevel());
        // The button turns gray ahead of the payment if the rest won't cover another spin. With a
        // cost of 100 and a score of 150, 150 < 200 makes it gray now, though the score still
        // reads 150.
        if (TheHarvest().GetCurrentPlacementScore() < 2 * cost) SetSpinGray(true);
        co_await TurnTo(static_cast<std::size_t>(found - m_slots.begin()));
        // The Ref is empty if the slot was destroyed during the turn. Nothing has been claimed by
        // then.
        if (!slot) co_return;
        co_await slot->ShowLight();
    }
    // The freeze must exist before the claim and last until the ball's dialog is closed. Being an
    // optional, it can be released before the next level comes in, and an early return releases it
    // too.
    std::optional<CurrencyFreeze> untilNextLevel;
    if (prize.upgrade) untilNextLevel.emplace(CurrencyType::ALL | CurrencyType::SEASON_ACTIVITY);
    const std::optional<RewardReceipt> reward = TheSeasonWheel().ClaimWheel(prize);
    // A refused claim leaves the prize unwon. The refresh also takes back a gray that was set too
    // early.
    if (!reward) co_return UpdateView();
    if (prize.upgrade)
    {
        co_await ShowBall(slot, reward->Reward().diamond);
        untilNextLevel.reset();
        if (!IsDestory()) co_await ShowNextLevel();
    }
    else
    {
        QTRPro_SGameEvent::SendEvent_ResourceGet(QTRParam::Get::EventKitchenWheel, reward->Reward());
        slot->UpdateView();
        co_await CommonRewardDialog::ShowRewardAnimation(*reward,
                                                         {.RewardDialogOptionsShow = ZQUIDialogOptionsShow::Default});
    }
    if (!IsDestory()) Progress();
}

Task<> SeasonWheelDialog::TurnTo(std::size_t index)
{
    constexpr float FifteenTurns = 5400, FirstPart = 0.3f, FirstSeconds = 1.5f, LastSeconds = 4.5f;
    // The light of the last prize is still on from the previous spin.
    for (const Slot& slot : m_slots) slot->RemoveLight();
    const Ref<Animator> lights = m_lights[TheSeasonWheel().GetWheelLevel() - 1];
    const auto setTurning = [&](bool isTurning) {
        m_arrow->SetBool("Rotate", isTurning);
        lights->SetBool("Lighting", isTurning);
    };
    setTurning(true);
    ZQKitchenSoundsManager::Play(Sound::WheelSpinStart);

    // The wheel turns back by the slot's own angle, which brings the slot to the top position of
    // index 0. With 8 slots and index 2 the end is -90. From rotation 0 the way is 0 + 90 + 5400 =
    // 5490 degrees, of which 1647 are covered in the first 1.5 seconds and 3843 in the other 4.5.
    // As 5400 is 15 whole turns, the wheel lands on -90.
    const float end = -360.0f / static_cast<float>(m_slots.size()) * static_cast<float>(index);
    // Modulo a turn, because a tween whose last step comes late leaves all its turns on the node.
    const float way = ZQMath::WithinOneTurn(m_turning->Rotation().z) - end + FifteenTurns;
    Tween(*m_turning)
        .Then(TurnBy(*m_turning, -way * FirstPart), FirstSeconds, Ease::InQuart)
        .Then(TurnBy(*m_turning, -way * (1 - FirstPart)), LastSeconds, Ease::OutQuart)
        .OnStep([this] { KeepTicksUpright(); });
    Node& blur = m_blur->GetNode();
    // Fades in between 0.7 and 1.2 seconds and out between 3.5 and 4.5, so the pictures are sharp
    // again before the stop at 6 seconds.
    Tween(blur).At(0.7f, FadeTo(blur, 1), 0.5f, Ease::InQuart).At(3.5f, FadeTo(blur, 0), 1, Ease::OutQuart);
    co_await Seconds(FirstSeconds + LastSeconds);
    if (IsDestory()) co_return;

    // Sets the exact angle, whatever the tween's last step left, so that rounding can't grow from
    // spin to spin.
    m_turning->SetRotation(end);
    KeepTicksUpright();
    m_blur->opacity = 0;
    setTurning(false);
    ZQKitchenSoundsManager::Play(Sound::WheelStopReward);
}

void SeasonWheelDialog::KeepTicksUpright()
{
    for (const Slot& slot : m_slots) slot->KeepTickUpright(m_turning->Rotation().z);
}

// ---- the next level

Task<> SeasonWheelDialog::ShowBall(Slot slot, int diamonds)
{
    {
        // Covers the ball's growth alone; the dialog opened after it has a button to be tapped.
        const InputBlock block;
        co_await LetBallGrow(slot);
    }
    co_await LevelUpgradeBallTransDialog::Show(diamonds);
}

Task<> SeasonWheelDialog::ShowNextLevel()
{
    const InputBlock block;
    ZQKitchenSoundsManager::Play(Sound::SeasonWheelUpgradeSwap);
    co_await ZQAnimatorExt::PlayAsync(*m_animator, "SeasonWheel_upgrade_out");
    // The slots are swapped between the two animations, after the old level has gone out and
    // before the new one comes in.
    LayOutSlots();
    UpdateView();
    PlayLater(1, Sound::SeasonWheelUpgradedText);
    PlayLater(2, Sound::SeasonLuckyWheel4);
    co_await ZQAnimatorExt::PlayAsync(*m_animator, "SeasonWheel_upgrade_in");
}

Task<> SeasonWheelDialog::LetBallGrow(Slot slot)
{
    constexpr float Large = 1.2f;
    // The ball that grows is a copy placed on the dialog, so the slot can change to its won look
    // beneath it.
    const Ref<Node> ball = &slot->GetLevelUpBallNode().Copy(GetNode());
    ball->SetPosition(slot->GetLevelUpBallNode().Position());
    ball->SetScale(0);
    ZQKitchenSoundsManager::Play(Sound::SeasonLuckyWheel1);
    co_await PlayEffect(*m_starsOfBall, *ball);
    if (!ball) co_return;
    // The prize was claimed before the ball is shown, so this refresh veils the slot.
    slot->UpdateView();
    PlayEffect(*m_starsOfWheel, *m_center);
    Tween(*ball).Then(ScaleTo(*ball, Large), 0.6f, Ease::OutBack).Then(ScaleTo(*ball, 0.0f), 0.3f, Ease::InQuad);
    // Matches the tween above: 0.6 seconds to grow and 0.3 to shrink.
    co_await Seconds(0.9f);
    if (ball) ball->Destroy();
}

// One without particles must not hold the wheel.
Task<> SeasonWheelDialog::PlayEffect(const Node& effect, const Node& place)
{
    constexpr float LongestSeconds = 2;
    const Ref<Node> copy = &effect.Copy(GetNode());
    copy->SetPosition(place.Position());
    copy->SetActive(true);
    const std::vector<ZQUIParticle*> emitters = copy->AllBelow<ZQUIParticle>();
    // The counter is shared because a particle callback can come after the time limit, when this
    // coroutine and its locals are gone. With no emitters it starts at 0, and the loop ends at
    // once.
    const auto running = std::make_shared<std::size_t>(emitters.size());
    for (ZQUIParticle* emitter : emitters) emitter->SetOnLastParticleFinish([running] { --*running; });
    for (const double end = Clock::Now() + LongestSeconds; *running > 0 && Clock::Now() < end;) co_await NextFrame();
    if (copy) copy->Destroy();
}

void SeasonWheelDialog::Progress()
{
    if (TheSeasonWheel().IsWheelCompleted())
        m_animator->Play("SeasonWheel_complete");
    else
    {
        // After a ball, ShowNextLevel has already laid out the slots. They are built again here
        // only if AdvanceWheel moves the level.
        const int level = TheSeasonWheel().GetWheelLevel();
        TheSeasonWheel().AdvanceWheel();
        if (TheSeasonWheel().GetWheelLevel() != level) LayOutSlots();
    }
    UpdateView();
}
