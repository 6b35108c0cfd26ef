#include "server/Web.h"

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

#include <cerrno>
#include <chrono>
#include <system_error>
#include <thread>

#include "engine/base/Fault.h"
#include "engine/base/Format.h"
#include "engine/base/Text.h"

namespace server {

namespace {

constexpr std::size_t MostBytes = 64 << 20;  // a request; saves have some hundred thousand

class Connection {
public:
    explicit Connection(int socket) : socket(socket) {
        // Whoever falls silent in the middle doesn't keep the thread for good.
        timeval patience{.tv_sec = 30, .tv_usec = 0};
        setsockopt(socket, SOL_SOCKET, SO_RCVTIMEO, &patience, sizeof(patience));
        setsockopt(socket, SOL_SOCKET, SO_SNDTIMEO, &patience, sizeof(patience));
    }
    ~Connection() { close(socket); }
    Connection(const Connection&) = delete;

    // Null for what isn't a whole request.
    std::optional<WebRequest> Read() {
        std::size_t headEnd;
        while ((headEnd = received.find("\r\n\r\n")) == std::string::npos) {
            if (!Receive()) {
                return std::nullopt;
            }
        }
        std::optional<WebRequest> request = ReadHead(received.substr(0, headEnd));
        if (!request) {
            return std::nullopt;
        }
        std::string length = request->Header("content-length");
        bool isNumber = length.size() < 10 && length.find_first_not_of("0123456789") == length.npos;
        std::size_t bodyStart = headEnd + 4;
        std::size_t end = bodyStart + (isNumber && !length.empty() ? std::stoul(length) : 0);
        while (received.size() < end) {
            if (!Receive()) {
                return std::nullopt;
            }
        }
        request->body = received.substr(bodyStart, end - bodyStart);
        return request;
    }

    void Write(const WebReply& reply) {
        std::string text =
            engine::Format("HTTP/1.1 {0} \r\nContent-Length: {1}\r\nConnection: close\r\n\r\n{2}",
                           reply.status, reply.body.size(), reply.body);
        std::string_view left = text;
        left.remove_suffix(reply.isCut ? (reply.body.size() + 1) / 2 : 0);
        while (!left.empty()) {
            ssize_t sent = send(socket, left.data(), left.size(), MSG_NOSIGNAL);
            if (sent <= 0) {
                return;  // the other side has given up
            }
            left.remove_prefix(sent);
        }
    }

private:
    bool Receive() {
        char bytes[65536];
        ssize_t count = recv(socket, bytes, sizeof(bytes), 0);
        if (count <= 0 || received.size() + count > MostBytes) {
            return false;
        }
        received.append(bytes, count);
        return received[0] >= 'A' && received[0] <= 'Z';  // else it is no request: TLS, say
    }

    static std::optional<WebRequest> ReadHead(const std::string& head) {
        std::vector<std::string> lines = engine::Split(head, '\n');
        std::vector<std::string> words = engine::Split(engine::Trim(lines[0]), ' ');
        if (words.size() != 3 || !words[1].starts_with('/')) {
            return std::nullopt;
        }
        WebRequest request{.method = words[0], .path = words[1]};
        for (const std::string& line : lines) {
            std::size_t colon = line.find(": ");
            if (colon != std::string::npos) {
                request.headers[engine::Lower(line.substr(0, colon))] =
                    engine::Trim(line.substr(colon + 2));
            }
        }
        return request;
    }

    int socket;
    std::string received;
};

}  // namespace

std::string WebRequest::Header(const std::string& name) const {
    auto header = headers.find(name);
    return header == headers.end() ? "" : header->second;
}

Web::Web(int port) : listener(socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0)) {
    int yes = 1;  // the port is free again as soon as the last server has ended
    setsockopt(listener, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof(yes));
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_port = htons(static_cast<std::uint16_t>(port));
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    if (bind(listener, reinterpret_cast<sockaddr*>(&address), sizeof(address)) != 0 ||
        listen(listener, SOMAXCONN) != 0) {
        throw std::system_error(errno, std::generic_category(),
                                engine::Format("port {0} can't be had", port));
    }
}

std::string Web::Address() const {
    sockaddr_in address{};
    socklen_t size = sizeof(address);
    getsockname(listener, reinterpret_cast<sockaddr*>(&address), &size);
    return engine::Format("http://127.0.0.1:{0}/", ntohs(address.sin_port));
}

static void AnswerOn(int socket, const Web::Answer& answer) {
    Connection connection(socket);
    std::optional<WebRequest> request = connection.Read();
    std::optional<WebReply> reply = request ? answer(*request) : std::nullopt;
    if (reply) {
        connection.Write(*reply);
    }
}

void Web::Serve(const Answer& answer) {
    while (true) {
        int socket = accept4(listener, nullptr, nullptr, SOCK_CLOEXEC);
        if (socket < 0) {  // given up before it was its turn, or too many files are open
            std::this_thread::sleep_for(std::chrono::milliseconds(10));
            continue;
        }
        std::thread([socket, &answer] {
            engine::Try("A request", [socket, &answer] { AnswerOn(socket, answer); });
        }).detach();
    }
}

}  // namespace server
