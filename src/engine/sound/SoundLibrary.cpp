#include "engine/sound/SoundLibrary.h"

#include <condition_variable>
#include <deque>
#include <map>
#include <mutex>
#include <set>
#include <string>
#include <thread>
#include <utility>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/sound/SoundReader.h"

namespace engine {

namespace {

// Makes samples in a thread of its own.
class SoundWorker {
public:
    using Order = std::pair<const Sound*, int>;  // a sound, so many semitones higher

    const Samples* Made(Order order) {
        std::lock_guard lock(mutex);
        auto found = made.find(order);
        return found == made.end() ? nullptr : &found->second;
    }

    void MakeNext(Order order) {
        std::lock_guard lock(mutex);
        orders.push_front(order);
        Wake();
    }

    void MakeLater(Order order) {
        std::lock_guard lock(mutex);
        orders.push_back(order);
        Wake();
    }

    void Finish() {
        std::unique_lock lock(mutex);
        changed.wait(lock, [&] { return orders.empty() && !busy; });
    }

private:
    void Wake() {
        if (!std::exchange(running, true)) {
            std::thread([this] { Run(); }).detach();
        }
        changed.notify_all();
    }

    void Run() {
        std::unique_lock lock(mutex);
        while (true) {
            changed.wait(lock, [&] { return !orders.empty(); });
            Order order = orders.front();
            orders.pop_front();
            if (!made.contains(order)) {
                busy = true;
                lock.unlock();
                Samples samples = order.first->Render(order.second);
                lock.lock();
                made.emplace(order, std::move(samples));
                busy = false;
            }
            changed.notify_all();
        }
    }

    std::mutex mutex;
    std::condition_variable changed;
    std::deque<Order> orders;
    std::map<Order, Samples> made;
    bool running = false;
    bool busy = false;
};

// Never destroyed: the worker may still be at it while the program ends.
struct SoundShelf {
    std::map<std::filesystem::path, std::vector<Sound>> folders;
    std::map<std::string, const Sound*, std::less<>> byName;
    SoundWorker worker;
};

SoundShelf& Shelf() {
    static auto& shelf = *new SoundShelf;
    return shelf;
}

std::vector<Sound> ReadSoundFolder(const std::filesystem::path& folder) {
    std::vector<Sound> sounds;
    std::set<std::string> names;
    for (const std::filesystem::path& file : Files::List(folder, ".sounds")) {
        for (Sound& sound : ReadSounds(Files::Read(file).value_or(""), file.string())) {
            if (names.insert(sound.name).second) {
                sounds.push_back(std::move(sound));
            } else {
                Log::Error("{0}: there is another sound named {1}", file.string(), sound.name);
            }
        }
    }
    return sounds;
}

}  // namespace

void SoundLibrary::AddFolder(const std::filesystem::path& folder) {
    auto [known, isNew] = Shelf().folders.try_emplace(folder);
    if (isNew) {
        known->second = ReadSoundFolder(folder);
    }
    for (const Sound& sound : known->second) {
        Shelf().byName[sound.name] = &sound;
    }
}

const Sound* SoundLibrary::Find(std::string_view name) {
    auto found = Shelf().byName.find(name);
    return found == Shelf().byName.end() ? nullptr : found->second;
}

std::vector<const Sound*> SoundLibrary::All() {
    std::vector<const Sound*> all;
    for (const auto& [name, sound] : Shelf().byName) {
        all.push_back(sound);
    }
    return all;
}

const Samples* SoundLibrary::SamplesOf(const Sound& sound, int semitones) {
    const Samples* samples = Shelf().worker.Made({&sound, semitones});
    if (!samples) {
        Shelf().worker.MakeNext({&sound, semitones});
    }
    return samples;
}

void SoundLibrary::MakeEffects() {
    for (const Sound* sound : All()) {
        if (!sound->isTune) {
            Shelf().worker.MakeLater({sound, 0});
        }
    }
}

void SoundLibrary::Finish() {
    Shelf().worker.Finish();
}

}  // namespace engine
