#pragma once

#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/base/Json.h"

namespace sdk {

// What an event tells: named numbers and texts, in the order in which they were put. Putting one
// again replaces its value.
class CustomParams {
public:
    template <class Value>
    using Map = std::vector<std::pair<std::string, Value>>;

    void PutInt(const std::string& key, int value) { PutLong(key, value); }
    void PutLong(const std::string& key, std::int64_t value) { Put(mapLong, key, value); }
    void PutBool(const std::string& key, bool value) { PutLong(key, value); }
    void PutDouble(const std::string& key, double value) { Put(mapDouble, key, value); }
    void PutString(const std::string& key, const std::string& value) { Put(mapString, key, value); }

    // A missing one is 0, false or empty.
    int GetInt(std::string_view key) const { return static_cast<int>(GetLong(key)); }
    std::int64_t GetLong(std::string_view key) const { return Get(mapLong, key); }
    bool GetBool(std::string_view key) const { return GetLong(key) == 1; }
    double GetDouble(std::string_view key) const { return Get(mapDouble, key); }
    std::string GetString(std::string_view key) const { return Get(mapString, key); }

    bool ContainsInt(std::string_view key) const { return ContainsLong(key); }
    bool ContainsLong(std::string_view key) const { return Find(mapLong, key) != nullptr; }
    bool ContainsBool(std::string_view key) const { return ContainsLong(key); }
    bool ContainsDouble(std::string_view key) const { return Find(mapDouble, key) != nullptr; }
    bool ContainsString(std::string_view key) const { return Find(mapString, key) != nullptr; }

    std::size_t Size() const { return mapLong.size() + mapDouble.size() + mapString.size(); }
    const Map<std::int64_t>& MapLong() const { return mapLong; }
    const Map<double>& MapDouble() const { return mapDouble; }
    const Map<std::string>& MapString() const { return mapString; }

    engine::Json AsJson() const;
    std::string ToJson() const { return AsJson().Write(); }

    // One is called like something that the SDK tells itself.
    bool HasForbiddenParameters() const;
    static bool ContainsCaseIns(std::string_view key, std::span<const std::string_view> texts);

private:
    template <class Value>
    static const Value* Find(const Map<Value>& map, std::string_view key) {
        for (const auto& [name, value] : map) {
            if (name == key) {
                return &value;
            }
        }
        return nullptr;
    }

    template <class Value>
    static Value Get(const Map<Value>& map, std::string_view key) {
        const Value* found = Find(map, key);
        return found ? *found : Value();
    }

    template <class Value>
    static void Put(Map<Value>& map, const std::string& key, const Value& value) {
        if (const Value* there = Find(map, key)) {
            const_cast<Value&>(*there) = value;
        } else {
            map.emplace_back(key, value);
        }
    }

    Map<std::int64_t> mapLong;
    Map<double> mapDouble;
    Map<std::string> mapString;
};

}  // namespace sdk
