#include "game/ads/VideoNetwork.h"

#include <map>

#include "engine/base/BeginAnew.h"

namespace game {

static std::map<std::string, std::unique_ptr<VideoNetwork>> networks;
static const engine::BeginAnew forget([] { networks.clear(); });

VideoNetwork* VideoNetwork::Named(const std::string& name) {
    if (!networks.contains(name)) {
        networks[name] = Make ? Make(name) : nullptr;
    }
    return networks[name].get();
}

}  // namespace game
