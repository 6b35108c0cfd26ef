/*
 * Keeps a row of elements cloned from one template, one for each booster added, and takes them out
 * again by type. Add and Remove share the boosters list, and an element leaves that list before
 * its closing animation starts. IsReady only answers whether the row is wanted; neither of the two
 * asks it.
 */
#include "levelscreen/hud/UIBoughtBoosterPanel.h"

#include <algorithm>

#include "core/util/InstantiateExtension.h"
#include "engine/motion/Tween.h"
#include "game/Boosters.h"
#include "match3/moves/SessionAssistant.h"

namespace levelscreen {

FIELDS(UIBoughtBoosterPanel, boosters, templateBonusBomb, layout)

bool UIBoughtBoosterPanel::IsReady() const {
    game::Boosters* boosters = game::Boosters::Instance();
    const settings::LevelBalance* balance = match3::SessionAssistant::Level().Balance();
    // A step of zero in the level's balance means no, even with boosters selected.
    return boosters && balance && boosters->IsAnyBoosterSelected() && balance->boosterStep != 0;
}

void UIBoughtBoosterPanel::Add(core::BoosterType type) {
    using core::InstantiateExtension;
    UIBonusBomb& element = InstantiateExtension::InstantiateClone(
        *templateBonusBomb, *layout, core::Sibling::SetAsLastSibling, core::CopyIs::On);
    element.SetBoosterType(type);
    boosters.emplace_back(&element);
}

void UIBoughtBoosterPanel::Remove(core::BoosterType type) {
    // Takes the first match, so of two elements of one type one stays. A type that isn't there is
    // ignored.
    auto found = std::ranges::find_if(
        boosters, [type](auto& element) { return element && element->BoosterType() == type; });
    if (found != boosters.end()) {
        // Taken before the erase, which makes the iterator invalid; the element itself lives on
        // until its tween is done.
        UIBonusBomb& element = **found;
        boosters.erase(found);
        OnBoosterRemoved(element);
    }
}

void UIBoughtBoosterPanel::OnBoosterRemoved(UIBonusBomb& element) {
    engine::Tween::Scale(element, 0.1f, 0.25f).OnComplete(&element, [&element] {
        element.Object().Destroy();
    });
}

}  // namespace levelscreen
