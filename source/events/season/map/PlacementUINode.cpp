/*
 * Shows either the countdown to the next idle income or the claim button, and reports taps through
 * a callback. The tick event feeds the countdown, and the ready event marks the income as pending
 * before the view is drawn again. The whole node stays hidden while there is no valid network
 * time.
 */
#include "events/season/map/PlacementUINode.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "events/season/state/SeasonHarvest.h"
#include "framework/events/ZQEventDispatcher.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(PlacementUINode);

void PlacementUINode::Bind(Binder& b)
{
    b.Node("bg", _bgImage);
    b.Node("timeNode", _timeNode);
    b.Node("timeNode/time_text", _countDownText);
    b.Node("btn_claim", _claimNode);
    b.Button("", this, &PlacementUINode::OnClaimBtnClicked);
    b.Button("btn_claim", this, &PlacementUINode::OnClaimBtnClicked);
}

void PlacementUINode::Started()
{
    ZQEventDispatcher::AddEventAction(SeasonHarvest::OnPlacementTick, this, &PlacementUINode::OnTick);
    ZQEventDispatcher::AddEventAction(SeasonHarvest::OnPlacementReady, this, &PlacementUINode::OnReady);
    UpdateView();
}

void PlacementUINode::UpdateView()
{
    // Claim button and countdown exclude each other, and the background is grey while there is
    // nothing to claim.
    const bool isPending = TheHarvest().HasPendingPlacement();
    _claimNode->SetActive(isPending);
    _timeNode->SetActive(!isPending);
    _bgImage->SetGrey(!isPending);
    ShowIfOnline();
}

// The clock of a phone can be set ahead, so the button waits for the network's time.
void PlacementUINode::ShowIfOnline() { GetNode().SetActive(ZQTimeSystem::IsNetworkTimeValid()); }

void PlacementUINode::OnTick(int dt)
{
    // Checked again with each tick, so the button also comes or goes when the network time changes
    // its state between two calls of UpdateView.
    ShowIfOnline();
    _countDownText->SetText(ZQTimeSystem::TimeSpanFormat(dt));
}

void PlacementUINode::OnReady()
{
    // Has to come first, because UpdateView asks the harvest whether income is pending.
    TheHarvest().MarkPlacementPending();
    UpdateView();
}

// A tap without income is reported too, as false, and the receiver decides what to do with it.
void PlacementUINode::OnClaimBtnClicked() { _claimCallback(TheHarvest().HasPendingPlacement()); }
