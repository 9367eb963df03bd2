#include "engine/ui/Layout.h"

#include "engine/ui/Text.h"

namespace
{
// Inner layouts first, so that the outer ones know their size.
std::vector<std::pair<int, Layout*>> groups;
std::vector<TextFitter*> fitters;

int DepthOf(const Node& node)
{
    int depth = 0;
    for (const Node* parent = node.Parent(); parent; parent = parent->Parent()) depth++;
    return depth;
}
} // namespace

void Layout::Describe(Description<Layout>& is)
{
    is.Field("direction", &Layout::direction);
    is.Field("alignment", &Layout::alignment);
    is.Field("spacing", &Layout::spacing);
    is.Field("left", &Layout::left);
    is.Field("right", &Layout::right);
    is.Field("top", &Layout::top);
    is.Field("bottom", &Layout::bottom);
    is.Field("columns", &Layout::columns);
    is.Field("fit-width", &Layout::fitsWidth);
    is.Field("fit-height", &Layout::fitsHeight);
}
REGISTER_COMPONENT(Layout);
REGISTER_COMPONENT(LayoutIgnored);

void Layout::Enabled()
{
    const int depth = DepthOf(GetNode());
    const auto isOuter = [depth](const auto& group) { return group.first < depth; };
    groups.insert(std::find_if(groups.begin(), groups.end(), isOuter), {depth, this});
}

void Layout::Disabled()
{
    std::erase_if(groups, [this](const auto& group) { return group.second == this; });
}

void Layout::Run()
{
    for (TextFitter* fitter : fitters) fitter->Fit();
    for (const auto& [depth, group] : groups) group->Place();
}

void Layout::Rebuild()
{
    for (TextFitter* fitter : GetNode().AllBelow<TextFitter>()) fitter->Fit();
    const std::vector<Layout*> outerFirst = GetNode().AllBelow<Layout>();
    for (auto group = outerFirst.rbegin(); group != outerFirst.rend(); ++group) (*group)->Place();
}

void Layout::Place()
{
    static std::vector<Node*> children; // kept, so that frames don't allocate
    children.clear();
    for (Node* child : GetNode().Children())
        if (child->IsActiveSelf() && !child->Get<LayoutIgnored>()) children.push_back(child);

    // Children per line: all in a row, one in a column, several in a grid.
    const std::size_t perRow = direction == Direction::Row      ? children.size()
                               : direction == Direction::Column ? 1
                                                                : std::max(1, columns);
    const auto sizeOf = [](const Node* child) { return child->Size() * child->Scale(); };
    const auto forEachRow = [&](auto useRow) {
        for (std::size_t first = 0; first < children.size(); first += perRow)
        {
            const auto row = std::span(children).subspan(first, std::min(perRow, children.size() - first));
            Vec2 size;
            for (const Node* child : row)
            {
                const Vec2 room = sizeOf(child);
                size = {size.x + room.x + (child == row.front() ? 0 : spacing), std::max(size.y, room.y)};
            }
            useRow(row, size);
        }
    };
    Vec2 content;
    int rows = 0;
    forEachRow([&](std::span<Node*>, Vec2 size) {
        content = {std::max(content.x, size.x), content.y + size.y + (rows++ ? spacing : 0)};
    });

    Node& node = GetNode();
    Vec2 whole = node.Size();
    if (fitsWidth) whole.x = content.x + left + right;
    if (fitsHeight) whole.y = content.y + top + bottom;
    if (whole != node.Size()) node.SetSize(whole);

    const Rect box = node.Box();
    const Rect room{{box.min.x + left, box.min.y + bottom}, {box.max.x - right, box.max.y - top}};
    const float across = static_cast<float>(static_cast<int>(alignment) % 3) / 2;
    const float down = static_cast<float>(static_cast<int>(alignment) / 3) / 2;
    float y = room.max.y - (room.Height() - content.y) * down;
    forEachRow([&](std::span<Node*> row, Vec2 size) {
        float x = room.min.x + (room.Width() - size.x) * across;
        for (Node* child : row)
        {
            const Vec2 childSize = sizeOf(child);
            const float drop = direction == Direction::Row ? down : 0.5f;
            const Vec2 corner{x, y - childSize.y - (size.y - childSize.y) * drop};
            child->SetLocalPosition({corner + child->Pivot() * childSize, child->Depth()});
            x += childSize.x + spacing;
        }
        y -= size.y + spacing;
    });
}

void TextFitter::Describe(Description<TextFitter>& is)
{
    is.Field("fit-width", &TextFitter::fitsWidth);
    is.Field("fit-height", &TextFitter::fitsHeight);
    is.Field("room", &TextFitter::room);
    is.Field("at-least", &TextFitter::atLeast);
    is.Field("max-width", &TextFitter::maxWidth);
}
REGISTER_COMPONENT(TextFitter);

void TextFitter::Enabled() { fitters.push_back(this); }
void TextFitter::Disabled() { std::erase(fitters, this); }

void TextFitter::Fit()
{
    Text* text = GetNode().Get<Text>();
    if (!text) return;
    const Vec2 wanted = text->NeededSize() + room;
    Vec2 needed{std::max(wanted.x, atLeast.x), std::max(wanted.y, atLeast.y)};
    if (maxWidth > 0) needed.x = std::min(needed.x, maxWidth);
    const Vec2 size = GetNode().Size();
    GetNode().SetSize({fitsWidth ? needed.x : size.x, fitsHeight ? needed.y : size.y});
}
