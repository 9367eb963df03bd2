/*
 * Builds a shared Template from XML text by way of a TemplateReader, and lets a component's field
 * hold another template by its address.
 */
#include "engine/scene/Template.h"

#include "engine/animation/Clip.h"
#include "engine/assets/Assets.h"
#include "engine/assets/Sprite.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/TemplateReader.h"

#include <pugixml.hpp>

std::shared_ptr<const Template> Template::Parse(const std::string& file, std::string_view text)
{
    pugi::xml_document document;
    const pugi::xml_parse_result result = document.load_buffer(text.data(), text.size());
    const Sprite::NameScope spriteNames(file);
    TemplateReader reader(file, text);
    // A syntax error needn't lose everything: pugixml keeps the nodes it has read up to there, so
    // the tree is built from those.
    if (!result)
    {
        reader.ReportError(result.offset, result.description(), "well-formed XML");
        if (!document.first_child()) return nullptr;
    }
    return std::make_shared<Template>(file, reader.Read(document.first_child()));
}

bool FieldValue<std::shared_ptr<const Template>>::Read(std::string_view text, std::shared_ptr<const Template>& value,
                                                       const Node&)
{
    value = Assets::LoadTemplate(text);
    return value != nullptr;
}
