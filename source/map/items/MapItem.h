#pragma once

#include "engine/scene/ComponentClass.h"
#include "ui/binding/ZQUIObject.h"

// The base of the things on a map that show progress. It binds its nodes when it is created or first drawn, whichever comes
// first: an item that has never been active may be given its row.
class MapItem : public Component, public ZQUIObject
{
public:
    void Created() override { AssignProperty(); }

protected:
    void AssignProperty();
    virtual void ConnectTaps() = 0;

private:
    bool m_isPropertyAssigned = false;
};
