#include "shop/offers/SpecialOfferLocation.h"

#include <stdexcept>

#include "engine/base/Text.h"
#include "engine/data/FieldText.h"

namespace shop {

NAMES(SpecialOfferLocation, None, Default, Game, Bank, NoLives, BankBoosters, BankPack, OutOfMoves,
      TryAgain, Dice, DiceOrGame, DefaultOrNoLives, BankPackOrNoLives, AnyBank, All)

static SpecialOfferLocation ReadOne(const std::string& name) {
    if (std::optional<int> number = engine::ParseNumber<int>(name)) {
        return static_cast<SpecialOfferLocation>(*number);
    }
    for (const auto& [known, value] : engine::TypeOf<SpecialOfferLocation>().Names()) {
        if (engine::Lower(std::string(known)) == engine::Lower(name)) {
            return static_cast<SpecialOfferLocation>(value);
        }
    }
    throw std::invalid_argument("there is no place \"" + name + "\"");
}

SpecialOfferLocation ReadLocation(const std::string& text) {
    SpecialOfferLocation all = SpecialOfferLocation::None;
    for (const std::string& name : engine::Split(text, ',')) {
        all = all | ReadOne(engine::Trim(name));
    }
    return all;
}

}  // namespace shop
