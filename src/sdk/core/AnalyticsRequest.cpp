#include "sdk/core/AnalyticsRequest.h"

#include "engine/base/Clock.h"
#include "sdk/core/CoreConstants.h"
#include "sdk/core/Md5Encryptor.h"
#include "sdk/core/ServerUtils.h"

namespace sdk {

AnalyticsRequest::AnalyticsRequest(std::string url, EventData event)
    : ServerRequest(CoreConstants::LOG_TYPE_CORE),
      _url(std::move(url)),
      _eventData(std::move(event)) {}

engine::HttpRequest AnalyticsRequest::CreateWebRequest() const {
    const std::string body = _eventData.eventJson.Write(engine::Clock::Now());
    const Headers headers{{"Content-Type", "application/json"},
                          {"User-Agent", ServerUtils::GetDefaultUserAgentString()},
                          {"Authorization", "Token " + _eventData.currentToken},
                          {"Content-MD5", Md5Encryptor::GetHash(body)}};
    return {"POST", _url, HeaderLines(headers), body};
}

}  // namespace sdk
