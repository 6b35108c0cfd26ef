#pragma once

#include <string>
#include <utility>
#include <vector>

#include "engine/net/Http.h"
#include "sdk/requests/Promise.h"
#include "sdk/requests/ServerResponse.h"

namespace sdk {

using Headers = std::vector<std::pair<std::string, std::string>>;

// What came back, whatever it was.
struct WebAnswer {
    int status = 0;  // 0: nothing came
    std::string body;
    std::string error;   // why nothing came
    double seconds = 0;  // that it took

    bool IsError() const { return status == 0 || status >= 400; }
    ServerOutcome Outcome() const;  // a good answer has yet to be read
};

// Sends one request, which is given up after 15 seconds. Nothing leaves over a line on which others
// could read along.
Promise<WebAnswer> SendWebRequest(engine::HttpRequest request);

std::vector<std::string> HeaderLines(const Headers& headers);

void LogWebRequest(const std::string& logType, const engine::HttpRequest& request,
                   const WebAnswer& answer);
void LogParseError(const std::string& url, const std::string& body, const std::string& error);

}  // namespace sdk
