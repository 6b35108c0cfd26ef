#pragma once

#include <map>
#include <string>

#include "core/localization/LanguageLoader.h"

namespace core {

using Sheet = std::map<std::string, std::string>;  // texts by their keys

// All sheets of a language, by their names. A sheet has a file of its own, Languages/EN_Common, and
// what features add to it from folders of theirs, Languages/RateUs/EN_Common.
std::map<std::string, Sheet> ReadSheets(LanguageCode code, LanguageLoader& loader);

}  // namespace core
