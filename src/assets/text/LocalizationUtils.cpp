/*
 * Fetches the text form that suits a number. The current language's plural rules first turn key
 * and number into the key of one form, which is then looked up.
 */
#include "assets/text/LocalizationUtils.h"

#include "core/localization/Language.h"

namespace assets {

using core::Language;

static std::string PluralKey(const std::string& key, int number) {
    return Language::CurrentPf().GetPluralizedKey(key, std::to_string(number));
}

std::string LocalizationUtils::GetPluralized(const std::string& key, const std::string& sheetTitle,
                                             int number) {
    return Language::Get(PluralKey(key, number), sheetTitle);
}

std::string LocalizationUtils::GetPluralized(const std::string& key, int number) {
    return Language::Get(PluralKey(key, number));
}

}  // namespace assets
