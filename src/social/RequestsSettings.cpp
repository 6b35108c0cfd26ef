/*
 * Lists the products of a pack by its key, whichever kind of pack it is. The result holds pointers
 * into the pack itself, not copies, so it is good only while the pack keeps its products.
 */
#include "social/RequestsSettings.h"

#include "game/GameController.h"
#include "game/products/ProductsPackStorage.h"
#include "game/products/WeightedProductsPack.h"

namespace social {

FIELDS(RequestsSettings, defaultPack)

template <class Pack>
static std::vector<game::Product*> ProductsOf(Pack* pack) {
    std::vector<game::Product*> all;
    if (pack) {
        for (game::Product& product : pack->Products()) {
            all.push_back(&product);
        }
    }
    return all;
}

std::vector<game::Product*> RequestsSettings::Products(const std::string& pack) {
    // The default pack belongs to these settings, so it is compared before the storage is asked.
    if (pack == defaultPack.Key()) {
        return ProductsOf(&defaultPack);
    }
    const game::ProductsPackStorage& others = *game::GameController::ProductPackStorage();
    auto* weighted = others.GetPack<game::WeightedProductsPack>(pack);
    // The weighted kind is tried first, then the plain one. An unknown key gives an empty list, as
    // ProductsOf accepts null.
    return weighted ? ProductsOf(weighted) : ProductsOf(others.GetPack<game::ProductsPack>(pack));
}

}  // namespace social
