#pragma once

#include "engine/scene/FieldValue.h"
#include "engine/scene/Node.h"

#include <memory>
#include <string>
#include <string_view>

// A prefab: a node tree that can be instantiated any number of times. Template files are XML; see
// Assets/Duviriz/UI_Pub/Prefab/kit for examples, and source/engine/README.md for the attributes.
class Template
{
public:
    Template(std::string name, std::unique_ptr<Node> root) : m_name(std::move(name)), m_root(std::move(root)) {}

    // Reads a template. What is wrong in it (an unknown component, field, sprite or path) is logged with file, line and
    // what was expected, and left out; none only when there is no tree at all.
    static std::shared_ptr<const Template> Parse(const std::string& file, std::string_view text);

    const std::string& Name() const { return m_name; }
    // For inspection: its components never run.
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
