#include "engine/base/Format.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <optional>

namespace engine {

namespace {

// A number as one writes it: 0.DIGITS times ten to the power of `point`. Rounding these digits
// instead of the binary value makes 2.675 read 2.68.
struct Decimal {
    bool negative = false;
    std::string digits;
    int point = 0;

    void Round(int decimals) {
        int keep = point + decimals;
        if (keep >= static_cast<int>(digits.size())) {
            return;
        }
        bool up = keep >= 0 && digits[keep] >= '5';
        digits.resize(std::max(keep, 0));
        if (!up) {
            return;
        }
        while (!digits.empty() && digits.back() == '9') {
            digits.pop_back();
        }
        if (digits.empty()) {
            digits = "1";
            point++;
        } else {
            digits.back()++;
        }
    }

    bool IsZero() const { return digits.find_first_not_of('0') == std::string::npos; }
    char DigitAt(int place) const {
        return place >= 0 && place < static_cast<int>(digits.size()) ? digits[place] : '0';
    }
};

template <class Real>
Decimal DecimalOfReal(Real value) {
    char text[40];
    char* end =
        std::to_chars(text, std::end(text), std::abs(value), std::chars_format::scientific).ptr;
    char* power = std::find(text, end, 'e');
    Decimal number{.negative = value < 0};
    std::copy_if(text, power, std::back_inserter(number.digits), [](char c) { return c != '.'; });
    std::from_chars(power[1] == '+' ? power + 2 : power + 1, end, number.point);
    number.point++;
    return number;
}

Decimal DecimalOfWhole(const FormatValue& value) {
    Decimal number{.negative = value.whole < 0 && !value.isUnsigned};
    auto size = static_cast<unsigned long long>(value.whole);
    number.digits = std::to_string(number.negative ? 0 - size : size);
    number.point = static_cast<int>(number.digits.size());
    return number;
}

struct NumberStyle {
    int wholeDigits = 1;  // at least
    int decimals = 0;     // always shown
    int maxDecimals = 0;  // shown unless 0
    bool thousands = false;
    bool percent = false;
    std::string_view before;
    std::string_view after;
};

// "0.##", "00", "#,##0": digits always shown, digits shown when needed, words around them.
std::optional<NumberStyle> ReadNumberPattern(std::string_view pattern) {
    std::size_t first = pattern.find_first_of("0#.");
    if (first == std::string_view::npos) {
        return std::nullopt;
    }
    std::size_t end = std::min(pattern.find_first_not_of("0#.,", first), pattern.size());
    std::string_view digits = pattern.substr(first, end - first);
    std::string_view whole = digits.substr(0, digits.find('.'));
    std::string_view decimals = digits.substr(std::min(whole.size() + 1, digits.size()));

    NumberStyle style;
    style.wholeDigits = static_cast<int>(std::ranges::count(whole, '0'));
    style.decimals = static_cast<int>(std::ranges::count(decimals, '0'));
    style.maxDecimals = static_cast<int>(decimals.size());
    style.thousands = whole.find(',') != std::string_view::npos;
    style.percent = pattern.find('%') != std::string_view::npos;
    style.before = pattern.substr(0, first);
    style.after = pattern.substr(end);
    return style;
}

std::optional<NumberStyle> ReadNumberStyle(std::string_view text) {
    int count = -1;
    const char* end = text.data() + text.size();
    if (text.size() > 1 && std::from_chars(text.data() + 1, end, count).ptr != end) {
        return ReadNumberPattern(text);
    }
    int decimals = std::clamp(count < 0 ? 2 : count, 0, 99);
    switch (text[0]) {
        case 'D':
            return NumberStyle{.wholeDigits = std::clamp(count, 1, 99)};
        case 'F':
            return NumberStyle{.decimals = decimals, .maxDecimals = decimals};
        case 'N':
            return NumberStyle{.decimals = decimals, .maxDecimals = decimals, .thousands = true};
        case 'P':
            return NumberStyle{.decimals = decimals,
                               .maxDecimals = decimals,
                               .thousands = true,
                               .percent = true,
                               .after = "%"};
    }
    return ReadNumberPattern(text);
}

std::string StyledNumber(Decimal number, const NumberStyle& style) {
    if (style.percent) {
        number.point += 2;
    }
    number.Round(style.maxDecimals);
    bool zero = number.IsZero();
    int whole = std::max(zero ? 0 : number.point, style.wholeDigits);

    std::string text(number.negative && !zero ? "-" : "");
    text += style.before;
    for (int left = whole; left > 0; left--) {
        text += number.DigitAt(number.point - left);
        if (style.thousands && left > 1 && left % 3 == 1) {
            text += ',';
        }
    }
    int decimals = std::clamp(static_cast<int>(number.digits.size()) - number.point, style.decimals,
                              style.maxDecimals);
    while (decimals > style.decimals && number.DigitAt(number.point + decimals - 1) == '0') {
        decimals--;
    }
    for (int i = 0; i < decimals; i++) {
        text += i == 0 ? "." : "";
        text += number.DigitAt(number.point + i);
    }
    return text.append(style.after);
}

template <class Real>
std::string ShortestNumberText(Real value) {
    if (!std::isfinite(value)) {
        return std::isnan(value) ? "nan" : value < 0 ? "-inf" : "inf";
    }
    if (std::abs(value) >= Real(0.0001) && std::abs(value) < 1e7) {  // most numbers, and quicker
        char text[40];
        return {text, std::to_chars(text, std::end(text), value, std::chars_format::fixed).ptr};
    }
    Decimal number = DecimalOfReal(value);
    if (number.point > -5 && number.point <= 15) {
        return StyledNumber(std::move(number), {.maxDecimals = 99});
    }
    std::string power = "e" + std::to_string(number.point - 1);
    number.point = 1;
    return StyledNumber(std::move(number), {.maxDecimals = 99}) + power;
}

std::string ValueText(const FormatValue& value, std::string_view style) {
    if (value.kind == FormatValue::Kind::Text) {
        return std::string(value.text);
    }
    bool whole = value.kind == FormatValue::Kind::Whole;
    auto known = style.empty() || !(whole || std::isfinite(value.real)) ? std::nullopt
                                                                        : ReadNumberStyle(style);
    if (whole) {
        return StyledNumber(DecimalOfWhole(value), known.value_or(NumberStyle()));
    }
    auto single = static_cast<float>(value.real);
    if (known) {
        return StyledNumber(value.single ? DecimalOfReal(single) : DecimalOfReal(value.real),
                            *known);
    }
    return value.single ? NumberText(single) : NumberText(value.real);
}

// {index,width:style}
struct FormatPlace {
    std::size_t index = 0;
    int width = 0;
    std::string_view style;
    std::size_t length = 0;  // with both braces
};

std::optional<FormatPlace> ReadFormatPlace(std::string_view text) {
    FormatPlace place;
    std::size_t close = text.find('}');
    if (close == std::string_view::npos) {
        return std::nullopt;
    }
    place.length = close + 1;
    const char* end = text.data() + close;
    auto [at, error] = std::from_chars(text.data() + 1, end, place.index);
    if (error != std::errc()) {
        return std::nullopt;
    }
    if (at != end && *at == ',') {
        at = std::from_chars(at + 1, end, place.width).ptr;
    }
    if (at != end && *at == ':') {
        place.style = {at + 1, end};
        at = end;
    }
    return at == end ? std::optional(place) : std::nullopt;
}

void AppendPadded(std::string& result, std::string_view text, int width) {
    width = std::clamp(width, -999, 999);
    auto letters = std::ranges::count_if(text, [](char c) { return (c & 0xC0) != 0x80; });
    std::size_t missing = std::max<std::ptrdiff_t>(std::abs(width) - letters, 0);
    result.append(width > 0 ? missing : 0, ' ');
    result += text;
    result.append(width < 0 ? missing : 0, ' ');
}

}  // namespace

std::string FormatList(std::string_view pattern, const std::vector<FormatValue>& values) {
    std::string result;
    result.reserve(pattern.size() + 16);
    while (!pattern.empty()) {
        std::size_t brace = std::min(pattern.find_first_of("{}"), pattern.size());
        result += pattern.substr(0, brace);
        pattern.remove_prefix(brace);
        if (pattern.empty()) {
            break;
        }
        if (pattern.size() > 1 && pattern[0] == pattern[1]) {
            result += pattern[0];
            pattern.remove_prefix(2);
            continue;
        }
        auto place = pattern[0] == '{' ? ReadFormatPlace(pattern) : std::nullopt;
        if (place && place->index < values.size()) {
            AppendPadded(result, ValueText(values[place->index], place->style), place->width);
        } else {
            result += pattern.substr(0, place ? place->length : 1);
        }
        pattern.remove_prefix(place ? place->length : 1);
    }
    return result;
}

std::string NumberText(float value) {
    return ShortestNumberText(value);
}
std::string NumberText(double value) {
    return ShortestNumberText(value);
}

}  // namespace engine
