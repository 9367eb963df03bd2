#pragma once

#include "engine/scene/ComponentClass.h"

#include <pugixml.hpp>

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

// Turns one template file into a node tree: first all nodes with their components, then the fields, so that a field can
// name any node of the file.
class TemplateReader
{
public:
    TemplateReader(std::string file, std::string_view text) : m_file(std::move(file)), m_text(text) {}

    std::unique_ptr<Node> Read(const pugi::xml_node& root);
    void ReportError(std::ptrdiff_t offset, const std::string& what, std::string_view expected) const;

private:
    struct FieldText
    {
        Component* component;
        const ComponentClass::Field* field;
        std::string_view text;
        std::ptrdiff_t offset;
    };

    std::unique_ptr<Node> MakeNode(const pugi::xml_node& element);
    std::unique_ptr<Node> MakePart(const pugi::xml_node& element);
    void Fill(Node& node, const pugi::xml_node& element);
    void ReadChild(Node& node, const pugi::xml_node& child);
    void ReadField(Node& node, const pugi::xml_node& element, const pugi::xml_attribute& attribute);
    void AddComponents(Node& node, std::string_view names, std::ptrdiff_t offset);
    void ReadNamedField(Node& node, const pugi::xml_attribute& attribute, std::ptrdiff_t offset);
    Component* GetOrAdd(Node& node, std::string_view component, std::ptrdiff_t offset); // null for an unknown name
    void ReadAnimation(Node& node, const pugi::xml_node& element);

    std::string m_file;
    std::string_view m_text;
    std::vector<FieldText> m_fields;
};
