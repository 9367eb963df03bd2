#pragma once

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"
#include "ui/binding/ZQUIObject.h"

class Animator;
class Image;
class Text;
class ZQImageFillAnimation;
class ZQRewardItem;
class ZQUILangText;
struct DailyTaskRecordItem;

// The card of one of today's tasks.
class DailyTaskItemView final : public Component, public ZQUIObject
{
public:
    Action<int> RefreshDelegate; // with the slot: the player wants another task

    void InitView(int slot);
    void UpdateView();
    bool OffersRefresh() const;
    Node* GetGuideNode() const { return m_scoreCell; } // the points that the task brings; may be null

    void Bind(Binder& b) override;

private:
    void ShowRewards(const DailyTaskRecordItem& task);
    void ShowProgress(const DailyTaskRecordItem& task);
    void OnRefreshBtnClicked() { RefreshDelegate(m_index); }

    int m_index = -1;
    int m_taskId = 0;

    Ref<Animator> m_animator;
    Ref<Node> m_refreshButton, m_complete, m_rewardsContent, m_scoreCell;
    Ref<ZQRewardItem> m_itemPrefab;
    Ref<ZQUILangText> m_title;
    Ref<Text> m_progressText;
    Ref<ZQImageFillAnimation> m_progress;
    Ref<Image> m_icon;
};
