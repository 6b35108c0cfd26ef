#pragma once

#include <string>

namespace assets {

struct LocalizationUtils {
    // "1 coin", "5 coins": the text of the key's form for that number. Without a sheet, from the
    // first one.
    static std::string GetPluralized(const std::string& key, const std::string& sheetTitle,
                                     int number);
    static std::string GetPluralized(const std::string& key, int number);
};

}  // namespace assets
