#include "ui/loading/SceneLoading.h"

#include "engine/assets/Assets.h"
#include "engine/base/Random.h"
#include "engine/scene/Template.h"
#include "engine/time/Clock.h"
#include "framework/core/ZQDebug.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "framework/scene/ZQGameUtil.h"
#include "presentation/input/GlobalEventInterrupter.h"

void SceneLoading::Describe(Description<SceneLoading>& is) { is.Field("tips", &SceneLoading::m_TipsLanguageIdList); }
REGISTER_COMPONENT(SceneLoading);

void SceneLoading::Bind(Binder& b)
{
    b.Node("backgrounds", m_Backgrounds);
    b.Node("ProgressBar/text", m_TextProgress);
    b.Node("ProgressBar/bar", m_ProgressImage);
    b.Node("tips/Text", m_TipsText);
    b.Animation("", "show");
    b.Animation("", "hide");
}

void SceneLoading::Created() { BindNodeAndEvent(*this, GetNode()); }

SceneLoading* SceneLoading::Instance()
{
    constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/SceneLoading.prefab";
    if (auto* existing = ZQGameUtil::GetComponentInScene<SceneLoading>(Node::Which::All)) return existing;
    const auto prefab = Assets::LoadTemplate(Prefab);
    if (!prefab) return nullptr;
    Node& node = prefab->Instantiate();
    node.SurviveSceneChange();
    node.SetActive(false);
    return node.Get<SceneLoading>();
}

Task<> SceneLoading::Show()
{
    if (SceneLoading* screen = Instance()) co_await screen->ShowAsync();
}

static void TryReveal(const Action<>& reveal)
{
    try
    {
        reveal();
    }
    catch (const std::exception& error)
    {
        ZQDebug::LogError(error.what());
    }
}

Task<> SceneLoading::Hide(Action<> reveal)
{
    if (SceneLoading* screen = Instance())
        co_await screen->HideAsync(reveal);
    else
        TryReveal(reveal);
}

Task<> SceneLoading::ShowAsync()
{
    while (m_isHiding) co_await NextFrame();
    if (m_keyOff) co_return;
    m_keyOff.emplace();
    RandomBackground();
    if (const int* tip = Random::visuals.Item(m_TipsLanguageIdList)) m_TipsText->OnSetLanCfgId(*tip);
    m_targetPercent = 0;
    SetProgress(0);
    onShow();
    co_await ZQAnimatorExt::PlayAsync(*GetNode().Get<Animator>(), "show");
    InputBlock::ReleaseAll(); // the old view's guards must not lock the new one
}

Task<> SceneLoading::HideAsync(Action<> reveal)
{
    if (!m_keyOff || std::exchange(m_isHiding, true)) co_return TryReveal(reveal);
    m_targetPercent = 1;
    SetProgress(1);
    co_await Delay(150); // long enough to be seen full
    TryReveal(reveal);
    co_await ZQAnimatorExt::PlayAsync(*GetNode().Get<Animator>(), "hide");
    m_isHiding = false;
    m_keyOff.reset();
    GetNode().SetActive(false);
    ZQEventDispatcher::DoEventAction(GameEvents::MainSceneLoadingRemoved);
}

// Loads that follow each other closely keep the same background.
void SceneLoading::RandomBackground()
{
    if (Clock::Now() < m_NextRandomBackgroundTime) return;
    m_NextRandomBackgroundTime = Clock::Now() + 10;
    Node* const* chosen = Random::visuals.Item(m_Backgrounds->Children());
    for (Node* background : m_Backgrounds->Children()) background->SetActive(background == *chosen);
}

void SceneLoading::Update()
{
    constexpr float CreepPerSecond = 0.1f, CatchUpPerSecond = 2, MinStep = 0.01f;
    m_targetPercent = std::min(1.0f, m_targetPercent + Clock::Delta() * CreepPerSecond);
    const float step = std::max(MinStep, (m_targetPercent - m_Percent) * Clock::Delta() * CatchUpPerSecond);
    if (m_Percent < m_targetPercent) SetProgress(std::min(m_targetPercent, m_Percent + step));
}

void SceneLoading::SetProgress(float part)
{
    m_Percent = part;
    m_TextProgress->SetText(std::to_string(static_cast<int>(part * 100)) + "%");
    m_ProgressImage->SetPercent(part * 100);
}
