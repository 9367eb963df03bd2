#include "ui/dialogs/ZQUIDialogManager.h"

#include "engine/scene/ComponentClass.h"
#include "engine/time/Clock.h"
#include "framework/core/Singletons.h"
#include "framework/core/ZQDebug.h"

namespace
{
// Canvas orders: the mask lies at the current order, the dialog 6 above it, the loading overlay 9 above it.
constexpr int DefaultDialogOrder = 50, OffsetDialog = 10, OffsetDialogOrder = 6, OffsetLoadingOrder = 9;
} // namespace

struct ZQUIDialogManager::State
{
    std::map<std::string, std::vector<Dialog>> cached;
    std::deque<Dialog> pending; // made, not yet seen; the oldest appears first
    std::vector<Dialog> shown;  // the last is the top
    Dialog current;             // opened last; it may still be pending
    int lastId = 0;
    int order = DefaultDialogOrder;
    bool isMaking = false;
    Task<> appearing; // of the one whose turn it is
    bool lowersMask = false;
    Ref<Node> parent, mask, loading;
    Ref<Camera> camera;
    std::shared_ptr<ZQGameResManager> loader;
};

ZQUIDialogManager::State& ZQUIDialogManager::The() { return Singletons::The<State>(); }

// While a dialog is being made: no second one, and the screen waits behind mask and loading overlay. However it ends, the
// player gets the screen back.
struct ZQUIDialogManager::Making
{
    Making() { The().isMaking = true; }
    ~Making()
    {
        HideDialogLoading();
        The().isMaking = false;
        if (isQueued) return;
        if (!The().current)
            HideDialogMask();
        else if (The().mask)
            Raise(*The().mask, The().current->m_DialogOrder - OffsetDialogOrder);
    }

    bool isQueued = false;
};

// Keeps the loading overlay up while a dialog gets its pictures.
struct ZQUIDialogManager::Loading
{
    Loading() { ShowDialogLoading(); }
    ~Loading() { HideDialogLoading(); }
};

// ---- opening

Task<ZQUIDialogManager::Dialog> ZQUIDialogManager::Open(std::string key, std::string asset,
                                                        std::function<Dialog()> make, Step setData, Step config,
                                                        WhenBusy whenBusy)
{
    while (The().isMaking)
    {
        if (whenBusy == WhenBusy::GiveUp)
        {
            ZQDebug::LogWarning(key + " isn't shown: another dialog is still loading");
            co_return nullptr;
        }
        co_await NextFrame();
    }
    Making making;
    Dialog dialog = TakeCached(key);
    if (!dialog)
    {
        ShowDialogMask();
        ShowDialogLoading();
        dialog = co_await Load(key, asset, std::move(make));
    }
    if (!dialog)
    {
        ZQDebug::LogError("未加载到弹窗资源：[" + key + "]" + asset);
        co_return nullptr;
    }
    setData(*dialog);
    Queue(dialog, config);
    making.isQueued = true;
    co_return dialog;
}

Task<ZQUIDialogManager::Dialog> ZQUIDialogManager::Load(std::string key, std::string asset,
                                                        std::function<Dialog()> make)
{
    const std::shared_ptr<ZQGameResManager> loader = The().loader;
    if (!loader) co_return nullptr;
    const std::shared_ptr<const Template> made = co_await loader->LoadPrefab(asset);
    if (!made) co_return nullptr;
    Dialog dialog = make();
    dialog->m_Key = key;
    dialog->m_id = ++The().lastId;
    dialog->Init(&made->Instantiate(The().parent));
    co_return dialog;
}

Task<> ZQUIDialogManager::Prepare(std::string key, std::string asset, std::function<Dialog()> make)
{
    if (The().cached.contains(key)) co_return;
    const Dialog dialog = co_await Load(key, asset, std::move(make));
    if (dialog) LetGo(dialog);
}

ZQUIDialogManager::Dialog ZQUIDialogManager::TakeCached(const std::string& key)
{
    const auto found = The().cached.find(key);
    if (found == The().cached.end() || found->second.empty()) return nullptr;
    Dialog dialog = std::move(found->second.back());
    found->second.pop_back();
    dialog->m_id = ++The().lastId;
    dialog->Init(nullptr);
    return dialog;
}

void ZQUIDialogManager::Queue(const Dialog& dialog, const Step& config)
{
    State& state = The();
    OnUpdateCanvas(dialog->GetCanvas());
    dialog->OnConfig();
    config(*dialog);
    dialog->OnStart();

    if (const Dialog previous = std::exchange(state.current, nullptr))
    {
        if (dialog->m_OptionsShow != ZQUIDialogOptionsShow::Default)
            state.order = previous->m_DialogOrder - OffsetDialogOrder;
        if (dialog->m_OptionsShow == ZQUIDialogOptionsShow::ClosePrevious) previous->OnClose();
        if (dialog->m_OptionsShow == ZQUIDialogOptionsShow::HidePrevious) previous->OnHide();
    }
    state.order = std::max(state.order, DefaultDialogOrder);
    ShowDialogMask();
    dialog->m_DialogOrder = state.order + OffsetDialogOrder;
    if (state.parent && dialog->GetNode()) dialog->GetNode()->SetParent(state.parent);
    state.pending.push_back(dialog);
    state.current = dialog;
    state.order += OffsetDialog;
}

// ---- appearing, one at a time

void ZQUIDialogManager::OnUpdate(float seconds)
{
    if (The().appearing.IsOver()) The().appearing = CheckNewDialogStack();
    const std::vector<Dialog> shown = The().shown;
    for (const Dialog& dialog : shown) dialog->OnUpdate(seconds);
}

Task<> ZQUIDialogManager::CheckNewDialogStack()
{
    State& state = The();
    if (state.pending.empty()) co_return;
    const Dialog dialog = state.pending.front();
    state.pending.pop_front();
    if (!dialog->IsDestory()) co_await LoadResources(dialog, false);
    if (dialog->IsDestory()) co_return; // closed before anybody saw it
    try
    {
        // Meanwhile another one may have come to lie over it.
        if (dialog->State() != ZQUIDialogState::OnHide) dialog->OnShow();
    }
    catch (const std::exception& error)
    {
        ZQDebug::LogError("[" + dialog->Key() + ".OnShow]\n" + error.what());
    }
    if (dialog->IsDestory()) co_return;
    state.shown.push_back(dialog);
    // And that one may have gone again already.
    if (dialog->State() == ZQUIDialogState::OnHide && !state.current) BringBack(dialog);
}

Task<> ZQUIDialogManager::LoadResources(Dialog dialog, bool resume)
{
    const Loading loading; // also ends when the dialog takes with it what it waits for
    try
    {
        co_await dialog->OnLoadRes(resume);
    }
    catch (const std::exception& error)
    {
        ZQDebug::LogError("[" + dialog->Key() + ".OnLoadRes]\n" + error.what());
    }
}

// ---- closing

void ZQUIDialogManager::LetGo(const Dialog& dialog)
{
    if (dialog->m_DestoryOnClose)
        dialog->OnDestory();
    else
        The().cached[dialog->m_Key].push_back(dialog);
    dialog->SetActive(false);
}

void ZQUIDialogManager::OnCloseDialog(const Dialog& dialog)
{
    if (dialog == The().current) return OnCloseCurrentDialog();
    std::erase(The().shown, dialog);
    LetGo(dialog);
}

void ZQUIDialogManager::OnCloseCurrentDialog()
{
    State& state = The();
    const Dialog dialog = std::exchange(state.current, nullptr);
    if (!dialog) return;
    const auto place = std::find(state.shown.begin(), state.shown.end(), dialog);
    const std::ptrdiff_t index = place == state.shown.end() ? -1 : place - state.shown.begin();
    std::erase(state.shown, dialog);
    LetGo(dialog);

    switch (dialog->m_OptionsClose)
    {
    case ZQUIDialogOptionsClose::CloseAll: OnCloseAllDialog(); break;
    case ZQUIDialogOptionsClose::ClosePrevious:
        if (index >= 1) Dialog(state.shown[static_cast<std::size_t>(index - 1)])->OnClose();
        break;
    case ZQUIDialogOptionsClose::CloseOnlyThis:
        if (!state.shown.empty()) return;
        break;
    case ZQUIDialogOptionsClose::RestorePrevious: break;
    }
    if (!state.shown.empty())
    {
        BringBack(state.shown.back());
        return;
    }
    HideDialogMask();
    state.order = DefaultDialogOrder;
}

Task<> ZQUIDialogManager::BringBack(Dialog dialog)
{
    // Current already while it loads, so that a dialog that opens meanwhile finds what to hide.
    State& state = The();
    state.order = std::max(dialog->m_DialogOrder - OffsetDialogOrder, DefaultDialogOrder);
    if (dialog->m_ShowMask) ShowDialogMask();
    state.current = dialog;
    state.order += OffsetDialog;

    const int timesHidden = dialog->m_timesHidden;
    co_await LoadResources(dialog, true);
    if (dialog->IsDestory() || dialog->m_timesHidden != timesHidden) co_return;
    dialog->OnVisiable();
    dialog->OnShow();
}

void ZQUIDialogManager::OnCloseAllDialog()
{
    The().current = nullptr;
    const std::vector<Dialog> shown = std::exchange(The().shown, {});
    for (const Dialog& dialog : shown)
    {
        dialog->SetActive(false);
        LetGo(dialog);
    }
    HideDialogLoading();
    HideDialogMask();
    The().order = DefaultDialogOrder;
}

// ---- finding

ZQUIDialogManager::Dialog ZQUIDialogManager::FindOpen(const std::type_info& type)
{
    const auto isIt = [&type](const Dialog& dialog) { return dialog && typeid(*dialog) == type; };
    if (isIt(The().current)) return The().current;
    const auto found = std::find_if(The().shown.rbegin(), The().shown.rend(), isIt);
    return found == The().shown.rend() ? nullptr : *found;
}

void ZQUIDialogManager::Remove(const std::type_info& type)
{
    const auto isIt = [&type](const Dialog& dialog) { return typeid(*dialog) == type; };
    const auto found = std::find_if(The().shown.rbegin(), The().shown.rend(), isIt);
    if (found == The().shown.rend()) return;
    const Dialog dialog = *found;
    std::erase(The().shown, dialog);
    LetGo(dialog);
}

bool ZQUIDialogManager::IsAnyDialogShow() { return !The().shown.empty(); }
int ZQUIDialogManager::CurrentDialogOrder() { return The().order; }

// ---- mask and loading overlay

void ZQUIDialogManager::Raise(Node& overlay, int order)
{
    if (Canvas* canvas = overlay.Get<Canvas>()) canvas->SetOrder(order);
    overlay.SetActive(true);
}

void ZQUIDialogManager::ShowDialogMask()
{
    The().lowersMask = false;
    if (The().mask) Raise(*The().mask, The().order);
}

void ZQUIDialogManager::HideDialogMask()
{
    if (!The().mask) return;
    The().lowersMask = true;
    LowerMask();
}

// A little later, so that it doesn't flicker when the next dialog follows at once.
Task<> ZQUIDialogManager::LowerMask()
{
    co_await Delay(200);
    if (std::exchange(The().lowersMask, false) && The().mask) The().mask->SetActive(false);
}

void ZQUIDialogManager::SetMaskVisibility(bool visible)
{
    if (!The().mask) return;
    if (!visible) return The().mask->SetActive(false);
    if (!The().mask->IsActiveSelf()) Raise(*The().mask, The().order);
}

void ZQUIDialogManager::ShowDialogLoading()
{
    if (The().loading) Raise(*The().loading, The().order + OffsetLoadingOrder);
}

void ZQUIDialogManager::HideDialogLoading()
{
    if (The().loading) The().loading->SetActive(false);
}

// ---- from the scene

// It waits unseen until it is raised.
static Node* Overlay(Node* node)
{
    if (!node) return nullptr;
    node->SetActive(false);
    ZQUIDialogManager::OnUpdateCanvas(node->Get<Canvas>());
    return node;
}

void ZQUIDialogManager::SetDialogMaskObject(Node* node) { The().mask = Overlay(node); }
void ZQUIDialogManager::SetDialogLoadingObject(Node* node) { The().loading = Overlay(node); }
void ZQUIDialogManager::SetDialogParent(Node* node) { The().parent = node; }
void ZQUIDialogManager::SetUICamera(Camera* camera) { The().camera = camera; }
void ZQUIDialogManager::SetGameResManager(std::shared_ptr<ZQGameResManager> loader)
{
    The().loader = std::move(loader);
}

void ZQUIDialogManager::OnUpdateCanvas(Canvas* canvas)
{
    if (canvas) canvas->SetCamera(The().camera);
}

void ZQUIRootObject::Describe(Description<ZQUIRootObject>& is)
{
    is.Field("dialogs", &ZQUIRootObject::m_DialogParentObj);
    is.Field("mask", &ZQUIRootObject::m_DialogMaskObj);
    is.Field("loading", &ZQUIRootObject::m_DialogLoadingObj);
    is.Field("camera", &ZQUIRootObject::m_UICamera);
}
REGISTER_COMPONENT(ZQUIRootObject);

void ZQUIRootObject::Enabled()
{
    ZQUIDialogManager::SetUICamera(m_UICamera);
    ZQUIDialogManager::SetDialogParent(m_DialogParentObj);
    ZQUIDialogManager::SetDialogMaskObject(m_DialogMaskObj);
    ZQUIDialogManager::SetDialogLoadingObject(m_DialogLoadingObj);
    ZQUIDialogManager::SetGameResManager(std::make_shared<ZQGameResManager>());
}

void ZQUIRootObject::Update() { ZQUIDialogManager::OnUpdate(Clock::Delta()); }
