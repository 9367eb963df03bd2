#pragma once

#include "engine/time/Task.h"
#include "events/collection/album/tables/AlbumSetConfig.h"
#include "ui/binding/ZQUIObject.h"

class Image;
class ZQTweenProgressBar;
class ZQUILangText;

// A card set on the album's main page: its emblem and name, and a bar that fills from where the player last saw it.
class AlbumSetItemView final : public Component, public ZQUIObject
{
public:
    void SetData(const AlbumSetConfig& setConfig, Action<AlbumSetItemView*> onClick);
    const AlbumSetConfig* GetSetConfig() const { return m_setConfig; }
    void UpdateView();
    void OnSetClicked();

    void Bind(Binder& b) override;
    void Created() override { BindNodeAndEvent(*this, GetNode()); }

private:
    Task<> LoadPictures();
    void UpdateProgress();

    const AlbumSetConfig* m_setConfig = nullptr;
    Action<AlbumSetItemView*> m_onClick;
    Ref<Image> m_icon, m_label, m_frame;
    Ref<Node> m_complete, m_reddot;
    Ref<ZQUILangText> m_name, m_progressText;
    Ref<ZQTweenProgressBar> m_bar;
};
