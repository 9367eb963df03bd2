#pragma once

#include "ui/binding/Binder.h"

// The stars of an upgrade, in a cell and in the details: one or two in a row of three, or the mark of all three.
class UpgradeStars
{
public:
    void Bind(Binder& b, const std::string& parent = {})
    {
        b.Node(parent + "star", m_Star);
        b.Node(parent + "star/s2/s", m_Star2);
        b.Node(parent + "star3", m_Star3);
    }
    void Show(int stars) const // 0: none
    {
        m_Star->SetActive(stars == 1 || stars == 2);
        m_Star2->SetActive(stars == 2);
        m_Star3->SetActive(stars == 3);
    }

private:
    Ref<Node> m_Star, m_Star2, m_Star3;
};
