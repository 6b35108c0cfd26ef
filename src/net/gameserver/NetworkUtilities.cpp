/*
 * Finds out whether a page can be reached by requesting it and telling the callback how that went.
 * The static form fills in the page from the deployment settings and makes the instance if need
 * be; both forms end in Probe().
 */
#include "net/gameserver/NetworkUtilities.h"

#include "engine/net/Http.h"
#include "settings/DeploymentSettings.h"

namespace net {

FIELDS(NetworkUtilities)

void NetworkUtilities::CheckInternetConnection(Callback callback) {
    constexpr int Timeout = 5;
    CreateInstance(true).CheckInternetConnection(settings::DeploymentSettings::Get().socialPageLink,
                                                 Timeout, std::move(callback));
}

void NetworkUtilities::CheckInternetConnection(const std::string& url, int timeout,
                                               Callback callback) {
    Probe(url, timeout, std::move(callback)).Start();
}

// The address and the callback are taken by value, since the routine goes on after its caller has
// returned. The callback is called unchecked, so it must not be empty.
engine::Routine NetworkUtilities::Probe(std::string url, int timeout, Callback callback) {
    engine::HttpCall call =
        engine::Http::Send({.url = url, .timeout = static_cast<float>(timeout)});
    co_await call;
    callback(call.Failure().empty());
}

}  // namespace net
