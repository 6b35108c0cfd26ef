#pragma once

#include <cstdint>
#include <string>
#include <utility>

#include "engine/data/Fields.h"

namespace sdk {

enum class ServerResponseErrorType {
    NoError = 0,
    NetworkError = 1,         // no answer, or one that says nothing but that it failed
    InternalServerError = 2,  // the server says what is wrong: internalClientError
    ParseError = 4            // an answer that can't be read
};

// What a server says when it refuses. 0 is no code.
struct ErrorData {
    REFLECTED()
    int code = 0;
    std::string msg;
};

// How an exchange with a server ended.
struct ServerOutcome {
    ServerResponseErrorType errorType = ServerResponseErrorType::NoError;
    ErrorData internalClientError;
    std::int64_t httpStatusCode = 0;  // of a failure
    std::string errorText;            // why there was no answer

    bool IsError() const { return errorType != ServerResponseErrorType::NoError; }
    bool HasServerRecord() const {
        return errorType == ServerResponseErrorType::InternalServerError;
    }

    bool IsCodeExpiredError() const;
    bool IsTokenExpiredError() const;
    bool IsTooEarlyResendError() const;

    static ServerOutcome Failed(std::int64_t status, std::string errorText = "");
    static ServerOutcome Refused(ErrorData record, std::int64_t status);
    static ServerOutcome Unreadable();
};

// The answer to every request. A request never fails otherwise.
template <class T>
struct ServerResponse : ServerOutcome {
    ServerResponse() = default;
    ServerResponse(ServerOutcome outcome) : ServerOutcome(std::move(outcome)) {}

    T data{};              // only of a success
    std::string byteData;  // ... as it came
};

}  // namespace sdk
