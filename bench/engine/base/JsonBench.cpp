/*
 * Times reading and writing JSON on one generated text, a list of 2200 objects with mixed kinds of
 * values. Both benchmarks make that text before their loop, so its making isn't in the time.
 */
#include "engine/base/Json.h"

#include <benchmark/benchmark.h>

#include "engine/base/Format.h"

namespace engine {

// A save of some 280 KB, with more small values than most have.
static std::string SaveText() {
    Json quests = Json::List();
    for (int i = 0; i < 2200; i++) {
        quests.Add(Json::Object({{"id", Format("quest_group_{0}", i)},
                                 {"progress", static_cast<float>(i) / 7},
                                 {"done", i % 3 == 0},
                                 {"time", 1'700'000'000'000 + i},
                                 {"rewards", Json::List({i, i + 1, i + 2})},
                                 {"place", Json::Object({{"x", 1.5}, {"y", 2}, {"z", 0}})}}));
    }
    return quests.Write();
}

static void ReadSave(benchmark::State& state) {
    std::string text = SaveText();
    std::string error;
    for (auto _ : state) {
        benchmark::DoNotOptimize(Json::Parse(text, error));
    }
    // Read after the loop, when iterations() holds the full count.
    state.SetBytesProcessed(static_cast<std::int64_t>(state.iterations() * text.size()));
}
BENCHMARK(ReadSave)->Unit(benchmark::kMillisecond);

static void WriteSave(benchmark::State& state) {
    std::string error;
    // The value comes from the parser, as that of a loaded save does. The dereference relies on
    // SaveText() giving valid JSON.
    Json save = *Json::Parse(SaveText(), error);
    for (auto _ : state) {
        benchmark::DoNotOptimize(save.Write());
    }
}
BENCHMARK(WriteSave)->Unit(benchmark::kMillisecond);

}  // namespace engine
