#include "sdk/requests/WebRequest.h"

#include <chrono>

#include "core/log/Secrets.h"
#include "engine/base/Format.h"
#include "engine/base/Json.h"
#include "engine/data/RecordJson.h"
#include "engine/scene/Routine.h"
#include "sdk/core/KorvaneDebug.h"
#include "sdk/requests/KorvaneIdComponent.h"

namespace sdk {

using engine::Format;
using Clock = std::chrono::steady_clock;

ServerOutcome WebAnswer::Outcome() const {
    if (status == 0) {
        return ServerOutcome::Failed(0, error);
    }
    if (!IsError()) {
        return {};
    }
    ErrorData record;
    engine::ReadRecord(record, engine::Json::Parse(body).value_or(engine::Json()));
    return record.code == 0 ? ServerOutcome::Failed(status)
                            : ServerOutcome::Refused(record, status);
}

static engine::Routine WaitForAnswer(engine::HttpCall call, Promise<WebAnswer> answered,
                                     Clock::time_point start) {
    co_await call;
    const std::chrono::duration<double> time = Clock::now() - start;
    answered.Resolve({call.Status(), call.Body(), call.Error(), time.count()});
}

Promise<WebAnswer> SendWebRequest(engine::HttpRequest request) {
    constexpr float Timeout = 15;
    Promise<WebAnswer> answered;
    if (!engine::Http::IsPrivate(request.url)) {
        answered.Resolve({.error = "the connection isn't secure"});
        return answered;
    }
    request.timeout = Timeout;
    WaitForAnswer(engine::Http::Send(std::move(request)), answered, Clock::now())
        .StartOn(KorvaneIdComponent::Instance());
    return answered;
}

std::vector<std::string> HeaderLines(const Headers& headers) {
    std::vector<std::string> lines;
    for (const auto& [name, value] : headers) {
        lines.push_back(Format("{0}: {1}", name, value));
    }
    return lines;
}

void LogWebRequest(const std::string& logType, const engine::HttpRequest& request,
                   const WebAnswer& answer) {
    const KorvaneLogType level = answer.IsError() ? KorvaneLogType::Error : KorvaneLogType::Debug;
    if (!KorvaneDebug::IsLogTypeAllowed(level)) {
        return;
    }
    constexpr std::size_t MostShown = 2000;  // lists of questions and answers are longer
    const std::string shown = core::Secrets::Hide(answer.body.substr(0, MostShown));
    const std::string line =
        request.method == "GET"
            ? Format("url: {0}\nresponse code: {1}\nresponse: {2} \n time: {3}", request.url,
                     answer.status, shown, answer.seconds)
            : Format(
                  "url: {0}\npost data: {1}\nresponse code: {2}\nresponse: {3} \nerror: {4}\n "
                  "time: {5}",
                  request.url, core::Secrets::Hide(request.body), answer.status, shown,
                  answer.error, answer.seconds);
    KorvaneDebug::Log(level, logType, line);
}

void LogParseError(const std::string& url, const std::string& body, const std::string& error) {
    KorvaneDebug::LogError("CORE", Format("PARSE ERROR\nurl:{0}\nresponse:{1}\nexception:{2}", url,
                                          core::Secrets::Hide(body), error));
}

}  // namespace sdk
