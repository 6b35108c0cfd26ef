#include "engine/base/Json.h"

// Its empty stack counts on from a null pointer, which is harmless but stops a checked build.
#pragma clang attribute push(__attribute__((no_sanitize("pointer-overflow"))), apply_to = function)
#include <rapidjson/error/en.h>
#include <rapidjson/memorystream.h>
#include <rapidjson/reader.h>
#pragma clang attribute pop

#include <algorithm>
#include <cmath>

#include "engine/base/Crypto.h"
#include "engine/base/Format.h"
#include "engine/base/Text.h"

namespace engine {

namespace {

constinit const Json NoJson;

// Told by the parser what comes next. Values wait on one pile until their list or object ends and
// takes them, at its right size.
class JsonBuilder : public rapidjson::BaseReaderHandler<rapidjson::UTF8<>, JsonBuilder> {
public:
    // Deeper documents are no honest ones, and would use up the stack.
    static constexpr std::size_t MostLevels = 200;

    Json Result() { return std::move(pile.back()); }
    const char* Refusal() const { return levels > MostLevels ? "Too many levels." : "No number."; }

    bool Null() { return Add(Json()); }
    bool Bool(bool value) { return Add(value); }
    // The parser doesn't reckon itself: with long numbers it reads beyond its tables.
    bool RawNumber(const char* text, unsigned length, bool) {
        constexpr unsigned Longest = 40;
        std::string_view number(text, length);
        if (length > Longest) {
            return false;
        }
        if (auto whole = ParseNumber<std::int64_t>(number)) {
            return Add(*whole);
        }
        auto real = ParseNumber<double>(number);
        return real && Add(*real);
    }
    bool String(const char* text, unsigned length, bool) {
        return Add(std::string_view(text, length));
    }
    bool Key(const char* text, unsigned length, bool) {
        names.emplace_back(text, length);
        return true;
    }

    bool StartObject() { return ++levels <= MostLevels; }
    bool StartArray() { return ++levels <= MostLevels; }
    bool EndObject(unsigned count) {
        Json::Members members;
        members.reserve(count);
        for (unsigned left = count; left > 0; left--) {
            members.emplace_back(std::move(names[names.size() - left]),
                                 std::move(pile[pile.size() - left]));
        }
        names.resize(names.size() - count);
        return Close(count, Json::Object(std::move(members)));
    }
    bool EndArray(unsigned count) {
        auto first = std::make_move_iterator(pile.end() - count);
        return Close(count, Json::List(Json::Items(first, std::make_move_iterator(pile.end()))));
    }

private:
    template <class Value>
    bool Add(Value&& value) {
        pile.emplace_back(std::forward<Value>(value));
        return true;
    }
    bool Close(unsigned count, Json whole) {
        levels--;
        pile.resize(pile.size() - count);
        return Add(std::move(whole));
    }

    std::vector<Json> pile;
    std::vector<std::string> names;
    std::size_t levels = 0;
};

constexpr int OneLine = -1;

void BreakLine(std::string& text, int level) {
    if (level != OneLine) {
        text.append("\n").append(4 * level, ' ');
    }
}

void AppendQuoted(std::string& text, std::string_view content) {
    text += '"';
    std::size_t plain = 0;  // what precedes it is written
    for (std::size_t i = 0; i < content.size(); i++) {
        char letter = content[i];
        if (letter != '"' && letter != '\\' && static_cast<unsigned char>(letter) >= ' ') {
            continue;
        }
        text += content.substr(plain, i - plain);
        plain = i + 1;
        std::size_t known = std::string_view("\"\\\n\r\t").find(letter);
        if (known != std::string_view::npos) {
            text += '\\';
            text += "\"\\nrt"[known];
        } else {
            text += "\\u00" + Crypto::Hex({&letter, 1});
        }
    }
    text += content.substr(plain);
    text += '"';
}

}  // namespace

// By way of its text: 0.1f is 0.1, not 0.10000000149.
Json::Json(float number) : value(*ParseNumber<double>(NumberText(number))) {}

Json Json::List(Items items) {
    Json list;
    list.value = std::move(items);
    return list;
}

Json Json::Object(Members members) {
    Json object;
    object.value = std::move(members);
    return object;
}

bool Json::Bool(bool fallback) const {
    if (auto flag = std::get_if<bool>(&value)) {
        return *flag;
    }
    if (auto text = std::get_if<std::string>(&value)) {
        std::string word = Lower(*text);
        if (word == "true" || word == "false") {
            return word == "true";
        }
    }
    return Real(fallback) != 0;
}
std::int64_t Json::Whole(std::int64_t fallback) const {
    if (auto whole = std::get_if<std::int64_t>(&value)) {
        return *whole;
    }
    if (auto text = std::get_if<std::string>(&value)) {
        if (auto whole = ParseNumber<std::int64_t>(*text)) {
            return *whole;
        }
    }
    constexpr double Limit = 9223372036854775808.;
    double real = Real(Limit);
    return std::abs(real) < Limit ? static_cast<std::int64_t>(real) : fallback;
}

double Json::Real(double fallback) const {
    if (auto real = std::get_if<double>(&value)) {
        return *real;
    }
    if (auto whole = std::get_if<std::int64_t>(&value)) {
        return static_cast<double>(*whole);
    }
    auto text = std::get_if<std::string>(&value);
    return text ? ParseNumber<double>(*text).value_or(fallback) : fallback;
}

std::string Json::Text(std::string_view fallback) const {
    if (auto text = std::get_if<std::string>(&value)) {
        return *text;
    }
    if (auto whole = std::get_if<std::int64_t>(&value)) {
        return std::to_string(*whole);
    }
    auto real = std::get_if<double>(&value);
    return real ? NumberText(*real) : std::string(fallback);
}

const Json::Items& Json::GetItems() const {
    static const Items none;
    auto items = std::get_if<Items>(&value);
    return items ? *items : none;
}

const Json::Members& Json::GetMembers() const {
    static const Members none;
    auto members = std::get_if<Members>(&value);
    return members ? *members : none;
}

const Json& Json::operator[](std::size_t index) const {
    const Items& items = GetItems();
    return index < items.size() ? items[index] : NoJson;
}

const Json& Json::operator[](std::string_view name) const {
    const Json* found = Find(name);
    return found ? *found : NoJson;
}

const Json* Json::Find(std::string_view name) const {
    const Members& members = GetMembers();
    auto found = std::ranges::find(members, name, &Member::first);
    return found == members.end() ? nullptr : &found->second;
}

void Json::Add(Json item) {
    if (!IsList()) {
        value = Items();
    }
    std::get<Items>(value).push_back(std::move(item));
}

Json& Json::Set(std::string_view name, Json member) {
    if (!IsObject()) {
        value = Members();
    }
    Members& members = std::get<Members>(value);
    auto found = std::ranges::find(members, name, &Member::first);
    if (found == members.end()) {
        found = members.emplace(found, name, Json());
    }
    return found->second = std::move(member);
}

void Json::Remove(std::string_view name) {
    if (auto members = std::get_if<Members>(&value)) {
        std::erase_if(*members, [&](const Member& member) { return member.first == name; });
    }
}

std::optional<Json> Json::Parse(std::string_view text) {
    std::string ignored;
    return Parse(text, ignored);
}

std::optional<Json> Json::Parse(std::string_view text, std::string& error) {
    if (text.starts_with("\xEF\xBB\xBF")) {
        text.remove_prefix(3);
    }
    rapidjson::MemoryStream stream(text.data(), text.size());
    rapidjson::Reader reader;
    JsonBuilder builder;
    auto result = reader.Parse<rapidjson::kParseNumbersAsStringsFlag>(stream, builder);
    if (result) {
        return builder.Result();
    }
    bool isRefused = result.Code() == rapidjson::kParseErrorTermination;
    error = LineAndColumn(text, result.Offset()) + ": " +
            (isRefused ? builder.Refusal() : rapidjson::GetParseError_En(result.Code()));
    return std::nullopt;
}

std::string Json::Write() const {
    std::string text;
    WriteTo(text, OneLine);
    return text;
}

std::string Json::WriteIndented() const {
    std::string text;
    WriteTo(text, 0);
    return text + "\n";
}

void Json::WriteTo(std::string& text, int level) const {
    int inner = level == OneLine ? OneLine : level + 1;
    char before = IsObject() ? '{' : '[';
    auto next = [&] {
        text += std::exchange(before, ',');
        BreakLine(text, inner);
    };
    if (auto members = std::get_if<Members>(&value); members && !members->empty()) {
        for (const auto& [name, member] : *members) {
            next();
            AppendQuoted(text, name);
            text += level == OneLine ? ":" : ": ";
            member.WriteTo(text, inner);
        }
        BreakLine(text, level);
        text += '}';
    } else if (auto items = std::get_if<Items>(&value); items && !items->empty()) {
        for (const Json& item : *items) {
            next();
            item.WriteTo(text, inner);
        }
        BreakLine(text, level);
        text += ']';
    } else if (auto content = std::get_if<std::string>(&value)) {
        AppendQuoted(text, *content);
    } else if (auto flag = std::get_if<bool>(&value)) {
        text += *flag ? "true" : "false";
    } else if (IsNumber() && std::isfinite(Real())) {
        text += Text();
    } else {
        text += IsObject() ? "{}" : IsList() ? "[]" : "null";  // JSON has no word for infinity
    }
}

}  // namespace engine
