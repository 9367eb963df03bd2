#pragma once

#include "engine/base/ClassName.h"
#include "engine/base/Format.h"

#include <ranges>
#include <string>
#include <string_view>
#include <vector>

// A readable dump of an object's public fields, for the log. A type names them itself, in their order:
//
//     struct Chef
//     {
//         std::string name;
//         const Chef* helper = nullptr;
//
//         void Fields(auto&& field) const
//         {
//             field("name", name);
//             field("helper", helper);
//         }
//     };
namespace ZQCoreExtensions
{
constexpr std::string_view FIELD_SPACE = "    "; // for each nesting level
constexpr int MAX_DEPTH = 3;

template <class T>
concept HasFields = requires(const T& object) { object.Fields([](std::string_view, const auto&) {}); };

template <class T>
std::string FieldText(const T& value)
{
    if constexpr (std::same_as<T, bool>)
        return value ? "True" : "False";
    else if constexpr (requires { AsText(value); })
        return AsText(value);
    else if constexpr (requires { !value; })
        return value ? ClassName(typeid(*value)) : "NULL";
    else
        return ClassName(typeid(T));
}

// The lines of one object's fields, each with `space` before it.
template <HasFields T>
std::string GetFields(int depth, const std::string& space, const T& parentObject)
{
    std::string lines;
    const auto line = [&lines](const auto&... parts) { ((lines += parts), ...) += '\n'; };

    const auto elements = [&](const auto& list) {
        for (int number = 1; const auto& element : list)
        {
            line(space, "Element ", std::to_string(number++));
            if constexpr (HasFields<std::remove_cvref_t<decltype(element)>>)
                element.Fields([&](std::string_view name, const auto& value) {
                    line(space, FIELD_SPACE, name, " - ", FieldText(value));
                });
        }
    };
    const auto object = [&](std::string_view name, const auto* value) {
        if (!value) return line(space, name, " - NULL");
        line(space, name, " - ", ClassName(typeid(std::remove_cvref_t<decltype(*value)>)));
        if (depth + 1 < MAX_DEPTH) lines += GetFields(depth + 1, space + std::string(FIELD_SPACE), *value);
    };

    parentObject.Fields([&]<class Value>(std::string_view name, const Value& value) {
        if constexpr (std::ranges::range<Value> && !std::same_as<Value, std::string>)
            elements(value);
        else if constexpr (requires { value.get(); })
            object(name, value.get());
        else if constexpr (std::is_pointer_v<Value>)
            object(name, value);
        else
            line(space, name, " - ", FieldText(value));
    });
    return lines;
}

template <HasFields T>
std::string ObjectToString(const T& parentObject)
{
    return "<b>" + ClassName(typeid(T)) + "</b>\n\nVariables:\n" + GetFields(0, "  ", parentObject);
}
} // namespace ZQCoreExtensions
