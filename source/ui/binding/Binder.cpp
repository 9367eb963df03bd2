/*
 * Reads an object's binding table, with the pass deciding which of its lines act. Run calls the
 * target's Bind, which calls back into the binder for its lines: fields are filled and masks
 * attached on the spot, while button handlers are only queued until ConnectButtons. Required paths
 * that aren't found gather in m_missing, which the check reports instead of logging.
 */
#include "ui/binding/Binder.h"

#include "engine/animation/Animator.h"
#include "engine/base/ClassName.h"
#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "framework/core/ZQDebug.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/binding/ZQUITouchMask.h"

namespace
{
constexpr std::string_view StandInName = "(missing)";

// Wraps a handler so that its exceptions are logged. `describe` builds the log line from the exception's message.
template <class Describe>
Action<> Guarded(Action<> handler, Describe describe)
{
    return [handler = std::move(handler), describe = std::move(describe)] {
        try
        {
            handler();
        }
        catch (const std::exception& error)
        {
            // The line is built only after a throw, so a handler that succeeds pays nothing for
            // it.
            Log::Error(describe(error.what()));
        }
    };
}
} // namespace

void ZQUIObject::BindNode(ZQUIObject& target, Node& root, bool overrideAll)
{
    Binder(target, root, Binder::Pass::Nodes, overrideAll).Run();
}

std::vector<Ref<ZQUIButton>> BindNodeAndEvent(ZQUIObject& target, Node& root)
{
    // Bind runs again for the later passes, so it must bear repeating. Fields come first, so that
    // a table line that reads one while making its handler finds it filled.
    ZQUIObject::BindNode(target, root);
    ZQUITouchMask::BindEvents(target, root);
    return ZQUIButton::BindEvents(target, root);
}

Binder::Binder(ZQUIObject& target, ::Node& root, Pass pass, bool overrideAll)
    : m_target(target), m_root(root), m_pass(pass), m_overrideAll(overrideAll)
{
    if (pass != Pass::Check && root.Name() == StandInName) m_pass = Pass::StandIns;
}

Binder& Binder::Run()
{
    m_target.Bind(*this);
    return *this;
}

// ---- fields

::Node* Binder::Find(std::string_view path)
{
    ::Node* node = m_root.Find(path);
    if (node) return node;
    m_missing.emplace_back(path);
    if (m_pass != Pass::Check)
        ZQDebug::LogError(Format("{0} binds \"{1}\", which its template lacks", ClassName(typeid(m_target)), path),
                          {.ctx = &m_root});
    return nullptr;
}

::Node* Binder::FindFor(std::string_view path, bool isFilled, Need need)
{
    // A filled field is kept unless overrideAll is set, so binding twice does no harm. The check
    // looks its path up all the same, because it tests the template and not the field.
    const bool isSkipped = m_pass != Pass::Check && isFilled && !m_overrideAll;
    if (isSkipped || m_pass == Pass::Buttons || m_pass == Pass::Masks) return nullptr;
    // Goes past Find, so that a miss is neither logged nor counted as missing.
    if (need == Need::Optional) return m_root.Find(path);
    ::Node* node = m_pass == Pass::StandIns ? nullptr : Find(path);
    if (node || m_pass == Pass::Check) return node;

    ::Node& standIn = ::Node::New(std::string(StandInName));
    // Switched off before it gets its parent, so that it is at no moment active in the tree.
    standIn.SetActive(false);
    standIn.SetParent(&m_root);
    return &standIn;
}

void Binder::LogFailure(std::string_view path, std::string_view step, const std::exception& error) const
{
    ZQDebug::LogError(
        Format("ZQUIObject [{0}]->[{1}] {2} Exception:{3}", ClassName(typeid(m_target)), path, step, error.what()));
}

// A widget binds itself when it is first activated. Stand-ins never are, and the check doesn't wait for it.
void Binder::BindPart(ZQUIObject& part, ::Node& node, std::string_view path)
{
    if (m_pass != Pass::Check && node.Name() != StandInName) return;
    Binder binder(part, node, m_pass);
    for (const std::string& missing : binder.Run().Missing()) m_missing.push_back(std::string(path) + "/" + missing);
}

// ---- handlers

void Binder::Button(std::string_view path, Action<> handler, ButtonOptions options)
{
    AddHandler({Kind::Touched, std::string(path), std::move(handler), options});
}

void Binder::DoubleTouch(std::string_view path, Action<> handler)
{
    // Quick, because the normal debounce would refuse a fast second press: one that comes 0.15 s
    // after the first fails the 0.2 s limit of a plain button, but passes the 0.05 s of a quick
    // one.
    AddHandler({Kind::Double, std::string(path), std::move(handler), {.quick = true}});
}

void Binder::LongTouch(std::string_view path, Action<> handler, float secondsBetween)
{
    AddHandler({Kind::Long, std::string(path), std::move(handler), {}, secondsBetween});
}

void Binder::TouchDown(std::string_view path, Action<> handler, ButtonOptions options)
{
    AddHandler({Kind::Down, std::string(path), std::move(handler), options});
}

void Binder::TouchUp(std::string_view path, Action<> handler, ButtonOptions options)
{
    AddHandler({Kind::Up, std::string(path), std::move(handler), options});
}

void Binder::AddHandler(Handler handler)
{
    if (m_pass == Pass::Check) Find(handler.path);
    if (m_pass != Pass::Buttons) return;
    // Indexed by Kind, so both must keep the same order: Kind::Long is 2 and takes the third
    // entry.
    static constexpr const char* Declarations[] = {"ZQUIButtonAttribute", "ZQUIDoubleTouchAttribute",
                                                   "ZQUILongTouchAttribute", "ZQUITouchDownAttribute",
                                                   "ZQUITouchUpAttribute"};
    // Kind and path are copied, as the handler is moved away below and the log line may be needed
    // long after the binder is gone. The type_info lives as long as the program, so its address is
    // enough.
    const auto describe = [kind = handler.kind, path = handler.path, owner = &typeid(m_target)](const char* error) {
        return Format("[{0}:{1}][{2}], Error:{3}", Declarations[static_cast<int>(kind)], path, ClassName(*owner),
                      error);
    };
    handler.call = Guarded(std::move(handler.call), describe);
    m_handlers.push_back(std::move(handler));
}

void Binder::TouchMask(std::string_view path, Action<> handler)
{
    if (m_pass == Pass::Check) Find(path);
    if (m_pass != Pass::Masks) return;
    ::Node* node = m_root.Find(path);
    const std::string owner = ClassName(typeid(m_target));
    // Looked up without Find, so a miss brings this warning alone and no entry in m_missing.
    if (!node) return ZQDebug::LogWarning(Format("ZQUITouchMaskAttribute [{0}] Not found Node: {1}", owner, path));
    const auto describe = [owner, name = node->Name()](const char* error) {
        return Format("BindEventTouchMask [{0}] {1}, Error:{2}", owner, name, error);
    };
    ZQUITouchMask& mask = node->GetOrAdd<ZQUITouchMask>();
    mask.SetTouchDownCallBack(Guarded(std::move(handler), describe));
    m_masks.emplace_back(&mask);
}

void Binder::Animation(std::string_view path, std::string_view state)
{
    if (m_pass != Pass::Check) return;
    const ::Node* node = Find(path);
    const Animator* animator = node ? node->Get<Animator>() : nullptr;
    // Find has already noted a missing node. This adds the node that is there but has no animator,
    // or lacks the state, as in "Bg/box: open".
    if (node && (!animator || !animator->HasState(state)))
        m_missing.push_back(std::string(path) + ": " + std::string(state));
}

std::vector<Ref<ZQUIButton>> Binder::ConnectButtons()
{
    // Must be stable: two lines of one kind on one node keep the table's order, so a derived
    // class's line, read after its base's, replaces it.
    std::stable_sort(m_handlers.begin(), m_handlers.end(),
                     [](const Handler& a, const Handler& b) { return a.kind < b.kind; });
    std::vector<Ref<ZQUIButton>> buttons;
    for (Handler& handler : m_handlers)
    {
        ::Node* node = Find(handler.path);
        if (!node) continue;
        ZQUIButton& button = node->GetOrAdd<ZQUIButton>();
        // These two are only ever switched on, so one line that asks for them is enough, and other
        // lines on the same node don't take them back.
        if (handler.options.quick) button.SetCanQuickTouch(true);
        if (handler.options.aimed) button.SetMustBeAimedAt(true);
        // Double and long lines carry the default scale of true, which must not undo a false from
        // another line. Among the rest the last in sorted order decides: touched with true and up
        // with false leaves it off.
        const bool setsScale = handler.kind != Kind::Double && handler.kind != Kind::Long;
        if (setsScale) button.SetEnableTouchScaleAni(handler.options.scale);
        switch (handler.kind)
        {
        case Kind::Touched: button.SetTouchedCallBack(std::move(handler.call)); break;
        case Kind::Double: button.SetDoubleTouchCallBack(std::move(handler.call)); break;
        case Kind::Long: button.SetLongTouchCallBack(std::move(handler.call), handler.secondsBetween); break;
        case Kind::Down: button.SetTouchDownCallBack(std::move(handler.call)); break;
        case Kind::Up:
            // The button also reports releases of presses that were refused or slid off, with
            // false; those don't reach the handler.
            button.SetTouchUpCallBack([call = std::move(handler.call)](bool wasHeld) {
                if (wasHeld) call();
            });
            break;
        }
        buttons.emplace_back(&button);
    }
    // The calls have been moved out, so a second ConnectButtons must not find these entries and
    // install emptied handlers.
    m_handlers.clear();
    return buttons;
}
