/*
 * Plays events by the trials that other files register, and adds up what they take, cost and
 * bring. Play hands one EventWorth to the trials for all its rounds, so that it holds sums; Told
 * and Gifts divide them by the number of rounds, which must be the same number that was played.
 */
#include "tools/events/worth/EventWorth.h"

#include <vector>

#include "core/util/Settings.h"
#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "events/SpecialEventSettings.h"
#include "game/products/BoosterSource.h"
#include "game/products/CurrencySource.h"
#include "game/products/Product.h"
#include "game/settings/BoostersSettings.h"

namespace tools {

// Boosters count at their single price and coins at 1. Everything else is worth 0 here: it is
// still listed among the products, but does not add to the worth.
static double CoinsFor(const game::ProductSource& source) {
    if (const auto* booster = dynamic_cast<const game::BoosterSource*>(&source)) {
        return core::Settings::Get<game::BoostersSettings>().GetBoosterPriceSingle(
            booster->BoosterType());
    }
    const auto* currency = dynamic_cast<const game::CurrencySource*>(&source);
    return currency && currency->CurrencyType() == core::SoftCurrencyType::Coins ? 1 : 0;
}

void EventWorth::Brings(game::BaseProductsPack& pack) {
    for (game::BaseProduct* product : pack.GetBaseProducts()) {
        Brings(*product);
    }
}

void EventWorth::Brings(game::BaseProduct& product) {
    // A cast to a reference throws std::bad_cast if the product is no game::Product.
    const auto& given = dynamic_cast<const game::Product&>(product);
    products[given.Source()->ProductName()] += given.Count();
    worth += given.Count() * CoinsFor(*given.Source());
}

void EventWorth::BringsCoins(int coins) {
    products["Coins"] += coins;
    worth += coins;
}

static std::string Average(double sum, int times) {
    return engine::Format("{0:0.##}", sum / times);
}

std::string EventWorth::Gifts(int times) const {
    std::string gifts;
    for (const auto& [name, count] : products) {
        gifts += Average(count, times) + " " + name + ", ";
    }
    return engine::Format("{0}worth {1} coins", gifts, Average(worth, times));
}

// Parts that are 0 are left out. After 10 rounds with 150 steps and 300 coins paid it begins "15
// steps and 30 coins: ", and with neither it begins "nothing: ".
std::string EventWorth::Told(int times) const {
    std::string told = steps > 0 ? Average(steps, times) + " steps" : "";
    if (cost > 0) {
        told += (told.empty() ? "" : " and ") + Average(cost, times) + " coins";
    }
    return engine::Format("{0}: {1}{2}", told.empty() ? "nothing" : told, Gifts(times),
                          PrintsMoney() ? ". IT PRINTS MONEY" : "");
}

engine::Registry<std::string, EventTrial::Trial>& EventTrial::Trials() {
    // Trials register from static objects in several files, whose order of construction is not
    // fixed. A static inside the function is made at the first call, so it is there for whichever
    // comes first.
    static engine::Registry<std::string, Trial> trials("how to play the event");
    return trials;
}

engine::Registered EventTrial::Add(const std::string& kind, Trial trial,
                                   const engine::Claim& claim) {
    return Trials().Add(kind, std::move(trial), claim);
}

EventWorth EventTrial::Play(const std::string& event, int times) {
    EventWorth worth;
    for (int i = 0; i < times; ++i) {
        // Trials move the event on, so a round must not start where the last one ended. The copy
        // lives until the end of the round.
        const auto copy = core::Settings::Get<events::SpecialEventSettings>().GetItem(event);
        if (auto* special = dynamic_cast<events::SpecialEventItem*>(copy.get())) {
            // Each trial is called for each event, and those whose kind does not fit do nothing.
            // If several fit, they play the same copy and add to the same sums.
            Trials().Each([&](const std::string&, const Trial& play) { play(*special, worth); });
        }
    }
    return worth;
}

}  // namespace tools
