#include "engine/base/Regex.h"

#define PCRE2_CODE_UNIT_WIDTH 8
#include <pcre2.h>

#include "engine/base/Format.h"
#include "engine/base/Log.h"

namespace engine {

namespace {

using MatchData = std::unique_ptr<pcre2_match_data, decltype(&pcre2_match_data_free)>;

const pcre2_code* CodeOf(const std::shared_ptr<void>& code) {
    return static_cast<const pcre2_code*>(code.get());
}

PCRE2_SPTR Units(std::string_view text) {
    // A view of nothing may point nowhere, which the library takes for a mistake.
    return reinterpret_cast<PCRE2_SPTR>(text.empty() ? "" : text.data());
}

std::string RegexErrorText(int number) {
    PCRE2_UCHAR text[256] = {};
    pcre2_get_error_message(number, text, sizeof(text));
    return reinterpret_cast<const char*>(text);
}

MatchData FindMatch(const std::shared_ptr<void>& code, std::string_view text, std::size_t from) {
    MatchData match(nullptr, pcre2_match_data_free);
    if (!code || from > text.size()) {
        return match;
    }
    match.reset(pcre2_match_data_create_from_pattern(CodeOf(code), nullptr));
    int found = pcre2_match(CodeOf(code), Units(text), text.size(), from, 0, match.get(), nullptr);
    if (found < 0) {
        match.reset();
    }
    if (found < PCRE2_ERROR_NOMATCH) {
        Log::Warning("A search was given up: {0}", RegexErrorText(found));
    }
    return match;
}

}  // namespace

Regex::Regex(std::string_view pattern, RegexCase letterCase) {
    // Broken letters in a text are passed over instead of failing the search.
    std::uint32_t options = PCRE2_UTF | PCRE2_UCP | PCRE2_MATCH_INVALID_UTF;
    options |= letterCase == RegexCase::Ignored ? PCRE2_CASELESS : 0;
    int number = 0;
    std::size_t place = 0;
    auto compiled =
        pcre2_compile(Units(pattern), pattern.size(), options, &number, &place, nullptr);
    if (compiled) {
        code = {compiled, [](void* old) { pcre2_code_free(static_cast<pcre2_code*>(old)); }};
    } else {
        error = Format("{0} at character {1}", RegexErrorText(number), place + 1);
    }
}

std::optional<Regex::Match> Regex::Search(std::string_view text, std::size_t from) const {
    MatchData found = FindMatch(code, text, from);
    if (!found) {
        return std::nullopt;
    }
    const std::size_t* ends = pcre2_get_ovector_pointer(found.get());
    Match match{.start = ends[0], .length = ends[1] - ends[0]};
    for (std::uint32_t i = 0; i < pcre2_get_ovector_count(found.get()); i++) {
        bool took = ends[2 * i] != PCRE2_UNSET;
        match.groups.emplace_back(took ? text.substr(ends[2 * i], ends[2 * i + 1] - ends[2 * i])
                                       : "");
    }
    return match;
}

bool Regex::IsIn(std::string_view text) const {
    return FindMatch(code, text, 0) != nullptr;
}

std::string Regex::Replace(std::string_view text, std::string_view replacement) const {
    if (!code) {
        return std::string(text);
    }
    constexpr std::uint32_t Options = PCRE2_SUBSTITUTE_GLOBAL | PCRE2_SUBSTITUTE_OVERFLOW_LENGTH |
                                      PCRE2_SUBSTITUTE_UNKNOWN_UNSET | PCRE2_SUBSTITUTE_UNSET_EMPTY;
    std::string result(text.size() * 2 + replacement.size() + 16, '\0');
    while (true) {
        std::size_t length = result.size();
        int count = pcre2_substitute(CodeOf(code), Units(text), text.size(), 0, Options, nullptr,
                                     nullptr, Units(replacement), replacement.size(),
                                     reinterpret_cast<PCRE2_UCHAR*>(result.data()), &length);
        if (count >= 0) {
            result.resize(length);
            return result;
        }
        if (count != PCRE2_ERROR_NOMEMORY) {
            Log::Warning("A text can't be replaced: {0}", RegexErrorText(count));
            return std::string(text);
        }
        result.resize(length);
    }
}

}  // namespace engine
