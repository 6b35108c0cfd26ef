#pragma once

#include <functional>
#include <string>

namespace engine {

// The text that was copied last. A window connects it with that of the machine.
class Clipboard {
public:
    using Read = std::function<std::string()>;
    using Write = std::function<void(const std::string&)>;

    static std::string Text() { return read ? read() : text; }
    static void SetText(std::string newText) {
        text = std::move(newText);
        if (write) {
            write(text);
        }
    }

    static void Connect(Read newRead, Write newWrite) {
        read = std::move(newRead);
        write = std::move(newWrite);
    }

private:
    static inline std::string text;
    static inline Read read;
    static inline Write write;
};

}  // namespace engine
