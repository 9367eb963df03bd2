/*
 * Makes the wheel on the map react to taps and shows a hint while a spin can be paid. The hint is
 * refreshed at the start and with each change of the placement score. OpenWheel is static and
 * needs no wheel on the map, so the map's lessons use it too.
 */
#include "events/season/map/SceneWheelItem.h"

#include "events/season/state/SeasonHarvest.h"
#include "events/season/state/SeasonWheel.h"
#include "events/season/wheel/SeasonWheelDialog.h"
#include "framework/events/ZQEventDispatcher.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/tips/FloatTips.h"

REGISTER_COMPONENT(SceneWheelItem);

void SceneWheelItem::Created()
{
    m_EnableButtonClickScaleAni = false;
    SetTouchedCallbackAction({this, &SceneWheelItem::OnWheelItemTouched});
    _tipNode = GetNode().Child("tips");
    _guideNode = GetNode().Child("guideNode");
}

void SceneWheelItem::Started()
{
    ZQTouchAbleGameObject::Started();
    ZQEventDispatcher::AddEventAction(SeasonHarvest::OnPlacementScoreChanged, this, &SceneWheelItem::RefreshTipNode);
    RefreshTipNode();
}

void SceneWheelItem::RefreshTipNode()
{
    // The hint node is optional, since a map may have no child of that name.
    if (_tipNode) _tipNode->SetActive(TheSeasonWheel().CanSpin());
}

Task<> SceneWheelItem::OpenWheel()
{
    constexpr int EverythingWon = 9305074;
    // A finished wheel shows a short tip and the task ends at once; otherwise it lasts as long as
    // the dialog's task.
    if (TheSeasonWheel().IsWheelCompleted())
        ZQFloatTipsColor::ShowTips(ZQLanguageManager::Instance().GetLanString(EverythingWon));
    else
        co_await SeasonWheelDialog::Show();
}
