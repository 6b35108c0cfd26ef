/*
 * Turns the server's word for a means of payment into a CurrencyType.
 */
#include "settings/CurrencyType.h"

#include "engine/base/Text.h"

namespace settings {

CurrencyType CurrencyTypeExtensions::GetCurrencyType(std::string_view text) {
    std::string name = engine::Lower(text);
    // "$" has no test of its own: it reaches RealMoney as the fallback.
    return name == "coins"   ? CurrencyType::GameMoney
           : name == "group" ? CurrencyType::Group
                             : CurrencyType::RealMoney;
}

}  // namespace settings
