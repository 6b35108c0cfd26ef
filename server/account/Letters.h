#pragma once

#include <string>

namespace server {

// No mail leaves this machine: each letter is a file in mail/ beside the server's book, and the
// terminal says which. Only its owner can read it.
struct Letters {
    static void SendCode(const std::string& email, int code, const std::string& locale);
};

}  // namespace server
