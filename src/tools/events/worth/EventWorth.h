#pragma once

#include <functional>
#include <map>
#include <string>
#include <type_traits>

#include "engine/base/Registry.h"
#include "events/SpecialEventItem.h"
#include "game/products/BaseProductsPack.h"

namespace tools {

// What an event costs those who play it, and what it brings them.
class EventWorth {
public:
    void Takes(int counted) { steps += counted; }  // won levels, or whatever it counts
    void Costs(int coins) { cost += coins; }
    void Brings(game::BaseProductsPack& pack);  // one product of it, where one is drawn
    void Brings(game::BaseProduct& product);
    void BringsCoins(int coins);

    // Who buys a chance must get less for it, in coins and boosters, or could buy it for ever.
    bool PrintsMoney() const { return cost > 0 && worth >= cost; }
    bool HasGifts() const { return !products.empty(); }
    // On average: "15 steps: 190 Coins, 1 Hammer, worth 270 coins".
    std::string Told(int times) const;
    std::string Gifts(int times) const;  // the end of that

private:
    double steps = 0;
    double cost = 0;
    double worth = 0;
    std::map<std::string, double> products;  // by their names
};

// How one kind of event, or of its parts, is played once from its first day to its last, without a
// window and without a player: what is drawn is drawn by the rules of the game. It stands in a file
// of its own in this folder:
//
//     static void Spin(events::SpinEventItem& wheel, EventWorth& worth) {
//         worth.Brings(wheel.Draw());
//     }
//     static const EventTrial spin(&Spin);
class EventTrial {
public:
    template <class Kind>
    explicit EventTrial(void (*play)(Kind&, EventWorth&), const engine::Claim& claim = {})
        : known(Add(
              Kind::StaticType().name,
              [play](events::SpecialEventItem& event, EventWorth& worth) {
                  if (Kind* fitting = Fitting<Kind>(event)) {
                      play(*fitting, worth);
                  }
              },
              claim)) {}

    // Each time with a fresh copy of the event.
    static EventWorth Play(const std::string& event, int times);

private:
    using Trial = std::function<void(events::SpecialEventItem&, EventWorth&)>;

    template <class Kind>
    static Kind* Fitting(events::SpecialEventItem& event) {
        if constexpr (std::is_base_of_v<events::EventPart, Kind>) {
            return event.GetPart<Kind>();
        } else {
            return dynamic_cast<Kind*>(&event);
        }
    }
    static engine::Registry<std::string, Trial>& Trials();
    static engine::Registered Add(const std::string& kind, Trial trial, const engine::Claim& claim);

    engine::Registered known;
};

}  // namespace tools
