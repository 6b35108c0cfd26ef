#include "flow/Scenes.h"

#include <stdexcept>

#include "core/log/BreadcrumbsHelpers.h"
#include "engine/base/Format.h"
#include "engine/data/Assets.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"

namespace flow {

using engine::SceneObject;
using engine::World;

static engine::Template& FileOfScene(const std::string& name) {
    constexpr std::string_view End = "Scene";
    std::string file = "scenes/" + name;
    if (name.ends_with(End)) {
        file.resize(file.size() - End.size());
    }
    auto* found = engine::Assets::Get<engine::Template>(file);
    if (!found) {
        throw std::invalid_argument("There is no scene " + name);
    }
    return *found;
}

void Scenes::Load(const std::string& name, LoadSceneMode mode) {
    engine::Template& file = FileOfScene(name);
    std::vector<engine::Ref<SceneObject>> before = open;
    World& world = World::Current();
    SceneObject& scene = world.AddScene(name);
    open.emplace_back(&scene);
    if (mode != LoadSceneMode::Beside) {
        // What its objects make belongs to it.
        world.SetActiveScene(scene);
    }
    file.Make(&scene);
    if (mode == LoadSceneMode::Single) {
        for (SceneObject* old : before) {
            if (old) {
                Forget(*old);
            }
        }
    }
}

void Scenes::Unload(const std::string& name) {
    if (SceneObject* scene = Find(name)) {
        Forget(*scene);
    }
}

void Scenes::Forget(SceneObject& scene) {
    World& world = World::Current();
    std::erase_if(open, [&scene](SceneObject* one) { return !one || one == &scene; });
    if (&world.ActiveScene() == &scene && !open.empty()) {
        world.SetActiveScene(*open.back());
    }
    scene.Destroy();
}

const std::string& Scenes::Active() {
    return World::Current().ActiveScene().Name();
}

std::vector<std::string> Scenes::Names() {
    std::vector<std::string> names;
    for (SceneObject* scene : open) {
        if (scene) {
            names.push_back(scene->Name());
        }
    }
    return names;
}

static const core::BreadcrumbsHelpers::Answer scenes(core::BreadcrumbsHelpers::scenes, [] {
    std::string names;
    for (const std::string& name : Scenes::Names()) {
        names += name + ", ";
    }
    return engine::Format("[Scenes: {0}]", names);
});

SceneObject* Scenes::Find(const std::string& name) {
    for (SceneObject* scene : open) {
        if (scene && scene->Name() == name) {
            return scene;
        }
    }
    return nullptr;
}

}  // namespace flow
