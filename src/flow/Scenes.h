#pragma once

#include <string>
#include <vector>

#include "engine/scene/SceneObject.h"

namespace flow {

enum class LoadSceneMode {
    Single,    // in place of all that are open
    Additive,  // over them
    Beside     // the active one stays so
};

// The scenes of the game that are open, by their names. "VelmScene" lies in the file
// scenes/Velm.scene of whichever bundle has it.
class Scenes {
public:
    // Throws std::invalid_argument when there is no such file.
    static void Load(const std::string& name, LoadSceneMode mode);

    // Then the one opened before it is the active one again.
    static void Unload(const std::string& name);

    static bool IsLoaded(const std::string& name) { return Find(name) != nullptr; }
    static const std::string& Active();
    static std::vector<std::string> Names();  // of all, the newest last

private:
    static engine::SceneObject* Find(const std::string& name);
    static void Forget(engine::SceneObject& scene);

    static inline std::vector<engine::Ref<engine::SceneObject>> open;  // the newest last
};

}  // namespace flow
