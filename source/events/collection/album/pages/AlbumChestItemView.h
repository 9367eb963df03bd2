/*
 * Declares the store's chest cell, which is empty until SetData has given it a chest.
 */
#pragma once

#include "events/collection/album/tables/AlbumChestConfig.h"
#include "ui/binding/ZQUIObject.h"

class Animator;
class ZQUIButton;
class ZQUILangText;

// A chest in the album's store: what it holds, and its price in stars.
class AlbumChestItemView final : public Component, public ZQUIObject
{
public:
    // Keeps pointers to the config and the template, so both must outlive the cell.
    void SetData(const AlbumChestConfig& chestConfig, const Node& propTemplate, Action<AlbumChestItemView*> onClick);
    const AlbumChestConfig* GetChestConfig() const { return m_chestConfig; }
    // Needs SetData first, since it reads the chest's config without a check.
    void UpdateView();

    void Bind(Binder& b) override;

private:
    void OnItemClicked();
    void BuildRewards() const;

    // Null until SetData.
    const AlbumChestConfig* m_chestConfig = nullptr;
    Ref<const Node> m_propsTemplate;
    Action<AlbumChestItemView*> m_onItemClicked;
    Ref<ZQUILangText> m_price;
    Ref<Node> m_props;
    Ref<ZQUIButton> m_btnBuy;
    Ref<Animator> m_buyLook;
};
