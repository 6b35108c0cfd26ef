#pragma once

#include <string>
#include <vector>

#include "engine/data/DataAsset.h"

namespace analytics {
struct DTOAd;
}  // namespace analytics
namespace game {
struct DTOProduct;
}  // namespace game

namespace statistics {

// Which videos and products the maker's back office is told of.
class KorvaneBackOfficeForbiddenProducts : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:KorvaneBackOfficeForbiddenProducts";

    std::vector<std::string> forbiddenProductTypes;  // names of products
    std::vector<std::string> allowedAdsProducts;     // what a video is for

    bool Reports(const analytics::DTOAd& video) const;
    bool Reports(const game::DTOProduct& product) const;  // not when nobody knows where it was
};

}  // namespace statistics
