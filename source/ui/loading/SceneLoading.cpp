/*
 * Covers the view with a single loading screen while a level or a map loads, and takes it away
 * again. ShowAsync and HideAsync serve levels; StartLoading and Hide serve maps, and add the final
 * run of the bar, an animation and an event. Both pairs share Cover and Leave. An engaged m_keyOff
 * means that the screen is shown, m_isHiding that it is on its way out, and m_covered lets a hide
 * wait until the cover is complete. The bar runs on its own in Update.
 */
#include "ui/loading/SceneLoading.h"

#include "engine/animation/Animator.h"
#include "engine/assets/Assets.h"
#include "engine/base/Random.h"
#include "engine/scene/Template.h"
#include "engine/time/Clock.h"
#include "framework/core/Guarded.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/scene/ZQGameUtil.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "ui/language/ZQLanguageManager.h"

void SceneLoading::Describe(Description<SceneLoading>& is)
{
    is.Field("tips", &SceneLoading::m_TipsLanguageIdList);
    is.Field("extras", &SceneLoading::m_LoadComponents);
}
REGISTER_COMPONENT(SceneLoading);

void SceneLoading::Bind(Binder& b)
{
    b.Node("page", m_page);
    b.Node("page/backgrounds", m_Backgrounds);
    b.Node("page/progress", m_progress);
    b.Node("page/progress/ProgressBar/bar/text", m_TextProgress);
    b.Node("page/progress/ProgressBar/bar", m_ProgressImage);
    b.Node("page/progress/tips", m_tips);
    b.Node("page/progress/tips/Text", m_TipsText);
    b.Node("page/progress/ProgressBar/bar/circle", m_ProgressCircle);
    b.Node("page/progress/ProgressBar/bar/circles", m_ProgressCircleParent);
    b.Node("retry", m_retry);
    b.Animation("", "hide");
}

void SceneLoading::Created() { BindNodeAndEvent(*this, GetNode()); }

SceneLoading* SceneLoading::Instance()
{
    constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/SceneLoading.prefab";
    // The screen stays inactive between loads and is used again, so the search has to take in all
    // nodes.
    if (auto* existing = ZQGameUtil::GetComponentInScene<SceneLoading>(Node::Which::All)) return existing;
    const auto prefab = Assets::LoadTemplate(Prefab);
    if (!prefab) return nullptr;
    Node& node = prefab->Instantiate();
    node.SurviveSceneChange();
    node.SetActive(false);
    return node.Get<SceneLoading>();
}

bool SceneLoading::IsShown()
{
    const auto* screen = ZQGameUtil::GetComponentInScene<SceneLoading>(Node::Which::All);
    // The node outlives each load, so finding it isn't enough.
    return screen && screen->m_keyOff;
}

// ---- around the start of a level

Task<> SceneLoading::ShowAsync()
{
    if (SceneLoading* screen = Instance())
        co_await screen->Cover(/*millisecondsBefore=*/10, /*millisecondsToCover=*/500);
}

Task<> SceneLoading::HideAsync(Action<> reveal)
{
    // `reveal` runs in either case, even without a screen or while another hide is under way,
    // because the caller's new view depends on it.
    SceneLoading* screen = Instance();
    if (screen && screen->m_keyOff && !screen->m_isHiding)
        co_await screen->Reveal(reveal);
    else
        Guarded(reveal);
}

Task<> SceneLoading::Reveal(Action<> reveal)
{
    constexpr int AMoment = 10;
    // Set before the first wait, so that a second hide finds it and doesn't take the screen down
    // twice.
    m_isHiding = true;
    co_await m_covered;
    m_fewPictures.reset();
    // Runs while the page still covers everything, so the change happens out of sight.
    Guarded(reveal);
    co_await Delay(AMoment);
    Leave();
}

// ---- around a switch to a map

Task<> SceneLoading::StartLoading()
{
    ZQInputController::ClearBackSpaceListener();
    if (SceneLoading* screen = Instance())
        co_await screen->Cover(/*millisecondsBefore=*/100, /*millisecondsToCover=*/100);
    // Called even when there is no screen, but otherwise only once the view is covered.
    onStartLoading();
}

Task<> SceneLoading::Hide()
{
    SceneLoading* screen = Instance();
    if (screen && screen->m_keyOff && !screen->m_isHiding) co_await screen->Finish();
    // Sent whether or not there was a screen to take away, so listeners can count on it.
    ZQEventDispatcher::DoEventAction(GameEvents::MainSceneLoadingRemoved);
}

Task<> SceneLoading::Finish()
{
    constexpr int BarRuns = 500, PageRises = 500;
    m_isHiding = true;
    co_await m_covered;
    // Otherwise a load of under half a second could still switch the extras on while the screen is
    // leaving.
    m_longWait.End();
    SetTargetProgress(1);
    co_await Delay(BarRuns);
    SetLoadComponentsActive(false);
    m_fewPictures.reset();
    GetNode().Get<Animator>()->Play("hide");
    co_await Delay(PageRises);
    Leave();
}

Task<bool> SceneLoading::OfferRetry()
{
    SceneLoading* screen = Instance();
    if (!screen) co_return false;
    // If the screen is already up, this only waits until it covers. False tells the caller that
    // nobody could be asked.
    co_await ShowAsync();
    co_await screen->m_retry->Ask(screen->m_progress);
    co_return true;
}

// ---- coming and going

Task<> SceneLoading::Cover(int millisecondsBefore, int millisecondsToCover)
{
    // A hide under way must finish first, or its Leave would take down the screen that is being
    // shown here.
    constexpr float UntilItCovers = 1, ThenHold = 0.1f;
    while (m_isHiding) co_await NextFrame();
    if (m_keyOff)
    {
        // A second caller joins the cover in progress, and doesn't restart the bar.
        co_await m_covered;
        co_return;
    }
    m_keyOff.emplace();
    // A fresh one, because the last load's is already set and would let a hide through at once.
    m_covered = {};
    GetNode().SetActive(true); // already takes the touches
    // Holds the bar at zero while the cover comes up; once it is complete, the shorter hold
    // replaces what is left.
    mStartLoadingTick = UntilItCovers;
    SetTargetProgress(0);
    // Update only ever moves the bar forward, so going back to zero needs a direct call.
    SetProgress(0);
    m_longWait = OnShowProgressBar();
    co_await Delay(millisecondsBefore);

    RandomBackground();
    RandomTip();
    m_page->SetActive(true);
    EmitCircles();
    onShow();
    co_await Delay(millisecondsToCover);
    mStartLoadingTick = ThenHold;
    InputBlock::ReleaseAll(); // the old view's guards must not lock the new one
    m_fewPictures.emplace();
    // Comes last, since it releases the hides and the callers that wait for a finished cover.
    m_covered.Set(true);
}

void SceneLoading::Leave()
{
    // There is no wait in here, so a Cover held up by m_isHiding goes on only when everything is
    // reset.
    m_isHiding = false;
    m_keyOff.reset();
    m_page->SetActive(false);
    GetNode().SetActive(false);
}

// ---- what it shows

// Loads that follow each other closely keep the same background.
void SceneLoading::RandomBackground()
{
    constexpr double KeepSeconds = 10;
    if (Clock::Now() < m_NextRandomBackgroundTime) return;
    m_NextRandomBackgroundTime = Clock::Now() + KeepSeconds;
    // Without backgrounds the loop below doesn't run, and the pointer isn't read.
    Node* const* chosen = Random::visuals.Item(m_Backgrounds->Children());
    for (Node* background : m_Backgrounds->Children()) background->SetActive(background == *chosen);
}

void SceneLoading::RandomTip()
{
    const int* id = Random::visuals.Item(m_TipsLanguageIdList);
    const std::string tip = id ? ZQLanguageManager::Instance().GetLanString(*id) : "";
    // An empty list and an empty text both hide the whole tip, not just its words.
    m_tips->SetActive(!tip.empty());
    m_TipsText->SetText(tip);
}

Routine SceneLoading::OnShowProgressBar()
{
    constexpr int AWhile = 500;
    SetLoadComponentsActive(false);
    // The extras appear only when a load takes longer than this.
    co_await Delay(AWhile);
    SetLoadComponentsActive(true);
}

void SceneLoading::SetLoadComponentsActive(bool active)
{
    for (Node* part : m_LoadComponents)
        if (part) part->SetActive(active);
}

Routine SceneLoading::EmitCircles()
{
    constexpr float Interval = 0.7f;
    constexpr std::size_t MostAtOnce = 7; // so each lives about five seconds
    // Clears the circles left over from the last load.
    m_ProgressCircleParent->DestroyChildren();
    for (;; co_await Seconds(Interval))
    {
        const std::vector<Node*>& circles = m_ProgressCircleParent->Children();
        if (circles.size() == MostAtOnce) circles.front()->Destroy();
        m_ProgressCircle->Copy(m_ProgressCircleParent).SetActive(true);
    }
}

// The bar knows nothing of the real progress: it creeps on by itself, and runs when the screen is about to go.
void SceneLoading::Update()
{
    constexpr float CreepPerSecond = 0.1f, CatchUpPerSecond = 2, MinStep = 0.01f;
    const float seconds = Clock::Delta();
    if (mStartLoadingTick > 0)
    {
        mStartLoadingTick -= seconds;
        return;
    }
    m_targetPercent = std::min(1.0f, m_targetPercent + seconds * CreepPerSecond);
    // With a gap of 0.5 and a frame of 0.02 seconds the step is 0.5 × 0.02 × 2 = 0.02. MinStep
    // closes small gaps, which would otherwise shrink without end, and the limit below prevents
    // overshooting.
    const float step = std::max(MinStep, (m_targetPercent - m_Percent) * seconds * CatchUpPerSecond);
    if (m_Percent < m_targetPercent) SetProgress(std::min(m_targetPercent, m_Percent + step));
}

void SceneLoading::SetProgress(float part)
{
    m_Percent = part;
    // Cut off, not rounded: 0.999 still reads 99%.
    m_TextProgress->SetText(std::to_string(static_cast<int>(part * 100)) + "%");
    m_ProgressImage->SetPercent(part * 100);
}
