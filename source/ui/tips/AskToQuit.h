#pragma once

#include "engine/time/Task.h"

struct QuitAnswers // text ids
{
    int quit = 9100081, stay = 9100082; // "Yes" and "No"
};

// Asks whether to quit the app, and quits if told so. This is what the back key does when no screen takes it.
void AskToQuit(QuitAnswers answers = {});

// Shows a message, and quits the app once it is read.
Task<> TellAndQuit(int message, int button = 9100004); // "OK"
