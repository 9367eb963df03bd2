/*
 * Sets up a popup that is opened on its own, and runs the close callback after the base has
 * finished closing.
 */
#include "events/passes/golden_ticket/popups/PassPopup.h"

void PassPopup::OpenAlone(const char* resourceName, Action<> closed)
{
    m_invokeDismissDelegate = false;
    m_closed = std::move(closed);
    SetConfig(RowNamed(resourceName));
}

void PassPopup::OnClosed()
{
    const Action<> closed = TakeCloseCallback(); // closing may free this dialog
    PackPopup::OnClosed();
    closed();
}
