#pragma once

#include "engine/time/Task.h"
#include "events/collection/album/tables/AlbumSetConfig.h"
#include "ui/binding/ZQUIObject.h"

class Animator;
class Image;
class ZQTweenProgressBar;
class ZQUILangText;

// The head of a card set: its picture, its name, and how far it is from its reward.
class AlbumSetBar final : public Component, public ZQUIObject
{
public:
    // `ignoreProgress`: the bar and the reward box stay as the template has them, though the set may be complete.
    void SetData(const AlbumSetConfig& set, bool ignoreProgress);
    const AlbumSetConfig* GetSetConfig() const { return m_setConfig; }
    void PlayInAnimation();
    Task<> PlayOutAnimation(Action<> onComplete = {});

    void Bind(Binder& b) override;
    void Created() override { BindNode(*this, GetNode()); }

private:
    Task<> UpdateView(bool ignoreProgress);

    const AlbumSetConfig* m_setConfig = nullptr;
    Ref<Animator> m_animator;
    Ref<Image> m_setIcon;
    Ref<ZQUILangText> m_setNameText, m_progressText;
    Ref<ZQTweenProgressBar> m_progress;
    Ref<Node> m_giftboxNode, m_completeNode;
};
