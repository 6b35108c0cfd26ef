#pragma once

#include <concepts>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

namespace engine {

// One value to be put into a text.
struct FormatValue {
    enum class Kind { Whole, Real, Text };

    template <class T>
        requires std::integral<T> || std::is_enum_v<T>
    FormatValue(T value)
        : kind(Kind::Whole),
          whole(static_cast<long long>(value)),
          isUnsigned(std::is_unsigned_v<T>) {}
    FormatValue(bool value) : kind(Kind::Text), text(value ? "True" : "False") {}
    FormatValue(float value) : kind(Kind::Real), real(value), single(true) {}
    FormatValue(double value) : kind(Kind::Real), real(value) {}
    FormatValue(const char* value) : kind(Kind::Text), text(value ? value : "") {}
    FormatValue(std::string_view value) : kind(Kind::Text), text(value) {}
    FormatValue(const std::string& value) : kind(Kind::Text), text(value) {}

    Kind kind;
    long long whole = 0;
    bool isUnsigned = false;
    double real = 0;
    bool single = false;
    std::string_view text;
};

// Puts values into numbered places, the same in every language and on every machine:
// {0}, {0:D2} whole number of two digits, {0:N1} with thousands and one decimal, {0:F2} two
// decimals, {0:P0} percent, {0:0.##}, {0,4} at least four wide (-4: from the left), {{ a brace. A
// place without a value stays as it is written.
std::string FormatList(std::string_view pattern, const std::vector<FormatValue>& values);

template <class... Values>
std::string Format(std::string_view pattern, const Values&... values) {
    return FormatList(pattern, {FormatValue(values)...});
}

// The shortest text that reads back as the same number.
std::string NumberText(float value);
std::string NumberText(double value);

}  // namespace engine
