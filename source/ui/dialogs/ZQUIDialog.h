#pragma once

#include "engine/base/Action.h"
#include "engine/scene/Node.h"
#include "engine/time/Task.h"
#include "engine/ui/Canvas.h"
#include "ui/binding/Binder.h"

#include <functional>
#include <memory>
#include <string>

// The numbers are kept in saved lists, so they never change.
enum class ZQUIDialogState {
    Init = 0,
    OnShowing = 1,
    OnShowedA = 2,
    OnShowed = 3,
    OnClosing = 11,
    OnClosed = 12,
    OnHide = 22
};
// What becomes of the current dialog when this one opens.
enum class ZQUIDialogOptionsShow { Default, HidePrevious, ClosePrevious };
// What becomes of the dialogs below when this one closes.
enum class ZQUIDialogOptionsClose { RestorePrevious, CloseAll, ClosePrevious, CloseOnlyThis };
enum class ZQUIDialogOptionsShowAni { None, Default, Custom };
enum class ZQUIDialogOptionsCloseAni { None, Default, Custom };

// A screen that opens above the map or a level: a question, a shop, a reward. It wraps a node made from a template, grows
// into view, and only then lets its buttons be pressed. ZQUIDialogManager opens it and says when it comes and goes.
//
// A dialog names its template once (`static constexpr const char* Prefab`), and keeps what its caller hands it in one
// member, `struct Data {…} data;`, which ShowDialog fills. It writes its table (Bind) and overrides
// what it needs of OnConfig, OnLoadRes, OnShow and OnClosed. It may outlive
// its node: then every call on it does nothing.
class ZQUIDialog : public ZQUIObject, public std::enable_shared_from_this<ZQUIDialog>
{
public:
    // ---- what a dialog overrides

    void Bind(Binder&) override {}
    virtual void Init(Node* node);
    virtual void OnConfig(); // how it comes and goes: the four options
    virtual void OnStart() {}
    // Pictures and data that must be there before it appears; `resume` when it only comes back.
    virtual Task<> OnLoadRes(bool resume);
    virtual void OnShow();
    virtual void OnShowed();
    virtual void OnVisiable() {} // the one above has gone
    virtual void OnHide();
    virtual void OnUpdateDialog(float) {} // each frame while it is fully shown
    virtual void OnClose(std::function<void()> completed = {});
    virtual void OnClosed();
    virtual void OnDestory();
    virtual void OnAnimationIn() {}  // of its own; it ends by calling OnShowed
    virtual void OnAnimationOut() {} // and OnClosed

    // ---- for everyone

    bool IsDestory() const { return m_isDestory; }
    ZQUIDialogState State() const { return m_DialogState; }
    int Id() const { return m_id; }
    const std::string& Key() const { return m_Key; }
    Node* GetNode() const { return m_node; }
    Canvas* GetCanvas() const { return m_node ? m_node->Get<Canvas>() : nullptr; }
    int DialogOrder() const { return m_DialogOrder; }
    void SetActive(bool active);
    void OnUpdate(float seconds);
    void OnEnableButtons() { OnSetButtonsEnable(true); }
    void OnDisableButtons() { OnSetButtonsEnable(false); }

protected:
    virtual void OnSetButtonsEnable(bool enable);
    virtual void OnUpdateDialogShowAnimation(float seconds);
    virtual void OnUpdateDialogCloseAnimation(float seconds);
    Node* Find(std::string_view path) const { return m_node ? m_node->Find(path) : nullptr; }

    ZQUIDialogOptionsShow m_OptionsShow = ZQUIDialogOptionsShow::Default;
    ZQUIDialogOptionsClose m_OptionsClose = ZQUIDialogOptionsClose::RestorePrevious;
    ZQUIDialogOptionsShowAni m_OptionsShowAni = ZQUIDialogOptionsShowAni::Default;
    ZQUIDialogOptionsCloseAni m_OptionsCloseAni = ZQUIDialogOptionsCloseAni::None;
    bool m_ShowMask = true;
    bool m_DestoryOnClose = true; // else it is kept for the next time
    bool m_AutoEnableButtons = true;
    SortingLayer m_SortingLayer = SortingLayer::Default;
    bool m_IsFirstShow = true;

private:
    friend class ZQUIDialogManager;
    void ScaleContent(float scale);

    Ref<Node> m_node;
    Ref<Node> m_DialogContentObject; // "Bg", which grows and shrinks
    std::vector<Ref<ZQUIButton>> m_BindButtons;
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
    field = std::make_shared<T>();
    if (m_pass == Pass::Check) return BindPart(*field, *node, path);
    field->Init(node);
}
