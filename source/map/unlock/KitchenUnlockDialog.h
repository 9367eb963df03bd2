#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

class Image;
class Text;
class ZQRewardItem;
class ZQUILangText;
struct CommomRewardData;
struct MapKitchenConfig;
struct MapWorldConfig;

// Shows a locked kitchen and its reward. With enough keys, closing it in any way unlocks the kitchen and collects the
// reward; otherwise it says how many are missing. Without a kitchen it announces one that is still to come.
class KitchenUnlockDialog final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/kitchen_lock_popup.prefab";
    struct Data
    {
        const MapKitchenConfig* kitchen = nullptr;
    } data;
    static Data Sample();
    static Task<> Show(const MapKitchenConfig* kitchen); // completes when it is gone

    void Bind(Binder& b) override;
    void OnStart() override { UpdateView(); }
    Task<> OnLoadRes(bool resume) override;
    void OnShowed() override;
    void OnClose(std::function<void()> completed = {}) override;

private:
    const MapWorldConfig& World() const;
    void UpdateView();
    bool IsFirstOfSecondWorld() const;
    void LayoutAward();
    ZQRewardItem& AddAwardItem();
    void OnCollectBtnClicked();
    Task<> ProcessAward(std::function<void()> completed);
    Task<> FlyAward(CommomRewardData reward);

    Ref<Node> m_prefabItem, m_awardContent, m_awardText, m_newKitchenNode, m_decscriptionText;
    Ref<Node> m_btnCollect, m_btnEnter, m_btnOk;
    Ref<Text> m_keyNumberText;
    Ref<Image> m_kitchenPic;
    Ref<ZQUILangText> m_titleText;
    std::vector<Ref<ZQRewardItem>> m_awardItems;
    bool m_canEnter = false, m_isCollecting = false;
};
