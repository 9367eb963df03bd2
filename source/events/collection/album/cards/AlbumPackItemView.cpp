/*
 * Dresses a card pack in the pictures of its level and plays the animation that opens it.
 */
#include "events/collection/album/cards/AlbumPackItemView.h"

#include "engine/base/Format.h"
#include "engine/ui/Image.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "ui/binding/Binder.h"
#include "ui/sprites/ZQ_SpriteAtlas.h"

REGISTER_COMPONENT(AlbumPackItemView);

void AlbumPackItemView::Bind(Binder& b)
{
    b.Node("", m_animator);
    b.Node("pack/kb", m_wrapping);
    b.Node("pack/kb_sub", m_strips);
    b.Animation("", "CardPack_in");
}

void AlbumPackItemView::SetData(const AlbumPackConfig& pack, const ZQ_SpriteAtlas& atlas)
{
    m_wrapping->SetSprite(atlas.GetSprite(Format("kb_main{0}", pack.level)));
    for (int strip = 1; strip <= Pieces + 1; strip++)
    {
        // A strip that the template lacks, or that has no image, is skipped.
        const Node* node = m_strips->Child(std::to_string(strip));
        Image* image = node ? node->Get<Image>() : nullptr;
        // There are seven strips but only six pictures. At level 3, strip 6 gets "kb_sub3_6" and
        // strip 7 gets "kb_sub3_1" again.
        const int piece = strip > Pieces ? 1 : strip;
        if (image) image->SetSprite(atlas.GetSprite(Format("kb_sub{0}_{1}", pack.level, piece)));
    }
}

Task<> AlbumPackItemView::PlayOpenAnimation(Action<> onFinish)
{
    co_await ZQAnimatorExt::PlayAsync(*m_animator, "CardPack_in");
    onFinish();
}

// The position is that of the wrapping, not of the root node, and its depth is dropped.
Vec2 AlbumPackItemView::GetPackWorldPosition() const { return m_wrapping->GetNode().Position().xy(); }
