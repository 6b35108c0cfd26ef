#include <benchmark/benchmark.h>

#include "engine/base/Format.h"
#include "engine/data/RecordJson.h"
#include "game/save/ProgressData.h"
#include "game/save/SaveUserData.h"
#include "game/save/UserData.h"
#include "park/characters/CharacterData.h"

namespace core {

// What a quest, a building or an event keeps, more or less.
struct BenchEntry {
    REFLECTED()
    std::string id;
    float progress = 0;
    bool done = false;
    std::int64_t time = 0;
    std::vector<int> rewards;
    engine::Vec3 place;
};
struct BenchPart {
    REFLECTED()
    std::vector<BenchEntry> entries;
};
FIELDS(BenchEntry, id, progress, done, time, rewards, place)
FIELDS(BenchPart, entries)

// A player at the end of the game: some 280 KB, most of it in the features' own records.
static void GatherAndWriteFullSave(benchmark::State& state) {
    BenchPart features;
    for (int i = 0; i < 2200; ++i) {
        features.entries.push_back({engine::Format("quest_group_{0}", i),
                                    static_cast<float>(i) / 7,
                                    i % 3 == 0,
                                    1'700'000'000 + i,
                                    {i, i + 1, i + 2},
                                    {1.5f, 2, 0.1f}});
    }
    game::SaveUserData save;
    for (int i = 0; i < 100; ++i) {
        save.progressData.AddMatch3Data(engine::Format("line_{0}", i), core::Match3Type::Event);
        save.Get<park::CharacterData>().characters.push_back({engine::Format("character_{0}", i)});
        save.Get<game::UserData>().userInputs.push_back({engine::Format("animal_{0}", i), "Бобёр"});
    }
    std::size_t size = 0;
    for (auto _ : state) {
        save.Update();
        size = save.ToString().size() + engine::WriteRecord(features).size();
    }
    state.counters["KB"] = static_cast<double>(size) / 1000;
}
BENCHMARK(GatherAndWriteFullSave)->Unit(benchmark::kMillisecond);

}  // namespace core
