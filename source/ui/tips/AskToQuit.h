#pragma once

// Asks whether to quit the app, and quits on a yes. This is what the back key does when no screen takes it.
void AskToQuit();
