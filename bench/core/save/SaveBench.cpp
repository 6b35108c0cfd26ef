#include <benchmark/benchmark.h>

#include "account/SaveRequest.h"
#include "engine/base/Format.h"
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
struct BenchData : BaseData {
    REFLECTED(BaseData)
    std::vector<BenchEntry> entries;
};
FIELDS(BenchEntry, id, progress, done, time, rewards, place)
FIELDS(BenchData, entries)
static const game::SavePart<BenchData> benchData("benchData");

// A player at the end of the game: some 310 KB, most of it in the features' own records. The disk
// and the server get the same text.
static void GatherAndWriteFullSave(benchmark::State& state) {
    auto save = std::make_shared<game::SaveUserData>();
    std::vector<BenchEntry>& entries = save->Get<BenchData>().entries;
    for (int i = 0; i < 2200; ++i) {
        entries.push_back({engine::Format("quest_group_{0}", i),
                           static_cast<float>(i) / 7,
                           i % 3 == 0,
                           1'700'000'000 + i,
                           {i, i + 1, i + 2},
                           {1.5f, 2, 0.1f}});
    }
    for (int i = 0; i < 100; ++i) {
        save->progressData.AddMatch3Data(engine::Format("line_{0}", i), core::Match3Type::Event);
        save->Get<park::CharacterData>().characters.push_back({engine::Format("character_{0}", i)});
        save->Get<game::UserData>().userInputs.push_back(
            {engine::Format("animal_{0}", i), "Бобёр"});
    }
    std::size_t size = 0;
    for (auto _ : state) {
        save->Update();
        auto text = std::make_shared<std::string>(save->ToString());
        size = text->size();
        account::SaveRequest request;
        request.state = save;
        request.text = text;
        benchmark::DoNotOptimize(request.ToString());
    }
    state.counters["KB"] = static_cast<double>(size) / 1000;
}
BENCHMARK(GatherAndWriteFullSave)->Unit(benchmark::kMillisecond);

}  // namespace core
