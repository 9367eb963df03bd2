#pragma once

#include "engine/base/ClassName.h"
#include "framework/assets/ZQGameResManager.h"
#include "ui/dialogs/ZQUIDialog.h"

#include <functional>
#include <memory>
#include <string>
#include <typeinfo>
#include <vector>

// What ShowDialog hands to a dialog of class T: its `Data`, or nothing.
template <class T>
struct DialogDataOf
{
    struct Type
    {
    };
};
template <class T>
requires requires { typename T::Data; }
struct DialogDataOf<T>
{
    using Type = typename T::Data;
};
template <class T>
using DialogData = typename DialogDataOf<T>::Type;

// Opens and closes all dialogs. It stacks them above a dimming mask, lets them appear one at a time, and brings back the
// one below when the top one closes.
class ZQUIDialogManager
{
public:
    using Dialog = std::shared_ptr<ZQUIDialog>;
    // A caller's onCustomConfig: runs after the dialog's OnConfig, to change how it opens and closes.
    template <class T>
    using Config = std::function<void(T&)>;

    // What a ShowDialog does while another one is still loading its template.
    enum class WhenBusy {
        GiveUp,     // logs a warning and returns null
        WaitForTurn // for what must be seen: a reward, a result, a question that a flow waits for
    };

    // Where a dialog comes from and goes to. What is left out is the default.
    struct Source
    {
        std::string asset;
        std::string key;                          // in the cache; the class's name
        Ref<Node> parentObject;                   // DialogParent
        std::shared_ptr<ZQGameResManager> loader; // ResLoader
    };

    // ---- opening

    // Completes when the dialog is queued, before it appears. Null when its template is missing, or when it gave up.
    //
    //     co_await ZQUIDialogManager::ShowDialog<RewardPopup>({.reward = reward, .onClosed = next});
    template <class T>
    static Task<std::shared_ptr<T>> ShowDialog(typename T::Data data, WhenBusy whenBusy = WhenBusy::GiveUp)
    {
        return ShowDialog<T>(T::Prefab, std::move(data), whenBusy);
    }
    template <class T>
    static Task<std::shared_ptr<T>> ShowDialog(WhenBusy whenBusy = WhenBusy::GiveUp)
    {
        return ShowDialog<T>(T::Prefab, whenBusy);
    }
    // Waits for its turn, and completes when the dialog is gone, however it was closed, or couldn't open. Not for kept dialogs.
    template <class T>
    static Task<> ShowUntilClosed(DialogData<T> data = {})
    {
        const auto dialog = co_await ShowDialog<T>(Source{T::Prefab}, std::move(data), WhenBusy::WaitForTurn);
        co_await UntilClosed(dialog);
    }
    // The second half of that, for a dialog that the caller has opened. At once for null.
    static Task<> UntilClosed(std::shared_ptr<const ZQUIDialog> dialog);
    // From another template than the class's own: a theme, a twin.
    template <class T>
    static Task<std::shared_ptr<T>> ShowDialog(std::string asset, typename T::Data data,
                                               WhenBusy whenBusy = WhenBusy::GiveUp, Config<T> onCustomConfig = {})
    {
        return ShowDialog<T>(Source{std::move(asset)}, std::move(data), whenBusy, std::move(onCustomConfig));
    }
    template <class T>
    requires(!requires { typename T::Data; })
    static Task<std::shared_ptr<T>> ShowDialog(std::string asset, WhenBusy whenBusy = WhenBusy::GiveUp,
                                               Config<T> onCustomConfig = {})
    {
        return ShowDialog<T>(Source{std::move(asset)}, {}, whenBusy, std::move(onCustomConfig));
    }
    // The full form, which the others call.
    template <class T>
    static Task<std::shared_ptr<T>> ShowDialog(Source source, DialogData<T> data, WhenBusy whenBusy,
                                               Config<T> onCustomConfig = {})
    {
        if (source.key.empty()) source.key = ClassName(typeid(T));
        const Step configure = Configure<T>(std::move(data), std::move(onCustomConfig));
        co_return std::static_pointer_cast<T>(
            co_await Open(std::move(source), typeid(T), Make<T>, configure, whenBusy));
    }
    // Queues a dialog that is already initialised, such as a sub-dialog. Without a parent its node stays where it is.
    template <class T>
    static void ShowDialog(const std::shared_ptr<T>& dialog, Node* parentObject, DialogData<T> data = {},
                           std::type_identity_t<Config<T>> onCustomConfig = {})
    {
        if (dialog) Queue(dialog, parentObject, Configure<T>(std::move(data), std::move(onCustomConfig)));
    }

    // ---- the cache of kept dialogs, those whose DestoryOnClose is false

    static void AddCachedDialog(const Dialog& dialog);

    // ---- finding

    // The current dialog if it is exactly of this class, else the topmost shown one that is.
    template <class T>
    static std::shared_ptr<T> GetDialog()
    {
        return std::static_pointer_cast<T>(FindOpen(typeid(T)));
    }
    static bool IsAnyDialogShow(); // hidden dialogs count, pending ones don't
    static bool IsIdle();          // none is open, pending or loading
    static Node* DialogParent();

    // ---- closing; game code normally calls the dialog's own OnClose

    static void OnCloseDialog(const Dialog& dialog);
    static void OnCloseCurrentDialog();
    static void OnCloseAllDialog(); // spares pending dialogs; no OnClosed runs
    // Drops the topmost shown T at once: no animation, sound or callback. The mask and the dialogs below stay as they are.
    template <class T>
    static void CloseDialog()
    {
        if (const Dialog dialog = FindShown(typeid(T))) Retire(dialog);
    }

    // ---- overlays

    static void ShowDialogMask();
    static void HideDialogMask();                // after a short delay, so that it doesn't flicker between two dialogs
    static void SetMaskVisibility(bool visible); // at once
    static void ShowDialogLoading();
    static void HideDialogLoading();
    // Keeps the loading overlay up while it lives.
    struct LoadingGuard
    {
        LoadingGuard() { ShowDialogLoading(); }
        ~LoadingGuard() { HideDialogLoading(); }
    };

    // ---- for the UI root

    static void SetDialogMaskObject(Node* node);
    static void SetDialogLoadingObject(Node* node);
    static void SetDialogParent(Node* node);
    static void SetUICamera(Camera* camera);
    static void SetGameResManager(std::shared_ptr<ZQGameResManager> loader);
    static void OnUpdateCanvas(Canvas* canvas);
    static void OnUpdate(float seconds);

    // asleep
    // Takes the most recently cached one out. The key defaults to the class's name.
    template <class T>
    static std::shared_ptr<T> GetCachedDialog(const std::string& key = {})
    {
        return std::static_pointer_cast<T>(TakeCached(key.empty() ? ClassName(typeid(T)) : key, typeid(T)));
    }
    // Fills the cache ahead of time. `key` is both the template's address and the cache key.
    template <class T>
    static Task<> LoadDialogBackground(const std::string& key)
    {
        return Preload(key, key, Make<T>);
    }
    static int CurrentDialogOrder();
    // For a dialog that has destroyed itself: only takes it off the stack, and brings nothing back.
    static void OnDestoryDialog(const Dialog& dialog);
    // Queues a dialog from the cache, without loading anything. Null when there is none.
    template <class T>
    static std::shared_ptr<T> ShowCached(DialogData<T> data = {}, Config<T> onCustomConfig = {})
    {
        const auto dialog = std::static_pointer_cast<T>(Reuse(ClassName(typeid(T)), typeid(T)));
        ShowDialog(dialog, DialogParent(), std::move(data), std::move(onCustomConfig));
        return dialog;
    }

protected:
    using Factory = Dialog (*)();
    template <class T>
    static Dialog Make()
    {
        return std::make_shared<T>();
    }

    // asleep
    static void CacheOn(Node& node, const std::string& key, Factory make);
    static Task<> Preload(std::string key, std::string asset, Factory make);

private:
    struct State;
    struct OpeningGuard;
    static State& The();

    using Step = std::function<void(ZQUIDialog&)>;
    template <class T>
    static Step Configure(DialogData<T> data, Config<T> onCustomConfig)
    {
        return [=](ZQUIDialog& dialog) {
            T& typed = static_cast<T&>(dialog);
            if constexpr (requires { typename T::Data; }) typed.data = data;
            dialog.OnConfig();
            if (onCustomConfig) onCustomConfig(typed);
        };
    }
    static Task<Dialog> Open(Source source, const std::type_info& type, Factory make, Step configure,
                             WhenBusy whenBusy);
    static void Initialise(ZQUIDialog& dialog, const std::string& key, Node* node);
    static void Queue(const Dialog& dialog, Node* parent, const Step& configure);
    static void Cover(const Dialog& previous, ZQUIDialogOptionsShow how);
    static void RaiseOrderAboveOpenDialogs();

    static Dialog TakeCached(const std::string& key, const std::type_info& type);
    static Dialog Reuse(const std::string& key, const std::type_info& type);
    static Dialog FindOpen(const std::type_info& type);
    static Dialog FindShown(const std::type_info& type);
    static bool IsOpen(const Dialog& dialog);

    static Task<> CheckNewDialogStack();
    static Task<bool> LoadResources(Dialog dialog, bool resume);
    static void Reveal(const Dialog& dialog);
    static void MakeCurrent(const Dialog& dialog);
    static Task<> BringBack(Dialog dialog);

    static void Retire(const Dialog& dialog);
    static void RestoreTop();
    static void ResetIfNoneOpen();
};
