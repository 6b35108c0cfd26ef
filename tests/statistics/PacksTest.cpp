/*
 * Checks how event packs live on disk: records are added, finished into a growing file, and turned
 * into packs that can be sent. The fixture points Preferences at a fresh folder, and a storage
 * named "office" keeps its files in the folder of that name below it. Tests break that path with a
 * cut record, a blocked folder, a full disk or too many bytes, then compare what can be sent with
 * what was added.
 */
#include <gmock/gmock.h>

#include <chrono>
#include <fstream>

#include "engine/base/Files.h"
#include "engine/base/Preferences.h"
#include "statistics/packs/MobileBackofficeStorage.h"
#include "tests/FullDisk.h"
#include "tests/TemporaryFolder.h"

namespace statistics {

using engine::Json;
using testing::ElementsAre;

// A storage that goes without a word is a game that was killed.
class Packs : public testing::Test {
protected:
    Packs() { engine::Preferences::Open(folder.path); }

    static void Add(MobileBackofficeStorage& storage, const char* name) {
        storage.AddRecord("session", Json::Object({{"name", name}}));
    }

    // What could be sent now.
    static std::vector<std::string> Ready(MobileBackofficeStorage& storage) {
        // One text for each pack, made of the names of its records in order: "ab" is one pack with
        // two records, while "a", "b" would be two packs.
        std::vector<std::string> texts;
        for (const auto& pack : storage.ReadEvents().Result()) {
            const Json records = Json::Parse(storage.GetEventPack(pack).Result()).value_or(Json());
            std::string names;
            for (const Json& record : records.GetItems()) {
                names += record["name"].Text();
            }
            texts.push_back(names);
        }
        return texts;
    }

    TemporaryFolder folder;
};

TEST_F(Packs, OutliveAKillInTheMiddleOfARecord) {
    // Both rounds share one folder, so the packs are removed at the end of each; otherwise the
    // second would find those of the first.
    for (const bool isEncrypted : {false, true}) {
        {
            MobileBackofficeStorage storage("office");
            storage.IsEncrypt = isEncrypted;
            Add(storage, "a");
            Add(storage, "Зоя \n🦆");
            storage.Finish();
            const auto growing = engine::Files::List(folder.path, GrowingPack::Ending);
            ASSERT_EQ(growing.size(), 1u);
            // Leaves the start of a third record, as a write that was cut short would. The growing
            // file isn't listed by Ready before or after this.
            std::ofstream(growing[0], std::ios::app) << ",{\"na";
            EXPECT_THAT(Ready(storage), ElementsAre());
        }
        MobileBackofficeStorage storage("office");
        // The two whole records count, the piece after them doesn't.
        EXPECT_EQ(storage.LeftBehind().size(), 2u);
        EXPECT_THAT(Ready(storage), ElementsAre("aЗоя \n🦆"));
        Add(storage, "b");
        storage.SaveEvents();
        // The recovered pack stays closed: "b" gets one of its own.
        EXPECT_EQ(Ready(storage).size(), 2u);
        for (const auto& pack : storage.ReadEvents().Result()) {
            storage.RemoveEvents(pack);
        }
    }
}

TEST_F(Packs, WaitForRoomOnAFullDisk) {
    // A plain file here keeps a folder of the same name from being made, so no pack can be written
    // and both records must wait in memory.
    engine::Files::Write(folder / "office/session", "something else lies where the packs would");
    MobileBackofficeStorage storage("office");
    Add(storage, "a");
    storage.SaveEvents();
    Add(storage, "b");
    EXPECT_THAT(Ready(storage), ElementsAre());
    std::filesystem::remove(folder / "office/session");
    storage.SaveEvents();
    EXPECT_THAT(Ready(storage), ElementsAre("ab"));
}

// Half a record would spoil all that are in the pack.
TEST_F(Packs, EndWithAWholeRecordWhereTheDiskIsFull) {
    MobileBackofficeStorage storage("office");
    Add(storage, "a");
    storage.Finish();
    const auto pack = engine::Files::List(folder.path, GrowingPack::Ending).at(0);
    {
        // Five bytes are too few for {"name":"b"}, which has 12, so the write stops within the
        // record. "b" must then come again once there is room.
        const FullDisk disk(std::filesystem::file_size(pack) + 5);
        Add(storage, "b");
        storage.Finish();
    }
    Add(storage, "c");
    storage.SaveEvents();
    EXPECT_THAT(Ready(storage), ElementsAre("abc"));
}

TEST_F(Packs, MakeRoomWhenNobodyTakesThem) {
    using namespace std::chrono_literals;
    const auto now = std::filesystem::file_time_type::clock::now();
    // Each pack gets half of MostBytes, so the three hold one and a half times the limit and one
    // must go. The oldest is neither written first nor first by name, so only its age can single
    // it out.
    const std::pair<const char*, std::chrono::hours> packs[] = {{"b", 2h}, {"old", 3h}, {"a", 1h}};
    for (const auto& [name, age] : packs) {
        const auto pack = folder / "office" / name / "pack.json";
        engine::Files::Write(pack, Json::List({Json::Object({{"name", name}})}).Write());
        std::filesystem::resize_file(pack, MobileBackofficeStorage::MostBytes / 2);
        std::filesystem::last_write_time(pack, now - age);
    }
    MobileBackofficeStorage storage("office");
    EXPECT_EQ(storage.ReadEvents().Result().size(), 2u);
    EXPECT_FALSE(std::filesystem::exists(folder / "office/old"));
}

// The log is a whole JSON list after Finish, and it is never offered for sending.
TEST_F(Packs, HaveOneFileForWhoeverWantsToLook) {
    MobileBackofficeStorage storage("office");
    storage.SaveLog(Json::Object({{"name", "a"}}));
    storage.SaveLog(Json::Object({{"name", "b"}}));
    storage.Finish();
    EXPECT_EQ(engine::Files::Read(folder / "office/debuglog.json"),
              R"([{"name":"a"},{"name":"b"}])");
    EXPECT_THAT(Ready(storage), ElementsAre());
}

}  // namespace statistics
