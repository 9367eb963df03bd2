/*
 * Demangles a type's name and cuts off its scopes; if demangling fails, the raw name is used.
 */
#include "engine/base/ClassName.h"

#include <cxxabi.h>

#include <cstdlib>

std::string ClassName(const std::type_info& type)
{
    char* demangled = abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr);
    std::string name = demangled ? demangled : type.name();
    std::free(demangled);
    // Searching back from the first '<' spares scopes in template arguments: "a::Box<b::C>" gives
    // "Box<b::C>".
    const std::size_t scope = name.rfind("::", name.find('<'));
    return scope == name.npos ? name : name.substr(scope + 2);
}
