#pragma once

#include <string_view>

namespace settings {

// What an offer of the server is paid with.
enum class CurrencyType { RealMoney, GameMoney, Group };

struct CurrencyTypeExtensions {
    // "$", "coins" or "group", in any case of letters; anything else is real money.
    static CurrencyType GetCurrencyType(std::string_view text);
};

}  // namespace settings
