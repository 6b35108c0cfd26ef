#pragma once

#include <mutex>
#include <string>
#include <thread>
#include <vector>

namespace engine {

// A web server for one test, on this machine alone. It answers every request with the same text and
// keeps what it was sent.
class SmallServer {
public:
    explicit SmallServer(std::string answer, int status = 200);
    ~SmallServer();

    std::string Address() const;  // with a slash at its end

    // All requests so far as they came: first line, headers, body.
    std::vector<std::string> Requests();

private:
    void Serve();
    void Answer(int connection);

    std::string answer;
    int listener;
    std::mutex mutex;
    std::vector<std::string> requests;
    std::thread thread;
};

}  // namespace engine
