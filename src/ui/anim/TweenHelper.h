#pragma once

#include <string_view>
#include <vector>

#include "engine/data/DataAsset.h"
#include "ui/anim/TweenAnimationSet.h"

namespace ui {

// Motions by name: how a gift flies to its counter, how a chest comes to its place.
class TweenHelper : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    std::vector<TweenAnimationSet> sets;

    // Plays the first set of that name. Without one nothing moves, and the tween doesn't exist.
    engine::Tween Play(std::string_view id, const TweenTargets& targets, engine::Vec3 startPoint,
                       engine::Vec3 endPoint,
                       float duration = TweenAnimationSet::OwnDuration) const;
};

}  // namespace ui
