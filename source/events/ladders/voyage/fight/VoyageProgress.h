#pragma once

#include "engine/assets/Sprite.h"
#include "engine/scene/ComponentClass.h"
#include "engine/tables/NamedEnum.h"
#include "engine/time/Task.h"
#include "ui/binding/ZQUIObject.h"

class Image;
class ZQ_Popup_ActProgressItem;

// The popup that shows a row of steps.
NAMED_ENUM(ZQ_Popup_ActProgressEnum, Level = 0, Lose = 1, Win = 2, Confirm = 3)

// Five steps of a ladder, joined by a bar, with the gift at their end. They climb after a win, and fall after a loss.
class VoyageProgress : public Component, public ZQUIObject
{
public:
    void OnUpdateUI(int level, ZQ_Popup_ActProgressEnum popup); // stops what moves
    void PlayAniIncrease(int currentLv, int nextLv);            // nothing unless it is higher
    enum class Repeat { Once, ForEver };
    void PlayAniDecrease(int currentLv, int nextLv, Repeat repeat = Repeat::Once); // nothing unless it is lower

    virtual int GetStartLv(int /*level*/) const { return 1; } // of the block that is shown

    void Bind(Binder& b) override;
    void Created() override { AssignProperty(); }

protected:
    virtual void UpdateItemUI(int level);

private:
    void AssignProperty(); // binds once; it may be filled before it has ever been active
    ZQ_Popup_ActProgressItem* GetItemBuyLv(int startLv, int lv) const; // null outside the block
    static float WidthAt(int startLv, int lv);
    void SetWidth(float width);
    Task<> Move(int from, int to, Repeat repeat);

    std::array<Ref<ZQ_Popup_ActProgressItem>, 5> m_items;
    Ref<Node> m_Pro, m_Indicator;
    Task<> m_animation;
};
