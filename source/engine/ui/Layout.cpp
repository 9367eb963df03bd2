#include "engine/ui/Layout.h"

#include "engine/ui/Text.h"

namespace
{
// Inner ones first: their size is known when the outer ones ask for it.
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
static const RegisteredComponent<Layout> registeredLayout("Layout");
static const RegisteredComponent<LayoutIgnored> registeredIgnored("LayoutIgnored");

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
    // Rows of children: one for a row, one for each child of a column, several for a grid.
    const int perRow = direction == Direction::Row      ? 1 << 30
                       : direction == Direction::Column ? 1
                                                        : std::max(1, columns);
    const auto countsHere = [](const Node* child) { return child->IsActiveSelf() && !child->Get<LayoutIgnored>(); };
    const auto sizeOf = [](const Node* child) { return child->Size() * child->Scale(); };
    const std::vector<Node*>& children = GetNode().Children();

    Vec2 content;
    const auto forEachRow = [&](auto useRow) {
        for (std::size_t first = 0; first < children.size();)
        {
            Vec2 size;
            int count = 0;
            std::size_t end = first;
            for (; end < children.size() && count < perRow; end++)
            {
                if (!countsHere(children[end])) continue;
                const Vec2 child = sizeOf(children[end]);
                size = {size.x + child.x + (count ? spacing : 0), std::max(size.y, child.y)};
                count++;
            }
            if (count) useRow(first, end, size);
            first = end;
        }
    };
    int rows = 0;
    forEachRow([&](std::size_t, std::size_t, Vec2 size) {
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
    forEachRow([&](std::size_t first, std::size_t end, Vec2 size) {
        float x = room.min.x + (room.Width() - size.x) * across;
        for (std::size_t i = first; i < end; i++)
        {
            Node* child = children[i];
            if (!countsHere(child)) continue;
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
}
static const RegisteredComponent<TextFitter> registeredFitter("TextFitter");

void TextFitter::Enabled() { fitters.push_back(this); }
void TextFitter::Disabled() { std::erase(fitters, this); }

void TextFitter::Fit()
{
    Text* text = GetNode().Get<Text>();
    if (!text) return;
    const Vec2 wanted = text->NeededSize() + room;
    const Vec2 needed{std::max(wanted.x, atLeast.x), std::max(wanted.y, atLeast.y)};
    const Vec2 size = GetNode().Size();
    GetNode().SetSize({fitsWidth ? needed.x : size.x, fitsHeight ? needed.y : size.y});
}
