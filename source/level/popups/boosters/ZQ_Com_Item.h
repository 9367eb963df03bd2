#pragma once

#include "config/Ids.h"
#include "engine/animation/Tween.h"
#include "engine/time/Task.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/binding/Binder.h"

class Popup_LevelTips;

// Where boosters are picked: a start or a retry begins with the unlimited ones, a paused level with those that it uses.
enum class BoosterChoice { BeforeLevel, InFight };

// The slot of one booster: locked, sold out, in stock, selected, or unlimited for a time.
class ZQ_Com_Item final : public Component, public ZQUIObject
{
public:
    using ItemId = Enum_CD0_GConfig_data;

    // `onUpdateItemre` runs after each change of the selection.
    void Init(ItemId item, Popup_LevelTips* tips, BoosterChoice choice, Action<> onUpdateItemre);
    void OnUpdateUI();

    ItemId Item() const { return m_Item; }
    bool IsUnlock() const;
    bool Selected() const; // and the player still has it
    void SetSelected(bool selected);
    bool LockSelected = false; // the running level uses it already
    void SetCanBuyAutoSelect(bool selects) { m_CanBuyAutoSelect = selects; }

    void OnBtn_Item_Btn(); // the tap
    void OnBuyCompleted(int count);
    void ShowItemUnlockTip();

    void ShowTipAnimation(); // the icon draws attention to itself
    void StopTipAnimation();
    void ShowEffect();

    void Bind(Binder& b) override;
    void Update() override;

    // asleep
    Task<> StartBuyItemAnimation(Vec2 start, int count); // copies of the icon fly from there into the slot

private:
    void OnBtn_Item_BtnPlus();
    bool IsOwned() const;
    void PlayTipAnimation(float speed, float from);

    ItemId m_Item{};
    bool m_Selected = false, m_CanBuyAutoSelect = false;
    bool m_isFree = false; // it is unlimited now
    float m_UpdateTick = 0;
    Tween m_effect;
    Action<> m_OnUpdateItemre;
    Ref<Popup_LevelTips> m_TipsAni;

    Ref<Node> m_Item_Bg_Select, m_Item_Btn_Plus, m_Item_Bg_Number, m_Item_Select_Number, m_Item_Lock, m_eff_halostar,
        m_Inf;
    Ref<Image> m_Item_props_icon;
    Ref<Text> m_Item_Text_Number, m_InfTimer;
};
