#pragma once

#include <optional>
#include <string>

namespace journal {

// What there still is to do when the story has come to its last page so far.
struct WhatIsLeft {
    std::string page;    // of the journal
    std::string button;  // what it is called
    std::string text;

    static std::optional<WhatIsLeft> Find();
};

}  // namespace journal
