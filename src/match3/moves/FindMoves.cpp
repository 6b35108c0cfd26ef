/*
 * Tells whether two cells may exchange their pieces, and lists the exchanges that would do
 * something. FindMoves takes one MatchMap of the board and hands it to FindMove for each pair of
 * neighbours, which drops most pairs by quick tests before it analyses both ends. CanMakeSwap asks
 * for permission alone, not for a match.
 */
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/board/Utils.h"
#include "match3/moves/MatchMap.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"

// What could be played. Nothing on the board is touched for it.

namespace match3 {

// The side has to lead from the first cell to the second, since the wall is looked for on that
// side of the first.
static bool MayExchange(const Slot* from, const Slot* to, Side side) {
    if (!from || !to || from->HasBlock() || to->HasBlock() || from->HasWall(side) || from->honey ||
        to->honey || from->Has(Locked) || to->Has(Locked)) {
        return false;
    }
    const Chip* one = from->GetChip();
    const Chip* other = to->GetChip();
    return one && other && one->id != other->id && !one->Has(LockSwap) && !other->Has(LockSwap);
}

bool SessionAssistant::CanMakeSwap(int fromX, int fromY, int toX, int toY) {
    const Board& field = FieldAssistant::Main();
    for (Side side : Utils::straightSides) {
        if (Cell{fromX, fromY} + Utils::SideOffset(side) == Cell{toX, toY}) {
            return MayExchange(field.GetSlot(fromX, fromY), field.GetSlot(toX, toY), side);
        }
    }
    return false;
}

static void FindMove(MatchMap& map, const Slot& from, Side side, std::vector<Move>& moves) {
    const Slot* to = FieldAssistant::Main().GetNearSlot(from.x, from.y, side);
    if (!to || !from.GetChip() || !to->GetChip()) {
        return;
    }
    auto isSpecial = [](const Slot& slot) { return slot.GetChip()->chipType != "Berry"; };
    const bool areSpecial = isSpecial(from) && isSpecial(*to);
    // Two special pieces need no match, so for them the map isn't asked. The full analysis comes
    // last because it costs the most.
    if ((!areSpecial && !map.MayMatch(from, *to)) || !MayExchange(&from, to, side)) {
        return;
    }
    auto [here, there] = map.AnalyseExchange(from, *to);
    if (here.count > 0 || there.count > 0 || areSpecial) {
        // The move keeps the better of both matches but is rated by their sum: with 3 here and 5
        // there it holds the one there and is worth 8.
        moves.push_back({from.x,
                         from.y,
                         to->x,
                         to->y,
                         {there.potencial > here.potencial ? there : here, {}},
                         here.potencial + there.potencial});
    }
}

std::vector<Move> SessionAssistant::FindMoves() {
    std::vector<Move> moves;
    Board& field = FieldAssistant::Main();
    MatchMap map(field);
    // Two sides are enough to meet each pair once: (2,3) and (3,3) are met from (2,3) to the
    // right, and not again from (3,3).
    for (Side side : {Side::Right, Side::Top}) {
        for (const Slot* slot : field.allSlots) {
            FindMove(map, *slot, side, moves);
        }
    }
    return moves;
}

}  // namespace match3
