#pragma once

#include "engine/scene/FieldValue.h"

#include <deque>
#include <functional>
#include <memory>
#include <typeinfo>

// Reflection for components, used by templates, copies and the headless driver: a name, a factory, the authored fields,
// and the methods that clips and native messages may call by name. A component lists them once, in its .cpp:
//
//     void Image::Describe(Description<Image>& is)
//     {
//         is.Field("sprite", &Image::m_sprite);
//         is.Field("color", &Image::GetColor, &Image::SetColor);
//         is.Called("OnTrigger_1", &Image::OnTrigger_1);
//     }
//     REGISTER_COMPONENT(Image, "image");
class ComponentClass
{
public:
    struct Field
    {
        std::string_view name, expected;
        std::function<bool(Component&, std::string_view text, const Node& root)> read;
        std::function<std::string(const Component&)> write;
        std::function<void(const Component& from, Component& to, const Copies&)> copy;
    };
    struct Method
    {
        std::string_view name;
        std::function<void(Component&, const std::string& text)> call;
    };

    std::string_view name;
    std::string_view element; // of templates: <image …/> is a node with an Image
    std::unique_ptr<Component> (*make)() = nullptr;
    std::vector<Field> fields;
    std::vector<Method> methods;

    const Field* FindField(std::string_view field) const;

    static const ComponentClass* Named(std::string_view name);
    static const ComponentClass* ForElement(std::string_view element);
    static const ComponentClass* Of(const Component& component);
    static const std::deque<ComponentClass>& All();

    // Calls the method of this name on every component of the node that has one; false when none has.
    static bool Call(const Node& node, std::string_view method, const std::string& text = {});

    // For RegisteredComponent, which fills in the rest.
    static ComponentClass& Register(std::string_view name, std::string_view element, const std::type_info& type);
};

template <class T>
class Description
{
public:
    explicit Description(ComponentClass& description) : m_class(description) {}

    template <class Value, class Owner>
    void Field(std::string_view name, Value Owner::* member)
    {
        using Kind = FieldValue<Value>;
        m_class.fields.push_back(
            {name, Kind::Expected,
             [member](Component& c, std::string_view text, const Node& root) {
                 return Kind::Read(text, static_cast<T&>(c).*member, root);
             },
             [member](const Component& c) { return Kind::Write(static_cast<const T&>(c).*member); },
             [member](const Component& from, Component& to, const Copies& copies) {
                 Kind::Copy(static_cast<const T&>(from).*member, static_cast<T&>(to).*member, copies);
             }});
    }

    // For fields with a getter and a setter.
    template <class Value, class Owner, class Set, class Setter>
    void Field(std::string_view name, Value (Owner::*get)() const, void (Setter::*set)(Set))
    {
        using Kind = FieldValue<std::remove_cvref_t<Value>>;
        using Plain = std::remove_cvref_t<Value>;
        m_class.fields.push_back({name, Kind::Expected,
                                  [set](Component& c, std::string_view text, const Node& root) {
                                      Plain value{};
                                      if (!Kind::Read(text, value, root)) return false;
                                      (static_cast<T&>(c).*set)(value);
                                      return true;
                                  },
                                  [get](const Component& c) { return Kind::Write((static_cast<const T&>(c).*get)()); },
                                  [get, set](const Component& from, Component& to, const Copies& copies) {
                                      Plain value{};
                                      Kind::Copy((static_cast<const T&>(from).*get)(), value, copies);
                                      (static_cast<T&>(to).*set)(value);
                                  }});
    }

    template <class Owner>
    void Called(std::string_view name, void (Owner::*method)())
    {
        m_class.methods.push_back(
            {name, [method](Component& c, const std::string&) { (static_cast<T&>(c).*method)(); }});
    }
    template <class Owner>
    void Called(std::string_view name, void (Owner::*method)(const std::string&))
    {
        m_class.methods.push_back(
            {name, [method](Component& c, const std::string& text) { (static_cast<T&>(c).*method)(text); }});
    }

    // Inherits the base class's fields and methods.
    template <class Base>
    void Also()
    {
        Description<Base> base(m_class);
        Base::Describe(base);
    }

private:
    ComponentClass& m_class;
};

template <class T>
struct RegisteredComponent
{
    explicit RegisteredComponent(std::string_view name, std::string_view element = {})
    {
        ComponentClass& registered = ComponentClass::Register(name, element, typeid(T));
        registered.make = [] { return std::unique_ptr<Component>(std::make_unique<T>()); };
        Description<T> description(registered);
        if constexpr (requires { T::Describe(description); }) T::Describe(description);
    }
};

// Registers a component under the name of its class. A second argument names its element in templates.
#define REGISTER_COMPONENT(Class, ...)                                                                                 \
    static const RegisteredComponent<Class> registered##Class(#Class __VA_OPT__(, ) __VA_ARGS__)
