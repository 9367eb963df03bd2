#include "events/collection/candy_factory/fight/ZQ_FightOrderActIcon_CDF.h"

#include "engine/scene/ComponentClass.h"
#include "engine/ui/Image.h"
#include "level/view/events/ZQ_FightTopActBar.h"
#include "level/view/hud/ZQ_FightTopTargetBar.h"
#include "level/view/root/ZQ_FightMono.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(ZQ_FightOrderActIcon_CDF);

void ZQ_FightOrderActIcon_CDF::Bind(Binder& b) { b.Node("Icon", m_Icon); }

void ZQ_FightOrderActIcon_CDF::Init()
{
    m_ActionTyoe = ZQ_FightOrderActIconType::CandyDreamFactory;
    BindNode(*this, GetNode());
    m_Icon->SetFill(1);
}

void ZQ_FightOrderActIcon_CDF::OnUpdatePatience(float, float percent)
{
    m_percent = percent;
    m_Icon->SetFill((percent - LeastPatience) / (1 - LeastPatience));
}

void ZQ_FightOrderActIcon_CDF::OnComplete(ZQ_FightOrder&)
{
    const ZQ_FightMono* level = ZQ_FightMono::Current();
    if (m_percent < LeastPatience || !level || !level->TargetBar()) return;
    level->TargetBar()->TopActBar().AddCountFlyItem(ZQEnum_ActCollectType::Candy, 1, m_Icon->GetNode());
}
