#include "engine/sound/SoundLibrary.h"

#include <condition_variable>
#include <map>
#include <mutex>
#include <optional>
#include <set>
#include <string>
#include <thread>
#include <utility>
#include <vector>

#include "engine/base/BeginAnew.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/data/Content.h"
#include "engine/sound/SoundReader.h"

namespace engine {

namespace {

// Makes samples in a thread of its own.
class SoundWorker {
public:
    using Order = std::pair<const Sound*, int>;  // a sound, so many semitones higher

    // Null until they are made. Whoever needs them asks again and again: that is still one order.
    const Samples* Ask(Order order) {
        std::lock_guard lock(mutex);
        auto [known, isNew] = samples.try_emplace(order);
        if (isNew) {
            orders.push_back(order);
            Wake();
        }
        return known->second ? &*known->second : nullptr;
    }

    void Forget(Order order) {
        std::lock_guard lock(mutex);
        samples.erase(order);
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
            Order order = orders.back();  // the others are late already
            orders.pop_back();
            busy = true;
            lock.unlock();
            Samples made = order.first->Render(order.second);
            lock.lock();
            samples[order] = std::move(made);
            busy = false;
            changed.notify_all();
        }
    }

    std::mutex mutex;
    std::condition_variable changed;
    std::vector<Order> orders;
    std::map<Order, std::optional<Samples>> samples;  // also of what is still to be made
    bool running = false;
    bool busy = false;
};

// Never destroyed: the workers may still be at it while the program ends.
struct SoundShelf {
    std::map<std::filesystem::path, std::vector<Sound>> folders;
    using Named = std::map<std::string, const Sound*, std::less<>>;
    std::map<std::string, Named, std::less<>> byBundle;
    SoundWorker tunes;
    SoundWorker effects;  // none waits while a tune is being made

    SoundWorker& WorkerFor(const Sound& sound) { return sound.isTune ? tunes : effects; }
};

SoundShelf& Shelf() {
    static auto& shelf = *new SoundShelf;
    return shelf;
}

const BeginAnew noBundles([] { Shelf().byBundle.clear(); });

const Sound* SoundNamed(std::string_view bundle, std::string_view name) {
    auto there = Shelf().byBundle.find(bundle);
    if (there == Shelf().byBundle.end()) {
        return nullptr;
    }
    auto sound = there->second.find(name);
    return sound == there->second.end() ? nullptr : sound->second;
}

Meaning FindMeant(std::string_view name, std::string_view saidBy) {
    std::vector<std::string> bundles;
    for (auto& [bundle, names] : Shelf().byBundle) {
        bundles.push_back(bundle);
    }
    return FindMeaning(name, saidBy, bundles, [](const auto& bundle, auto sound) {
        return SoundNamed(bundle, sound) ? Format("{0}:{1}", bundle, sound) : "";
    });
}

std::vector<Sound> ReadSoundFolder(const std::filesystem::path& folder) {
    std::vector<Sound> sounds;
    std::set<std::string> names;
    for (const std::filesystem::path& file : Content::FilesBelow(folder, ".sounds")) {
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
    auto& names = Shelf().byBundle[folder.filename()];
    names.clear();
    for (const Sound& sound : known->second) {
        names[sound.name] = &sound;
    }
}

const Sound* SoundLibrary::Find(std::string_view name, std::string_view saidBy) {
    Meaning meaning;
    if (SplitName(name).first.empty()) {
        meaning = FindMeant(name, saidBy);
        name = SaidByCode(meaning);
    }
    auto [bundle, sound] = SplitName(name);
    return SoundNamed(bundle, sound);
}

Meaning FindNamed(Sound*, std::string_view name, std::string_view saidBy) {
    Meaning meaning = FindMeant(name, saidBy);
    if (meaning.name.empty()) {
        meaning.fault = Format("there is no sound \"{0}\"", name);
    }
    return meaning;
}

std::vector<const Sound*> SoundLibrary::All() {
    std::vector<const Sound*> all;
    for (const auto& [bundle, sounds] : Shelf().byBundle) {
        for (const auto& [name, sound] : sounds) {
            all.push_back(sound);
        }
    }
    return all;
}

const Samples* SoundLibrary::SamplesOf(const Sound& sound, int semitones) {
    return Shelf().WorkerFor(sound).Ask({&sound, semitones});
}

void SoundLibrary::Forget(const Sound& sound, int semitones) {
    Shelf().WorkerFor(sound).Forget({&sound, semitones});
}

void SoundLibrary::Finish() {
    Shelf().tunes.Finish();
    Shelf().effects.Finish();
}

}  // namespace engine
