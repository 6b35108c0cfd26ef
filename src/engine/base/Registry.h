#pragma once

#include <functional>
#include <map>
#include <memory>
#include <source_location>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/base/Format.h"

namespace engine {

// Who says it, and where. Nobody writes it: it is the default of a last argument.
struct Claim {
    Claim(std::source_location where = std::source_location::current()) : where(where) {}

    std::string Place() const { return Format("{0}:{1}", where.file_name(), where.line()); }

    std::source_location where;
    bool replaces = false;
};

// Written as that last argument: whoever had the key gives way, as long as this one lives.
struct Replaces : Claim {
    Replaces(std::source_location where = std::source_location::current()) : Claim(where) {
        replaces = true;
    }
};

// Keeps an entry known. With it the entry goes, and what it replaced counts again.
using Registered = std::shared_ptr<void>;

// What all registries share: the look for keys that two have claimed.
class RegistryBase {
public:
    // One sentence for each key that is claimed twice, with both places. The program says them when
    // it starts.
    static std::vector<std::string> DoubleClaims();
    static void ReportDoubleClaims();

protected:
    RegistryBase();
    virtual ~RegistryBase();
    virtual void FindDoubles(std::vector<std::string>& found) const = 0;
};

// What is known by a key: commands by their names, kinds of pieces by their numbers. Each entry
// stands in the file of what it tells of and joins as the program starts, so nobody keeps a list:
//
//     static Registry<std::string, Command>& Commands() {
//         static Registry<std::string, Command> commands("the command");
//         return commands;
//     }
//     ScriptCommand::ScriptCommand(std::string_view name, Run run, const Claim& claim)
//         : known(Commands().Add(std::string(name), {run}, claim)) {}
//
// Where files are linked in another order nothing changes: of several under one key, that of the
// first file by name counts.
template <class Key, class Value>
class Registry : RegistryBase {
public:
    enum class Keys {
        Single,  // a second claim is a fault, unless it Replaces
        Shared   // a key has a list
    };

    explicit Registry(std::string_view what, Keys keys = Keys::Single) : what(what), keys(keys) {}

    [[nodiscard]] Registered Add(const Key& key, Value value, const Claim& claim) {
        auto [place, end] = entries.equal_range(key);
        while (!claim.replaces && place != end && place->second.IsBefore(claim)) {
            ++place;
        }
        auto entry = entries.emplace_hint(place, key, Entry{std::move(value), claim});
        return {nullptr, [this, entry](void*) { entries.erase(entry); }};
    }

    // Null when nobody knows it.
    template <class Wanted>
    const Value* Find(const Wanted& key) const {
        auto found = entries.lower_bound(key);
        return found == entries.end() || key < found->first ? nullptr : &found->second.value;
    }

    // All under a key, those of the first file first; one that replaces is alone.
    std::vector<const Value*> All(const Key& key) const {
        std::vector<const Value*> all;
        auto [entry, end] = entries.equal_range(key);
        bool alone = entry != end && entry->second.claim.replaces;
        for (; entry != end && !(alone && !all.empty()); ++entry) {
            all.push_back(&entry->second.value);
        }
        return all;
    }

    // What counts under each key, in their order.
    template <class Visit>
    void Each(Visit visit) const {
        for (auto entry = entries.begin(); entry != entries.end();
             entry = entries.upper_bound(entry->first)) {
            visit(entry->first, entry->second.value);
        }
    }

private:
    struct Entry {
        Value value;
        Claim claim;

        bool IsBefore(const Claim& other) const {
            return claim.replaces ||
                   std::pair(std::string_view(claim.where.file_name()), claim.where.line()) <=
                       std::pair(std::string_view(other.where.file_name()), other.where.line());
        }
    };

    void FindDoubles(std::vector<std::string>& found) const override {
        for (auto entry = entries.begin(); keys == Keys::Single && entry != entries.end();
             entry = entries.upper_bound(entry->first)) {
            const Claim* before = nullptr;
            for (auto [one, end] = entries.equal_range(entry->first); one != end; ++one) {
                const Claim& claim = one->second.claim;
                if (before && !before->replaces) {
                    found.push_back(Format("{0} {1} stands in {2} and in {3}; the first counts",
                                           what, KeyText(entry->first), before->Place(),
                                           claim.Place()));
                }
                before = &claim;
            }
        }
    }

    static std::string KeyText(const Key& key) {
        if constexpr (std::is_enum_v<Key>) {
            return Format("{0}", static_cast<int>(key));
        } else if constexpr (std::is_same_v<Key, char>) {
            return std::string(1, key);
        } else {
            return Format("{0}", key);
        }
    }

    std::string_view what;
    Keys keys;
    std::multimap<Key, Entry, std::less<>> entries;
};

}  // namespace engine
