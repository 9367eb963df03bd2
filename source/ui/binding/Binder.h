#pragma once

#include "engine/base/Action.h"
#include "engine/scene/Node.h"
#include "ui/binding/ZQUIObject.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

class ZQUITouchMask;

struct ButtonOptions
{
    bool quick = false; // may be tapped again at once
    bool aimed = false; // though it is quick, it ignores taps that were meant for another page, as it spends something
    bool scale = true;  // grows while it is held
};

// Reads a class's binding table: which nodes it needs, and what each button calls.
//
//     void QuitPopup::Bind(Binder& b)
//     {
//         b.Node("Bg/title", m_title);
//         b.Button("Bg/btn_quit", this, &QuitPopup::OnQuit);
//         b.Button("Bg/btn_help", [this] { m_help->SetActive(true); });
//         b.CloseButton("Bg/btn_close", this);
//     }
//
// A derived class calls its base's Bind first. Paths lead down from the root node; "" is the root itself. A path that the
// template lacks is logged with the class's name, and its field gets a hidden stand-in, so the screen still works.
class Binder
{
public:
    enum class Pass {
        Nodes,    // fill the fields
        Buttons,  // connect the button handlers
        Masks,    // connect the touch masks
        Check,    // only collect what is missing
        StandIns, // the root is a stand-in itself: fill all fields with more of them
    };
    Binder(ZQUIObject& target, ::Node& root, Pass pass, bool overrideAll = false);
    Binder& Run(); // reads the target's table

    // ---- fields. A component that the node lacks is added to it

    template <class T>
    void Node(std::string_view path, Ref<T>& field)
    {
        Fill(path, field, Need::Required);
    }
    // For a node that only some templates have: the field stays null, and nothing is logged.
    template <class T>
    void Optional(std::string_view path, Ref<T>& field)
    {
        Fill(path, field, Need::Optional);
    }
    // A sub-dialog: created and initialised on that node, and cached if it is of a kept class.
    template <class T>
    void Dialog(std::string_view path, std::shared_ptr<T>& field);

    // ---- handlers: a lambda, or an object and its method. An exception from one is logged, and goes no further

    void Button(std::string_view path, Action<> handler, ButtonOptions options = {});
    template <class T, class Result, class Base>
    void Button(std::string_view path, T* target, Result (Base::*handler)(), ButtonOptions options = {})
    {
        Button(path, {target, handler}, options);
    }
    template <class Dialog>
    void CloseButton(std::string_view path, Dialog* dialog)
    {
        Button(path, [weak = dialog->weak_from_this()] {
            if (const auto open = weak.lock()) open->OnClose();
        });
    }
    void DoubleTouch(std::string_view path, Action<> handler);
    void LongTouch(std::string_view path, Action<> handler, float secondsBetween);
    void TouchDown(std::string_view path, Action<> handler, ButtonOptions options = {});
    void TouchUp(std::string_view path, Action<> handler, ButtonOptions options = {});
    // Gets every touch on the node and below it, before the buttons there do.
    void TouchMask(std::string_view path, Action<> handler);

    // A state that the code plays by name, on the animator at `path`. Only checked, never bound.
    void Animation(std::string_view path, std::string_view state);

    // Connects the handlers, in the order touched, double, long, down, up; where two share a slot, the later one wins.
    std::vector<Ref<ZQUIButton>> ConnectButtons();
    const std::vector<Ref<ZQUITouchMask>>& Masks() const { return m_masks; }
    const std::vector<std::string>& Missing() const { return m_missing; }

private:
    enum class Need { Required, Optional };
    enum class Kind { Touched, Double, Long, Down, Up };
    struct Handler
    {
        Kind kind;
        std::string path;
        Action<> call;
        ButtonOptions options;
        float secondsBetween = 0;
    };

    template <class T>
    void Fill(std::string_view path, Ref<T>& field, Need need)
    {
        if constexpr (requires { sizeof(T); })
            FillWithKnown(path, field, need);
        else
            static_assert(std::is_void_v<T>, "include the header of the field's class"); // the only error
    }
    template <class T>
    void FillWithKnown(std::string_view path, Ref<T>& field, Need need)
    {
        ::Node* node = FindFor(path, static_cast<bool>(field), need);
        if (!node) return;
        try
        {
            if constexpr (std::same_as<T, ::Node>)
                field = node;
            else
                field = &node->GetOrAdd<T>();
            if constexpr (std::derived_from<T, ZQUIObject>) BindPart(*field, *node, path);
        }
        catch (const std::exception& error)
        {
            LogFailure(path, "AddComponent", error);
        }
    }
    ::Node* FindFor(std::string_view path, bool isFilled, Need need);
    ::Node* Find(std::string_view path);
    void LogFailure(std::string_view path, std::string_view step, const std::exception& error) const;
    void BindPart(ZQUIObject& part, ::Node& node, std::string_view path);
    void AddHandler(Handler handler);

    ZQUIObject& m_target;
    ::Node& m_root;
    Pass m_pass;
    bool m_overrideAll;
    std::vector<Handler> m_handlers;
    std::vector<Ref<ZQUITouchMask>> m_masks;
    std::vector<std::string> m_missing;
};
