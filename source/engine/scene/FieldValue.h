/*
 * Converts the fields of components from and to text and carries them over into clones. The type
 * of a field picks a FieldValue specialisation, and compound ones lean on others: a Rect is read
 * as two Vec2, a vector as a list of its elements. Types without references take a plain
 * assignment from PlainValue, whereas Ref looks its target up in Copies. That map must hold the
 * whole cloned subtree before the first Copy, because a target it doesn't know is kept as it is.
 */
#pragma once

#include "engine/base/Color.h"
#include "engine/base/Geometry.h"
#include "engine/base/ReadWhole.h"
#include "engine/scene/Node.h"

#include <algorithm>
#include <concepts>
#include <span>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

// Maps the nodes and components of an original to those of its copy; references to anything outside stay as they are.
class Copies
{
public:
    void Add(const Object& original, Object& copy) { m_copies[&original] = &copy; }
    // A null pointer comes back as null, as Add takes references and so never enters one. The cast
    // relies on Add having paired objects of the same class.
    template <class T>
    T* Of(T* original) const
    {
        const auto found = m_copies.find(original);
        return found == m_copies.end() ? original : static_cast<T*>(found->second);
    }

private:
    std::unordered_map<const Object*, Object*> m_copies;
};

// How values are written in templates and in the driver's output. One specialisation for each type: Read returns false
// for a malformed text, and Expected describes a valid one.
template <class T>
struct FieldValue;

// For values that hold no references.
template <class T>
struct PlainValue
{
    static void Copy(const T& from, T& to, const Copies&) { to = from; }
};

// Splits "a, b, c" and trims each part.
std::vector<std::string_view> SplitList(std::string_view text, char separator);
bool ReadNumber(std::string_view text, double& number);
std::string WriteNumber(double number);

template <>
struct FieldValue<bool> : PlainValue<bool>
{
    static constexpr std::string_view Expected = "true or false";
    static bool Read(std::string_view text, bool& value, const Node&)
    {
        // Just the two exact words count: "True" sets value to false and returns false.
        value = text == "true";
        return value || text == "false";
    }
    static std::string Write(bool value) { return value ? "true" : "false"; }
};

// bool is arithmetic too, but its full specialisation above takes precedence over this one.
template <class T>
requires std::is_arithmetic_v<T>
struct FieldValue<T> : PlainValue<T>
{
    static constexpr std::string_view Expected = std::is_integral_v<T> ? "a whole number" : "a number";
    static bool Read(std::string_view text, T& value, const Node&)
    {
        if constexpr (std::is_integral_v<T>)
            return ReadWhole(text, value);
        else
        {
            double number = 0;
            const bool isRead = ReadNumber(text, number);
            value = static_cast<T>(number);
            return isRead;
        }
    }
    static std::string Write(T value) { return WriteNumber(static_cast<double>(value)); }
};

template <>
struct FieldValue<std::string> : PlainValue<std::string>
{
    static constexpr std::string_view Expected = "a text";
    static bool Read(std::string_view text, std::string& value, const Node&)
    {
        value = text;
        return true;
    }
    static std::string Write(const std::string& value) { return value; }
};

template <>
struct FieldValue<Vec2> : PlainValue<Vec2>
{
    static constexpr std::string_view Expected = "two numbers: x,y";
    static bool Read(std::string_view text, Vec2& value, const Node&);
    static std::string Write(Vec2 value) { return WriteNumber(value.x) + "," + WriteNumber(value.y); }
};

template <>
struct FieldValue<Rect> : PlainValue<Rect>
{
    static constexpr std::string_view Expected = "two corners: left,bottom; right,top";
    static bool Read(std::string_view text, Rect& value, const Node& root)
    {
        // Cuts at the first semicolon: "-1,-2; 3,4" gives min (-1,-2) and max (3,4), the space
        // being trimmed by SplitList. If just the second corner is malformed, min has already
        // changed.
        const std::size_t middle = text.find(';');
        return middle != text.npos && FieldValue<Vec2>::Read(text.substr(0, middle), value.min, root) &&
               FieldValue<Vec2>::Read(text.substr(middle + 1), value.max, root);
    }
    static std::string Write(const Rect& value)
    {
        return FieldValue<Vec2>::Write(value.min) + "; " + FieldValue<Vec2>::Write(value.max);
    }
};

template <>
struct FieldValue<Color> : PlainValue<Color>
{
    static constexpr std::string_view Expected = "a colour: #rrggbb or #rrggbbaa";
    static bool Read(std::string_view text, Color& value, const Node&) { return Color::Parse(text, value); }
    static std::string Write(Color value) { return value.ToText(); }
};

// An enumeration is written by name. `constexpr std::string_view NamesOf(E)` beside the enumeration gives the names in
// the order of their values, "row column grid".
template <class E>
requires std::is_enum_v<E>
struct FieldValue<E> : PlainValue<E>
{
    // E{} only selects the overload of NamesOf. A name's position is taken as its value, so the
    // enumeration must count up from 0 without gaps; for Layer, "Map" is at 2.
    static constexpr std::string_view Expected = NamesOf(E{});
    static bool Read(std::string_view text, E& value, const Node&)
    {
        const auto found = std::ranges::find(Names(), text);
        value = static_cast<E>(found - Names().begin());
        return found != Names().end();
    }
    static std::string Write(E value)
    {
        const auto index = static_cast<std::size_t>(value);
        return index < Names().size() ? std::string(Names()[index]) : std::to_string(index);
    }

private:
    // Split only once, as each key of an animation reads a name.
    static const std::vector<std::string_view>& Names()
    {
        // The names are views into Expected, which lasts as long as the program. Each enumeration
        // has its own list.
        static const std::vector<std::string_view> names = SplitList(Expected, ' ');
        return names;
    }
};

// A reference is the path of a node below the root of the template's file.
template <class T>
struct FieldValue<Ref<T>>
{
    static constexpr std::string_view Expected = "the path of a node with such a component";
    static bool Read(std::string_view text, Ref<T>& value, const Node& root)
    {
        // An empty path gives root itself. For a component, the first one on the node that is a T
        // is taken; a missing node or component leaves value as none and fails.
        Node* node = root.Find(text);
        if constexpr (std::same_as<T, Node>)
            value = node;
        else
            value = node ? node->template Get<T>() : nullptr;
        return value != nullptr;
    }
    static std::string Write(const Ref<T>& value)
    {
        if (!value) return "none";
        if constexpr (std::same_as<T, Node>)
            return value->Path();
        else
            return value->GetNode().Path();
    }
    // A target in the cloned subtree is swapped for its copy, one outside is shared with the
    // original, and none stays none.
    static void Copy(const Ref<T>& from, Ref<T>& to, const Copies& copies) { to = copies.Of(from.Get()); }
};

// Several values: "a; b; c".
template <class T>
struct FieldValue<std::vector<T>>
{
    static constexpr std::string_view Expected = FieldValue<T>::Expected;
    static bool Read(std::string_view text, std::vector<T>& values, const Node& root)
    {
        values.clear();
        // An empty text has no parts and reads as an empty list. A malformed part stops the
        // reading, with the parts before it left in values.
        for (const std::string_view part : SplitList(text, ';'))
        {
            T value{};
            if (!FieldValue<T>::Read(part, value, root)) return false;
            values.push_back(std::move(value));
        }
        return true;
    }
    static std::string Write(const std::vector<T>& values)
    {
        std::string text;
        for (const T& value : values) text += (text.empty() ? "" : "; ") + FieldValue<T>::Write(value);
        return text;
    }
    static void Copy(const std::vector<T>& from, std::vector<T>& to, const Copies& copies)
    {
        // Elements go one by one rather than by assigning the vector, since they may be references
        // that need redirecting.
        to.resize(from.size());
        for (std::size_t i = 0; i < from.size(); i++) FieldValue<T>::Copy(from[i], to[i], copies);
    }
};
