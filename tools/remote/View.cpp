/*
 * Finds nodes of the current scene by the end of their path, works out where and how large they
 * appear on screen, and writes them up as JSON. Search walks the shown part of the tree; Find
 * stops it at the first match, while ShownNodes lets it run to the end. Each path that Find
 * returns is kept in pathsFound, which IsKnown reads later. Positions go from the node's world box
 * through the camera that shows it.
 */
#include "View.h"

#include "engine/assets/Assets.h"
#include "engine/drawing/Camera.h"
#include "engine/drawing/Screen.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Template.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

#include <set>

namespace
{
std::string_view PlainName(const Node& node)
{
    std::string_view name = node.Name();
    constexpr std::string_view Clone = "(Clone)";
    while (name.ends_with(Clone)) name.remove_suffix(Clone.size());
    return name;
}

// Compares name by name, from the node and the end of the path upwards.
bool EndsWith(const Node* node, std::string_view path)
{
    // "Bg/btn" on a node "btn(Clone)" below "Bg": "btn" matches its plain name, the path shrinks
    // to "Bg", the parent matches, and no slash is left. Running out of parents first means no
    // match.
    while (node)
    {
        const std::size_t slash = path.rfind('/');
        const std::string_view name = slash == path.npos ? path : path.substr(slash + 1);
        if (name != PlainName(*node) && name != node->Name()) return false;
        if (slash == path.npos) return true;
        path = path.substr(0, slash);
        node = node->Parent();
    }
    return false;
}

// The first shown node below this one that matches.
template <class Predicate>
Node* Search(const Node& node, const Predicate& matches)
{
    for (Node* child : node.Children())
    {
        // Skipping a hidden child skips all below it too. The node that the search starts from is
        // itself neither tested nor checked for being shown.
        if (!child->IsActive()) continue;
        const CanvasGroup* group = child->Get<CanvasGroup>();
        if (group && group->opacity <= 0) continue;
        if (matches(*child)) return child;
        if (Node* found = Search(*child, matches)) return found;
    }
    return nullptr;
}

// Within a canvas, the canvas decides which camera counts, otherwise the node's layer. The first
// fitting camera in their order is taken; null if none fits.
const Camera* CameraOf(const Node& node)
{
    const Canvas* canvas = Canvas::Around(node);
    for (const Camera* camera : Camera::InOrder())
        if (canvas ? canvas->IsSeenBy(*camera) : camera->Sees(node.GetLayer())) return camera;
    return nullptr;
}

// Hidden nodes count too.
bool Holds(const Node& node, std::string_view path)
{
    const auto holdsIt = [path](const Node* child) { return Holds(*child, path); };
    return EndsWith(&node, path) || std::ranges::any_of(node.Children(), holdsIt);
}

bool IsInATemplate(std::string_view path)
{
    // Loading all templates would take long. One that holds the path spells out its first name.
    const std::string firstName = '"' + std::string(path.substr(0, path.find('/'))) + '"';
    // The cheap look at the raw text comes first, so that only templates with the quoted name are
    // loaded.
    return std::ranges::any_of(Assets::Below("Assets/Duviriz"), [&](const std::string& address) {
        if (!address.ends_with(".prefab")) return false;
        if (Assets::LoadText(address).value_or("").find(firstName) == std::string::npos) return false;
        const auto loaded = Assets::LoadTemplate(address);
        return loaded && Holds(loaded->Root(), path);
    });
}

std::set<std::string> pathsFound; // nodes that code has named are in no template

// Works in double, so that 12.34f ends up as 12.3 in the JSON, without the tail of digits that a
// float would bring along.
double Rounded(float value, double parts = 10) { return std::round(static_cast<double>(value) * parts) / parts; }
} // namespace

Node* View::Find(std::string_view path)
{
    Node* found = Search(Scene::Current().Root(), [path](const Node& node) { return EndsWith(&node, path); });
    // The slashes at both ends let IsKnown compare whole names: "/btn/" is found in "/Root/btn/"
    // but not in "/Root/btn_close/".
    if (found) pathsFound.insert("/" + PathOf(*found) + "/");
    return found;
}

Node& View::Get(const std::string& path)
{
    Node* found = Find(path);
    // Fail must not return, as a null node would be dereferenced next.
    if (!found) DriverLine::Fail(path + " isn't shown");
    return *found;
}

bool View::IsKnown(const std::string& path)
{
    const auto holdsIt = [part = "/" + path + "/"](const std::string& found) { return found.find(part) != found.npos; };
    // From cheap to dear: the templates are read only if neither the scene nor the earlier finds
    // know the path.
    return Holds(Scene::Current().Root(), path) || std::ranges::any_of(pathsFound, holdsIt) || IsInATemplate(path);
}

std::string View::PathOf(const Node& node)
{
    const Node* parent = node.Parent();
    return (parent ? PathOf(*parent) + "/" : "") + std::string(PlainName(node));
}

Rect View::OnScreen(const Node& node, const Rect& worldBox)
{
    const Camera* camera = CameraOf(node);
    // Without a camera the box is a point just outside the screen.
    return camera ? camera->WorldToScreen().BoundsOf(worldBox) : Rect{{-1, -1}, {-1, -1}};
}

Vec2 View::CenterOnScreen(const Node& node)
{
    const SpriteRenderer* sprite = node.Get<SpriteRenderer>();
    return OnScreen(node, sprite ? sprite->WorldBounds() : node.WorldBox()).Center();
}

Vec2 View::FlipY(Vec2 point) { return {point.x, Screen::Size().y - point.y}; }

std::string View::TextOf(const Node& node)
{
    const Text* text = node.GetBelow<Text>();
    return text ? text->GetText() : "";
}

float View::SizeOf(Text& text)
{
    constexpr Vec2 Design{1440, 720};
    const Camera* camera = CameraOf(text.GetNode());
    if (!camera) return 0;
    const Affine toScreen = camera->WorldToScreen() * text.GetNode().ToWorld();
    // The smaller ratio counts. A 2400x1080 screen gives min(1.67, 1.5) = 1.5, so a font of 30,
    // shrunk by 0.8 and drawn at 1.5 pixels per unit, comes out as 24.
    const float fit = std::min(Screen::Size().x / Design.x, Screen::Size().y / Design.y);
    return text.FontSize() * text.Measure().scale * toScreen.Scale().y / fit;
}

std::vector<Node*> View::ShownNodes(Node* top)
{
    std::vector<Node*> shown;
    if (top) shown.push_back(top);
    // The predicate collects each node and then returns false, so the search never stops early.
    // `top` was added above without a check whether it is shown.
    Search(top ? *top : Scene::Current().Root(), [&shown](Node& node) { return shown.push_back(&node), false; });
    return shown;
}

DriverLine::Json View::Describe(const Node& node)
{
    const Vec2 at = FlipY(CenterOnScreen(node));
    DriverLine::Json line{{"path", PathOf(node)}, {"at", {Rounded(at.x), Rounded(at.y)}}};
    if (const Text* text = node.Get<Text>()) line["text"] = text->GetText();
    if (const Image* image = node.Get<Image>(); image && image->GetSprite())
        line["sprite"] = image->GetSprite()->Name();
    // On a node that has both, this sprite replaces the image's.
    if (const SpriteRenderer* sprite = node.Get<SpriteRenderer>(); sprite && sprite->GetSprite())
    {
        line["sprite"] = sprite->GetSprite()->Name();
        line["order"] = sprite->order;
        line["scale"] = Rounded(node.WorldScale().x, 100);
    }
    if (const Canvas* canvas = node.Get<Canvas>())
        line["canvas"] =
            FieldValue<SortingLayer>::Write(canvas->GetSortingLayer()) + " " + std::to_string(canvas->Order());
    return line;
}
