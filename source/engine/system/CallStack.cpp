/*
 * Walks the stack with backtrace and writes each address inside the program's own code as an
 * offset from the program's start, so the text is the same wherever the program was loaded.
 */
#include "engine/system/CallStack.h"

#include <charconv>
#include <execinfo.h>
#include <span>

extern "C" const char __executable_start[], etext[]; // defined by the linker: the range of the program's own code

std::string CallStack()
{
    constexpr int Deepest = 24, Hexadecimal = 16;
    void* frames[Deepest];
    std::string text;
    for (const void* frame : std::span(frames, backtrace(frames, Deepest)))
    {
        const auto address = reinterpret_cast<std::uintptr_t>(frame);
        const auto start = reinterpret_cast<std::uintptr_t>(__executable_start);
        if (address < start || address >= reinterpret_cast<std::uintptr_t>(etext)) continue; // in a library
        // Sixteen hexadecimal digits hold any 64-bit offset. to_chars adds no terminating zero, so
        // the pointer it returns marks the end.
        char digits[Hexadecimal];
        text += text.empty() ? "0x" : " 0x";
        text.append(digits, std::to_chars(digits, std::end(digits), address - start, Hexadecimal).ptr);
    }
    return text;
}
