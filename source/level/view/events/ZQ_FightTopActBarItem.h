#pragma once

#include "level/engine/run/ZQ_FightActData.h"
#include "ui/binding/ZQUIObject.h"

class Text;

// One event's counter on the top bar. It counts into its entry of the run, and ignores what other events collect.
class ZQ_FightTopActBarItem final : public Component, public ZQUIObject
{
public:
    void Bind(Binder& b) override;
    void Init(std::shared_ptr<ZQ_FightActData> data);

    void AddCount(ZQEnum_ActCollectType type, int count);
    // Counts at once, but shows it only when a copy of `icon` has flown here.
    void AddCountFlyItem(ZQEnum_ActCollectType type, int count, const Node& icon);

    void Update() override;

private:
    bool Count(ZQEnum_ActCollectType type, int count);
    void ShowCount(int count);

    std::shared_ptr<ZQ_FightActData> ActData;
    Ref<Text> m_text;
    Ref<Node> m_GMNode;
};
