/*
 * Finds an animal's way between stumps by searching backwards from each possible finish to the
 * start. FindPaths goes over all slots and keeps one way for each finish that passes its test.
 * FindPath asks first for closed stumps, then for any within reach, and cuts the chosen way to
 * length.
 */
#include "match3/covers/HiddenAnimalPathFinder.h"

#include <algorithm>
#include <cstdlib>

#include "engine/base/Random.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/pieces/HiddenAnimalBlockChip.h"

namespace match3 {

using Path = std::vector<engine::Ref<Slot>>;

static HiddenAnimalBlockChip* BlockIn(const Slot& slot) {
    auto* block = dynamic_cast<HiddenAnimalBlockChip*>(slot.GetChip());
    // A stump whose level has fallen to zero counts as none, so no way leads through it.
    return block && block->Level() > 0 ? block : nullptr;
}

static int Distance(const Slot& a, const Slot& b) {
    return std::abs(a.x - b.x) + std::abs(a.y - b.y);
}

namespace {

// From the finish back to the start.
class WayBack {
public:
    explicit WayBack(const Slot& start) : start(start) {}

    // Goes depth first, and each step must lower the distance to the start, so it can't circle and
    // surely ends. A finish at distance 3 gives four cells at most.
    bool Find(Slot& slot) {
        path.emplace_back(&slot);
        if (&slot == &start) {
            return true;
        }
        for (Side side : {Side::Bottom, Side::Top, Side::Left, Side::Right}) {
            Slot* next = slot.GetNearSlot(side);
            const bool isNearer = next && BlockIn(*next) &&
                                  Distance(*next, start) < Distance(slot, start) &&
                                  std::ranges::count(deadEnds, next) == 0;
            if (isNearer && Find(*next)) {
                return true;
            }
        }
        // Another branch may come to this cell again, and it would fail again.
        deadEnds.push_back(&slot);
        path.pop_back();
        return false;
    }

    Path path;

private:
    const Slot& start;
    std::vector<const Slot*> deadEnds;
};

// To each stump that the test lets through.
template <class Test>
std::vector<Path> FindPaths(Slot& start, Test test) {
    std::vector<Path> paths;
    for (Slot* finish : FieldAssistant::Main().allSlots) {
        const HiddenAnimalBlockChip* block = BlockIn(*finish);
        WayBack way(start);
        if (block && !block->IsAnimalInside() && test(*finish, *block) && way.Find(*finish)) {
            std::ranges::reverse(way.path);
            paths.push_back(std::move(way.path));
        }
    }
    return paths;
}

}  // namespace

Path HiddenAnimalPathFinder::FindPath(Slot& start, int step) {
    Path path;
    const std::vector<Path> toClosed = FindPaths(
        start, [](const Slot&, const HiddenAnimalBlockChip& block) { return block.IsHide(); });
    if (!toClosed.empty()) {
        // Among equally short ways the first one found wins.
        path = *std::ranges::min_element(toClosed, {}, &Path::size);
    } else {
        const std::vector<Path> toAny =
            FindPaths(start, [&](const Slot& finish, const HiddenAnimalBlockChip&) {
                return Distance(finish, start) <= step;
            });
        if (toAny.empty()) {
            return path;
        }
        path = engine::Random::Rules().Pick(toAny);
    }
    // `step` counts the start too: with 3, a way of five cells keeps three, which is two moves.
    path.resize(std::min(path.size(), static_cast<std::size_t>(step)));
    // Begins after the animal's own stump. BlockIn can't give null for the rest, since the search
    // accepted only cells where it finds a stump.
    auto next = std::find_if(path.begin() + 1, path.end(), [](const engine::Ref<Slot>& slot) {
        return BlockIn(*slot)->IsAnimalInside();
    });
    path.erase(next, path.end());
    return path;
}

}  // namespace match3
