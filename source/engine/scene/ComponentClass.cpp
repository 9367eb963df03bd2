/*
 * Holds the registry of component classes and looks them up by name, template element or type.
 * Static RegisteredComponent objects fill it through Register; Call then uses it to run methods by
 * name.
 */
#include "engine/scene/ComponentClass.h"

#include "engine/scene/Scene.h"

#include <typeindex>

namespace
{
struct Registry
{
    // A deque, because adding at its end leaves the earlier classes in place, and `byType` and
    // callers keep pointers to them.
    std::deque<ComponentClass> classes;
    std::unordered_map<std::type_index, const ComponentClass*> byType;
};

Registry& TheRegistry()
{
    // Created on first use, since static objects in other source files register in no fixed order.
    static Registry registry;
    return registry;
}

template <class Member>
const ComponentClass* FindBy(Member member, std::string_view name)
{
    for (const ComponentClass& known : TheRegistry().classes)
        if (known.*member == name && !name.empty()) return &known;
    return nullptr;
}
} // namespace

ComponentClass& ComponentClass::Register(std::string_view name, std::string_view element, const std::type_info& type)
{
    Registry& registry = TheRegistry();
    ComponentClass& added = registry.classes.emplace_back();
    // Only views are stored, so the texts must outlive the registry; the macro passes literals.
    added.name = name;
    added.element = element;
    registry.byType[type] = &added;
    return added;
}

const std::deque<ComponentClass>& ComponentClass::All() { return TheRegistry().classes; }
const ComponentClass* ComponentClass::Named(std::string_view name) { return FindBy(&ComponentClass::name, name); }
const ComponentClass* ComponentClass::ForElement(std::string_view element)
{
    return FindBy(&ComponentClass::element, element);
}

const ComponentClass* ComponentClass::Of(const Component& component)
{
    // The object's actual type counts: a subclass that isn't registered gives null, even if its
    // base is.
    const auto found = TheRegistry().byType.find(typeid(component));
    return found == TheRegistry().byType.end() ? nullptr : found->second;
}

const ComponentClass::Field* ComponentClass::FindField(std::string_view field) const
{
    for (const Field& known : fields)
        if (known.name == field) return &known;
    return nullptr;
}

bool ComponentClass::Call(const Node& node, std::string_view name, const std::string& text)
{
    // Collected before the first call, because a method may add or destroy components. One
    // destroyed before its turn reads as none and is skipped, but still counts as found in the
    // result.
    std::vector<std::pair<Ref<Component>, const Method*>> calls;
    for (const auto& component : node.Components())
        if (const ComponentClass* known = Of(*component))
            for (const Method& method : known->methods)
                if (method.name == name) calls.emplace_back(component.get(), &method);
    for (const auto& [component, method] : calls)
        if (component) method->call(*component, text);
    return !calls.empty();
}
