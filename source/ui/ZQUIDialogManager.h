#pragma once

#include "framework/ZQGameResManager.h"
#include "ui/ZQUIDialog.h"

#include <deque>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <typeinfo>
#include <vector>

// All dialog classes of the game, each with the template it is made from. A dialog registers itself in its .cpp; one test
// walks over all of them and finds what is missing in their templates.
struct DialogClass
{
    std::string name, asset;
    std::shared_ptr<ZQUIDialog> (*make)();

    static std::deque<DialogClass>& All();
};

template <class T>
struct RegisteredDialog
{
    RegisteredDialog(std::string name, std::string asset)
    {
        DialogClass::All().push_back(
            {std::move(name), std::move(asset), []() -> std::shared_ptr<ZQUIDialog> { return std::make_shared<T>(); }});
    }
};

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

    // Ends when the dialog is queued, before it appears: so set its data and callbacks right after. None when there is no
    // such template.
    template <class T>
    static Task<std::shared_ptr<T>> ShowDialog(std::string asset, WhenBusy whenBusy = WhenBusy::GiveUp,
                                               Config<T> onCustomConfig = {})
    {
        const Dialog shown = co_await Open(
            typeid(T).name(), std::move(asset), [] { return Dialog(std::make_shared<T>()); },
            [onCustomConfig](ZQUIDialog& dialog) {
                if (onCustomConfig) onCustomConfig(static_cast<T&>(dialog));
            },
            whenBusy);
        co_return std::static_pointer_cast<T>(shown);
    }
    // By its registration, for whoever looks at all of them.
    static Task<Dialog> ShowDialog(const DialogClass& dialog);
    // One that was kept when it closed, or none.
    template <class T>
    static std::shared_ptr<T> ShowCached(Config<T> onCustomConfig = {})
    {
        const Dialog cached = TakeCached(typeid(T).name());
        if (!cached) return nullptr;
        Queue(cached, [&](ZQUIDialog& dialog) {
            if (onCustomConfig) onCustomConfig(static_cast<T&>(dialog));
        });
        return std::static_pointer_cast<T>(cached);
    }
    template <class T>
    static Task<> LoadDialogBackground(std::string asset)
    {
        return Prepare(typeid(T).name(), std::move(asset), [] { return Dialog(std::make_shared<T>()); });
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

    static Task<Dialog> Open(std::string key, std::string asset, std::function<Dialog()> make,
                             std::function<void(ZQUIDialog&)> config, WhenBusy whenBusy);
    static Task<Dialog> Load(std::string key, std::string asset, std::function<Dialog()> make);
    static Task<> Prepare(std::string key, std::string asset, std::function<Dialog()> make);
    static void Queue(const Dialog& dialog, const std::function<void(ZQUIDialog&)>& config);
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
