/*
 * Lets a tester watch and change the player's energy. Started subscribes to the energy events,
 * finds or builds the widgets, applies the stored choice of network time and picks a recovery
 * interval. After that Update ticks the energy system in each frame and redraws at the set pace.
 * The event handlers and the buttons that change something end in RefreshUI, which reads all
 * values anew, so the texts keep no state that could drift. The test routines at the end write to
 * the log instead.
 */
#include "asleep/testers/EnergySystem_Test.h"

#include "config/Enum_CD0_GConfig_k.h"
#include "engine/scene/Scene.h"
#include "engine/time/Clock.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "framework/core/ZQDebug.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/time/ZQTimeSystem.h"
#include "platform/ZQBaseSDKManager.h"
#include "player/EnergySystem.h"
#include "player/stores/GUserData.h"
#include "player/stores/UserStore.h"
#include "ui/screen/UIMainCamera.h"

void EnergySystem_Test::Describe(Description<EnergySystem_Test>& is)
{
    is.Field("verbose", &EnergySystem_Test::verboseLogging);
    is.Field("auto-update", &EnergySystem_Test::autoUpdate);
    is.Field("interval", &EnergySystem_Test::updateInterval);
}
REGISTER_COMPONENT(EnergySystem_Test);

namespace
{
constexpr const char* FontFamily = "NotoSC"; // the panel speaks Chinese in all languages
constexpr Color PanelColor{0, 0, 0, 0.8f}, ButtonColor{0.2f, 0.6f, 0.9f, 1}, ToggleColor{0.3f, 0.3f, 0.3f, 1},
    CheckColor{0.2f, 0.8f, 0.2f, 1}, Red{1, 0.2f, 0.2f, 1};
constexpr Vec2 Top{0.5f, 1}, TopLeft{0, 1}, LineSize{300, 30}, ButtonSize{200, 30};

// Anchor and pivot are the same point, so `at` is the distance between that point of the parent
// and that of the node. Top with {0, -50} centres the node and puts its upper edge 50 below the
// parent's.
void Place(Node& node, Vec2 anchor, Vec2 at, Vec2 size)
{
    node.SetAnchors({anchor, anchor});
    node.SetPivot(anchor);
    node.SetSize(size);
    node.SetAt(at);
}

Text& AddText(Node& node, float size, TextAlign align, const std::string& words)
{
    Text& text = node.GetOrAdd<Text>();
    text.SetStyle("toast");
    // Family and size follow the style, so that they win over whatever the style sets.
    text.SetFamily(FontFamily);
    text.SetFontSize(size);
    text.SetAlign(align);
    text.SetText(words);
    return text;
}

// The label in the middle of a button or a toggle.
Text& AddLabel(Node& node, float size, const std::string& words)
{
    Node& label = Node::New("Text", &node);
    // Anchors in opposite corners and a size delta of 0 make the label exactly as large as its
    // parent.
    label.SetAnchors({{0, 0}, {1, 1}});
    label.SetSizeDelta({0, 0});
    return AddText(label, size, TextAlign::Center, words);
}

void Say(const std::string& line) { ZQDebug::Log(line); }
} // namespace

void EnergySystem_Test::Started()
{
    _energySystem = &EnergySystem::Instance();
    ZQEventDispatcher::AddEventAction(EnergySystem::OnEnergyValueChanged, this,
                                      &EnergySystem_Test::OnEnergyValueChanged);
    ZQEventDispatcher::AddEventAction(EnergySystem::OnInfiniteStateChanged, this,
                                      &EnergySystem_Test::OnInfiniteStateChanged);
    // The order matters from here on: the widgets are placed inside the panel, and
    // ShowNetworkSwitch needs both the button text from MakeWidgets and the setting applied just
    // before it. Without a stored choice, network time is on.
    FindCanvas();
    MakeWidgets();
    ZQBaseSDKManager::SetEnableNetWorkTime(UserStore().ReadBool(KEY_NET_WORK, true));
    ShowNetworkSwitch();

    const int interval = EnergySystem::RecoveryIntervalSeconds();
    // An interval that no toggle offers is replaced by the last one: 600 matches none of 60, 120,
    // 300 and 1800, so the energy system is set to 1800.
    const auto chosen = std::ranges::find(m_toggles, interval, &Toggle::seconds);
    ChooseInterval(chosen == m_toggles.end() ? m_toggles.back().seconds : interval);
    RefreshUI();
}

void EnergySystem_Test::Destroyed()
{
    // The same pairs of object and method as in Started; a subscription left behind would let the
    // dispatcher call a destroyed panel.
    ZQEventDispatcher::RemoveEventAction(EnergySystem::OnEnergyValueChanged, this,
                                         &EnergySystem_Test::OnEnergyValueChanged);
    ZQEventDispatcher::RemoveEventAction(EnergySystem::OnInfiniteStateChanged, this,
                                         &EnergySystem_Test::OnInfiniteStateChanged);
}

void EnergySystem_Test::Update()
{
    // The tick does not depend on autoUpdate, which only governs the redraw. Since RefreshUI sets
    // _lastUpdateTime, a redraw from a button also puts off the next timed one by a full interval.
    _energySystem->Tick();
    if (autoUpdate && Clock::GameNow() - _lastUpdateTime >= updateInterval) RefreshUI();
}

// ---- widgets

void EnergySystem_Test::FindCanvas()
{
    Node& panel = GetNode();
    // A panel that is already inside a canvas stays where it is. Otherwise it moves to the last
    // active canvas, or to a new one when there is none.
    if (!Canvas::Around(panel))
    {
        // The test for empty comes first because back() on an empty container is undefined.
        Canvas* canvas = Canvas::Active().empty() ? nullptr : Canvas::Active().back();
        if (!canvas)
        {
            Node& made = Node::New("Canvas");
            made.SetLayer(Layer::UI);
            canvas = &made.Add<Canvas>();
            made.Add<UIMainCameraAttach>();
        }
        panel.SetParent(&canvas->GetNode());
        panel.SetLayer(canvas->GetNode().GetLayer());
    }
    // Only a panel without a size gets the default place, and only one without an image gets the
    // dark background, so a prepared node keeps its looks. This follows the move, as the anchors
    // refer to the new parent.
    if (panel.Size() == Vec2{}) Place(panel, TopLeft, {10, -10}, {400, 600});
    if (!panel.Get<Image>()) panel.Add<Image>().SetColor(PanelColor);
}

// Looks for each widget by name before making it, so a prepared panel can bring its own. The
// vertical offsets count downwards from the top edge of the panel.
void EnergySystem_Test::MakeWidgets()
{
    statusText = &FindOrMakeText("StatusText", {0, -20}, "体力: 0/5");
    countdownText = &FindOrMakeText("CountdownText", {0, -50}, "倒计时: --:--");
    modeText = &FindOrMakeText("ModeText", {0, -80}, "恢复模式: 未知");
    // Has to be asked before the next call, after which the node exists in either case.
    // FindOrMakeText puts a new line at the top centre, so a new one is then moved to the corner,
    // while one that was there stays put.
    const bool hasNetworkTime = GetNode().Find("NetworkTimeText");
    networkTimeText = &FindOrMakeText("NetworkTimeText", {10, -10}, "网络时间: --");
    if (!hasNetworkTime) Place(networkTimeText->GetNode(), TopLeft, {10, -10}, LineSize);
    recoveryIntervalLabel = &FindOrMakeText("RecoveryIntervalLabel", {0, -110}, "恢复间隔设置:");

    recoveryIntervalGroup = GetNode().Find("RecoveryIntervalGroup");
    if (!recoveryIntervalGroup)
    {
        recoveryIntervalGroup = &Node::New("RecoveryIntervalGroup", &GetNode());
        Place(*recoveryIntervalGroup, Top, {0, -150}, LineSize);
    }
    // In the order of m_toggles, because the loop pairs the two by index: the third entry is the
    // five-minute one, as the third toggle holds 300 seconds. A change to one list needs the same
    // change in the other.
    constexpr std::array Toggles{std::tuple{"Toggle1Min", -160.0f, "1分钟"}, std::tuple{"Toggle2Min", -80.0f, "2分钟"},
                                 std::tuple{"Toggle5Min", 0.0f, "5分钟"}, std::tuple{"Toggle30Min", 80.0f, "30分钟"}};
    for (std::size_t i = 0; i < m_toggles.size(); i++)
        FindOrMakeToggle(m_toggles[i], *recoveryIntervalGroup, std::get<0>(Toggles[i]), std::get<1>(Toggles[i]),
                         std::get<2>(Toggles[i]));

    using Self = EnergySystem_Test;
    FindOrMakeButton("BtnAddEnergy", {0, -220}, "增加1点体力", &Self::OnAddEnergy);
    FindOrMakeButton("BtnConsumeEnergy", {0, -260}, "消耗1点体力", &Self::OnConsumeEnergy);
    FindOrMakeButton("BtnFillEnergy", {0, -300}, "加满体力", &Self::OnFillEnergy);
    FindOrMakeButton("BtnResetEnergy", {0, -340}, "重置为0", &Self::OnResetEnergy);
    FindOrMakeButton("BtnClearInfinite", {0, -420}, "清除无限体力", &Self::OnClearInfinite);
    FindOrMakeButton("BtnPrintState", {0, -460}, "打印状态到控制台", &Self::OnPrintState);
    FindOrMakeButton("BtnTestFullEnergy", {0, -500}, "测试体力满恢复", &Self::OnTestFullEnergy);
    FindOrMakeButton("BtnClearData", {0, -540}, "★ 清除所有数据 ★", &Self::OnClearData);
    GetNode().Find("BtnClearData")->GetBelow<Text>()->SetColor(Red);
    FindOrMakeButton("btnDismiss", {0, -620}, "隐藏界面", &Self::OnDismiss);

    constexpr const char* NetworkSwitch = "网络时间切换按钮";
    // Made with an empty label, which ShowNetworkSwitch fills in later. The larger size makes room
    // for its text of up to three lines, and applies to a button that was already there too.
    FindOrMakeButton(NetworkSwitch, {-250, -370}, "", &Self::OnNetworkTimeToggle);
    Node& networkSwitch = *GetNode().Find(NetworkSwitch);
    networkSwitch.SetSize({200, 50});
    networkSwitchText = networkSwitch.GetBelow<Text>();
}

// A node that already has a Text is returned untouched. One without a Text is placed and given
// one, just like a new node.
Text& EnergySystem_Test::FindOrMakeText(const char* name, Vec2 at, const char* initial)
{
    Node* found = GetNode().Find(name);
    if (found && found->Get<Text>()) return *found->Get<Text>();
    Node& line = found ? *found : Node::New(name, &GetNode());
    Place(line, Top, at, LineSize);
    constexpr float FontSize = 16;
    return AddText(line, FontSize, TextAlign::Left, initial);
}

void EnergySystem_Test::FindOrMakeButton(const char* name, Vec2 at, const char* label,
                                         void (EnergySystem_Test::*pressed)())
{
    Node* button = GetNode().Find(name);
    if (!button)
    {
        constexpr float FontSize = 14;
        button = &Node::New(name, &GetNode());
        Place(*button, Top, at, ButtonSize);
        button->Add<Image>().SetColor(ButtonColor);
        AddLabel(*button, FontSize, label);
    }
    // Set for found and new buttons alike, so a prepared button needs only the right name to work.
    button->GetOrAdd<ZQUIButton>().SetTouchedCallBack({this, pressed});
}

void EnergySystem_Test::FindOrMakeToggle(Toggle& toggle, Node& group, const char* name, float x, const char* label)
{
    toggle.node = group.Find(name);
    if (!toggle.node)
    {
        constexpr Vec2 Size{60, 30}, CheckSize{8, 30};
        constexpr float FontSize = 12;
        toggle.node = &Node::New(name, &group);
        toggle.node->SetSize(Size);
        toggle.node->SetAt({x, 0});
        toggle.node->Add<Image>().SetColor(ToggleColor);
        Node& mark = Node::New("Checkmark", toggle.node);
        mark.SetSize(CheckSize);
        // Puts the strip flush with the left edge: -60 / 2 + 8 / 2 = -26 is its centre, so it
        // covers -30 to -22.
        mark.SetAt({-Size.x / 2 + CheckSize.x / 2, 0});
        mark.Add<Image>().SetColor(CheckColor);
        AddLabel(*toggle.node, FontSize, label);
    }
    // May be empty when a prepared toggle has no such child, which is why ChooseInterval tests it.
    toggle.checkmark = toggle.node->Find("Checkmark");
    toggle.node->GetOrAdd<ZQUIButton>().SetTouchedCallBack(
        [this, seconds = toggle.seconds] { ChooseInterval(seconds); });
}

// Makes the toggles exclusive by setting every checkmark anew, then hands the interval to the
// energy system. The log shows whole minutes, so 300 seconds appear as 5.
void EnergySystem_Test::ChooseInterval(int seconds)
{
    for (const Toggle& toggle : m_toggles)
        if (toggle.checkmark) toggle.checkmark->SetActive(toggle.seconds == seconds);
    EnergySystem::SetRecoveryInterval(seconds);
    Say(Format("[GM菜单] 恢复间隔设置为{0}分钟", seconds / 60));
    RefreshUI();
}

void EnergySystem_Test::ShowNetworkSwitch()
{
    // Names the current state and what the next press will do, so it must run after each change of
    // the setting.
    networkSwitchText->SetText(ZQBaseSDKManager::EnableNetWorkTime()
                                   ? "当前启动网络时间[点击关闭]"
                                   : "当前已关闭网络时间\n可修改系统时间测试\n[点击开启]");
}

void EnergySystem_Test::RefreshUI()
{
    // Restarts the wait for the timed redraw in Update, whoever asked for this one.
    _lastUpdateTime = Clock::GameNow();
    std::string status = Format("体力: {0}/{1}", EnergySystem::GetCurrentEnergy(), EnergySystem::GetMaxEnergy());
    if (EnergySystem::IsEnergyFull()) status += " [已满]";
    if (EnergySystem::IsInfiniteEnergy())
    {
        const int left = EnergySystem::GetInfiniteEnergyRemaining();
        // The total and its split: 125 seconds are also shown as 2 minutes and 5 seconds.
        status += Format(" [无限体力]\n剩余时间: {0}秒 ({1}分{2}秒)", left, left / 60, left % 60);
    }
    statusText->SetText(status);

    const std::int64_t next = _energySystem->GetNextRecoveryCountdown();
    // Lets the date formatting split the seconds, so 95 reads 01:35. Hours would be dropped, but
    // the longest interval on offer is 30:00. A countdown of 0 shows dashes instead.
    const DateTime countdown = DateTime() + std::chrono::seconds(next);
    countdownText->SetText("倒计时: " + (next == 0 ? "--:--" : countdown.ToText("mm:ss")));

    // Indexed by the number of the recovery mode, so the order has to follow the enum and its
    // values must stay within 0 to 3.
    constexpr const char* Modes[] = {"未知", "网络时间", "运行时间", ""};
    modeText->SetText(std::string("恢复模式: ") + Modes[static_cast<int>(EnergySystem::GetRecoveryMode())]);
    recoveryIntervalLabel->SetText(Format("恢复间隔设置: {0}分钟", EnergySystem::RecoveryIntervalSeconds() / 60));

    // Takes the local offset away to get UTC: 10:00 at 7200 seconds ahead becomes 08:00. It is
    // shown only while the network time is valid.
    const DateTime utc = ZQBaseSDKManager::GetCurrentTime() - std::chrono::seconds(Clock::SecondsAheadOfUtc());
    networkTimeText->SetText("网络时间: " +
                             (ZQTimeSystem::IsNetworkTimeValid() ? utc.ToText("yyyy-MM-dd HH:mm:ss") : "--"));
}

// ---- what the energy system reports

void EnergySystem_Test::OnEnergyValueChanged(int current, int maximum)
{
    // The flag silences only the log line; the redraw happens either way.
    if (verboseLogging) Say(Format("[体力系统测试] 体力已更改：{0}/{1}", current, maximum));
    RefreshUI();
}

void EnergySystem_Test::OnInfiniteStateChanged(bool isInfinite)
{
    if (verboseLogging) Say(Format("[体力系统测试] 无限体力状态已更改：{0}", isInfinite));
    RefreshUI();
}

// ---- buttons

void EnergySystem_Test::OnAddEnergy()
{
    EnergySystem::AddEnergy(1);
    RefreshUI();
}

void EnergySystem_Test::OnConsumeEnergy()
{
    // The result is not looked at: the redraw shows whether the energy went down.
    EnergySystem::TryConsume(1);
    RefreshUI();
}

void EnergySystem_Test::OnFillEnergy()
{
    // Adds exactly what is missing, for example 2 at 3/5, and only logs when nothing is.
    const int missing = EnergySystem::GetMissingEnergy(), maximum = EnergySystem::GetMaxEnergy();
    if (missing < 1)
        Say(Format("体力已满: {0}/{1}", EnergySystem::GetCurrentEnergy(), maximum));
    else
    {
        EnergySystem::AddEnergy(missing);
        Say(Format("体力已加满: {0}/{1}", maximum, maximum));
    }
    RefreshUI();
}

void EnergySystem_Test::OnResetEnergy()
{
    // Read first, as it is both the amount to consume and the old value in the log line.
    const int current = EnergySystem::GetCurrentEnergy();
    if (current < 1)
        Say("体力已经是0");
    else
    {
        EnergySystem::TryConsume(current);
        Say(Format("体力已重置为0 (原值: {0})", current));
    }
    RefreshUI();
}

void EnergySystem_Test::OnClearInfinite()
{
    if (!EnergySystem::IsInfiniteEnergy())
        Say("当前没有无限体力状态");
    else
    {
        // Has to be read before the two changes below, since the log line reports how much time
        // was given up.
        const int left = EnergySystem::GetInfiniteEnergyRemaining();
        GUserData& player = GUserData::Instance();
        player.SetConfigValueIntP1(Enum_CD0_GConfig_k::UnlimitedEnergyExpireTimestamp, 0);
        player.SetPurchaseUlimitedThewStatus(false);
        Say(Format("无限体力已清除（原剩余时间: {0}秒）", left));
    }
    RefreshUI();
}

// Only reads and logs, so it needs no redraw. The remaining time appears only while the energy is
// infinite.
void EnergySystem_Test::OnPrintState()
{
    Say("========== EnergySystem 当前状态 ==========");
    Say(Format("当前体力: {0}/{1}", EnergySystem::GetCurrentEnergy(), EnergySystem::GetMaxEnergy()));
    Say(Format("体力已满: {0}", EnergySystem::IsEnergyFull()));
    Say(Format("无限体力: {0}", EnergySystem::IsInfiniteEnergy()));
    if (EnergySystem::IsInfiniteEnergy())
        Say(Format("无限体力剩余: {0}秒", EnergySystem::GetInfiniteEnergyRemaining()));
    Say("恢复模式: " + std::string(NameOf(EnergySystem::GetRecoveryMode())));
    Say(Format("倒计时: {0}", _energySystem->GetNextRecoveryCountdown()));
    Say("==========================================");
}

void EnergySystem_Test::OnTestFullEnergy()
{
    Say("========== 测试体力满时恢复 ==========");
    // Skipped when the energy is full already. The log then gives the state next to the expected
    // result; comparing them is left to the tester.
    if (EnergySystem::GetMissingEnergy() > 0) OnFillEnergy();
    Say(Format("体力满状态: {0}, 倒计时: {1}", EnergySystem::IsEnergyFull(),
               _energySystem->GetNextRecoveryCountdown()));
    Say("预期：倒计时应该为0，基准时间应该被清零");
    RefreshUI();
}

void EnergySystem_Test::OnClearData()
{
    _energySystem->Debug_ClearAllData();
    RefreshUI();
}

void EnergySystem_Test::OnNetworkTimeToggle()
{
    const bool isEnabled = !ZQBaseSDKManager::EnableNetWorkTime();
    // Applied at once and also stored, so that Started finds the same choice next time. The button
    // text comes afterwards because it reads the applied setting.
    ZQBaseSDKManager::SetEnableNetWorkTime(isEnabled);
    UserStore().WriteBool(KEY_NET_WORK, isEnabled);
    ShowNetworkSwitch();
    RefreshUI();
}

// ---- test routines

void EnergySystem_Test::Test_AddEnergy()
{
    const int before = EnergySystem::GetCurrentEnergy();
    EnergySystem::AddEnergy(1);
    Say(Format("[测试] 增加体力(1)：{0} -> {1}", before, EnergySystem::GetCurrentEnergy()));
}

void EnergySystem_Test::Test_TryConsume()
{
    const int before = EnergySystem::GetCurrentEnergy();
    // A statement of its own, because the arguments of a call are evaluated in no fixed order and
    // the second reading must come after the consumption.
    const bool isDone = EnergySystem::TryConsume(1);
    Say(Format("[测试] 尝试消耗体力(1)：{0} -> {1}，成功：{2}", before, EnergySystem::GetCurrentEnergy(), isDone));
}

namespace
{
// Shared by both recovery tests, which change nothing: they log the current state and tell the
// tester how to go on.
void LogRecoveryTest(const char* heading)
{
    Say(heading);
    Say(Format("当前状态：体力={0}/{1}，模式={2}", EnergySystem::GetCurrentEnergy(), EnergySystem::GetMaxEnergy(),
               NameOf(EnergySystem::GetRecoveryMode())));
    Say("注意：此测试需要实际等待30分钟或手动修改存档数据");
}
} // namespace

void EnergySystem_Test::Test_NetworkTimeRecovery()
{
    LogRecoveryTest("========== 测试网络时间恢复 ==========");
    Say("建议使用 Test_SimulateTimeAdvance 进行模拟测试");
}

void EnergySystem_Test::Test_RuntimeRecovery() { LogRecoveryTest("========== 测试运行时间恢复 =========="); }

// Restarts nothing; it logs the energy to compare with after a restart by hand.
void EnergySystem_Test::Test_SystemRestart()
{
    Say("========== 测试系统重启场景 ==========");
    Say(Format("重启前体力: {0}", EnergySystem::GetCurrentEnergy()));
    Say("系统重启后，体力应该保持不变，倒计时从30分钟重新开始");
}

void EnergySystem_Test::Test_InfiniteEnergyState()
{
    constexpr int Seconds = 300, Much = 999;
    // Comes first, as all the readings below depend on it. The test does not take the 300 seconds
    // back; OnClearInfinite can end them early.
    EnergySystem::AddInfiniteDuration(Seconds);
    Say("========== 测试无限体力状态 ==========");
    Say(Format("无限体力状态: {0}", EnergySystem::IsInfiniteEnergy()));
    Say(Format("剩余时间: {0}秒", EnergySystem::GetInfiniteEnergyRemaining()));
    // Asks for far more than a small stock could cover, so that success points to the infinite
    // state.
    Say(Format("能否消耗999点: {0}", EnergySystem::TryConsume(Much)));
    Say(Format("倒计时: {0}", _energySystem->GetNextRecoveryCountdown()));
    Say("预期: 无限体力时，消耗应该成功，倒计时为0");
}
