/*
 * Keeps one wait overlay on screen, driven by direct Show and Remove calls or by WaitOverlay
 * guards. They share OverlayState, which is separate from the overlay's node and so holds the
 * template and remembers a Remove that comes during loading. A guard enters the list in
 * StartAgain, and leaves it in its destructor or when Update finds that its time is up. After each
 * such change FollowGuards shows the newest guard's message, or removes the overlay when none is
 * left.
 */
#include "ui/tips/OperationLoading.h"

#include "engine/time/Clock.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/Singletons.h"
#include "framework/core/ZQDebug.h"
#include "presentation/input/ZQInputController.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/language/ZQUILangText.h"
#include "ui/tips/WaitOverlay.h"

REGISTER_COMPONENT(OperationLoading);
PLUG_IN(OperationLoading) { ZQInputController::isEscapeBlocked.Add("OperationLoading", OperationLoading::IsShown); }

namespace
{
constexpr const char* OverlayTemplate = "Assets/Duviriz/UI_Pub/Prefab/operation_loading.prefab";

struct OverlayState
{
    Ref<OperationLoading> instance;
    std::shared_ptr<const Template> LoadingPrefab;
    bool IsResourceLoading = false;
    bool NeedRemove = false;                // Remove was called after the last accepted Show
    std::string message;                    // for the overlay whose template is loading
    int m_TimeOutDuration = 0;              // seconds; 0: none
    int m_WaitTime = 0;                     // whole seconds counted so far
    float m_Tick = 0;                       // towards the next one
    std::vector<const WaitOverlay*> guards; // the newest last
};
OverlayState& Overlay() { return Singletons::The<OverlayState>(); }
} // namespace

OperationLoading* OperationLoading::OperationLoadingInstance() { return Overlay().instance; }
bool OperationLoading::IsShown() { return Overlay().instance && Overlay().instance->GetNode().IsActive(); }

Task<> OperationLoading::Show(int messageId, int timeoutSeconds)
{
    return Show(messageId > 0 ? ZQLanguageManager::Instance().GetLanString(messageId) : "", timeoutSeconds);
}

Task<> OperationLoading::Show(std::string message, int timeoutSeconds)
{
    OverlayState& state = Overlay();
    if (state.IsResourceLoading) co_return; // the first request holds while the template loads
    state.NeedRemove = false;
    state.message = std::move(message);
    state.m_TimeOutDuration = timeoutSeconds;
    state.m_WaitTime = 0;
    // An overlay that is already there is reused: it gets the new message, and its count of
    // seconds has just gone back to 0.
    if (state.instance) co_return state.instance->SetMessage(state.message);

    if (state.LoadingPrefab)
        ZQDebug::LogWarning("Instantiate LoadingPrefab");
    else
    {
        state.IsResourceLoading = true;
        state.LoadingPrefab = co_await ZQAsyncLoader::LoadAssetAsync<Template>(OverlayTemplate);
        // Cleared after a failed load too, so the next Show tries again.
        state.IsResourceLoading = false;
    }
    if (!state.LoadingPrefab) co_return ZQDebug::LogError(std::string("资源加载失败=====>") + OverlayTemplate);
    // Remove came during the load, when there was no node to destroy. The template is kept, so the
    // next Show needs no load.
    if (state.NeedRemove) co_return;
    state.instance = &state.LoadingPrefab->Instantiate().GetOrAdd<OperationLoading>();
    state.instance->SetMessage(state.message);
}

void OperationLoading::Remove()
{
    OverlayState& state = Overlay();
    state.NeedRemove = true;
    state.m_TimeOutDuration = state.m_WaitTime = 0;
    if (state.instance) state.instance->GetNode().Destroy();
}

void OperationLoading::SetMessage(std::string message)
{
    m_message = std::move(message);
    Node* box = GetNode().Find("loading_ani/content");
    if (!box) return;
    box->SetActive(!m_message.empty());
    if (Node* text = box->Find("Text")) text->GetOrAdd<ZQUILangText>().SetText(m_message);
}

// The newest guard decides the message, so when it ends, that of the guard before it comes back.
void OperationLoading::FollowGuards()
{
    const std::vector<const WaitOverlay*>& guards = Overlay().guards;
    if (guards.empty()) return Remove();
    // No time-out is passed, because Update ends each guard by its own m_end.
    Show(guards.back()->m_messageId);
}

void OperationLoading::Update()
{
    OverlayState& state = Overlay();
    const auto isOver = [](const WaitOverlay* guard) { return guard->m_end <= Clock::Now(); };
    // Returns at once, as FollowGuards may have destroyed this very node.
    if (std::erase_if(state.guards, isOver)) return FollowGuards();
    if (state.m_TimeOutDuration == 0) return;
    // The excess over a second is dropped: counting from 0 with frames of 0.3, the fourth brings
    // 1.2, which counts as one second, and the tick restarts at 0.
    if ((state.m_Tick += Clock::Delta()) > 1)
    {
        state.m_WaitTime++;
        state.m_Tick = 0;
    }
    if (state.m_WaitTime >= state.m_TimeOutDuration) Remove();
}

WaitOverlay::WaitOverlay(std::chrono::seconds longest, int messageId) : m_messageId(messageId), m_longest(longest)
{
    StartAgain();
}

WaitOverlay::~WaitOverlay()
{
    // Leaves the overlay alone if Update has already dropped this guard. Otherwise the list would
    // keep a pointer to a destroyed object.
    if (std::erase(Overlay().guards, this)) OperationLoading::FollowGuards();
}

void WaitOverlay::StartAgain()
{
    // The end moves for a listed guard too: with 30 seconds, a start at 100 gives 130, and another
    // at 110 gives 140.
    m_end = Clock::Now() + static_cast<double>(m_longest.count());
    std::vector<const WaitOverlay*>& guards = Overlay().guards;
    // A listed guard keeps its place in the order. One whose time had run out is added again as
    // the newest, and the overlay shows its message.
    if (std::ranges::count(guards, this)) return;
    guards.push_back(this);
    OperationLoading::FollowGuards();
}
