#include "ui/dialogs/ZQUIDialogManager.h"

#include "engine/base/Log.h"
#include "engine/time/FramePace.h"
#include "framework/core/Singletons.h"
#include "framework/core/ZQDebug.h"
#include "presentation/input/GlobalEventInterrupter.h"

#include <algorithm>
#include <map>
#include <ranges>

namespace
{
// Canvas orders: the mask lies at the current order, the dialog 6 above it, the loading overlay 9 above it.
constexpr int DefaultDialogOrder = 50, OffsetDialog = 10, OffsetDialogOrder = 6, OffsetLoadingOrder = 9;

void RaiseOverlay(Node* overlay, int order)
{
    if (!overlay) return;
    if (Canvas* canvas = overlay->Get<Canvas>()) canvas->SetOrder(order);
    overlay->SetActive(true);
}

Node* PrepareOverlay(Node* overlay)
{
    if (!overlay) return nullptr;
    overlay->SetActive(false);
    ZQUIDialogManager::OnUpdateCanvas(overlay->Get<Canvas>());
    return overlay;
}

void LogStepFailure(const ZQUIDialog& dialog, const char* step, const std::exception& error)
{
    ZQDebug::LogError("[" + ClassName(typeid(dialog)) + "." + step + "]\n" + error.what());
}

// Runs one step of a dialog's life cycle. False when it threw.
bool TryStep(ZQUIDialog& dialog, const char* name, void (ZQUIDialog::*step)())
{
    try
    {
        (dialog.*step)();
        return true;
    }
    catch (const std::exception& error)
    {
        LogStepFailure(dialog, name, error);
        return false;
    }
}

Task<> TryLoadRes(std::shared_ptr<ZQUIDialog> dialog, bool resume)
{
    try
    {
        co_await dialog->OnLoadRes(resume);
    }
    catch (const std::exception& error)
    {
        LogStepFailure(*dialog, "OnLoadRes", error);
    }
}
} // namespace

struct ZQUIDialogManager::State
{
    std::map<std::string, std::vector<Dialog>> CachedDialogs; // by key
    std::vector<Dialog> CurrentNewDialogStack;                // pending: queued, not yet on screen; the oldest first
    std::vector<Dialog> CurrentDialogStack;                   // shown or hidden; the last is the top
    Dialog CurrentDialog;                                     // opened last; it may still be pending
    int DialogID = 0;
    int CurrentOrder = DefaultDialogOrder;
    bool ShowingDialog = false; // a ShowDialog is loading its template
    Task<> pendingStep;
    Task<> maskHide;
    Ref<Node> DialogParent, DialogMaskObject, DialogLoadingObject;
    Ref<Camera> UICamera;
    std::shared_ptr<ZQGameResManager> ResLoader;
};

ZQUIDialogManager::State& ZQUIDialogManager::The() { return Singletons::The<State>(); }

// Re-entrancy guard of ShowDialog. However the opening ends, the overlays go back to where they belong, and a dialog that
// didn't reach the queue is dropped.
struct ZQUIDialogManager::OpeningGuard
{
    OpeningGuard() { The().ShowingDialog = true; }
    ~OpeningGuard()
    {
        State& state = The();
        HideDialogLoading();
        state.ShowingDialog = false;
        if (IsOpen(dialog)) return;
        if (dialog) Retire(dialog);
        if (IsOpen(state.CurrentDialog))
            RaiseOverlay(state.DialogMaskObject, state.CurrentDialog->DialogOrder() - OffsetDialogOrder);
        else
            HideDialogMask();
    }

    Dialog dialog;
};

// ---- opening

Task<ZQUIDialogManager::Dialog> ZQUIDialogManager::Open(Source source, const std::type_info& type, Factory make,
                                                        Step configure, WhenBusy whenBusy)
{
    while (The().ShowingDialog)
    {
        if (whenBusy == WhenBusy::GiveUp)
        {
            ZQDebug::LogWarning(source.key + " isn't shown: another dialog is still loading");
            co_return nullptr;
        }
        co_await NextFrame();
    }
    OpeningGuard opening;
    FramePace::StaySmooth(); // it may open by itself
    const auto parent = [&source] { return source.parentObject ? source.parentObject.Get() : DialogParent(); };
    opening.dialog = Reuse(source.key, type);
    if (!opening.dialog)
    {
        ShowDialogMask();
        ShowDialogLoading();
        const std::shared_ptr<ZQGameResManager> loader = source.loader ? source.loader : The().ResLoader;
        std::shared_ptr<const Template> prefab;
        if (loader) prefab = co_await loader->LoadPrefab(source.asset);
        if (!prefab)
        {
            Log::Error("未加载到弹窗资源：[" + source.key + "]" + source.asset);
            co_return nullptr;
        }
        opening.dialog = make();
        Initialise(*opening.dialog, source.key, &prefab->Instantiate(parent()));
    }
    Queue(opening.dialog, parent(), configure);
    co_return opening.dialog;
}

void ZQUIDialogManager::Initialise(ZQUIDialog& dialog, const std::string& key, Node* node)
{
    dialog.m_Key = key;
    dialog.m_id = ++The().DialogID;
    dialog.Init(node);
}

void ZQUIDialogManager::Queue(const Dialog& dialog, Node* parent, const Step& configure)
{
    State& state = The();
    if (dialog->IsDestory() || IsOpen(dialog)) return;
    // A kept dialog starts afresh, in whatever state it was dropped.
    if (state.CachedDialogs.contains(dialog->Key())) std::erase(state.CachedDialogs[dialog->Key()], dialog);
    dialog->m_DialogState = ZQUIDialogState::Init;
    dialog->m_Onclosed = nullptr;

    OnUpdateCanvas(dialog->GetCanvas());
    configure(*dialog);
    dialog->OnStart();
    if (dialog->IsDestory() || dialog->IsClosing()) return; // it has closed itself
    dialog->OnQueued();

    if (const Dialog previous = std::exchange(state.CurrentDialog, nullptr))
        Cover(previous, dialog->OptionsShow);
    else
        RaiseOrderAboveOpenDialogs();
    state.CurrentOrder = std::max(state.CurrentOrder, DefaultDialogOrder);
    ShowDialogMask();
    dialog->SetDialogOrder(state.CurrentOrder + OffsetDialogOrder);
    if (parent && dialog->GetNode()) dialog->GetNode()->SetParent(parent);
    state.CurrentNewDialogStack.push_back(dialog);
    state.CurrentDialog = dialog;
    state.CurrentOrder += OffsetDialog;
}

// A dialog that is hidden or closed gives its sorting order to the new one.
void ZQUIDialogManager::Cover(const Dialog& previous, ZQUIDialogOptionsShow how)
{
    if (how == ZQUIDialogOptionsShow::Default) return;
    if (IsOpen(previous) && !previous->IsClosing()) // hiding would cancel a close that is under way
    {
        if (how == ZQUIDialogOptionsShow::ClosePrevious)
            previous->OnClose();
        else
        {
            previous->OnHide();
            InputBlock::ReleaseAll(); // or its flow could lock the new dialog, which it waits for
        }
    }
    The().CurrentOrder = previous->DialogOrder() - OffsetDialogOrder;
}

// Dialogs can be open while none is current: those that OnCloseAllDialog has spared.
void ZQUIDialogManager::RaiseOrderAboveOpenDialogs()
{
    State& state = The();
    for (const auto* dialogs : {&state.CurrentDialogStack, &state.CurrentNewDialogStack})
        for (const Dialog& open : *dialogs)
            state.CurrentOrder = std::max(state.CurrentOrder, open->DialogOrder() - OffsetDialogOrder + OffsetDialog);
}

// ---- the cache

void ZQUIDialogManager::AddCachedDialog(const Dialog& dialog)
{
    if (dialog->DestoryOnClose()) return;
    std::vector<Dialog>& cached = The().CachedDialogs[dialog->Key()];
    if (std::ranges::count(cached, dialog) == 0) cached.push_back(dialog);
}

ZQUIDialogManager::Dialog ZQUIDialogManager::TakeCached(const std::string& key, const std::type_info& type)
{
    const auto found = The().CachedDialogs.find(key);
    if (found == The().CachedDialogs.end()) return nullptr;
    std::vector<Dialog>& cached = found->second;
    std::erase_if(cached, [](const Dialog& dialog) { return !dialog->GetNode(); }); // gone with their scene
    if (cached.empty()) return nullptr;
    const Dialog dialog = cached.back();
    if (const ZQUIDialog& last = *dialog; typeid(last) != type) return nullptr;
    cached.pop_back();
    return dialog;
}

ZQUIDialogManager::Dialog ZQUIDialogManager::Reuse(const std::string& key, const std::type_info& type)
{
    const Dialog dialog = TakeCached(key, type);
    if (dialog) Initialise(*dialog, key, nullptr);
    return dialog;
}

void ZQUIDialogManager::CacheOn(Node& node, const std::string& key, Factory make)
{
    if (The().CachedDialogs.contains(key)) return;
    const Dialog dialog = make();
    Initialise(*dialog, key, &node);
    AddCachedDialog(dialog);
}

Task<> ZQUIDialogManager::Preload(std::string key, std::string asset, Factory make)
{
    const std::shared_ptr<ZQGameResManager> loader = The().ResLoader;
    if (!loader || The().CachedDialogs.contains(key)) co_return;
    const std::shared_ptr<const Template> prefab = co_await loader->LoadPrefab(asset);
    if (!prefab || The().CachedDialogs.contains(key)) co_return;
    const Dialog dialog = make();
    Initialise(*dialog, key, &prefab->Instantiate(DialogParent()));
    Retire(dialog); // caches it, or frees the node if its class isn't kept
}

// ---- appearing, one at a time

void ZQUIDialogManager::OnUpdate(float seconds)
{
    State& state = The();
    if (state.pendingStep.IsOver() && !state.CurrentNewDialogStack.empty()) state.pendingStep = CheckNewDialogStack();
    // By index: an update may close dialogs, and copying the stack would allocate in every frame.
    for (std::size_t i = 0; i < state.CurrentDialogStack.size();)
    {
        const Dialog dialog = state.CurrentDialogStack[i];
        dialog->OnUpdate(seconds);
        if (i < state.CurrentDialogStack.size() && state.CurrentDialogStack[i] == dialog) i++;
    }
}

// The dialog stays in the pending queue while it loads, so that closing it meanwhile takes it out.
Task<> ZQUIDialogManager::CheckNewDialogStack()
{
    State& state = The();
    const Dialog dialog = state.CurrentNewDialogStack.front();
    if (dialog->IsDestory()) co_return OnCloseDialog(dialog);
    if (!co_await LoadResources(dialog, /*resume=*/false)) co_return;
    std::erase(state.CurrentNewDialogStack, dialog);
    state.CurrentDialogStack.push_back(dialog);
    if (dialog->State() != ZQUIDialogState::OnHide) Reveal(dialog); // else a newer one has covered it meanwhile
}

// False when the dialog was closed meanwhile. It polls, because awaiting a task that gets ended would end this one too,
// and the dialog would never appear.
Task<bool> ZQUIDialogManager::LoadResources(Dialog dialog, bool resume)
{
    const LoadingGuard overlay;
    const auto isWanted = [&dialog, id = dialog->Id()] {
        return IsOpen(dialog) && dialog->Id() == id && !dialog->IsDestory();
    };
    const Task<> loading = TryLoadRes(dialog, resume);
    while (!loading.IsOver() && isWanted()) co_await NextFrame();
    co_return isWanted();
}

// A dialog that can't get on screen is closed, or the player would be stuck behind its mask.
void ZQUIDialogManager::Reveal(const Dialog& dialog)
{
    const bool isShown = TryStep(*dialog, "OnShow", &ZQUIDialog::OnShow) || dialog->IsShown();
    if ((isShown && dialog->GetNode()) || !IsOpen(dialog)) return;
    TryStep(*dialog, "OnClosed", &ZQUIDialog::OnClosed);
    if (IsOpen(dialog)) OnCloseDialog(dialog);
}

void ZQUIDialogManager::MakeCurrent(const Dialog& dialog)
{
    State& state = The();
    state.CurrentOrder = std::max(dialog->DialogOrder() - OffsetDialogOrder, DefaultDialogOrder);
    if (dialog->ShowMask()) ShowDialogMask();
    state.CurrentDialog = dialog;
    state.CurrentOrder += OffsetDialog;
}

Task<> ZQUIDialogManager::BringBack(Dialog dialog)
{
    MakeCurrent(dialog); // before it loads, so that a dialog that opens meanwhile finds what to hide
    const int timesHidden = dialog->m_timesHidden;
    if (!co_await LoadResources(dialog, /*resume=*/true)) co_return;
    // The state is OnHide in any case: only the count tells that a newer dialog has covered this one.
    if (dialog->m_timesHidden != timesHidden || dialog->IsClosing()) co_return;
    TryStep(*dialog, "OnVisiable", &ZQUIDialog::OnVisiable);
    if (IsOpen(dialog)) Reveal(dialog);
}

// ---- closing

Task<> ZQUIDialogManager::UntilClosed(std::shared_ptr<const ZQUIDialog> dialog)
{
    while (dialog && dialog->GetNode()) co_await NextFrame();
}

// Takes a dialog off both lists, and destroys or caches it.
void ZQUIDialogManager::Retire(const Dialog& dialog)
{
    std::erase(The().CurrentNewDialogStack, dialog);
    std::erase(The().CurrentDialogStack, dialog);
    dialog->OnRemoved();
    dialog->SetActive(false);
    if (!dialog->DestoryOnClose())
        AddCachedDialog(dialog);
    else if (!dialog->IsDestory())
        dialog->OnDestory();
}

void ZQUIDialogManager::OnCloseDialog(const Dialog& dialog)
{
    if (dialog == The().CurrentDialog) return OnCloseCurrentDialog();
    const bool wasOpen = IsOpen(dialog);
    Retire(dialog);
    if (wasOpen) ResetIfNoneOpen();
}

void ZQUIDialogManager::OnCloseCurrentDialog()
{
    State& state = The();
    const Dialog dialog = std::exchange(state.CurrentDialog, nullptr);
    if (!dialog) return;
    const auto place = std::ranges::find(state.CurrentDialogStack, dialog);
    const bool hasBelow = place != state.CurrentDialogStack.end() && place != state.CurrentDialogStack.begin();
    const Dialog below = hasBelow ? *(place - 1) : nullptr;
    Retire(dialog);

    switch (dialog->OptionsClose)
    {
    case ZQUIDialogOptionsClose::CloseAll: return OnCloseAllDialog();
    case ZQUIDialogOptionsClose::CloseOnlyThis:
        if (IsAnyDialogShow()) return;
        break;
    case ZQUIDialogOptionsClose::ClosePrevious:
        if (below) below->OnClose();
        break;
    case ZQUIDialogOptionsClose::RestorePrevious: break;
    }
    RestoreTop();
}

// The newest dialog that is left becomes the current one.
void ZQUIDialogManager::RestoreTop()
{
    State& state = The();
    if (!state.CurrentNewDialogStack.empty())
    {
        const Dialog pending = state.CurrentNewDialogStack.back();
        pending->m_DialogState = ZQUIDialogState::Init; // no longer covered
        return MakeCurrent(pending);
    }
    for (const Dialog& dialog : std::views::reverse(state.CurrentDialogStack))
    {
        if (dialog->IsClosing()) continue;
        BringBack(dialog);
        return;
    }
    ResetIfNoneOpen();
}

void ZQUIDialogManager::ResetIfNoneOpen()
{
    State& state = The();
    if (IsAnyDialogShow() || !state.CurrentNewDialogStack.empty()) return;
    state.CurrentDialog = nullptr;
    state.CurrentOrder = DefaultDialogOrder;
    HideDialogMask();
}

void ZQUIDialogManager::OnCloseAllDialog()
{
    State& state = The();
    state.CurrentDialog = nullptr;
    for (const Dialog& dialog : std::exchange(state.CurrentDialogStack, {})) Retire(dialog);
    // With no current dialog, nothing would ever bring back one that was covered while pending. So all of them appear,
    // each above the one before.
    int lowestFreeOrder = 0;
    for (const Dialog& pending : state.CurrentNewDialogStack)
    {
        pending->m_DialogState = ZQUIDialogState::Init;
        pending->SetDialogOrder(std::max(pending->DialogOrder(), lowestFreeOrder));
        lowestFreeOrder = pending->DialogOrder() + OffsetDialog;
    }
    HideDialogLoading();
    HideDialogMask();
    state.CurrentOrder = DefaultDialogOrder;
}

void ZQUIDialogManager::OnDestoryDialog(const Dialog& dialog)
{
    if (std::erase(The().CurrentDialogStack, dialog) == 0) return;
    dialog->OnRemoved(); // it may have destroyed only its node
    ResetIfNoneOpen();
}

// ---- finding

ZQUIDialogManager::Dialog ZQUIDialogManager::FindOpen(const std::type_info& type)
{
    const ZQUIDialog* current = The().CurrentDialog.get();
    return current && typeid(*current) == type ? The().CurrentDialog : FindShown(type);
}

ZQUIDialogManager::Dialog ZQUIDialogManager::FindShown(const std::type_info& type)
{
    for (const Dialog& dialog : std::views::reverse(The().CurrentDialogStack))
        if (const ZQUIDialog& shown = *dialog; typeid(shown) == type) return dialog;
    return nullptr;
}

bool ZQUIDialogManager::IsOpen(const Dialog& dialog)
{
    const State& state = The();
    return std::ranges::count(state.CurrentNewDialogStack, dialog) > 0 ||
           std::ranges::count(state.CurrentDialogStack, dialog) > 0;
}

bool ZQUIDialogManager::IsAnyDialogShow() { return !The().CurrentDialogStack.empty(); }
bool ZQUIDialogManager::IsIdle()
{
    return !IsAnyDialogShow() && The().CurrentNewDialogStack.empty() && !The().ShowingDialog;
}
int ZQUIDialogManager::CurrentDialogOrder() { return The().CurrentOrder; }
Node* ZQUIDialogManager::DialogParent() { return The().DialogParent; }

// ---- overlays

void ZQUIDialogManager::ShowDialogMask()
{
    State& state = The();
    state.maskHide.End();
    RaiseOverlay(state.DialogMaskObject, state.CurrentOrder);
}

static Task<> HideLater(Node& mask)
{
    co_await Delay(200);
    mask.SetActive(false);
}

// A dialog that opens meanwhile keeps it up.
void ZQUIDialogManager::HideDialogMask()
{
    State& state = The();
    if (state.DialogMaskObject && state.maskHide.IsOver()) state.maskHide = HideLater(*state.DialogMaskObject);
}

void ZQUIDialogManager::SetMaskVisibility(bool visible)
{
    Node* mask = The().DialogMaskObject;
    if (!mask) return;
    if (!visible) return mask->SetActive(false);
    if (!mask->IsActiveSelf()) ShowDialogMask();
}

void ZQUIDialogManager::ShowDialogLoading()
{
    RaiseOverlay(The().DialogLoadingObject, The().CurrentOrder + OffsetLoadingOrder);
}

void ZQUIDialogManager::HideDialogLoading()
{
    if (Node* loading = The().DialogLoadingObject) loading->SetActive(false);
}

// ---- for the UI root

void ZQUIDialogManager::SetDialogMaskObject(Node* node) { The().DialogMaskObject = PrepareOverlay(node); }
void ZQUIDialogManager::SetDialogLoadingObject(Node* node) { The().DialogLoadingObject = PrepareOverlay(node); }
void ZQUIDialogManager::SetDialogParent(Node* node) { The().DialogParent = node; }
void ZQUIDialogManager::SetUICamera(Camera* camera) { The().UICamera = camera; }
void ZQUIDialogManager::SetGameResManager(std::shared_ptr<ZQGameResManager> loader)
{
    The().ResLoader = std::move(loader);
}

void ZQUIDialogManager::OnUpdateCanvas(Canvas* canvas)
{
    if (canvas) canvas->SetCamera(The().UICamera);
}
