#pragma once

#include <filesystem>
#include <optional>
#include <string>

#include "engine/data/Fields.h"

namespace server {

// A file that a person edits while the server runs, so it is read anew for each request. What is
// wrong in it is reported with its line; the rest counts.
void ReadFile(const std::filesystem::path& file, const engine::Type& type, void* record);

template <class T>
T ReadFile(const std::filesystem::path& file) {
    T record;
    ReadFile(file, T::StaticType(), &record);
    return record;
}

// "2026-12-01 18:00" in UTC, as seconds since 1970; none when it isn't written so.
std::optional<double> ReadDate(const std::string& date);
constexpr const char* BadDate = "write a date like \"2026-12-01 18:00\"";

}  // namespace server
