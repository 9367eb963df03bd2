#pragma once

#include "config/Ids.h"
#include "engine/time/Task.h"
#include "ui/binding/Binder.h"

enum class ZQ_FightTopItemBuf_Status { Init = 0, WaitShowAni = 1, Show = 2 };

// One booster's icon in the buff bar. A large copy announces it and flies here. A timed booster has a bar that drains while
// the level plays, and ends with it.
class ZQ_FightTopItemBuf final : public Component, public ZQUIObject
{
public:
    void Bind(Binder& b) override;
    void Init(Enum_CD0_GConfig_data item);
    Enum_CD0_GConfig_data Item() const { return m_Item; } // the counted form

    // Takes the `index`th place from the right, as one of `useCount` new icons, at once, and then flies in. If it has a place,
    // it only shows its new form.
    Task<> Show(int index, int useCount, const Node* itemPrefab);
    bool HasPlace(int index) const { return status != ZQ_FightTopItemBuf_Status::Init && m_index == index; }
    void OnUpdate(float seconds);
    void Hide();

private:
    void OnCreateFlyItem(int index, int useCount, const Node* itemPrefab);
    Task<> PlayAnimationIn(Node& item);
    void OnShowItem();
    void UpdateWidth(float w) const;

    static constexpr float m_MaxWidth = 200;

    Enum_CD0_GConfig_data m_Item{};
    Ref<Node> m_light, m_icon, m_unlimited, m_TimeLimit, m_TimeLimitRect;
    bool m_UpdateBufItem = false;
    float m_BufItemTimeMaxSeconds = 0, m_BufItemTimeSeconds = 0;
    ZQ_FightTopItemBuf_Status status{};
    int m_index = 0;
};
