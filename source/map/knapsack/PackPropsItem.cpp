/*
 * Fills a card with an item's icon, count and name, and hands the card to OnClickDelegate when it
 * is tapped. UpdateItem keeps a copy of the item for PropsData.
 */
#include "map/knapsack/PackPropsItem.h"

#include "engine/ui/Image.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"
#include "ui/sprites/ZQResourceLoader.h"

REGISTER_COMPONENT(PackPropsItem);

void PackPropsItem::ShowIcon(Image& image, const CD0_Item& item)
{
    const Sprite* sprite = ZQResourceLoader::Instance().GetSpriteAsync(ItemIconName(item.id));
    if (sprite) image.SetSprite(sprite);
}

void PackPropsItem::Bind(Binder& b)
{
    b.Node("icon", m_propsIcon);
    b.Node("bg/num", m_propsCountText);
    b.Node("content_text", m_contentText);
    b.Button("", [this] { OnClickDelegate(*this); });
}

void PackPropsItem::UpdateItem(const CD0_Item& item)
{
    // An unset icon means that the nodes aren't bound yet, and the lines below need them.
    if (!m_propsIcon) BindNodeAndEvent(*this, GetNode());
    m_propsData = item;
    ShowIcon(*m_propsIcon, item);
    m_propsCountText->SetText(std::to_string(item.Count()));
    m_contentText->OnSetLanCfgId(item.id_name);
}
