/*
 * Binds the signpost's button and passes its taps to the callback that SetOnClickCallback stores.
 */
#include "map/items/MapNewWorld.h"

#include "map/items/MapMarkers.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(MapNewWorld);

void MapNewWorld::Bind(Binder& b) { b.Node("btn", m_btnNewWorld); }

void MapNewWorld::ConnectTaps() { m_btnNewWorld->SetTouchedCallbackAction({this, &MapNewWorld::OnNewWorldBtnClicked}); }
