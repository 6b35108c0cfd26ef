#pragma once

#include <filesystem>
#include <string_view>
#include <vector>

#include "engine/sound/Sound.h"

namespace engine {

// Every sound of the game by its name. They stay for good, so anybody may keep a pointer, also to
// one whose name a newer sound has taken over.
class SoundLibrary {
public:
    // The sounds of every .sounds file below a folder. They take over the names of earlier ones: a
    // downloaded bundle brings its own.
    static void AddFolder(const std::filesystem::path& folder);

    // Null when there is none.
    static const Sound* Find(std::string_view name);
    static std::vector<const Sound*> All();

    // For whoever makes sounds heard: the samples, or null while a worker thread still makes them.
    // Made once, they stay.
    static const Samples* SamplesOf(const Sound& sound, int semitones = 0);
    // Has the effects made ahead, so that none comes late.
    static void MakeEffects();
    // Waits until all is ready that was asked for.
    static void Finish();
};

}  // namespace engine
