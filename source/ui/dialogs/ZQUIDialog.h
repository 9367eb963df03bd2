#pragma once

#include "engine/base/Action.h"
#include "engine/scene/Node.h"
#include "engine/time/Task.h"
#include "engine/ui/Canvas.h"
#include "ui/binding/Binder.h"

#include <functional>
#include <memory>
#include <string>

class Image;

enum class ZQUIDialogState {
    Init = 0,
    OnShowing = 1, // the default show animation runs
    OnShowedA = 2, // shown without animation; OnShowed follows in the next update
    OnShowed = 3,
    OnClosing = 11, // the default close animation runs
    OnClosed = 12,
    OnHide = 22
};
// What happens to the current dialog when this one opens.
enum class ZQUIDialogOptionsShow { Default, HidePrevious, ClosePrevious };
// What happens to the dialogs below when this one closes.
enum class ZQUIDialogOptionsClose { RestorePrevious, CloseAll, ClosePrevious, CloseOnlyThis };
enum class ZQUIDialogOptionsShowAni { None, Default, Custom };
enum class ZQUIDialogOptionsCloseAni { None, Default, Custom };

// A screen that opens above the map or a level: a question, a shop, a reward. It wraps a node made from a template, and
// keeps its buttons disabled until its show animation has ended. ZQUIDialogManager drives its life cycle.
//
// A dialog names its template once (`static constexpr const char* Prefab`), and keeps its caller's arguments in one
// member, `struct Data {…} data;`, which ShowDialog fills before OnConfig. The object may outlive its node: once it is
// destroyed, every call on it does nothing.
class ZQUIDialog : public ZQUIObject, public std::enable_shared_from_this<ZQUIDialog>
{
public:
    // ---- the life cycle, in the order of the calls

    void Bind(Binder&) override {}
    virtual void Init(Node* node); // runs again, without a node, when a kept dialog is reused
    virtual void OnConfig();       // sets the four options
    virtual void OnStart() {}
    // Loads what must be there before it appears. `resume`: it is coming back after the dialog above has closed.
    virtual Task<> OnLoadRes(bool resume);
    virtual void OnShow();
    virtual void OnAnimationIn() {} // for a Custom show animation; must end by calling OnShowed
    virtual void OnShowed();
    virtual void OnUpdateDialog(float) {} // each frame while it is fully shown
    virtual void OnHide();
    virtual void OnVisiable() {} // it is the top dialog again
    virtual void OnClose(std::function<void()> completed = {});
    virtual void OnAnimationOut() {} // for a Custom close animation; must end by calling OnClosed
    virtual void OnClosed();
    virtual void OnDestory();

    // Set by OnConfig; a caller's onCustomConfig may then change them.
    ZQUIDialogOptionsShow OptionsShow = ZQUIDialogOptionsShow::Default;
    ZQUIDialogOptionsClose OptionsClose = ZQUIDialogOptionsClose::RestorePrevious;
    ZQUIDialogOptionsShowAni OptionsShowAni = ZQUIDialogOptionsShowAni::Default;
    ZQUIDialogOptionsCloseAni OptionsCloseAni = ZQUIDialogOptionsCloseAni::None;
    SortingLayer SortingLayerName = SortingLayer::Default; // applied by Init

    bool IsDestory() const { return m_isDestory; }
    bool IsFirstShow() const { return m_IsFirstShow; } // from Init until OnShowed
    ZQUIDialogState State() const { return m_DialogState; }
    bool IsClosing() const;                                        // or closed
    bool IsInView() const { return m_node && m_node->IsActive(); } // false while another dialog hides it
    int Id() const { return m_id; }                                // new for each showing
    const std::string& Key() const { return m_Key; }
    bool ShowMask() const { return m_ShowMask; }
    bool DestoryOnClose() const { return m_DestoryOnClose; }
    int DialogOrder() const { return m_DialogOrder; }
    void SetDialogOrder(int order) { m_DialogOrder = order; } // applied by the next OnShow

    virtual void SetActive(bool active);
    virtual void OnUpdate(float seconds);
    virtual void OnEnableButtons() { OnSetButtonsEnable(true); }
    virtual void OnDisableButtons() { OnSetButtonsEnable(false); }

    // ---- its nodes; all null once it is destroyed

    Node* GetNode() const { return m_node; }
    Canvas* GetCanvas() const { return m_node ? m_node->Get<Canvas>() : nullptr; }
    Node* Find(std::string_view path) const { return ZQObject::Find(m_node, path); }

    // Copies a node, or the node of a component; returns the copy, or the same component of the copy.
    template <class T>
    static T& Instantiate(const T& original, Node* parent = nullptr)
    {
        if constexpr (std::same_as<T, Node>)
            return original.Copy(parent);
        else
            return *original.GetNode().Copy(parent).template Get<T>();
    }
    // Loads the sprite at an address and puts it on the image. A missing sprite leaves the image as it is.
    static Task<> SetSprite(Ref<Image> icon, std::string asset);

    // asleep
    template <class T>
    T* GetComponentInChildren(Node::Which which = Node::Which::Active) const
    {
        return m_node ? m_node->GetBelow<T>(which) : nullptr;
    }

protected:
    virtual void OnSetButtonsEnable(bool enable);
    virtual void OnUpdateDialogShowAnimation(float seconds);
    virtual void OnUpdateDialogCloseAnimation(float seconds);

    Ref<Node> m_DialogContentObject; // scaled by the default animations; "Bg", unless a subclass binds another node
    std::vector<Ref<ZQUIButton>> m_BindButtons;
    bool m_ShowMask = true;       // the mask is raised again when it comes back to the top
    bool m_DestoryOnClose = true; // false: it is kept in the manager's cache
    bool m_AutoEnableButtons = true;
    bool m_IsFirstShow = true;

private:
    friend class Binder;
    friend class ZQUIDialogManager;

    // The manager has accepted it for showing, and has dropped it again, however it was closed.
    virtual void OnQueued() {}
    virtual void OnRemoved() {}

    void InitAsPart(Node& node);
    bool IsShown() const;
    void FinishClosing();
    void ScaleContent(float scale);

    Ref<Node> m_node;
    ZQUIDialogState m_DialogState = ZQUIDialogState::Init;
    bool m_isDestory = false;
    int m_id = 0;
    int m_DialogOrder = 0;
    int m_timesHidden = 0;
    std::string m_Key;
    float m_DialogAnimationTick = 0;
    std::function<void()> m_Onclosed;
};

template <class T>
void Binder::Dialog(std::string_view path, std::shared_ptr<T>& field)
{
    ::Node* node = FindFor(path, field && !field->IsDestory(), Need::Required);
    if (!node) return;
    try
    {
        field = std::make_shared<T>();
        if (m_pass == Pass::Check) return BindPart(*field, *node, path);
        field->InitAsPart(*node);
    }
    catch (const std::exception& error)
    {
        LogFailure(path, "Create ZQUIDialog", error);
    }
}
