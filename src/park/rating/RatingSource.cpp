#include "game/products/BaseProductsPack.h"
#include "game/products/CurrencySource.h"
#include "game/products/Product.h"
#include "park/rating/RatingController.h"

namespace park {

// Points of the park's rating as a present: m_CurrencyType Rating.
class RatingSource : public game::CurrencySource, public game::ISourceWithTrack {
    REFLECTED(game::CurrencySource)

    void Track(game::Product& product) override {
        const auto* pack = product.ParentProductsPack();
        RatingController::Report(product.Count(), pack ? pack->SourceId() : "");
    }
};

FIELDS(RatingSource)

}  // namespace park
