/*
 * Shows a candy on an order bubble and turns the customer's remaining patience into the fill of
 * its picture.
 */
#include "events/collection/candy_factory/fight/ZQ_FightOrderActIcon_CDF.h"

#include "engine/scene/ComponentClass.h"
#include "engine/ui/Image.h"
#include "level/view/customers/ZQ_FightOrder.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(ZQ_FightOrderActIcon_CDF);

void ZQ_FightOrderActIcon_CDF::Bind(Binder& b) { b.Node("Icon", m_Icon); }

void ZQ_FightOrderActIcon_CDF::Init()
{
    m_ActionTyoe = ZQ_FightOrderActIconType::CandyDreamFactory;
    // Binding sets m_Icon, so it has to come before the fill.
    BindNode(*this, GetNode());
    m_Icon->SetFill(1);
}

void ZQ_FightOrderActIcon_CDF::OnUpdatePatience(float, float percent)
{
    constexpr float Least = ZQ_FightOrder::PatienceForACandy;
    // Stretches the range from Least to 1 over the whole picture: with a Least of 0.75, a percent
    // of 0.9 gives 0.15 / 0.25 = 0.6.
    m_Icon->SetFill((percent - Least) / (1 - Least));
}

const Node& ZQ_FightOrderActIcon_CDF::Picture() const { return m_Icon->GetNode(); }
