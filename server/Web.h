#pragma once

#include <functional>
#include <map>
#include <optional>
#include <string>

namespace server {

struct WebRequest {
    std::string method;
    std::string path;                            // "/v2/state.load"
    std::map<std::string, std::string> headers;  // names in lower case
    std::string body;

    std::string Header(const std::string& name) const;  // empty when there is none
};

struct WebReply {
    int status = 200;
    std::string body;
    bool isCut = false;  // the line goes dead in the middle
};

// Listens on this machine alone. Each request has a thread and a connection of its own.
class Web {
public:
    // Null hangs up without a word.
    using Answer = std::function<std::optional<WebReply>(const WebRequest&)>;

    explicit Web(int port);  // 0: any free one

    std::string Address() const;  // "http://127.0.0.1:8080/"
    [[noreturn]] void Serve(const Answer& answer);

private:
    int listener;
};

}  // namespace server
