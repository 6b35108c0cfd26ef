/*
 * Writes the request with the state first, taken from the ready text if there is one.
 */
#include "net/gameserver/SaveRequest.h"

namespace net {

FIELDS(SaveRequest, payments, lang, previous)

std::string SaveRequest::ToString() const {
    std::string others = JSONUtilityData::ToString();
    // substr(1) drops the opening brace of the others, so {"lang":"en"} continues the object as
    // "lang":"en"}.
    return "{\"state\":" + (text ? *text : state->ToString()) + "," + others.substr(1);
}

}  // namespace net
