/*
 * Adds fields to a JSON object and leaves out those that are zero, false or empty, so that they
 * are missing from the body instead of standing there with such a value. Leaving one out doesn't
 * remove a field of that name that was set before.
 */
#pragma once

#include <string>

#include "engine/base/Json.h"

namespace net {

// For bodies that are put together by hand.
struct JSONExtensions {
    // Sets the field even when the text is empty. The value is handed over as it is, so it must
    // not be escaped beforehand.
    static void AddFieldEscaped(engine::Json& json, std::string_view name,
                                const std::string& value) {
        json.Set(name, value);
    }
    static void AddFieldIfNotZero(engine::Json& json, std::string_view name, int value) {
        if (value != 0) {
            json.Set(name, value);
        }
    }
    static void AddFieldIfNotZero(engine::Json& json, std::string_view name, float value) {
        // Negative values are kept; -0.0 equals 0 and is left out.
        if (value != 0) {
            json.Set(name, value);
        }
    }
    static void AddFieldIfTrue(engine::Json& json, std::string_view name, bool value) {
        if (value) {
            json.Set(name, true);
        }
    }
    static void AddFieldIfNotNullAndNotEmpty(engine::Json& json, std::string_view name,
                                             const std::string& value) {
        if (!value.empty()) {
            json.Set(name, value);
        }
    }
};

}  // namespace net
