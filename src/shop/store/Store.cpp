/*
 * Holds the store of this machine, made on first use and dropped by the BeginAnew hook, and looks
 * up products by our key.
 */
#include "shop/store/Store.h"

#include "engine/base/BeginAnew.h"
#include "engine/base/FindIn.h"

namespace shop {

static std::unique_ptr<Store> current;
static const engine::BeginAnew closeStore([] { current.reset(); });

Store& Store::Current() {
    if (!current) {
        // Make must be set before the first call; setting it later doesn't replace a store that is
        // there already.
        current = Make();
    }
    return *current;
}

const StoreProduct* Store::Find(const std::string& id) const {
    return engine::FindIn(Products(), id, &StoreProduct::id);
}

}  // namespace shop
