/*
 * Sends HTTP requests and collects their answers on one background thread that drives a curl multi
 * handle. Send puts the request into a shared Transfer and queues it under a mutex; the thread
 * takes it from there, fills in the answer and sets over when nothing more will be written. The
 * game looks at the same Transfer through its HttpCall, and the number of its owners tells the
 * thread whether anybody still waits. The functions at the end take addresses apart.
 */
#include "engine/net/Http.h"

#include <curl/curl.h>
#include <netinet/in.h>
#include <netinet/tcp.h>
#include <sys/socket.h>

#include <map>
#include <mutex>
#include <thread>

#include "engine/base/Format.h"

namespace engine {

// Add counts up before it queues, and Drop counts down, so WaitForAnswers also waits for requests
// the thread has not yet begun.
static std::atomic<int> unansweredCalls = 0;

// Carries all transfers at once, and keeps connections open for the next ones.
class HttpWorker {
public:
    using Transfer = std::shared_ptr<HttpCall::Transfer>;

    static HttpWorker& Current() {
        static HttpWorker worker;
        return worker;
    }

    ~HttpWorker() {
        ending = true;
        // Cuts the poll short, which could otherwise sleep for another 200 ms before it sees
        // ending.
        curl_multi_wakeup(multi);
        // The thread has to be gone first: running has no lock, and the multi handle must not be
        // used by two threads at once.
        thread.join();
        while (!running.empty()) {
            Drop(running.begin()->first);
        }
        curl_multi_cleanup(multi);
    }

    void Add(Transfer transfer) {
        ++unansweredCalls;
        std::lock_guard lock(mutex);
        added.push_back(std::move(transfer));
        // The one call on a multi handle that curl allows from another thread while it is in use.
        curl_multi_wakeup(multi);
    }

private:
    struct Running {
        Transfer transfer;
        curl_slist* headers = nullptr;
    };

    HttpWorker() {
        curl_global_init(CURL_GLOBAL_DEFAULT);
        multi = curl_multi_init();
        // Comes last, since Work uses the multi handle at once.
        thread = std::thread([this] { Work(); });
    }

    void Work() {
        while (!ending) {
            BeginAdded();
            DropForgotten();
            int count = 0;
            curl_multi_perform(multi, &count);
            while (CURLMsg* message = curl_multi_info_read(multi, &count)) {
                // Finish removes the handle, and the message is no longer valid after that; so
                // both values are passed as copies.
                Finish(message->easy_handle, message->data.result);
            }
            // Sleeps until a socket has something to do, a wakeup comes or 200 ms are over.
            // Letting go of an HttpCall wakes nobody, so this limit decides how soon DropForgotten
            // notices it.
            curl_multi_poll(multi, nullptr, 0, 200, nullptr);
        }
    }

    void BeginAdded() {
        std::vector<Transfer> fresh;
        {
            std::lock_guard lock(mutex);
            // The lock is held for the swap alone, so that Add need not wait while handles are set
            // up.
            fresh.swap(added);
        }
        for (Transfer& transfer : fresh) {
            Begin(std::move(transfer));
        }
    }

    void Begin(Transfer transfer) {
        CURL* easy = curl_easy_init();
        // Refers into the shared Transfer, so it stays good when the pointer is moved into running
        // below.
        const HttpRequest& request = transfer->request;
        curl_easy_setopt(easy, CURLOPT_URL, request.url.c_str());
        curl_easy_setopt(easy, CURLOPT_PROTOCOLS_STR, "http,https");
        curl_easy_setopt(easy, CURLOPT_FOLLOWLOCATION, 1L);
        curl_easy_setopt(easy, CURLOPT_REDIR_PROTOCOLS_STR, "https");  // never out of TLS
        // Without it curl may use signals for its timeouts, which does not go well with threads.
        curl_easy_setopt(easy, CURLOPT_NOSIGNAL, 1L);
        // Seconds become milliseconds: 2.5 is 2500. A 0 stays 0, which is no limit for curl too.
        curl_easy_setopt(easy, CURLOPT_TIMEOUT_MS, static_cast<long>(request.timeout * 1000));
        curl_easy_setopt(easy, CURLOPT_ACCEPT_ENCODING, "");
        curl_easy_setopt(easy, CURLOPT_TCP_KEEPALIVE, 1L);
        curl_easy_setopt(easy, CURLOPT_TCP_KEEPIDLE, 10L);
        curl_easy_setopt(easy, CURLOPT_TCP_KEEPINTVL, 10L);
        curl_easy_setopt(easy, CURLOPT_SOCKOPTFUNCTION, &NoticeSilence);
        if (request.method != "GET") {
            curl_easy_setopt(easy, CURLOPT_POSTFIELDSIZE_LARGE, curl_off_t(request.body.size()));
            // curl doesn't copy these bytes: the body must stay as it is in the Transfer until the
            // handle is dropped.
            curl_easy_setopt(easy, CURLOPT_POSTFIELDS, request.body.data());
            // POSTFIELDS has made it a POST; this only changes the word that is sent, so PUT and
            // others carry their body the same way.
            curl_easy_setopt(easy, CURLOPT_CUSTOMREQUEST, request.method.c_str());
        }
        // Without these curl calls every body a form, and asks first whether it may send a large
        // one.
        curl_slist* headers = curl_slist_append(nullptr, "Content-Type:");
        headers = curl_slist_append(headers, "Expect:");
        for (const std::string& header : request.headers) {
            headers = curl_slist_append(headers, header.c_str());
        }
        // curl keeps only the pointer, so the list is stored in running and freed by Drop.
        curl_easy_setopt(easy, CURLOPT_HTTPHEADER, headers);
        curl_easy_setopt(easy, CURLOPT_WRITEDATA, transfer.get());
        curl_easy_setopt(easy, CURLOPT_WRITEFUNCTION, &TakeAnswer);
        running[easy] = {std::move(transfer), headers};
        curl_multi_add_handle(multi, easy);
    }

    // Nobody tells a phone that it has left its network. A server may take its time for an answer,
    // but its machine says at once that it has the question.
    static int NoticeSilence(void*, curl_socket_t socket, curlsocktype) {
        constexpr unsigned Milliseconds = 30'000;
        // The connection fails when sent bytes stay unacknowledged for 30 seconds. While it is
        // quiet, the keepalive probes set up in Begin are what has to be acknowledged. If the
        // option can't be set, the transfer goes on without it.
        setsockopt(socket, IPPROTO_TCP, TCP_USER_TIMEOUT, &Milliseconds, sizeof Milliseconds);
        return CURL_SOCKOPT_OK;
    }

    static std::size_t TakeAnswer(char* bytes, std::size_t, std::size_t count, void* data) {
        constexpr std::size_t Longest = 128 << 20;  // many times what any bundle has
        auto& transfer = *static_cast<HttpCall::Transfer*>(data);
        // The limit is 134217728 bytes, and an answer of just that length still passes. Beyond it
        // curl reports CURLE_WRITE_ERROR, which Explain puts into words.
        if (transfer.answer.size() + count > Longest) {
            return 0;  // less than there is: that ends it
        }
        transfer.answer.append(bytes, count);
        // Atomic, because the game may ask for it while the answer grows. The string itself may
        // only be read once over is set.
        transfer.received = transfer.answer.size();
        return count;
    }

    void Finish(CURL* easy, CURLcode result) {
        HttpCall::Transfer& transfer = *running[easy].transfer;
        if (result == CURLE_OK) {
            long status = 0;
            curl_easy_getinfo(easy, CURLINFO_RESPONSE_CODE, &status);
            transfer.status = static_cast<int>(status);
        } else {
            // The status stays 0 here, even if part of an answer had come.
            transfer.error = Explain(result);
        }
        // Must come after the status, error and answer: who sees it set may read them without a
        // lock. Drop follows, so a call that was answered is over before it leaves the count.
        transfer.over = true;
        Drop(easy);
    }

    static std::string Explain(CURLcode result) {
        switch (result) {
            case CURLE_OPERATION_TIMEDOUT:
                return "Request timeout";
            case CURLE_WRITE_ERROR:
                return "The answer is too long";
            case CURLE_SSL_CONNECT_ERROR:
            case CURLE_SSL_CERTPROBLEM:
            case CURLE_SSL_CIPHER:
            case CURLE_PEER_FAILED_VERIFICATION:
                return std::string("SSL connection: ") + curl_easy_strerror(result);
            default:
                return curl_easy_strerror(result);
        }
    }

    void DropForgotten() {
        std::vector<CURL*> forgotten;
        for (auto& [easy, one] : running) {
            // Only running still owns it, so no HttpCall is left that could ask for the answer.
            // The handles are collected first because Drop erases from the map walked here.
            if (one.transfer.use_count() == 1) {
                forgotten.push_back(easy);
            }
        }
        for (CURL* easy : forgotten) {
            Drop(easy);
        }
    }

    void Drop(CURL* easy) {
        // The handle has to leave the multi handle before it is cleaned up, and the headers and
        // the Transfer must outlast it, since curl points into both.
        curl_multi_remove_handle(multi, easy);
        curl_easy_cleanup(easy);
        curl_slist_free_all(running[easy].headers);
        running.erase(easy);
        --unansweredCalls;
    }

    CURLM* multi;
    std::map<CURL*, Running> running;  // the thread's alone
    std::mutex mutex;
    std::vector<Transfer> added;
    std::atomic<bool> ending = false;
    std::thread thread;
};

std::string HttpCall::Failure() const {
    // For curl a 404 is a transfer that went well and leaves no error, so the status is asked
    // first.
    return Status() >= 400 ? Format("HTTP error {0}", Status()) : Error();
}

HttpCall Http::Send(HttpRequest request) {
    HttpCall call;
    call.transfer = std::make_shared<HttpCall::Transfer>();
    call.transfer->request = std::move(request);
    HttpWorker::Current().Add(call.transfer);
    return call;
}

void Http::WaitForAnswers(double seconds) {
    using Real = std::chrono::steady_clock;  // the game's clock may be a virtual one
    auto end = Real::now() + std::chrono::duration<double>(seconds);
    while (unansweredCalls > 0 && Real::now() < end) {
        std::this_thread::sleep_for(std::chrono::microseconds(200));
    }
}

static std::string PartOfUrl(const std::string& url, CURLUPart part) {
    CURLU* parts = curl_url();
    char* text = nullptr;
    curl_url_set(parts, CURLUPART_URL, url.c_str(), 0);
    curl_url_get(parts, part, &text, 0);
    // An address that can't be taken apart leaves text null, and no std::string may be made from
    // that.
    std::string copy = text ? text : "";
    curl_free(text);
    curl_url_cleanup(parts);
    return copy;
}

bool Http::IsOnThisMachine(const std::string& url) {
    std::string host = PartOfUrl(url, CURLUPART_HOST);
    // The host is compared whole, so one that merely begins with localhost doesn't match. curl
    // leaves the brackets around an IPv6 address.
    return host == "localhost" || host == "127.0.0.1" || host == "[::1]";
}

bool Http::IsPrivate(const std::string& url) {
    return PartOfUrl(url, CURLUPART_SCHEME) == "https" || IsOnThisMachine(url);
}

}  // namespace engine
