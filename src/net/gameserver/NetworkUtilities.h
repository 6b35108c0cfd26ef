#pragma once

#include <functional>
#include <string>

#include "core/util/MonoSingleton.h"
#include "engine/scene/Routine.h"

namespace net {

// Whether a page on the internet can be reached right now.
class NetworkUtilities : public core::MonoSingleton<NetworkUtilities> {
    REFLECTED(core::MonoSingleton<NetworkUtilities>)

    using Callback = std::function<void(bool reached)>;

    // The social network's own page, within 5 seconds.
    static void CheckInternetConnection(Callback callback);
    void CheckInternetConnection(const std::string& url, int timeout, Callback callback);

private:
    engine::Routine Probe(std::string url, int timeout, Callback callback);
};

}  // namespace net
