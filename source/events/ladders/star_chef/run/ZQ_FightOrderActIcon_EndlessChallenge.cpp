/*
 * Puts a badge icon on a guest's order and, when the order is complete, sends one badge flying
 * from it to the level's top bar. Init has to bind the node first, because the flight starts at
 * the icon.
 */
#include "events/ladders/star_chef/run/ZQ_FightOrderActIcon_EndlessChallenge.h"

#include "engine/scene/ComponentClass.h"
#include "engine/ui/Image.h"
#include "level/view/events/ZQ_FightTopActBar.h"
#include "level/view/hud/ZQ_FightTopTargetBar.h"
#include "level/view/root/ZQ_FightMono.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(ZQ_FightOrderActIcon_EndlessChallenge);

void ZQ_FightOrderActIcon_EndlessChallenge::Bind(Binder& b) { b.Node("Icon", m_Icon); }

void ZQ_FightOrderActIcon_EndlessChallenge::Init()
{
    m_ActionTyoe = ZQ_FightOrderActIconType::StarChefShow;
    BindNode(*this, GetNode());
}

void ZQ_FightOrderActIcon_EndlessChallenge::OnComplete(ZQ_FightOrder&)
{
    const ZQ_FightMono* level = ZQ_FightMono::Current();
    // Without a current level and its target bar there is nowhere to fly to.
    if (!level || !level->TargetBar()) return;
    level->TargetBar()->TopActBar().AddCountFlyItem(ZQEnum_ActCollectType::StarChefBadge, 1, m_Icon->GetNode());
}
