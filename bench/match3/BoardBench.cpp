#include <benchmark/benchmark.h>

#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/data/Assets.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/moves/AnimationAssistant.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"

namespace match3 {

// Nine by nine, six colours, full rules.
class BenchBoard {
public:
    BenchBoard() {
        engine::Random::Seed(1);
        assets::AssetBundlesLoader::LoadShippedBundles();
        for (int colour = 0; colour < 6; ++colour) {
            data.fruits.push_back({colour, 100});
        }
        CellData cell;
        cell.exists = true;
        data.lines.assign(9, {std::vector<CellData>(9, cell)});
        for (CellData& top : data.lines[0].cells) {
            top.birth = true;
        }
        engine::Assets::Get<engine::Template>("match3:scenes/Board")->Make();
        Begin();
    }

    void Begin() {
        FieldAssistant::CreateField(data);
        SessionAssistant::Main().StartSession();
    }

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

// Power-ups need no match.
static std::vector<Move> FindAllMoves() {
    std::vector<Move> moves = SessionAssistant::FindMoves();
    for (const Chip* chip : FieldAssistant::Main().allChips) {
        const Slot* slot = chip->powerup == Chip::PowerupType::None ? nullptr : chip->GetSlot();
        for (Side side : {Side::Right, Side::Top}) {
            if (const Slot* neighbour = slot ? slot->GetNearSlot(side) : nullptr) {
                moves.push_back({slot->x, slot->y, neighbour->x, neighbour->y});
            }
        }
    }
    return moves;
}

// Any move, then the next as soon as the board rests.
static void PlayMoves(benchmark::State& state) {
    BenchBoard board;
    for (auto _ : state) {
        SessionAssistant::SetMovesCount(1000);
        std::vector<Move> moves;
        while (moves.empty()) {
            board.Settle();
            moves = FindAllMoves();
        }
        const Move& move = engine::Random::Rules().Pick(moves);
        Side side = move.toX > move.fromX ? Side::Right : Side::Top;
        AnimationAssistant::Main().SwapChipTo(
            *FieldAssistant::Main().GetChip(move.fromX, move.fromY), side);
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
