#pragma once

#include <string>

// The calling functions as offsets into the program, innermost first: "0x1a2b3c 0x1a0f10". `addr2line -Cfe PROGRAM`
// turns them into names.
std::string CallStack();
