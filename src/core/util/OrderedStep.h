#pragma once

#include <functional>
#include <string>

#include "engine/base/Fault.h"
#include "engine/base/Registry.h"

namespace core {

// Something that is done in a told order, by features that join from their own files:
//
//     enum class Morning { WakeUp, HaveBreakfast };
//     using MorningStep = OrderedStep<Morning>;
//
//     static const MorningStep tea(Morning::HaveBreakfast, [] { ... });  // in any file
//
//     MorningStep::RunAll();
//
// Several in one place follow each other by the names of their files. What fails is said in the
// log, with its place in the source, and the others are done.
template <class Place, class... Args>
class OrderedStep {
public:
    using Call = std::function<void(Args...)>;

    OrderedStep(Place place, Call call, const engine::Claim& claim = {})
        : known(Steps().Add(place, {std::move(call), claim.Place()}, claim)) {}

    static void RunAll(Args... args) {
        Steps().Each([&](Place place, const Step&) {
            for (const Step* step : Steps().All(place)) {
                engine::Try(step->source, [&] { step->call(args...); });
            }
        });
    }

private:
    struct Step {
        Call call;
        std::string source;
    };
    using Registry = engine::Registry<Place, Step>;

    static Registry& Steps() {
        static Registry steps("the step", Registry::Keys::Shared);
        return steps;
    }

    engine::Registered known;
};

}  // namespace core
