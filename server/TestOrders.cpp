#include "server/TestOrders.h"

#include <algorithm>
#include <chrono>
#include <deque>
#include <mutex>
#include <thread>

#include "engine/base/Clock.h"
#include "server/Settings.h"

namespace server {

using engine::Json;

static std::mutex ordersMutex;
static std::vector<Json> orders;
static std::deque<Json> recordedRequests;

// A script may go on for hours.
static constexpr std::size_t MostRecorded = 100;

static void RecordRequest(const std::string& command, const WebRequest& request) {
    std::lock_guard lock(ordersMutex);
    Json headers = Json::Object();
    for (const auto& [name, value] : request.headers) {
        headers.Set(name, value);
    }
    recordedRequests.push_back(
        Json::Object({{"command", command}, {"headers", headers}, {"body", request.body}}));
    if (recordedRequests.size() > MostRecorded) {
        recordedRequests.pop_front();
    }
}

// One for any command means those of the game server.
static Json TakeOrder(const std::string& command) {
    std::lock_guard lock(ordersMutex);
    const std::string any = command.find('/') == command.npos ? command : "";
    auto order = std::ranges::find_if(
        orders, [&](const Json& one) { return one["command"].Text(any) == command; });
    if (order == orders.end()) {
        return {};
    }
    Json taken = *order;
    std::int64_t left = taken["times"].Whole(1) - 1;
    if (left > 0) {
        order->Set("times", left);
    } else {
        orders.erase(order);
    }
    return taken;
}

static Reply PutOver(const Reply& reply, const Json& data) {
    auto* said = std::get_if<Json>(&reply.what);
    Json changed = said ? *said : Json();
    for (const auto& [name, value] : data.GetMembers()) {
        changed.Set(name, value);
    }
    return changed;
}

static Reply AnswerAsOrdered(const Json& order, const std::function<Reply()>& run) {
    if (order.Has("status") || order.Has("body")) {
        return {static_cast<int>(order["status"].Whole(200)), order["body"].Text()};
    }
    if (order.Has("code")) {
        return Refusal(static_cast<int>(order["code"].Whole()), "a test wants it so");
    }
    return order.Has("data") ? PutOver(run(), order["data"]) : run();
}

std::optional<WebReply> TestOrders::Answer(const std::string& command, const WebRequest& request,
                                           const std::function<Reply()>& run,
                                           const std::function<WebReply(const Reply&)>& write) {
    if (command == "test") {
        return write(run());
    }
    RecordRequest(command, request);
    Json order = TakeOrder(command);
    WebReply reply = write(AnswerAsOrdered(order, run));
    reply.isCut = order["cut"].Bool();
    std::this_thread::sleep_for(std::chrono::duration<double>(order["wait"].Real()));
    return order["lost"].Bool() ? std::nullopt : std::optional<WebReply>(reply);
}

static const Command takeOrders("test", Who::Anybody, [](Call& call) -> Reply {
    if (!Settings::Get().test) {
        return {404, ""};
    }
    std::lock_guard lock(ordersMutex);
    if (call.request.method == "POST") {
        if (!call.data.IsObject()) {
            return {400, ""};
        }
        if (call.data.Has("later")) {
            const std::int64_t now = engine::Clock::Now();
            engine::Clock::UseVirtual(static_cast<double>(now + call.data["later"].Whole()),
                                      engine::Clock::ZoneOffset(now));
            return Json();
        }
        orders.push_back(call.data);
        return Json();
    }
    Json all = Json::List();
    for (Json& request : std::exchange(recordedRequests, {})) {
        all.Add(std::move(request));
    }
    return all;
});

}  // namespace server
