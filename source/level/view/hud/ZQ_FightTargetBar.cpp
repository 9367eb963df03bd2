#include "level/view/hud/ZQ_FightTargetBar.h"

#include "framework/scene/ZQGameUtil.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/engine/run/ZQ_FightScreen.h"
#include "level/view/effects/ZQ_FightFlyAni.h"

void ZQ_FightTargetBar::Describe(Description<ZQ_FightTargetBar>& is)
{
    is.Called("OnEnableCloseButtonEvent", &ZQ_FightTargetBar::OnEnableCloseButtonEvent);
    is.Called("OnAnimationInCompleted", &ZQ_FightTargetBar::Out);
    is.Called("OnAnimationOutCompleted", &ZQ_FightTargetBar::OnAnimationOutCompleted);
}
REGISTER_COMPONENT(ZQ_FightTargetBar);

void ZQ_FightTargetBar::Bind(Binder& b)
{
    b.Node("", m_Animator);
    b.Node("main/LimitsGroup/mode/pop/icon", m_icons[Sign::Mode]);
    b.Node("main/LimitsGroup/mode/pop/paper/text", m_ModetText);
    b.Node("main/LimitsGroup/target/pop/icon", m_icons[Sign::Target]);
    b.Node("main/LimitsGroup/target/pop/paper/text", m_TargetText);
    b.Node("main/LimitsGroup/condition/pop/icon", m_icons[Sign::Condition]);
    b.Node("main/LimitsGroup/condition", m_condition);
    b.Button("BtnBG", this, &ZQ_FightTargetBar::Out, {.scale = false});
}

void ZQ_FightTargetBar::Started()
{
    const ZQ_FightDataManager& run = *ZQ_FightManager::Instance().FightData();
    m_topBar = ZQGameUtil::GetComponentInScene<ZQ_FightTopTargetBar>();
    m_hasCondition = run.LevelCfg().lc_Real != Enum_CF2_1_lc::None;
    BindNodeAndEvent(*this, GetNode());

    // The very first levels begin at once: they show by themselves what to do.
    constexpr int LastWithout = 4;
    const bool isFirstKitchen = run.Config().WorldId == 1 && run.Config().KitchenId == 1;
    if (isFirstKitchen && run.LevelCfg().lv <= LastWithout)
        StartWithOutAnimation();
    else
        OnUpdateUI();
}

Task<> ZQ_FightTargetBar::StartWithOutAnimation()
{
    constexpr float FirstLook = 0.2f;
    GetNode().SetActive(false);
    if (m_topBar)
        for (const auto& [sign, icon] : m_icons)
            if (sign != Sign::Condition || m_hasCondition) m_topBar->Reveal(sign);
    co_await Seconds(FirstLook);
    ZQ_FightManager::Instance().OnStart();
    GetNode().Destroy();
}

void ZQ_FightTargetBar::OnUpdateUI()
{
    const ZQ_FightDataManager& run = *ZQ_FightManager::Instance().FightData();
    const ZQ_FightDataManager::Progress& progress = run.GetProgress();
    const bool isTime = run.LevelCfg().m == Enum_CF2_1_m::TimeMode;
    m_ModetText->SetText(std::to_string(isTime ? static_cast<int>(progress.SecondsLeft) : progress.GuestsShown));
    m_TargetText->SetText(std::to_string(progress.Target));
    if (m_topBar)
        for (const auto& [sign, icon] : m_icons) icon->SetSprite(m_topBar->IconOf(sign)->GetSprite());
    m_condition->SetActive(m_hasCondition);
    m_Animator->Play("TargetBar_in", 0);
}

void ZQ_FightTargetBar::Out()
{
    if (m_EnableBtn && !std::exchange(m_AniOut, true)) m_Animator->Play("TargetBar_out", 0);
}

// The last sign to arrive begins the level.
Task<> ZQ_FightTargetBar::PlayIconAnis()
{
    constexpr int OfThree = 160, OfTwo = 80, Last = 140; // milliseconds until the next one follows
    if (m_topBar)
    {
        PlayIconAni(Sign::Mode);
        co_await Delay(m_hasCondition ? OfThree : OfTwo);
        Task<> target = PlayIconAni(Sign::Target);
        if (m_hasCondition)
        {
            co_await Delay(Last);
            co_await PlayIconAni(Sign::Condition);
        }
        co_await target;
    }
    ZQ_FightManager::Instance().OnStart();
    GetNode().Destroy();
}

Task<> ZQ_FightTargetBar::PlayIconAni(Sign sign)
{
    const Node& place = m_topBar->IconOf(sign)->GetNode();
    const Completion<bool> landed;
    auto& flight = m_icons[sign]->GetNode().Add<ZQ_FightInIconAni>();
    flight.SetTarget(place);
    flight.SetCompletedTrigger([landed] { landed.Set(true); });
    co_await landed;
    m_topBar->Reveal(sign);
}
