/*
 * Leaves a copy of a canvas that shrinks and fades out. Leave draws the canvas once more into
 * Notes, which stores the batches in world coordinates instead of painting them, and Draw then
 * replays these parts wherever the animated picture node has moved. The copy has a canvas of its
 * own beside the old one and destroys itself when the tween ends.
 */
#include "engine/ui/Afterimage.h"

#include "engine/animation/Tween.h"
#include "engine/assets/AtlasPage.h"
#include "engine/drawing/Drawing.h"
#include "engine/drawing/Texture.h"

// A painter that writes down what it is to draw.
class Afterimage::Notes final : public Painter
{
public:
    Notes(std::vector<Part>& parts, const Camera& camera)
        : m_parts(parts), m_toWorld(Drawing::ToSurface(camera).Inverse())
    {
    }
    void Begin(int, int, Color) override {}
    void End() override {}
    void Draw(const Batch& batch) override
    {
        Part part{.texture = batch.texture,
                  .blend = batch.blend,
                  .clip = m_toWorld.BoundsOf(batch.clip),
                  .vertices{batch.vertices.begin(), batch.vertices.end()},
                  .indices{batch.indices.begin(), batch.indices.end()}};
        // Remembers whether the texture still exists without relying on the bare pointer.
        if (batch.texture) part.textureLife = batch.texture->Life();
        for (Vertex& vertex : part.vertices) vertex.position = m_toWorld.Apply(vertex.position);
        m_parts.push_back(std::move(part));
    }

private:
    std::vector<Part>& m_parts;
    Affine m_toWorld;
};

void Afterimage::Leave(const Canvas& canvas, float seconds)
{
    constexpr float LastScale = 0.94f;
    Camera* camera = canvas.SeenBy();
    if (!camera || !Drawing::IsSomebodyLooking()) return;
    Node& place = Node::New("afterimage", canvas.GetNode().Parent());
    auto& copy = place.Add<Canvas>();
    copy.SetSortingLayer(canvas.GetSortingLayer());
    copy.SetOrder(canvas.Order());
    copy.SetCamera(camera);

    // The animation changes this inner node, while the outer one carries the canvas and is
    // destroyed at the end.
    Node& picture = Node::New("picture", &place);
    auto& image = picture.Add<Afterimage>();
    // Taken before the tween starts, so that at first ToWorld times this changes nothing, and
    // later only the movement since then remains.
    image.m_fromWorld = picture.ToWorld().Inverse();
    const AtlasPage::Used inMemory(image.m_pages);
    Notes notes(image.m_parts, *camera);
    Drawing::DrawAgain(notes, *camera, canvas.GetNode());
    Tween(picture)
        .InRealTime()
        .Then(FadeTo(picture, 0), seconds)
        .With(ScaleTo(picture, LastScale), seconds)
        .OnEnd([&place] { place.Destroy(); });
}

void Afterimage::Draw(Drawing& drawing)
{
    const Affine moved = GetNode().ToWorld() * m_fromWorld;
    const Drawing::State before = drawing.state;
    for (AtlasPage* page : m_pages) page->GetTexture();
    for (const Part& part : m_parts)
    {
        // Parts without a texture are still drawn; those whose texture is gone are left out.
        if (part.texture && part.textureLife.expired()) continue;
        drawing.ClipTo(moved, part.clip);
        drawing.Triangles(part.texture, moved, part.vertices, part.indices, part.blend);
        // Otherwise the clip of one part would also cut the next.
        drawing.state = before;
    }
}
