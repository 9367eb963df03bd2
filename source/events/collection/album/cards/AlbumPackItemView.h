#pragma once

#include "engine/time/Task.h"
#include "events/collection/album/tables/AlbumPackConfig.h"
#include "ui/binding/ZQUIObject.h"

class Animator;
class Image;
class ZQ_SpriteAtlas;

// A card pack that is torn open: the wrapping, and the strips that fly off it.
class AlbumPackItemView final : public Component, public ZQUIObject
{
public:
    void SetData(const AlbumPackConfig& pack, const ZQ_SpriteAtlas& atlas);
    Task<> PlayOpenAnimation(Action<> onFinish = {});
    Vec2 GetPackWorldPosition() const;

    void Bind(Binder& b) override;
    void Created() override { BindNode(*this, GetNode()); }

private:
    static constexpr int Pieces = 6; // their pictures. One more strip shows the first again

    Ref<Animator> m_animator;
    Ref<Image> m_wrapping;
    Ref<Node> m_strips;
};
