#include "engine/scene/World.h"

#include <algorithm>
#include <exception>
#include <stdexcept>

#include "engine/base/Clock.h"
#include "engine/base/FaultCount.h"
#include "engine/base/Log.h"
#include "engine/scene/Routines.h"
#include "engine/scene/Time.h"
#include "engine/sound/Mixer.h"

namespace engine {

World* World::current = nullptr;

World::World() : previous(current), top(new SceneObject), routines(new Routines) {
    current = this;
    Time::Reset();
    Mixer::Reset();
    top->isWorld = true;
    kept = &Create("kept", top.get());
    activeScene = &AddScene("scene");
}

World::~World() {
    for (Component* component : top->FindAll<Component>(Inactive::Include)) {
        Guard(*component, "WhenQuitting", [component] { component->WhenQuitting(); });
    }
    top->MarkGone();
    top->End();
    FreeDestroyed();
    top.reset();
    current = previous;
}

World& World::Current() {
    if (!current) {
        throw std::logic_error("there is no world yet");
    }
    return *current;
}

void World::Step() {
    Time::Advance();
    Clock::Advance(1.0 / Time::StepsPerSecond);
    Mixer::Step();
    RunSteps(StepMoment::Input);
    RunStarts();
    RunSteps(StepMoment::Calls);
    RunSteps(StepMoment::Tweens);
    RunSteps(StepMoment::Clips);
    RunSteps(StepMoment::Normal);
    routines->Resume();
    RunLateSteps();
    FreeDestroyed();
    routines->ResumeAtEnd();
    FreeDestroyed();
}

void World::Steps(std::int64_t count) {
    for (std::int64_t i = 0; i < count; ++i) {
        Step();
    }
}

void World::Register(Component& component) {
    const Type& type = component.GetType();
    component.serial = ++lastSerial;
    auto list = std::ranges::find(byType, &type, &decltype(byType)::value_type::first);
    if (list == byType.end()) {
        list = byType.insert(list, {&type, {}});
    }
    list->second.push_back(&component);
    auto moment = [](const Type& one) { return one.stepMoment < 0 ? Moments - 1 : one.stepMoment; };
    if (type.hasStep) {
        steppers[moment(type)].push_back(&component);
    }
    if (type.hasLateStep) {
        auto place = std::ranges::upper_bound(
            lateSteppers, moment(type), {}, [&](Component* one) { return moment(one->GetType()); });
        lateSteppers.insert(place, &component);
    }
}

// One that is switched off again before its start waits until it takes part.
void World::RunStarts() {
    if (unstarted.empty()) {
        return;
    }
    std::vector<Ref<Component>> now;
    now.swap(unstarted);
    for (Ref<Component>& component : now) {
        if (component && component->taking && !component->started) {
            component->started = true;
            Guard(*component, "WhenStarted", [&] { component->WhenStarted(); });
        }
    }
}

// What Guard does, for hooks that run thousands of times a second.
template <void (Component::*hook)()>
static void RunGuarded(Component& component, std::string_view name) {
    try {
        (component.*hook)();
    } catch (...) {
        Guard(component, name, [] { throw; });
    }
}

void World::RunSteps(StepMoment moment) {
    auto& all = steppers[static_cast<int>(moment)];
    for (std::size_t i = 0, count = all.size(); i < count; ++i) {
        Component* component = all[i];
        if (component->taking && component->started && !component->Gone()) {
            RunGuarded<&Component::EachStep>(*component, "EachStep");
        }
    }
}

void World::RunLateSteps() {
    for (std::size_t i = 0, count = lateSteppers.size(); i < count; ++i) {
        Component* component = lateSteppers[i];
        if (component->taking && component->started && !component->Gone()) {
            RunGuarded<&Component::EachLateStep>(*component, "EachLateStep");
        }
    }
}

// Hooks run for all before any memory is freed; they may destroy more.
void World::FreeDestroyed() {
    if (destroyedObjects.empty() && destroyedComponents.empty() && left.empty()) {
        return;
    }
    std::size_t objects = 0, components = 0;
    while (objects < destroyedObjects.size() || components < destroyedComponents.size()) {
        if (objects < destroyedObjects.size()) {
            destroyedObjects[objects++]->End();
        } else {
            destroyedComponents[components++]->End();
        }
    }
    // Something may have been put below them since they were destroyed.
    for (SceneObject* object : destroyedObjects) {
        object->MarkGone();
    }
    for (auto& object : left) {
        object->MarkGone();
    }
    ForgetGone();

    for (Component* component : destroyedComponents) {
        SceneObject& object = component->Object();
        std::erase_if(object.components, [&](auto& one) { return one.get() == component; });
    }
    destroyedComponents.clear();
    for (SceneObject* object : destroyedObjects) {
        bool alreadyOut = std::ranges::any_of(left, [object](auto& one) {
            return one.get() == object || object->IsBelow(one.get());
        });
        if (!alreadyOut) {
            left.push_back(object->Detach());
        }
    }
    destroyedObjects.clear();
    left.clear();
}

void World::ForgetGone() {
    auto isGone = [](const Component* component) { return component->Gone(); };
    for (auto& moment : steppers) {
        std::erase_if(moment, isGone);
    }
    std::erase_if(lateSteppers, isGone);
    for (auto& [type, components] : byType) {
        std::erase_if(components, isGone);
    }
}

std::vector<Component*> World::AllOf(const Type& wanted) const {
    std::vector<Component*> all;
    auto isOlder = [](const Component* one, const Component* other) {
        return one->serial < other->serial;
    };
    for (auto& [type, components] : byType) {  // each in their order already
        if (type->Is(wanted)) {
            const std::ptrdiff_t before = std::ssize(all);
            std::ranges::copy_if(components, std::back_inserter(all),
                                 [](const Component* one) { return !one->Gone(); });
            if (before > 0 && before < std::ssize(all) && !isOlder(all[before - 1], all[before])) {
                std::inplace_merge(all.begin(), all.begin() + before, all.end(), isOlder);
            }
        }
    }
    return all;
}

// --- objects and scenes

SceneObject& World::Create(std::string name, SceneObject* parent) {
    std::unique_ptr<SceneObject> made(new SceneObject);
    SceneObject& object = *made;
    object.name = std::move(name);
    object.parent = parent ? parent : activeScene;
    object.parent->children.push_back(std::move(made));
    return object;
}

SceneObject& World::Clone(const SceneObject& original, SceneObject* parent) {
    // Each further copy would hold all those before it.
    if (parent && (parent == &original || parent->IsBelow(&original))) {
        throw std::invalid_argument("an object can't hold its own copies: " + original.Path());
    }
    std::unique_ptr<SceneObject> copy = original.Copy();
    SceneObject& object = *copy;
    object.parent = parent ? parent : activeScene;
    object.parent->children.push_back(std::move(copy));
    object.EachBelow([this](SceneObject& one) {
        for (auto& component : one.components) {
            Register(*component);
        }
    });
    object.Refresh();
    return object;
}

SceneObject& World::AddScene(std::string name) {
    return Create(std::move(name), top.get());
}

void World::SetActiveScene(SceneObject& scene) {
    std::string before = activeScene ? activeScene->Name() : "";
    activeScene = &scene;
    activeSceneChanged(before, scene.Name());
}

SceneObject* World::FindScene(std::string_view name) const {
    return top->Child(name);
}

void World::KeepAcrossScenes(SceneObject& object) {
    object.SetParent(kept);
}

SceneObject* World::Find(std::string_view name) const {
    return top->FindByName(name, Inactive::Skip);
}

SceneObject* World::FindByTag(std::string_view tag) const {
    SceneObject* found = nullptr;
    top->EachBelow([&](SceneObject& object) {
        if (!found && object.tag == tag && object.IsActive()) {
            found = &object;
        }
    });
    return found;
}

// --- the application

void World::SetPaused(bool paused) {
    Tell(&Component::WhenPaused, paused, "WhenPaused");
}

void World::SetFocused(bool focused) {
    Tell(&Component::WhenFocused, focused, "WhenFocused");
}

void World::Tell(void (Component::*hook)(bool), bool value, std::string_view name) {
    std::vector<Ref<Component>> all;
    for (Component* component : top->FindAll<Component>()) {
        all.emplace_back(component);
    }
    for (Ref<Component>& component : all) {
        if (component && component->taking) {
            Guard(*component, name, [&] { ((*component).*hook)(value); });
        }
    }
}

// The references that a file could have told.
static std::string EmptyReferences(const Component& component) {
    std::string names;
    void* record = const_cast<void*>(dynamic_cast<const void*>(&component));
    component.GetType().EachField(record, [&names](const Field& field, const void* value) {
        if (field.type().kind == Type::Kind::Link && !field.type().getLink(value)) {
            names += (names.empty() ? "" : ", ") + std::string(field.name);
        }
    });
    return names;
}

std::string WhatHappened(const Component& component, std::string_view hook,
                         const std::exception& error) {
    bool isGone = dynamic_cast<const GoneError*>(&error);
    std::string empty = isGone ? EmptyReferences(component) : "";
    return Format("{0}: {1}::{2}: {3}{4}{5}", component.Object().Path(),
                  component.GetType().shortName, hook, error.what(),
                  empty.empty() ? "" : ". Nothing is told for ", empty);
}

void Guard(const Component& component, std::string_view hook, const std::function<void()>& call) {
    auto report = [&](const std::exception& error) {
        CountFault();
        std::string place = component.WrittenAt();
        Log::Error("{0}{1}{2}", place, place.empty() ? "" : ": ",
                   WhatHappened(component, hook, error));
    };
    try {
        call();
    } catch (const std::exception& error) {
        report(error);
    } catch (...) {
        report(std::runtime_error("an unknown exception"));
    }
}

}  // namespace engine
