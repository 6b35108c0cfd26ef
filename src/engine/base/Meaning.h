#pragma once

#include <concepts>
#include <functional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace engine {

// What a name stands for. "match3:apple" is the apple of one bundle. "apple" alone is that of the
// bundle whose file says so, else that of `shared`, else that of the one bundle that has it. Where
// two of those have it the game takes the first, and that is a fault.
struct Meaning {
    std::string name;   // with its bundle; empty when nobody has it
    std::string fault;  // for whoever wrote it: where both of them lie
};

// `saidBy` is the bundle whose file says the name; code says it for nobody.
using FindName = Meaning (*)(std::string_view name, std::string_view saidBy);

// Where a bundle has the thing of that name; empty when it has none.
using PlaceInBundle = std::function<std::string(const std::string& bundle, std::string_view name)>;

Meaning FindMeaning(std::string_view name, std::string_view saidBy,
                    const std::vector<std::string>& bundles, const PlaceInBundle& placeOf);

// The name of what code has asked for; a fault is said in the log, once.
const std::string& SaidByCode(const Meaning& meaning);

// "match3:apple" in its two parts; the bundle is empty where none is named.
std::pair<std::string_view, std::string_view> SplitName(std::string_view name);

// "shared:styles/heading" for "shared:heading".
std::string InFolder(std::string_view folder, std::string_view name);
// "shared:heading" for "shared:styles/heading".
std::string OutOfFolder(std::string_view folder, std::string_view name);

// A field that names a thing. A file says it in short; the field then holds the bundle too. Beside
// each kind of thing stands a FindNamed that tells how it is found.
template <class Thing>
struct Name : std::string {
    Name() = default;
    Name(std::string name) : std::string(std::move(name)) {}
    Name(const char* name) : std::string(name) {}

    static Meaning Find(std::string_view name, std::string_view saidBy) {
        return FindNamed(static_cast<Thing*>(nullptr), name, saidBy);
    }
};

template <class T>
concept IsName = std::derived_from<T, std::string> && !std::same_as<T, std::string>;

}  // namespace engine
