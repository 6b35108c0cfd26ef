/*
 * Picks one of three links by the current store's name, with Google's for a name that is neither
 * Amazon's nor Apple's.
 */
#include "shop/store/StoreLink.h"

#include "shop/store/Store.h"

namespace shop {

// Returns one of its own arguments, so the strings passed in must outlive the use of the result.
const std::string& StoreLink(const std::string& google, const std::string& apple,
                             const std::string& amazon) {
    const std::string store = Store::Current().Name();
    return store == "AmazonApps" ? amazon : store == "AppleAppStore" ? apple : google;
}

}  // namespace shop
