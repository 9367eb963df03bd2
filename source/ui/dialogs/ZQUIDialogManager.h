#pragma once

#include "engine/base/ClassName.h"
#include "framework/assets/ZQGameResManager.h"
#include "ui/dialogs/ZQUIDialog.h"

#include <deque>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <typeinfo>
#include <vector>

// The one door through which every dialog opens. It stacks them above a dimming mask, lets them appear one at a time, and
// brings back the one below when the top one closes.
class ZQUIDialogManager
{
public:
    using Dialog = std::shared_ptr<ZQUIDialog>;
    template <class T>
    using Config = std::function<void(T&)>;

    enum class WhenBusy {
        GiveUp,     // answers with none while another dialog is being made
        WaitForTurn // for what must be seen: a reward, a result, a question that something hangs on
    };

    // Ends when the dialog is queued, before it appears. None when its template is missing, or when it gave up.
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
    // From another template than the class's own: a theme, a twin.
    template <class T>
    static Task<std::shared_ptr<T>> ShowDialog(std::string asset, typename T::Data data,
                                               WhenBusy whenBusy = WhenBusy::GiveUp)
    {
        return ShowAs<T>(std::move(asset), whenBusy, [data = std::move(data)](T& dialog) { dialog.data = data; }, {});
    }
    // `onCustomConfig` runs after the dialog's OnConfig, to change how it opens and closes.
    template <class T>
    requires(!requires {
        typename T::Data;
    }) static Task<std::shared_ptr<T>> ShowDialog(std::string asset, WhenBusy whenBusy = WhenBusy::GiveUp,
                                                  Config<T> onCustomConfig = {})
    {
        return ShowAs<T>(std::move(asset), whenBusy, {}, std::move(onCustomConfig));
    }
    // One that was kept when it closed, or none.
    template <class T>
    static std::shared_ptr<T> ShowCached(Config<T> onCustomConfig = {})
    {
        const Dialog cached = TakeCached(ClassName(typeid(T)));
        if (!cached) return nullptr;
        Queue(cached, ForAnyDialog(std::move(onCustomConfig)));
        return std::static_pointer_cast<T>(cached);
    }
    template <class T>
    static Task<> LoadDialogBackground(std::string asset)
    {
        return Prepare(ClassName(typeid(T)), std::move(asset), [] { return Dialog(std::make_shared<T>()); });
    }

    // The current one if it is exactly of this class, else the topmost that is.
    template <class T>
    static std::shared_ptr<T> GetDialog()
    {
        return std::static_pointer_cast<T>(FindOpen(typeid(T)));
    }
    template <class T>
    static void CloseDialog() // without any ceremony, and without bringing back what lies below
    {
        Remove(typeid(T));
    }
    static bool IsAnyDialogShow();

    static void OnCloseDialog(const Dialog& dialog);
    static void OnCloseAllDialog();
    static int CurrentDialogOrder();

    static void ShowDialogMask();
    static void HideDialogMask();
    static void SetMaskVisibility(bool visible);
    static void ShowDialogLoading();
    static void HideDialogLoading();

    // From the scene's root of all dialogs.
    static void SetDialogMaskObject(Node* node);
    static void SetDialogLoadingObject(Node* node);
    static void SetDialogParent(Node* node);
    static void SetUICamera(Camera* camera);
    static void SetGameResManager(std::shared_ptr<ZQGameResManager> loader);
    static void OnUpdateCanvas(Canvas* canvas);
    static void OnUpdate(float seconds);

private:
    struct State;
    struct Making;
    struct Loading;
    static State& The();

    using Step = Action<ZQUIDialog&>;
    template <class T>
    static Step ForAnyDialog(Config<T> step)
    {
        if (!step) return {};
        return [step = std::move(step)](ZQUIDialog& dialog) { step(static_cast<T&>(dialog)); };
    }
    template <class T>
    static Task<std::shared_ptr<T>> ShowAs(std::string asset, WhenBusy whenBusy, Config<T> setData, Config<T> config)
    {
        const auto make = [] { return Dialog(std::make_shared<T>()); };
        co_return std::static_pointer_cast<T>(co_await Open(ClassName(typeid(T)), std::move(asset), make,
                                                            ForAnyDialog(std::move(setData)),
                                                            ForAnyDialog(std::move(config)), whenBusy));
    }
    static Task<Dialog> Open(std::string key, std::string asset, std::function<Dialog()> make, Step setData,
                             Step config, WhenBusy whenBusy);
    static Task<Dialog> Load(std::string key, std::string asset, std::function<Dialog()> make);
    static Task<> Prepare(std::string key, std::string asset, std::function<Dialog()> make);
    static void Queue(const Dialog& dialog, const Step& config);
    static Dialog TakeCached(const std::string& key);
    static Dialog FindOpen(const std::type_info& type);
    static void Remove(const std::type_info& type);

    static Task<> CheckNewDialogStack();
    static void OnCloseCurrentDialog();
    static Task<> BringBack(Dialog dialog);
    static Task<> LoadResources(Dialog dialog, bool resume);
    static void LetGo(const Dialog& dialog);
    static void Raise(Node& overlay, int order);
    static Task<> LowerMask();
};

// Sits on the node that holds all dialogs of a scene, and keeps them going.
class ZQUIRootObject : public Component
{
public:
    static void Describe(Description<ZQUIRootObject>& is);

    void Enabled() override;
    void Update() override;

protected:
    Ref<Node> m_DialogParentObj, m_DialogMaskObj, m_DialogLoadingObj;
    Ref<Camera> m_UICamera;
};
