/*
 * Measures and places elements in a row or a column. Wish adds up what they need along `direction`
 * and takes the largest need across it. Place shares out the actual room: PlaceInLine does so
 * along the line, while across it each element is sized by itself. Both count the gaps between
 * elements alike, so a frame that follows the wish fits what is placed.
 */
#include "engine/canvas/LineLayout.h"

#include <algorithm>

#include "engine/canvas/Upright.h"
#include "engine/scene/SceneObject.h"

namespace engine {

FIELDS(LineLayout, spacing, stretch)
FIELDS(HorizontalLayout)
FIELDS(VerticalLayout)
FIELDS(FoldingLayout)

LayoutWish LineLayout::Wish(Axis axis) const {
    const std::vector<RectTransform*> elements = Elements();
    if (elements.empty()) {
        return {};  // no frame around nothing
    }
    LayoutWish sum;
    for (const RectTransform* element : elements) {
        LayoutWish wish = WishOf(element->Object(), axis);
        if (axis == direction) {
            sum.least += wish.least;
            sum.best += wish.best;
        } else {
            sum.least = std::max(sum.least, wish.least);
            sum.best = std::max(sum.best, wish.best);
        }
    }
    // Three elements with a spacing of 24 have two gaps, 48 together. The list isn't empty here,
    // so this can't turn negative.
    const float between = axis == direction ? spacing * (elements.size() - 1.f) : 0;
    const float around = padding.Sum(axis) + between;
    return {sum.least + around, sum.best + around};
}

void LineLayout::Place(Axis axis) const {
    if (axis == direction) {
        return PlaceInLine();
    }
    float room = Room(axis);
    for (RectTransform* element : Elements()) {
        LayoutWish wish = WishOf(element->Object(), axis);
        // The least size wins over the room: with room 100, least 120 and best 140, the element
        // gets 120 and sticks out.
        float size = stretch || wish.grows ? room : std::max(std::min(wish.best, room), wish.least);
        PlaceElement(*element, axis, StartOf(axis, size), size);
    }
}

void LineLayout::PlaceInLine() const {
    std::vector<RectTransform*> elements = Elements();
    std::vector<LayoutWish> wishes;
    LayoutWish sum;
    int growing = 0;
    for (const RectTransform* element : elements) {
        const LayoutWish& wish = wishes.emplace_back(WishOf(element->Object(), direction));
        sum.least += wish.least;
        sum.best += wish.best;
        growing += wish.grows;
    }
    float between = spacing * std::max<float>(elements.size() - 1.f, 0);
    float room = Room(direction) - between;
    // How far all sizes lie between least and best. With sums of 200 and 400 and room for 300 it
    // is 0.5, so each element gives up half of what it can. The second condition keeps the divisor
    // from being zero.
    float part = sum.best > room && sum.best > sum.least
                     ? std::clamp((room - sum.least) / (sum.best - sum.least), 0.f, 1.f)
                     : 1;
    // Spare room goes in equal shares to the elements that grow, and only exists when all have
    // their best size.
    float more = growing > 0 ? std::max(room - sum.best, 0.f) / growing : 0;
    float length = Mix(sum.least, sum.best, part) + more * growing + between;

    float start = StartOf(direction, length);
    for (std::size_t i = 0; i < elements.size(); i++) {
        float size = Mix(wishes[i].least, wishes[i].best, part) + (wishes[i].grows ? more : 0);
        PlaceElement(*elements[i], direction, start, size);
        start += size + spacing;
    }
}

// The direction is chosen anew on every call, so turning the screen changes the layout without any
// notice.
void FoldingLayout::EachStep() {
    direction = Upright::IsScreen() ? Axis::Vertical : Axis::Horizontal;
}

}  // namespace engine
