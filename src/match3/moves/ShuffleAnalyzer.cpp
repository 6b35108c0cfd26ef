/*
 * Answers whether any cell of the board still offers a move. The constructor fills one list of
 * markers from single power-ups, small shapes and rainbow pairs; Unmovable asks them cell by cell
 * and stops at the first that fits, so only a board without a move is walked to its end.
 */
#include "match3/moves/ShuffleAnalyzer.h"

#include <algorithm>

#include "match3/board/FieldAssistant.h"
#include "match3/moves/PowerupMarkers.h"

namespace match3 {

ShuffleAnalyzer::ShuffleAnalyzer() {
    for (Chip::PowerupType type : {Chip::PowerupType::SwapRocket, Chip::PowerupType::Bomb}) {
        AddMarker([type](int x, int y, const Board& field) {
            return FindPowerup(x, y, field, type) != nullptr;
        });
    }
    AddMarkers(HintMapper::Family::ThreeLine);
    AddMarkers(HintMapper::Family::Square4);
    AddMarkers(HintMapper::Family::MiniCross);
    AddMarker(FindRainbowBesideRainbow);
    AddMarker(FindPieceBesideRainbow);
}

void ShuffleAnalyzer::AddMarkers(HintMapper::Family family) {
    for (const ChipMapMarker& marker : HintMapper::MarkersOf(family)) {
        // Keeps a reference into the list of MarkersOf, which therefore has to outlive this
        // analyzer.
        AddMarker(
            [&marker](int x, int y, const Board& field) { return marker.Match(x, y, field); });
    }
}

bool ShuffleAnalyzer::Unmovable(const Board& field) const {
    for (int x = 0; x < field.Width(); ++x) {
        for (int y = 0; y < field.Height(); ++y) {
            if (!Unmovable(x, y, field)) {
                return false;
            }
        }
    }
    return true;
}

bool ShuffleAnalyzer::Unmovable(int x, int y, const Board& field) const {
    return std::ranges::none_of(markers, [&](const Marker& marker) { return marker(x, y, field); });
}

}  // namespace match3
