#pragma once

#include <string>

#include "engine/data/Fields.h"
#include "engine/data/RecordJson.h"

namespace net {

enum class GameServerResponseStatus { ServerError, GameError, Ok };

struct GameServerResponseStatuses {
    static constexpr const char* STATUS_OK = "ok";
    static constexpr const char* STATUS_ERROR = "error";
    static constexpr const char* STATUS_WWW_ERROR = "WWWerror";

    // Codes of refusals
    static constexpr int INVALID_SIGNATURE_ERROR = 4;
    static constexpr int MISMATCH_ERROR_CODE = 100;  // the server has another save by now
};

// What every answer of the game server has. A request that didn't get through has one too: its
// status says why, and the code is 0. Ask for the data only when the Status() is Ok.
class BaseServerResponse {
    REFLECTED()

    std::string status;
    int code = 0;
    std::string gameErrorMessage;

    GameServerResponseStatus Status() const;
    const std::string& RawStatus() const { return status; }
    void SetStatus(std::string text) { status = std::move(text); }
};

// With data that is a text, a list or a told record. Answers with more to them derive from
// BaseServerResponse.
template <class T = std::string>
class GameServerResponse : public BaseServerResponse {
    REFLECTED(BaseServerResponse)
    T data{};
};

template <class T>
const engine::Type& GameServerResponse<T>::StaticType() {
    using Self = GameServerResponse;
    static const engine::Type& type = engine::DescribeRecord<Self>({ENGINE_FIELD(data)});
    return type;
}

}  // namespace net
