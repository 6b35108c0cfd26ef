#include "ui/widgets/UIBubbles.h"

#include "core/util/InstantiateExtension.h"

namespace ui {

using core::CopyIs;
using core::InstantiateExtension;
using core::Sibling;

FIELDS(UIBubbles, parent, dialogueBubble, iconsBubble, bubbleSpots)

UIBubble& UIBubbles::TakeFree(Pool& pool, UIBubble& original) {
    for (UIBubble* bubble : pool) {
        if (bubble && !bubble->Object().IsActive()) {
            return *bubble;
        }
    }
    UIBubble& bubble = InstantiateExtension::InstantiateClone(
        original, *parent, Sibling::SetAsLastSibling, CopyIs::Off);
    bubble.bubbleSpots = &InstantiateExtension::InstantiateClone(
        *bubbleSpots, *parent, Sibling::SetAsLastSibling, CopyIs::Off);
    pool.push_back(&bubble);
    return bubble;
}

}  // namespace ui
