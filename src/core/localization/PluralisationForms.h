#pragma once

#include <string>
#include <vector>

#include "engine/base/Regex.h"

namespace core {

// The plural rules of the current language: the text "plural_forms" of the sheet Common,
// expressions parted by semicolons. "^1$;^[2-4]$" tells three forms apart.
class PluralisationForms {
public:
    PluralisationForms();

    // "Coins.pf0" for the first form, and so on; one more than there are rules when none fits.
    std::string GetPluralizedKey(const std::string& key, const std::string& number) const;

private:
    std::vector<engine::Regex> _regexs;
};

}  // namespace core
