/*
 * Shows a level's goal and then starts the level, in one of two ways. When the out animation ends,
 * copies of the panel's icons fly to the top bar, and the last one to land starts the level.
 * StartWithOutAnimation calls the same completion handlers after a delay, without flights. The
 * animated way needs Init first, since that binds the nodes and hooks up the animation. Without a
 * top bar or a run the icons are skipped, but OnStart is still called.
 */
#include "level/view/hud/ZQ_FightTargetBar.h"

#include "engine/ui/Layout.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/view/effects/ZQ_FightFlyAni.h"
#include "level/view/hud/GoalDisplay.h"
#include "level/view/root/ZQ_FightMono.h"
#include "ui/widgets/StandIn.h"

REGISTER_COMPONENT(ZQ_FightTargetBar);

namespace
{
// Null without a running level.
ZQ_FightTopTargetBar* FindTopBar()
{
    const ZQ_FightMono* view = ZQ_FightMono::Current();
    return view && TheLevel().FightData() ? view->TargetBar() : nullptr;
}

// Needs a running level; the callers check for one first.
bool HasLoseCondition() { return TheLevel().FightData()->LevelCfg().lc_Real != Enum_CF2_1_lc::None; }

// A copy that looks as before, but belongs to the top bar.
Node& CopyBeside(const Image& icon, const Image& destination)
{
    // Under the top bar, the copy outlives the panel, which is destroyed right after the flights
    // are set up.
    Node& copy = icon.GetNode().Copy(destination.GetNode().Parent());
    // Keeps the bar's layout from placing the copy.
    copy.Add<LayoutIgnored>();
    copy.SetPosition(icon.GetNode().Position());
    // With the destination's box, it lands at exactly the destination's size.
    copy.SetSize(destination.GetNode().Size());
    // Makes up for the new box: an icon 60 wide at scale 1, put in a box 40 wide, gets scale 1.5
    // and still looks 60 wide.
    copy.SetWorldScale(icon.GetNode().WorldScale() * (icon.GetNode().Size().x / copy.Size().x));
    copy.SetActive(true);
    return copy;
}

// The task belongs to `copy`, and so ends with the top bar.
Task<> FlyIcon(Node& copy, const Image& destination, int delay, Action<> landed)
{
    co_await Delay(delay);
    // Added only now and aimed at once, because this kind of flight lands on its first update if
    // it has no target.
    auto& flight = copy.Add<ZQ_FightInIconAni>();
    flight.SetTarget(destination.GetNode());
    flight.SeCompletedTrigger(std::move(landed));
}
} // namespace

void ZQ_FightTargetBar::Bind(Binder& b)
{
    b.Node("", m_FightTargetBarAni);
    b.Node("main/Target_bg/Avatar", m_Avatar);
    b.Node("main/content_bg/LimitsGroup/mode/icon", m_ModeIcon);
    b.Node("main/content_bg/LimitsGroup/mode/text", m_ModetText);
    b.Node("main/content_bg/LimitsGroup/target/icon", m_TargetIcon);
    b.Node("main/content_bg/LimitsGroup/target/text", m_TargetText);
    b.Node("main/content_bg/LimitsGroup/condition", m_ConditionObject);
    b.Node("main/content_bg/LimitsGroup/condition/icon", m_ConditionIcon);
    b.Button("BtnBG", this, &ZQ_FightTargetBar::OnBtnBGButton, {.scale = false});
    b.Animation("", "TargetBar_out");
}

void ZQ_FightTargetBar::Init()
{
    BindNodeAndEvent(*this, GetNode());
    // Has to follow the binding, which sets m_FightTargetBarAni.
    m_FightTargetBarAni->SetAnimationCompletedCallback({this, &ZQ_FightTargetBar::OnAnimationOutCompleted});
    OnUpdateUI();
    GetNode().SetActive(true);
}

void ZQ_FightTargetBar::OnUpdateUI()
{
    const ZQ_FightDataManager* run = TheLevel().FightData();
    if (!run) return;
    ShowStandIn(m_Avatar, LevelHooks::goalAvatar());
    m_ModetText->SetText(std::to_string(GoalDisplay::ModeValue(*run)));
    m_ModeIcon->SetSprite(GoalDisplay::ModeIcon(run->LevelCfg()));
    m_TargetText->SetText(std::to_string(run->GetProgress().Target));
    m_TargetIcon->SetSprite(GoalDisplay::TargetIcon(run->LevelCfg()));
    m_ConditionIcon->SetSprite(GoalDisplay::ConditionIcon(run->LevelCfg()));
    m_ConditionObject->SetActive(HasLoseCondition());
}

void ZQ_FightTargetBar::OnGameFightStart() { TheLevel().OnStart(); }

Task<> ZQ_FightTargetBar::StartWithOutAnimation()
{
    constexpr int AfterTheFirstGuests = 100, FirstLook = 200;
    co_await Delay(AfterTheFirstGuests);
    if (TopBar* topbar = FindTopBar())
    {
        OnPlayModeIconAniCompleted(*topbar);
        OnPlayTargetIconAniCompleted(*topbar);
        if (HasLoseCondition()) OnPlayConditionIconAniCompleted(*topbar);
    }
    co_await Delay(FirstLook);
    OnGameFightStart();
}

// ---- the icons fly into the top bar

void ZQ_FightTargetBar::OnAnimationOutCompleted()
{
    if (TopBar* topbar = FindTopBar())
        FlyIcons(*topbar);
    else
        OnGameFightStart();
    // Has to follow FlyIcons, which copies the panel's icons.
    GetNode().Destroy();
}

void ZQ_FightTargetBar::FlyIcons(TopBar& topbar) const
{
    // The copies are made now and only the flights wait, so nothing needs the panel later. The
    // flights last equally long, so the one with the longest delay lands last, and it alone gets
    // OnGameFightStart: the target icon after 80, or the condition icon after 300.
    constexpr int First = 1, SecondOfTwo = 80, SecondOfThree = 160, Third = 300;
    OnPlayModeIconAni(CopyBeside(*m_ModeIcon, topbar.IconOf(TopBar::Element::Mode)), topbar, First);
    Node& target = CopyBeside(*m_TargetIcon, topbar.IconOf(TopBar::Element::Target));
    if (!HasLoseCondition()) return OnPlayTargetIconAni(target, topbar, SecondOfTwo, &OnGameFightStart);

    OnPlayTargetIconAni(target, topbar, SecondOfThree, {});
    Node& condition = CopyBeside(*m_ConditionIcon, topbar.IconOf(TopBar::Element::Condition));
    OnPlayConditionIconAni(condition, topbar, Third, &OnGameFightStart);
}

void ZQ_FightTargetBar::OnPlayModeIconAni(Node& obj, TopBar& topbar, int delay)
{
    // Captures the top bar but not the panel, which is gone before the icon lands.
    FlyIcon(obj, topbar.IconOf(TopBar::Element::Mode), delay, [&topbar] { OnPlayModeIconAniCompleted(topbar); });
}

void ZQ_FightTargetBar::OnPlayTargetIconAni(Node& obj, TopBar& topbar, int delay, Action<> completed)
{
    FlyIcon(obj, topbar.IconOf(TopBar::Element::Target), delay, [&topbar, completed] {
        OnPlayTargetIconAniCompleted(topbar);
        // Runs after the icon's own handler, so that the handler is done when this starts the
        // level.
        completed();
    });
}

void ZQ_FightTargetBar::OnPlayConditionIconAni(Node& obj, TopBar& topbar, int delay, Action<> completed)
{
    // FlyIcons gives this flight the longest delay, so here `completed` is the call that starts
    // the level.
    FlyIcon(obj, topbar.IconOf(TopBar::Element::Condition), delay, [&topbar, completed] {
        OnPlayConditionIconAniCompleted(topbar);
        completed();
    });
}
