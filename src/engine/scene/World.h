#pragma once

#include <array>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Event.h"
#include "engine/scene/Component.h"
#include "engine/scene/SceneObject.h"

namespace engine {

class Routines;

// Everything alive, and the one place that says in which order a step goes. There is one world at a
// time; it knows nothing of a window or a sound card.
class World {
public:
    World();
    ~World();  // the application quits

    static World& Current();
    static bool Exists() { return current != nullptr; }

    // 1/60 s of everything.
    void Step();
    void Steps(std::int64_t count);

    // Scenes are the top objects. New objects go to the active one unless they get a parent.
    SceneObject& AddScene(std::string name);
    SceneObject& ActiveScene() const { return *activeScene; }
    void SetActiveScene(SceneObject& scene);
    SceneObject* FindScene(std::string_view name) const;
    Event<std::string, std::string> activeSceneChanged;  // previous and new name

    SceneObject& Create(std::string name, SceneObject* parent = nullptr);

    // A copy of an object with all below it; references among them point into the copy. Its
    // creation hooks run inside this call. The copy keeps its place relative to the parent.
    SceneObject& Clone(const SceneObject& original, SceneObject* parent = nullptr);

    // Outlives its scene.
    void KeepAcrossScenes(SceneObject& object);

    // Active objects alone; null when there is none.
    SceneObject* Find(std::string_view name) const;
    SceneObject* FindByTag(std::string_view tag) const;

    // Every living component of a type or a base, active or not, in the order of creation. Quick:
    // made for those who look at all of a kind in each step or frame.
    template <ReflectedComponent T>
    std::vector<T*> All() const {
        std::vector<T*> all;
        for (Component* component : AllOf(T::StaticType())) {
            all.push_back(static_cast<T*>(component));
        }
        return all;
    }

    // What happens to the application as a whole.
    void SetPaused(bool paused);
    void SetFocused(bool focused);

    SceneObject& Top() const { return *top; }
    Routines& GetRoutines() { return *routines; }

private:
    friend class Component;
    friend class SceneObject;

    static constexpr int Moments = static_cast<int>(StepMoment::Normal) + 1;

    void Register(Component& component);
    void ForgetGone();
    std::vector<Component*> AllOf(const Type& type) const;
    void RunStarts();
    void RunSteps(StepMoment moment);
    void RunLateSteps();
    void FreeDestroyed();
    void Tell(void (Component::*hook)(bool), bool value, std::string_view name);

    static World* current;
    World* previous = nullptr;

    std::unique_ptr<SceneObject> top;
    SceneObject* activeScene = nullptr;
    SceneObject* kept = nullptr;

    std::int64_t lastSerial = 0;
    std::vector<std::pair<const Type*, std::vector<Component*>>> byType;

    // In the order in which they were made. Components join when they are made and are passed over
    // while they don't take part.
    std::array<std::vector<Component*>, Moments> steppers;
    std::vector<Component*> lateSteppers;
    std::vector<Ref<Component>> unstarted;

    std::vector<SceneObject*> destroyedObjects;
    std::vector<Component*> destroyedComponents;
    std::vector<std::unique_ptr<SceneObject>>
        left;  // out of the tree, freed at the end of the step

    std::unique_ptr<Routines> routines;
};

// What an exception in a component's hook means for whoever reads the log.
std::string WhatHappened(const Component& component, std::string_view hook,
                         const std::exception& error);

// Runs one component's hook. An exception ends only that call.
void Guard(const Component& component, std::string_view hook, const std::function<void()>& call);

}  // namespace engine
