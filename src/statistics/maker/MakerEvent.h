/*
 * Builds an event step by step: the constructor and the Put methods turn each value into a Value,
 * which picks the SDK's call for whole numbers, real numbers or texts. The Put methods return the
 * event itself, so calls can be chained before it is sent.
 */
#pragma once

#include <concepts>
#include <initializer_list>
#include <string>
#include <utility>
#include <variant>

#include "engine/base/Format.h"
#include "sdk/core/CustomParams.h"

namespace statistics {

// What the maker is told of: a name, and numbers and texts that have names of their own.
//
//     MakerEvent("training", {{"training_id", training.trainingId}, {"action_id", "finished"}})
class MakerEvent {
public:
    // The constructors are implicit so that a braced list can mix numbers, flags and texts.
    class Value {
    public:
        // Flags and enums come this way too: true is stored as 1, and an enum as its number, not
        // its name.
        template <class T>
            requires std::integral<T> || std::is_enum_v<T>
        Value(T number) : value(static_cast<std::int64_t>(number)) {}
        Value(double number) : value(number) {}
        Value(std::string text) : value(std::move(text)) {}
        Value(const char* text) : value(std::string(text)) {}

        void PutInto(sdk::CustomParams& params, const std::string& name) const {
            if (const auto* text = std::get_if<std::string>(&value)) {
                // An empty text is sent as "none", so the name still has a readable value.
                params.PutString(name, text->empty() ? "none" : *text);
            } else if (const auto* real = std::get_if<double>(&value)) {
                params.PutDouble(name, *real);
            } else {
                params.PutLong(name, std::get<std::int64_t>(value));
            }
        }

    private:
        std::variant<std::int64_t, double, std::string> value;
    };
    using Values = std::initializer_list<std::pair<const char*, Value>>;

    MakerEvent(std::string name, Values values = {}) : name(std::move(name)) { Put(values); }

    MakerEvent& Put(Values values) {
        for (const auto& [key, value] : values) {
            value.PutInto(params, key);
        }
        return *this;
    }

    // A list, counted from 1: "segment_{0}".
    template <class List>
    MakerEvent& PutEach(const char* key, const List& list) {
        // A list of two with the key "segment_{0}" gives segment_1 and segment_2; an empty list
        // adds nothing.
        for (int number = 1; const auto& value : list) {
            Value(value).PutInto(params, engine::Format(key, number++));
        }
        return *this;
    }

    // So much of each currency: "curr_spent{0}". Theirs begin with 1 there.
    template <class Currency>
    MakerEvent& PutCurrencies(const char* key, const std::map<Currency, int>& amounts) {
        // Currency 0 with the key "curr_spent{0}" becomes curr_spent1. Currencies missing from the
        // map are left out, but one with an amount of 0 is sent.
        for (const auto& [currency, amount] : amounts) {
            Value(amount).PutInto(params, engine::Format(key, static_cast<int>(currency) + 1));
        }
        return *this;
    }

    // Both are open because callers also write parameters directly, and Send reads them for the
    // SDK and the log.
    std::string name;
    sdk::CustomParams params;
};

}  // namespace statistics
