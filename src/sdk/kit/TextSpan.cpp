/*
 * Cuts a span of layout units into one piece for each line it touches, and measures where the
 * inked part of each piece begins and ends.
 */
#include "sdk/kit/TextSpan.h"

#include <algorithm>

namespace sdk {

using engine::TextLayout;

static bool IsInked(const TextLayout::Unit& unit) {
    return unit.kind == TextLayout::Unit::Kind::Letter ||
           unit.kind == TextLayout::Unit::Kind::Picture;
}

std::vector<TextSpan::Part> TextSpan::Parts(const TextLayout& layout) const {
    const auto& units = layout.Units();
    const auto& lines = layout.Lines();
    std::vector<Part> parts;
    for (std::size_t i = 0; i < lines.size(); ++i) {
        // A line ends where the next one starts. With lines starting at 0 and 10, a span from 7 to
        // 14 gives units 7 to 9 and 10 to 13.
        const int end = i + 1 < lines.size() ? lines[i + 1].first : static_cast<int>(units.size());
        const int first = std::max(from, lines[i].first);
        int last = std::min(to, end) - 1;
        while (last >= first && !IsInked(units[last])) {
            --last;
        }
        // Fails for a line outside the span, or one where the span has only blanks.
        if (last >= first) {
            const float width = units[last].advance * layout.LetterSize();
            parts.push_back({first, units[first].pen.x, units[last].pen.x + width});
        }
    }
    return parts;
}

}  // namespace sdk
