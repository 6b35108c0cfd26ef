#pragma once

#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

enum class RegexCase { Matters, Ignored };

// A pattern for texts, compiled once. Letters and digits of all languages count as such, and it may
// look behind. Any thread may use it.
class Regex {
public:
    explicit Regex(std::string_view pattern, RegexCase letterCase = RegexCase::Matters);

    // Why the pattern can't be used; empty when it can. A broken one is found nowhere.
    const std::string& Error() const { return error; }

    struct Match {
        std::size_t start = 0;
        std::size_t length = 0;
        std::vector<std::string> groups;  // the whole match, then each (group)
    };
    std::optional<Match> Search(std::string_view text, std::size_t from = 0) const;

    bool IsIn(std::string_view text) const;

    // Every place where it is found; $1 or ${name} in the replacement stands for a group.
    std::string Replace(std::string_view text, std::string_view replacement) const;

private:
    std::shared_ptr<void> code;
    std::string error;
};

}  // namespace engine
