#include "game/save/ParkMeasure.h"

#include "game/save/ProgressData.h"
#include "game/save/SaveUserData.h"

namespace game {

static engine::Registry<std::string, ParkMeasure::Count>& Measures() {
    static engine::Registry<std::string, ParkMeasure::Count> measures("the measure of a park");
    return measures;
}

ParkMeasure::ParkMeasure(const char* name, Count count, const engine::Claim& claim)
    : known(Measures().Add(name, count, claim)) {}

int ParkMeasure::Of(const char* name, SaveUserData& save) {
    const Count* count = Measures().Find(name);
    return count ? (*count)(save) : 0;
}

bool ParkMeasure::HasMore(SaveUserData& one, SaveUserData& other) {
    bool hasMore = false;
    Measures().Each(
        [&](const std::string&, Count count) { hasMore = hasMore || count(one) > count(other); });
    return hasMore;
}

static const ParkMeasure levelsOfPark("levels", [](SaveUserData& save) {
    return save.progressData.Match3Level;
});
// They come and go, so only many count.
static const ParkMeasure coinsOfPark("coins", [](SaveUserData& save) {
    return save.progressData.SavedCoins() / 5000;
});

}  // namespace game
