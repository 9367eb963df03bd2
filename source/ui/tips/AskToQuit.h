#pragma once

// Asks the player whether to close the app, and closes it on a yes: the back key's last stop.
void AskToQuit();
