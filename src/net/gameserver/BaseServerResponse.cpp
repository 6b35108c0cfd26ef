/*
 * Sorts a reply's status text into three outcomes. Whatever is neither "ok" nor "WWWerror" counts
 * as GameError, an empty text included.
 */
#include "net/gameserver/BaseServerResponse.h"

namespace net {

FIELDS(BaseServerResponse, status, code, gameErrorMessage)

GameServerResponseStatus BaseServerResponse::Status() const {
    using enum GameServerResponseStatus;
    if (status == GameServerResponseStatuses::STATUS_OK) {
        return Ok;
    }
    return status == GameServerResponseStatuses::STATUS_WWW_ERROR ? ServerError : GameError;
}

}  // namespace net
