/*
 * Turns weights into a table from which one random number picks an index. The constructor evens
 * out the shares: a light index gets a heavy one as its alias, which pays for what it lacks up to
 * the mean. Next then only has to compare within one share.
 */
#include "core/spare/FastSample.h"

#include <algorithm>
#include <cmath>

#include "core/util/RandFuncs.h"
#include "engine/base/Log.h"

namespace core {

using engine::Log;

FastSample::FastSample(std::vector<float> weights)
    : distro(std::move(weights)),
      aliases(distro.size()),
      mean(RandFuncs::Sum(distro) / static_cast<float>(distro.size())) {
    Log::Info("Distro: {0}", RandFuncs::Dump(distro));
    Log::Info("Mean: {0}", mean);

    // The light ones first.
    std::vector<int> order = RandFuncs::Indices(static_cast<int>(distro.size()));
    auto heavy = std::ranges::stable_partition(order, [this](int i) { return distro[i] < mean; });
    std::size_t tall = heavy.begin() - order.begin();
    Log::Info("Sep: {0}", RandFuncs::Dump(order));
    Log::Info("Tall marker: {0}", tall);

    // A heavy one that has given enough away is a light one by the time its turn comes.
    for (int light : order) {
        aliases[light] = light;
        if (light != order.back() && tall < order.size()) {
            int giver = order[tall];
            aliases[light] = giver;
            // With weights 1 and 3 the mean is 2: index 0 lacks 1, so index 1 pays it and drops to
            // 2.
            distro[giver] -= mean - distro[light];
            tall += distro[giver] < mean;
        }
    }
}

int FastSample::Next(engine::Random& random) const {
    float r = RandFuncs::Rnd(random) * static_cast<float>(distro.size());
    // Keeps the index in range should r come out as the full size.
    int i = std::min(static_cast<int>(r), static_cast<int>(distro.size()) - 1);
    // With weights 1 and 3, r = 0.3 gives 0.6 < 1 and so index 0; r = 0.7 gives 1.4 and so its
    // alias 1.
    return mean * (r - static_cast<float>(i)) < distro[i] ? i : aliases[i];
}

}  // namespace core
