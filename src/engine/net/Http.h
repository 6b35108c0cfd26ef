#pragma once

#include <atomic>
#include <memory>
#include <string>
#include <vector>

namespace engine {

struct HttpRequest {
    std::string method = "GET";
    std::string url;
    std::vector<std::string> headers;  // "Content-Type: application/json", sent in this order
    std::string body;
    float timeout = 0;  // seconds until it is given up; 0: never
};

// A request on its way, and then its answer:
//
//     HttpCall call = Http::Send({"GET", address});
//     co_await call;
//     if (call.Status() == 200) { ... call.Body()
//
// One that nobody holds any more is given up.
class HttpCall {
public:
    bool IsPlaying() const { return transfer && !transfer->over; }

    // Only when it is over. 0 is no answer at all; then Error() says why: "Request timeout", "SSL
    // connection: ...", "Couldn't resolve host name".
    int Status() const { return transfer->status; }
    const std::string& Body() const { return transfer->answer; }
    const std::string& Error() const { return transfer->error; }

    // Bytes of the answer so far.
    std::size_t Received() const { return transfer->received; }

    // Why there is no good answer: the error, or "HTTP error 404". Empty when there is one.
    std::string Failure() const;

private:
    friend class HttpWorker;
    friend class Http;

    struct Transfer {
        HttpRequest request;
        int status = 0;
        std::string answer;
        std::string error;
        std::atomic<std::size_t> received = 0;
        std::atomic<bool> over = false;
    };

    std::shared_ptr<Transfer> transfer;
};

// The one way to a server. It all happens beside the game, on a thread of its own.
class Http {
public:
    static HttpCall Send(HttpRequest request);

    // Waits until everybody has been answered, or so many seconds. A game that is stepped faster
    // than the clock calls it after each step, or a second would be over before any answer came.
    static void WaitForAnswers(double seconds);

    // Nobody can listen on the way there: it is encrypted, or doesn't leave this machine.
    static bool IsPrivate(const std::string& url);
    static bool IsOnThisMachine(const std::string& url);
};

}  // namespace engine
