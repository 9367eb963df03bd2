#pragma once

#include "engine/base/Action.h"
#include "engine/scene/Node.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

class ZQUIButton;
class ZQUITouchMask;

// How a button behaves that a handler is bound to.
struct ButtonOptions
{
    bool quick = false; // may be tapped again at once
    bool scale = true;  // grows while it is held
};

// The table of a screen: which of its nodes it needs, and what each button calls. A screen writes it once, and a reader
// sees from it what the screen is made of:
//
//     void QuitPopup::Bind(Binder& b)
//     {
//         b.Node("Bg/title", m_title);
//         b.Button("Bg/btn_quit", this, &QuitPopup::OnQuit);
//     }
//
// A class that stands on another screen's class calls that one's Bind first. Paths lead down from the screen's node; ""
// is that node itself. What isn't there stays unbound.
class Binder
{
public:
    enum class Pass {
        Nodes,   // fill the fields
        Buttons, // connect the handlers
        Masks,   // connect what hears every touch
        Check    // only look whether everything is there
    };
    Binder(::Node& root, Pass pass, bool overrideAll = false) : m_root(root), m_pass(pass), m_overrideAll(overrideAll)
    {
    }

    // A field that already holds something living keeps it, unless all are bound anew. A component that the node lacks is
    // added to it.
    void Node(std::string_view path, Ref<::Node>& field);
    template <class T>
    void Node(std::string_view path, Ref<T>& field)
    {
        ::Node* node = FindFor(path, static_cast<bool>(field));
        if (node) field = &node->GetOrAdd<T>();
    }
    // A part of the screen that is a dialog of its own.
    template <class T>
    void Dialog(std::string_view path, std::shared_ptr<T>& field);

    template <class T, class Base>
    void Button(std::string_view path, T* target, void (Base::*handler)(), ButtonOptions options = {})
    {
        AddHandler(Kind::Touched, path, {target, handler}, options);
    }
    template <class T, class Base>
    void DoubleTouch(std::string_view path, T* target, void (Base::*handler)())
    {
        AddHandler(Kind::Double, path, {target, handler}, {.quick = true});
    }
    template <class T, class Base>
    void LongTouch(std::string_view path, T* target, void (Base::*handler)(), float secondsBetween)
    {
        AddHandler(Kind::Long, path, {target, handler}, {}, secondsBetween);
    }
    template <class T, class Base>
    void TouchDown(std::string_view path, T* target, void (Base::*handler)(), ButtonOptions options = {})
    {
        AddHandler(Kind::Down, path, {target, handler}, options);
    }
    template <class T, class Base>
    void TouchUp(std::string_view path, T* target, void (Base::*handler)(), ButtonOptions options = {})
    {
        AddHandler(Kind::Up, path, {target, handler}, options);
    }
    // Hears every touch on the node and on all it holds, before the buttons there do.
    template <class T, class Base>
    void TouchMask(std::string_view path, T* target, void (Base::*handler)())
    {
        AddMask(path, {target, handler});
    }

    // An animation that the screen plays by name, at the node whose animator has it. Only a check: the screen would wait for
    // its end.
    void Animation(std::string_view path, std::string_view state);

    // Connects the handlers, in the order touched, double, long, down, up; where two share a place, the later one wins.
    // Answers with the buttons, one for each handler.
    std::vector<Ref<ZQUIButton>> ConnectButtons();

    const std::vector<std::string>& Missing() const { return m_missing; }

private:
    enum class Kind { Touched, Double, Long, Down, Up };
    struct Handler
    {
        Kind kind;
        std::string path;
        Action<> call;
        ButtonOptions options;
        float secondsBetween;
    };

    ::Node* FindFor(std::string_view path, bool isFilled);
    ::Node* Find(std::string_view path);
    void AddHandler(Kind kind, std::string_view path, Action<> call, ButtonOptions options, float secondsBetween = 0);
    void AddMask(std::string_view path, Action<> call);

    ::Node& m_root;
    Pass m_pass;
    bool m_overrideAll;
    std::vector<Handler> m_handlers;
    std::vector<std::string> m_missing;
};

// Fills the fields of whatever has such a table, and connects its handlers.
template <class T>
std::vector<Ref<ZQUIButton>> BindNodeAndEvent(T& target, Node& root)
{
    for (const Binder::Pass pass : {Binder::Pass::Nodes, Binder::Pass::Masks})
    {
        Binder binder(root, pass);
        target.Bind(binder);
    }
    Binder buttons(root, Binder::Pass::Buttons);
    target.Bind(buttons);
    return buttons.ConnectButtons();
}
