/*
 * Plays match-3 without a player, to time whole moves and the building of a board. BenchBoard sets
 * up a world with a running session; PlayMoves lets the board come to rest, lists the possible
 * swaps, picks one at random and starts it, over and over. The falling and matching that a swap
 * sets off is stepped through in the next iteration.
 */
#include <benchmark/benchmark.h>

#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/data/Assets.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/board/Utils.h"
#include "match3/moves/AnimationAssistant.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"

namespace match3 {

// Nine by nine, six colours, full rules.
class BenchBoard {
public:
    BenchBoard() {
        // A fixed seed, so that runs can be compared.
        engine::Random::Seed(1);
        assets::AssetBundlesLoader::LoadShippedBundles();
        for (int colour = 0; colour < 6; ++colour) {
            data.fruits.push_back({PieceNumber{colour}, 100});
        }
        CellData cell;
        cell.exists = true;
        data.lines.assign(9, {std::vector<CellData>(9, cell)});
        for (CellData& top : data.lines[0].cells) {
            top.birth = true;
        }
        // The world is a member and so exists before this body runs. The scene has to be made
        // before Begin(), which uses its assistants.
        engine::Assets::Get<engine::Template>("match3:scenes/Board")->Make();
        Begin();
    }

    void Begin() {
        FieldAssistant::CreateField(data);
        SessionAssistant::Main().StartSession();
    }

    // The board rests when CanIFinish() has held for 31 steps in a row. One step without it sets
    // the count back to 0, so a short pause between two falls isn't taken for the end. A call thus
    // takes at least 31 steps.
    void Settle() {
        for (int calm = 0; calm < 31; ++steps) {
            world.Step();
            calm = SessionAssistant::CanIFinish() ? calm + 1 : 0;
        }
    }

    engine::World world;
    FieldData data;
    std::int64_t steps = 0;
};

struct Swap {
    Cell from;
    Side side;
};

// Power-ups need no match. One in a corner may be all that a board has left.
static std::vector<Swap> FindAllSwaps() {
    std::vector<Swap> swaps;
    for (const Move& move : SessionAssistant::FindMoves()) {
        // Relies on moves that go right or up: from (2, 3) to (3, 3) is Right, and whatever
        // doesn't raise x is taken as Top.
        swaps.push_back(
            {{move.fromX, move.fromY}, move.toX > move.fromX ? Side::Right : Side::Top});
    }
    for (const Chip* chip : FieldAssistant::Main().allChips) {
        // A chip without a power-up gets no slot here, so the check below skips it just like a
        // power-up that is in no slot.
        const Slot* slot = chip->powerup == Chip::PowerupType::None ? nullptr : chip->GetSlot();
        for (Side side : Utils::straightSides) {
            if (slot && slot->GetNearSlot(side)) {
                swaps.push_back({slot->GetCell(), side});
            }
        }
    }
    return swaps;
}

// Any move, then the next as soon as the board rests.
static void PlayMoves(benchmark::State& state) {
    BenchBoard board;
    for (auto _ : state) {
        // Set anew for each move, or the session would run out of them.
        SessionAssistant::SetMovesCount(1000);
        std::vector<Swap> swaps;
        // Pick needs something to choose from, so a board without swaps gets another round of at
        // least 31 steps.
        while (swaps.empty()) {
            board.Settle();
            swaps = FindAllSwaps();
        }
        const auto [from, side] = engine::Random::Rules().Pick(swaps);
        // No step comes between the search and this line, so the chip is still where the search
        // found it.
        AnimationAssistant::Main().SwapChipTo(*FieldAssistant::Main().GetChip(from.x, from.y),
                                              side);
    }
    state.counters["moves"] =
        benchmark::Counter(static_cast<double>(state.iterations()), benchmark::Counter::kIsRate);
    state.counters["steps per move"] =
        static_cast<double>(board.steps) / static_cast<double>(state.iterations());
}
BENCHMARK(PlayMoves)->Unit(benchmark::kMicrosecond);

static void BuildBoard(benchmark::State& state) {
    BenchBoard board;
    for (auto _ : state) {
        board.Begin();
        board.world.Step();
    }
}
BENCHMARK(BuildBoard)->Unit(benchmark::kMicrosecond);

}  // namespace match3
