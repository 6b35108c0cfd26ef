#pragma once

#include <string>

namespace story {

enum class CompareType { Greater, Equal, Less, NotEqual };

// An unfit comparison is said in the log and doesn't hold.
struct CompareTypeUtility {
    static bool Compare(CompareType type, int value, int to);
    static bool Compare(CompareType type, float value, float to);
    static bool Compare(CompareType type, const std::string& value, const std::string& to);
};

}  // namespace story
