#pragma once

#include "engine/scene/FieldValue.h"
#include "engine/scene/Node.h"

#include <memory>
#include <string>
#include <string_view>

// A node tree as its author wrote it, ready to be copied into the scene as often as wanted. Template files are XML, a line
// a node; see Assets/Duviriz/UI_Pub/Prefab/kit for examples, and "Templates" in ARCHITECTURE.md for the words.
class Template
{
public:
    Template(std::string name, std::unique_ptr<Node> root) : m_name(std::move(name)), m_root(std::move(root)) {}

    // Reads a template. What is wrong in it (an unknown component, field, sprite or path) is logged with file, line and
    // what was expected, and left out; none only when there is no tree at all.
    static std::shared_ptr<const Template> Parse(const std::string& file, std::string_view text);

    const std::string& Name() const { return m_name; }
    // For looking, without bringing it to life.
    const Node& Root() const { return *m_root; }
    Node& Instantiate(Node* parent = nullptr) const { return m_root->Copy(parent); }

private:
    std::string m_name;
    std::unique_ptr<Node> m_root;
};

// A template is written as its address.
template <>
struct FieldValue<std::shared_ptr<const Template>> : PlainValue<std::shared_ptr<const Template>>
{
    static constexpr std::string_view Expected = "the address of a template";
    static bool Read(std::string_view text, std::shared_ptr<const Template>& value, const Node&);
    static std::string Write(const std::shared_ptr<const Template>& value) { return value ? value->Name() : "none"; }
};
