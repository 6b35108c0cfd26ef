/*
 * Serves one fixed answer over loopback from a thread of its own. The constructor opens the socket
 * before it starts the thread, so a client can connect as soon as the object exists. Serve() takes
 * one connection after another, and Answer() reads a whole request, stores it and replies. The
 * mutex guards the stored requests, which the test reads from another thread.
 */
#include "tests/engine/net/SmallServer.h"

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

#include "engine/base/Format.h"

namespace engine {

SmallServer::SmallServer(std::string text, int status)
    : answer(Format("HTTP/1.1 {0} \r\nContent-Length: {1}\r\nConnection: close\r\n\r\n{2}", status,
                    text.size(), text)),
      listener(socket(AF_INET, SOCK_STREAM, 0)) {
    // No port is named, so the system picks a free one, which Address() asks for later.
    sockaddr_in anyPort{.sin_family = AF_INET, .sin_addr = {htonl(INADDR_LOOPBACK)}};
    bind(listener, reinterpret_cast<sockaddr*>(&anyPort), sizeof(anyPort));
    listen(listener, 8);
    thread = std::thread([this] { Serve(); });
}

SmallServer::~SmallServer() {
    shutdown(listener, SHUT_RDWR);  // accept() returns
    // The thread uses the listener until it ends, so closing comes after the join.
    thread.join();
    close(listener);
}

std::string SmallServer::Address() const {
    sockaddr_in address{};
    socklen_t size = sizeof(address);
    getsockname(listener, reinterpret_cast<sockaddr*>(&address), &size);
    return Format("http://127.0.0.1:{0}/", ntohs(address.sin_port));
}

std::vector<std::string> SmallServer::Requests() {
    std::lock_guard lock(mutex);
    return requests;
}

void SmallServer::Serve() {
    for (int connection; (connection = accept(listener, nullptr, nullptr)) >= 0;) {
        Answer(connection);
        close(connection);
    }
}

void SmallServer::Answer(int connection) {
    std::string request;
    // The largest value stands for a length not yet known and keeps the loop reading until the
    // headers are complete.
    std::size_t whole = std::string::npos;
    char bytes[4096];
    for (ssize_t count;
         request.size() < whole && (count = read(connection, bytes, sizeof(bytes))) > 0;) {
        request.append(bytes, count);
        std::size_t body = request.find("\r\n\r\n");
        if (body != std::string::npos) {
            // A match counts only before the blank line, so the same words in a body are ignored.
            // With the blank line at 56 and a length of 3, the whole is 56 + 4 + 3 = 63 bytes.
            std::size_t length = request.find("Content-Length: ");
            whole = body + 4 + (length < body ? std::stoul(request.substr(length + 16)) : 0);
        }
    }
    {
        // Stored before the answer is sent, so a client that has its answer finds its request in
        // the list.
        std::lock_guard lock(mutex);
        requests.push_back(request);
    }
    if (write(connection, answer.data(), answer.size()) < 0) {
        return;  // the other side has given up
    }
}

}  // namespace engine
