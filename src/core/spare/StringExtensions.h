#pragma once

#include <string>

namespace core {

struct StringExtensions {
    // "&lt;b&gt;" is <b>. An escaped ampersand is undone last, so "&amp;lt;" is "&lt;".
    static std::string UnescapeXML(std::string text);
};

}  // namespace core
