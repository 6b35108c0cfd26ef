/*
 * Keeps packs in folders below root and leaves the file work to one worker, whose jobs share the
 * growing map. AddRecord feeds the growing pack of a folder, SaveEvents finishes those packs, and
 * only then does ReadEvents list them. The code counts on jobs running singly and in the order
 * given: the first one finishes all growing files it finds, which must not include those of this
 * run.
 */
#include "statistics/packs/MobileBackofficeStorage.h"

#include <algorithm>
#include <fstream>
#include <functional>

#include "engine/base/Files.h"
#include "engine/base/Preferences.h"

namespace statistics {

namespace Files = engine::Files;
namespace fs = std::filesystem;
using engine::Json;

static fs::path FolderOf(const std::string& name) {
    const fs::path data = engine::Preferences::Folder();
    // Stays empty without a preferences folder. Joined with the name it would be a relative path,
    // and the tests for an empty root would miss it.
    return data.empty() ? data : data / name;
}

// The members' order in the class matters: root, growing and worker must exist before leftBehind
// hands over its job. In that job finishing comes before dropping, so that old packs count towards
// the size.
MobileBackofficeStorage::MobileBackofficeStorage(const std::string& directoryPath)
    : root(FolderOf(directoryPath)), leftBehind(worker.Do([this] {
          std::vector<Json> records = FinishOldPacks();
          DropOldest();
          return records;
      })) {}

std::vector<Json> MobileBackofficeStorage::FinishOldPacks() const {
    std::vector<Json> all;
    if (!root.empty()) {
        for (const Path& pack : Files::List(root, GrowingPack::Ending)) {
            std::ranges::move(GrowingPack::Finish(pack), std::back_inserter(all));
        }
    }
    return all;
}

static void Remove(const fs::path& pack) {
    std::error_code notEmpty;
    fs::remove(pack, notEmpty);
    // A directory is removed only when empty, so the folder goes with its last pack; otherwise the
    // call fails and the error is ignored.
    fs::remove(pack.parent_path(), notEmpty);
}

void MobileBackofficeStorage::DropOldest() const {
    std::vector<std::pair<fs::file_time_type, Path>> packs;
    for (const Path& pack : Packs()) {
        std::error_code isGone;
        packs.emplace_back(fs::last_write_time(pack, isGone), pack);
    }
    // Newest first; a file whose time can't be read gets the smallest time and comes last.
    std::ranges::sort(packs, std::greater());
    std::uintmax_t bytes = 0;
    for (const auto& [time, pack] : packs) {
        std::error_code isGone;
        const std::uintmax_t size = fs::file_size(pack, isGone);
        bytes += isGone ? 0 : size;
        // The sum never shrinks, so from the first pack over the limit all older ones go too. With
        // 6, 3 and 2 MiB, newest first, the sums are 6, 9 and 11, and the third is removed.
        if (bytes > MostBytes) {
            Remove(pack);
        }
    }
}

void MobileBackofficeStorage::AddRecord(const std::string& folder, Json record) {
    if (!root.empty()) {
        worker.Do([this, folder, record = std::move(record)] {
            // Only a folder without a growing pack gets a new one; an existing pack keeps its file
            // and encryption, whatever IsEncrypt says by now.
            growing.try_emplace(folder, root / folder, IsEncrypt).first->second.Add(record);
        });
    }
}

void MobileBackofficeStorage::SaveEvents() {
    worker.Do([this] {
        for (auto pack = growing.begin(); pack != growing.end();) {
            // A pack that couldn't be finished stays in the map for the next call. After an erase,
            // the folder's next record begins a new pack.
            pack = pack->second.Finish() ? growing.erase(pack) : std::next(pack);
        }
    });
}

// Files that lie in the folder itself are no packs.
std::vector<fs::path> MobileBackofficeStorage::Packs() const {
    std::vector<Path> packs;
    for (const char* ending : {".json", ".dat"}) {
        // SaveLog puts debuglog.json directly into root, where its ending alone would make it look
        // like a pack.
        std::ranges::copy_if(root.empty() ? std::vector<Path>() : Files::List(root, ending),
                             std::back_inserter(packs),
                             [this](const Path& file) { return file.parent_path() != root; });
    }
    return packs;
}

engine::Worker::Job<std::vector<fs::path>> MobileBackofficeStorage::ReadEvents() {
    return worker.Do([this] { return Packs(); });
}

engine::Worker::Job<std::string> MobileBackofficeStorage::GetEventPack(const Path& pack) {
    return worker.Do([pack] { return GrowingPack::Read(pack); });
}

void MobileBackofficeStorage::RemoveEvents(const Path& pack) {
    worker.Do([pack] { Remove(pack); });
}

// A list that is whole after each record.
void MobileBackofficeStorage::SaveLog(Json record) {
    if (root.empty()) {
        return;
    }
    worker.Do([file = root / "debuglog.json", record = std::move(record)] {
        if (!fs::exists(file) || fs::is_empty(file)) {
            Files::Write(file, "[" + record.Write() + "]");
            return;
        }
        std::fstream log(file, std::ios::in | std::ios::out | std::ios::binary);
        // Goes onto the closing bracket and overwrites it: "[a]" becomes "[a,b]". The file is
        // opened without app, which would force writes to the end.
        log.seekp(-1, std::ios::end);
        log << "," + record.Write() + "]";
    });
}

}  // namespace statistics
