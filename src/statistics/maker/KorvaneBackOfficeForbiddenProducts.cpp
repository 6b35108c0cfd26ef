/*
 * Decides by two lists of names from the settings whether a video or a product is reported: videos
 * need to be on their list, products must not be on theirs.
 */
#include "statistics/maker/KorvaneBackOfficeForbiddenProducts.h"

#include <algorithm>

#include "analytics/DTOAd.h"
#include "game/products/DTOProduct.h"

namespace statistics {

FIELDS(KorvaneBackOfficeForbiddenProducts, forbiddenProductTypes, allowedAdsProducts)

static bool Has(const std::vector<std::string>& names, const std::string& name) {
    return std::ranges::find(names, name) != names.end();
}

bool KorvaneBackOfficeForbiddenProducts::Reports(const analytics::DTOAd& video) const {
    return Has(allowedAdsProducts, video.target);
}

// A product also needs both trigger texts; one empty text is enough to keep it back.
bool KorvaneBackOfficeForbiddenProducts::Reports(const game::DTOProduct& product) const {
    return !Has(forbiddenProductTypes, product.productName) && !product.triggerId.empty() &&
           !product.triggerSourceId.empty();
}

}  // namespace statistics
