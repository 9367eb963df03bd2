#pragma once

#include "config/ZQPADManager.h"
#include "engine/base/Action.h"
#include "ui/binding/ZQUIObject.h"

class Animator;
class Image;
class Sprite;
class ZQUILangText;
struct MapWorldConfig;

// One card of the world chooser: a world's picture, its stars, or its keys and its lock, and the download of its asset pack.
// A card without a world stands for those that are still to come.
class WorldItem final : public Component, public ZQUIObject, public ZQPADManagerDelegate
{
public:
    bool PackDownloadTimeOut = false; // the last download has timed out

    void SetData(const MapWorldConfig& world, Action<WorldItem&> clickCallback, const Sprite& worldSprite);
    const MapWorldConfig* Config() const { return m_config; }
    void UpdateView(); // also starts the download of a missing pack
    void ShowInAnimation();
    Task<> ShowUnlockAnimation(); // always ends

    void OnPackDownloading(const std::string& packName, int percentage) override;
    void OnPackDownloaComplete(const std::string& packName, bool success) override;
    void OnPackDownloadTimeOut(const std::string& packName) override;
    void OnNetworkReachabilityChanged(const std::string&) override {}

    void Bind(Binder& b) override;
    void Created() override { BindNodeAndEvent(*this, GetNode()); }

    // asleep
    Node& GetNameNode() const;
    void SimulatedTouch() { OnItemClicked(); }

private:
    void ShowProgress(bool isUnlocked);
    void OnItemClicked();
    void DownloadPack();
    void ShowTimeOut();

    const MapWorldConfig* m_config = nullptr;
    Action<WorldItem&> m_clickCallback;
    Ref<Image> m_worldIcon;
    Ref<ZQUILangText> m_title, m_keyCountText, m_downloadProgressText;
    Ref<Node> m_starIcon, m_keyIcon, m_lockNode, m_downloadNode;
    Ref<Animator> m_animator, m_lockAnimator;
};
