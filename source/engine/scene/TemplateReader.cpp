/*
 * Walks the XML recursively, making a node for each element except change and animation, which act
 * on the node around them. Words for a node's place take effect at once, while component fields
 * are only queued in m_fields with their text and offset; Read applies the queue at the end. The
 * queued texts are views into the XML document, which therefore has to outlive Read. Errors go to
 * the log with their line, and reading goes on with the next piece.
 */
#include "engine/scene/TemplateReader.h"

#include "engine/animation/Animator.h"
#include "engine/assets/Assets.h"
#include "engine/base/Log.h"
#include "engine/scene/Template.h"
#include "engine/ui/Canvas.h"

namespace
{
// The named anchors; "stretch" fills the parent, plus or minus `size`.
struct NamedAnchors
{
    std::string_view name;
    Node::Anchors anchors;
};
// Each entry gives the lower and then the upper corner as fractions of the parent, with y counting
// upward: stretch-top runs from 0,1 to 1,1, the whole width at the upper edge.
constexpr NamedAnchors AnchorNames[] = {
    {"center", {{0.5f, 0.5f}, {0.5f, 0.5f}}},
    {"left", {{0, 0.5f}, {0, 0.5f}}},
    {"right", {{1, 0.5f}, {1, 0.5f}}},
    {"top", {{0.5f, 1}, {0.5f, 1}}},
    {"bottom", {{0.5f, 0}, {0.5f, 0}}},
    {"top-left", {{0, 1}, {0, 1}}},
    {"top-right", {{1, 1}, {1, 1}}},
    {"bottom-left", {{0, 0}, {0, 0}}},
    {"bottom-right", {{1, 0}, {1, 0}}},
    {"stretch", {{0, 0}, {1, 1}}},
    {"stretch-top", {{0, 1}, {1, 1}}},
    {"stretch-bottom", {{0, 0}, {1, 0}}},
    {"stretch-left", {{0, 0}, {0, 1}}},
    {"stretch-right", {{1, 0}, {1, 1}}},
    {"stretch-across", {{0, 0.5f}, {1, 0.5f}}},
};

std::string AllAnchorNames()
{
    std::string names;
    for (const NamedAnchors& known : AnchorNames) names += (names.empty() ? "" : ", ") + std::string(known.name);
    return names;
}

// The attributes of the node itself, each with a description of its valid values.
struct PlaceWord
{
    std::string_view name, expected;
    // False when the text is no valid value; ReadField then reports it together with `expected`.
    bool (*read)(Node&, std::string_view);
};

// Calls `set` only when the text could be read as a T, so a bad value leaves the node as it was.
template <class T>
bool Take(std::string_view text, const Node& node, auto set)
{
    T value{};
    if (!FieldValue<T>::Read(text, value, node)) return false;
    set(value);
    return true;
}

// Has to stand before PlaceWords: its "anchor" entry keeps a view of this string, and globals of
// one file are initialized from top to bottom.
const std::string AnchorsExpected = AllAnchorNames();
const PlaceWord PlaceWords[] = {
    {"name", "a text", [](Node& n, std::string_view t) { return n.SetName(std::string(t)), true; }},
    {"active", "true or false",
     [](Node& n, std::string_view t) { return Take<bool>(t, n, [&](bool on) { n.SetActive(on); }); }},
    {"at", "two numbers: x,y",
     [](Node& n, std::string_view t) { return Take<Vec2>(t, n, [&](Vec2 v) { n.SetAt(v); }); }},
    {"z", "a number", [](Node& n, std::string_view t) { return Take<float>(t, n, [&](float z) { n.SetDepth(z); }); }},
    {"size", "two numbers: width,height",
     [](Node& n, std::string_view t) { return Take<Vec2>(t, n, [&](Vec2 v) { n.SetSizeDelta(v); }); }},
    {"pivot", "two numbers from 0 to 1: x,y",
     [](Node& n, std::string_view t) { return Take<Vec2>(t, n, [&](Vec2 v) { n.SetPivot(v); }); }},
    {"scale", "a number, or two: x,y",
     [](Node& n, std::string_view t) {
         // What can't be read as a pair is tried as a single number: "1,2" reaches SetScale as a
         // Vec2, "1.5" as a float.
         return Take<Vec2>(t, n, [&](Vec2 v) { n.SetScale(v); }) ||
                Take<float>(t, n, [&](float scale) { n.SetScale(scale); });
     }},
    {"rotation", "degrees",
     [](Node& n, std::string_view t) { return Take<float>(t, n, [&](float angle) { n.SetRotation(angle); }); }},
    {"layer", NamesOf(Layer{}),
     [](Node& n, std::string_view t) { return Take<Layer>(t, n, [&](Layer layer) { n.SetLayer(layer); }); }},
    {"anchor", AnchorsExpected,
     [](Node& n, std::string_view t) {
         for (const NamedAnchors& known : AnchorNames)
             if (known.name == t) return n.SetAnchors(known.anchors), true;
         return false;
     }},
    {"canvas", NamesOf(SortingLayer{}),
     [](Node& n, std::string_view t) {
         // The Canvas is added only once the layer's name has been read, so a misspelt one leaves
         // none behind.
         return Take<SortingLayer>(t, n, [&](SortingLayer layer) { n.GetOrAdd<Canvas>().SetSortingLayer(layer); });
     }},
};
} // namespace

void TemplateReader::ReportError(std::ptrdiff_t offset, const std::string& what, std::string_view expected) const
{
    const std::size_t end = std::min(static_cast<std::size_t>(std::max<std::ptrdiff_t>(offset, 0)), m_text.size());
    const auto line = 1 + std::count(m_text.begin(), m_text.begin() + static_cast<std::ptrdiff_t>(end), '\n');
    Log::Error(m_file + ":" + std::to_string(line) + ": " + what + "; expected " + std::string(expected));
}

std::unique_ptr<Node> TemplateReader::Read(const pugi::xml_node& element)
{
    std::unique_ptr<Node> root = MakeNode(element);
    // The queue is in document order. When a field is given twice, as by a <use> and a later
    // <change>, the later text is applied last.
    for (const FieldText& given : m_fields)
        if (!given.field->read(*given.component, given.text, *root))
            ReportError(given.offset, std::string(given.field->name) + "=\"" + std::string(given.text) + "\"",
                        given.field->expected);
    return root;
}

std::unique_ptr<Node> TemplateReader::MakeNode(const pugi::xml_node& element)
{
    const std::string_view kind = element.name();
    // The element's name becomes the node's name until a "name" attribute replaces it.
    std::unique_ptr<Node> node = kind == "use" ? MakePart(element) : std::make_unique<Node>(std::string(kind));
    // The main component has to be there before Fill, which looks up plain attributes among the
    // fields of the components present. An unknown element is reported but still gives a node, so
    // that its children aren't lost.
    if (const ComponentClass* main = ComponentClass::ForElement(kind))
        node->Adopt(main->make());
    else if (kind != "node" && kind != "use")
        ReportError(element.offset_debug(), "<" + std::string(kind) + ">",
                    "node, use, or a component such as image or text");
    Fill(*node, element);
    return node;
}

std::unique_ptr<Node> TemplateReader::MakePart(const pugi::xml_node& element)
{
    std::string address = element.attribute("template").value();
    // Short form for the kit: "kit/button" gets the folder in front and ".prefab" behind.
    if (address.starts_with("kit/")) address = "Assets/Duviriz/UI_Pub/Prefab/" + address + ".prefab";
    // The loaded template is shared and const, so this tree takes a copy that the attributes and
    // <change> elements can alter.
    if (const auto used = Assets::LoadTemplate(address)) return used->Root().CopyLoose();
    ReportError(element.offset_debug(), "template=\"" + address + "\"", "the address of a template");
    // The caller needs a node in any case, for the attributes and children that Fill reads next.
    return std::make_unique<Node>("missing");
}

void TemplateReader::Fill(Node& node, const pugi::xml_node& element)
{
    // Order matters here: `add` has to precede a plain attribute that is a field of the added
    // component. Likewise a <change> finds only nodes that exist by then.
    for (const pugi::xml_attribute& attribute : element.attributes()) ReadField(node, element, attribute);
    for (const pugi::xml_node& child : element.children())
        if (child.type() == pugi::node_element) ReadChild(node, child);
}

void TemplateReader::ReadChild(Node& node, const pugi::xml_node& child)
{
    const std::string_view kind = child.name();
    if (kind == "animation") return ReadAnimation(node, child);
    if (kind == "change") // overrides a node of a <use>
    {
        const std::string path = child.attribute("path").value();
        // The found node is filled as if it were written here: attributes override its values, and
        // child elements are added to those it has.
        if (Node* part = node.Find(path)) return Fill(*part, child);
        return ReportError(child.offset_debug(), "path=\"" + path + "\"", "the path of a node below " + node.Name());
    }
    // From here on the node is held through its parent's list of children. Its own attributes and
    // subtree were read before this, while it had no parent.
    Node* made = MakeNode(child).release();
    made->m_parent = &node;
    node.m_children.push_back(made);
}

void TemplateReader::ReadField(Node& node, const pugi::xml_node& element, const pugi::xml_attribute& attribute)
{
    const std::string_view kind = element.name(), name = attribute.name(), text = attribute.value();
    const std::ptrdiff_t offset = element.offset_debug();
    if ((kind == "use" && name == "template") || (kind == "change" && name == "path")) return; // read already

    // Place words come before component fields. A field that shares its name with one, such as
    // size, can only be given with its component and a dot.
    if (const PlaceWord* word = std::ranges::find(PlaceWords, name, &PlaceWord::name); word != std::end(PlaceWords))
    {
        if (!word->read(node, text))
            ReportError(offset, std::string(name) + "=\"" + std::string(text) + "\"", word->expected);
        // Also after a bad value, so that it isn't tried as a component's field as well.
        return;
    }
    if (name == "add") return AddComponents(node, text, offset);
    if (name.find('.') != name.npos) return ReadNamedField(node, attribute, offset);

    // The first component that has such a field gets the text; for another one further back, the
    // attribute must name the component.
    for (const auto& component : node.m_components)
        if (const ComponentClass* known = ComponentClass::Of(*component))
            if (const ComponentClass::Field* field = known->FindField(name))
                return m_fields.push_back({component.get(), field, text, offset});
    ReportError(offset, std::string(name), "a word for its place, or a field of its components");
}

// add="RectMask FillsWidth"
void TemplateReader::AddComponents(Node& node, std::string_view names, std::ptrdiff_t offset)
{
    // An unknown name ends the list: if the second of three is unknown, the first is added and the
    // third isn't.
    for (const std::string_view name : SplitList(names, ' '))
        if (!GetOrAdd(node, name, offset)) return;
}

// ZQUILangText.id="9100026": the component comes with its field.
void TemplateReader::ReadNamedField(Node& node, const pugi::xml_attribute& attribute, std::ptrdiff_t offset)
{
    const std::string_view name = attribute.name();
    const std::size_t dot = name.find('.');
    const std::string_view owner = name.substr(0, dot);
    Component* component = GetOrAdd(node, owner, offset);
    if (!component) return;
    // GetOrAdd has found the class by its name, so the component has one here. If the field is
    // unknown, the component stays on the node nevertheless.
    const ComponentClass::Field* field = ComponentClass::Of(*component)->FindField(name.substr(dot + 1));
    if (!field) return ReportError(offset, std::string(name), "a field of " + std::string(owner));
    m_fields.push_back({component, field, attribute.value(), offset});
}

Component* TemplateReader::GetOrAdd(Node& node, std::string_view component, std::ptrdiff_t offset)
{
    const ComponentClass* wanted = ComponentClass::Named(component);
    if (!wanted)
    {
        ReportError(offset, std::string(component), "the name of a component");
        return nullptr;
    }
    // An existing component of the class is reused, so several attributes with the same owner fill
    // one component.
    for (const auto& own : node.m_components)
        if (ComponentClass::Of(*own) == wanted) return own.get();
    node.Adopt(wanted->make());
    // Relies on Adopt appending the new component at the end.
    return node.m_components.back().get();
}

void TemplateReader::ReadAnimation(Node& node, const pugi::xml_node& element)
{
    std::string problem;
    auto state = ReadAnimationState(element, node, problem);
    // A problem and a state can come together: then the problem is logged and the state is used
    // all the same. Without a state no Animator is added.
    if (!problem.empty()) ReportError(element.offset_debug(), problem, "see \"Animations\" in source/engine/README.md");
    if (state) node.GetOrAdd<Animator>().AddState(std::move(*state));
}
