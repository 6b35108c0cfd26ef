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
    std::set<std::filesystem::path> folders;
    std::map<std::string, Sound, std::less<>> sounds;
    SoundWorker worker;
};

SoundShelf& Shelf() {
    static auto& shelf = *new SoundShelf;
    return shelf;
}

}  // namespace

void SoundLibrary::AddFolder(const std::filesystem::path& folder) {
    if (!Shelf().folders.insert(folder).second) {
        return;
    }
    for (const std::filesystem::path& file : Files::List(folder, ".sounds")) {
        for (Sound& sound : ReadSounds(Files::Read(file).value_or(""), file.string())) {
            std::string name = sound.name;
            if (!Shelf().sounds.try_emplace(name, std::move(sound)).second) {
                Log::Error("{0}: there is another sound named {1}", file.string(), name);
            }
        }
    }
}

const Sound* SoundLibrary::Find(std::string_view name) {
    auto found = Shelf().sounds.find(name);
    return found == Shelf().sounds.end() ? nullptr : &found->second;
}

std::vector<const Sound*> SoundLibrary::All() {
    std::vector<const Sound*> all;
    for (const auto& [name, sound] : Shelf().sounds) {
        all.push_back(&sound);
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
