/*
 * Finds shown nodes in the scene tree by the tail of their path, and puts a node into words and
 * numbers for a JSON line. One depth-first walk, Search, serves both finding and listing. Find
 * stops it at the first match, while SeenBelow hands it a test that collects nodes and answers
 * false, so that the walk runs to its end. Describe builds its line from PathOf, MiddleOnScreen
 * and the node's own components, and nothing is kept between calls.
 */
#include "Look.h"

#include "engine/drawing/Camera.h"
#include "engine/drawing/Screen.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

namespace
{
// A copy of a copy carries the suffix twice, hence the loop: "Cup(Clone)(Clone)" gives "Cup".
std::string_view PlainName(const Node& node)
{
    std::string_view name = node.Name();
    constexpr std::string_view Clone = "(Clone)";
    while (name.ends_with(Clone)) name.remove_suffix(Clone.size());
    return name;
}

// From the node upwards, name by name from the end of the path.
bool EndsWith(const Node* node, std::string_view path)
{
    while (node)
    {
        const std::size_t slash = path.rfind('/');
        const std::string_view name = slash == path.npos ? path : path.substr(slash + 1);
        // The full name counts too, so a path may also spell out the "(Clone)".
        if (name != PlainName(*node) && name != node->Name()) return false;
        if (slash == path.npos) return true;
        path = path.substr(0, slash);
        node = node->Parent();
    }
    // The node has fewer ancestors than the path has names.
    return false;
}

// Parents come before their children. The start node itself is not tested, and a hidden node takes
// everything below it out of the search.
template <class Use>
Node* Search(const Node& node, const Use& isIt)
{
    for (Node* child : node.Children())
    {
        if (!child->IsActive()) continue;
        const CanvasGroup* group = child->Get<CanvasGroup>();
        if (group && group->opacity <= 0) continue;
        if (isIt(*child)) return child;
        if (Node* found = Search(*child, isIt)) return found;
    }
    return nullptr;
}

// A node under a canvas is seen by the cameras that see the canvas; for others the layer decides.
// Null when no camera sees it.
const Camera* CameraOf(const Node& node)
{
    const Canvas* canvas = Canvas::Around(node);
    for (const Camera* camera : Camera::InOrder())
        if (canvas ? canvas->IsSeenBy(*camera) : camera->Sees(node.GetLayer())) return camera;
    return nullptr;
}

// Rounds as a double, since a rounded float would show its stray digits in the JSON: 12.34 gives
// 12.3, and with 100 parts 1.257 gives 1.26.
double Rounded(float value, double parts = 10) { return std::round(static_cast<double>(value) * parts) / parts; }
} // namespace

Node* Look::Find(std::string_view path)
{
    return Search(Scene::Current().Root(), [path](const Node& node) { return EndsWith(&node, path); });
}

std::string Look::PathOf(const Node& node)
{
    const Node* parent = node.Parent();
    return (parent ? PathOf(*parent) + "/" : "") + std::string(PlainName(node));
}

Vec2 Look::MiddleOnScreen(const Node& node)
{
    const Camera* camera = CameraOf(node);
    if (!camera) return {};
    const SpriteRenderer* sprite = node.Get<SpriteRenderer>();
    const Vec2 middle = sprite ? sprite->WorldBounds().Center() : node.WorldBox().Center();
    const Vec2 point = camera->ToScreen(middle);
    // The camera counts y from the bottom: 700 on a screen 720 high becomes 20.
    return {point.x, Screen::Size().y - point.y};
}

std::string Look::TextOf(const Node& node)
{
    const Text* text = node.GetBelow<Text>();
    return text ? text->GetText() : "";
}

std::vector<Node*> Look::SeenBelow(Node* top)
{
    std::vector<Node*> seen;
    const auto look = [&seen](Node& node) {
        const bool shows = node.Get<Graphic>() || node.Get<SpriteRenderer>() || node.Get<Canvas>();
        if (shows) seen.push_back(&node);
        return false;
    };
    // Search leaves out its start, so the top node is looked at here, whether or not it is active.
    if (top) look(*top);
    Search(top ? *top : Scene::Current().Root(), look);
    return seen;
}

nlohmann::ordered_json Look::Describe(const Node& node)
{
    const Vec2 at = MiddleOnScreen(node);
    nlohmann::ordered_json line{{"path", PathOf(node)}, {"at", {Rounded(at.x), Rounded(at.y)}}};
    if (const Text* text = node.Get<Text>()) line["text"] = text->GetText();
    if (const Image* image = node.Get<Image>(); image && image->GetSprite())
        line["sprite"] = image->GetSprite()->Name();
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
