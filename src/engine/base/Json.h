#pragma once

#include <concepts>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <variant>
#include <vector>

namespace engine {

// A JSON document, or one value in it. Reading never fails: what is missing or of another kind
// gives the fallback, so `reply["state"]["coins"].Whole()` needs no questions before it.
//
//     Json save = Json::Object({{"name", "Anna"}, {"level", 12}});
//     save.Set("hearts", 5);
class Json {
public:
    using Items = std::vector<Json>;
    using Member = std::pair<std::string, Json>;
    using Members = std::vector<Member>;

    Json() = default;
    Json(std::nullptr_t) {}
    Json(bool value) : value(value) {}
    template <class T>
        requires std::integral<T> || std::is_enum_v<T>
    Json(T value) : value(static_cast<std::int64_t>(value)) {}
    Json(double value) : value(value) {}
    Json(float value);  // 0.1f is written 0.1
    Json(std::string value) : value(std::move(value)) {}
    Json(std::string_view value) : value(std::string(value)) {}
    Json(const char* value) : value(std::string(value)) {}
    static Json List(Items items = {});
    static Json Object(Members members = {});  // keeps their order

    bool IsNull() const { return Holds<std::monostate>(); }
    bool IsNumber() const { return Holds<std::int64_t>() || Holds<double>(); }
    bool IsList() const { return Holds<Items>(); }
    bool IsObject() const { return Holds<Members>(); }

    // Numbers and "true" are also read from texts that hold them, and texts from numbers.
    bool Bool(bool fallback = false) const;
    std::int64_t Whole(std::int64_t fallback = 0) const;
    double Real(double fallback = 0) const;
    std::string Text(std::string_view fallback = "") const;

    const Items& GetItems() const;
    const Members& GetMembers() const;
    const Json& operator[](std::size_t index) const;
    const Json& operator[](std::string_view name) const;
    const Json* Find(std::string_view name) const;  // null when the object has no such member
    bool Has(std::string_view name) const { return Find(name) != nullptr; }

    // These make a list or an object of whatever was there.
    void Add(Json item);
    Json& Set(std::string_view name, Json value);
    void Remove(std::string_view name);

    friend bool operator==(const Json&, const Json&) = default;

    // Null for a text that isn't JSON; `error` then begins with line and column: "3:14: ...".
    static std::optional<Json> Parse(std::string_view text, std::string& error);
    static std::optional<Json> Parse(std::string_view text);

    std::string Write() const;
    std::string WriteIndented() const;

private:
    template <class T>
    bool Holds() const {
        return std::holds_alternative<T>(value);
    }
    void WriteTo(std::string& text, int level) const;

    std::variant<std::monostate, bool, std::int64_t, double, std::string, Items, Members> value;
};

}  // namespace engine
