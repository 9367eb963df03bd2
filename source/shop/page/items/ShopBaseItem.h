#pragma once

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "ui/binding/ZQUIObject.h"

class Animator;
struct ShopDataConfig;

// The base of everything on the shop's pages. Its template's root has the states "shop_item_in", started by the parameter
// "Show", and one for "!Show"; its default state is "hidden".
class ShopBaseItem : public Component, public ZQUIObject
{
public:
    static constexpr const char* PayPage = "Shop";

    void SetData(const ShopDataConfig* config); // null: it shows nothing
    void Show();                                // plays its entrance, after a random delay
    void Dismiss();

    Action<> ItemStatusChangeDelegate; // to be called when the shop must be rebuilt

    void Bind(Binder& b) override;
    void Disabled() override;

protected:
    virtual void UpdateComponents() {} // fills the nodes from m_config
    virtual void InAnimationComplete() {}
    void OnBuyBtnClicked();

    const ShopDataConfig* m_config = nullptr;

private:
    static constexpr const char *ID_ANI_SHOW = "Show", *EntranceState = "shop_item_in", *HiddenState = "hidden";

    void AssignNodes();
    Routine RandomDelaySetShowState();

    Ref<Animator> m_animator;
    Task<> m_entrance;
    bool m_bNodeAssigned = false;
};
