#pragma once

#include <filesystem>
#include <string_view>
#include <vector>

#include "engine/sound/Sound.h"
#include "engine/sound/SoundName.h"

namespace engine {

// Every sound of the game by its name, with or without the bundle: see Meaning. They stay for good,
// so anybody may keep a pointer, also to one whose name a newer sound has taken over.
class SoundLibrary {
public:
    // The sounds of every .sounds file below a bundle's folder, which has the bundle's name, in
    // place of those that the bundle had.
    static void AddFolder(const std::filesystem::path& folder);

    // Null when there is none.
    static const Sound* Find(std::string_view name, std::string_view saidBy = "");
    static std::vector<const Sound*> All();

    // For whoever makes sounds heard: the samples, or null while a worker thread still makes them.
    // They stay until somebody has them forgotten.
    static const Samples* SamplesOf(const Sound& sound, int semitones = 0);
    static void Forget(const Sound& sound, int semitones = 0);
    // Waits until all is ready that was asked for.
    static void Finish();
};

}  // namespace engine
