#pragma once

#include <cstdint>
#include <string>

namespace game {

struct TextUtils {
    // "2d 5h": the two largest units, in the player's language.
    static std::string SecondsToText(std::int64_t seconds);
    // When somebody was here last: today, or so many days ago.
    static std::string LastVisitToText(std::int64_t seconds);

    // "Hello, %name%!" with what the player once entered under that name.
    static std::string ReplaceDialogueTextByUserInput(const std::string& text);

    // Whether a number fits "> 5", "<= 12", "!= 0". Anything else fits nothing.
    static bool NumberCompare(const std::string& expression, int value);
    // Several of them, parted by commas: it must fit each.
    static bool ComplexNumberCompare(const std::string& expressions, int value);

private:
    static std::string EvaluateUserInput(const std::string& name);
};

}  // namespace game
