#pragma once

#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Matrix.h"
#include "engine/base/Ref.h"
#include "engine/data/CopyFields.h"
#include "engine/scene/Component.h"

namespace engine {

class RectTransform;

// An object lacks a component that another one on it needs.
class MissingPart : public std::logic_error {
public:
    MissingPart(const class SceneObject& object, std::string_view function);
};

enum class Keep { LocalPlace, WorldPlace };
enum class Inactive { Skip, Include };

// A thing in a scene: a name, a place, components that give it abilities, and children that move
// along with it. World::Create, a scene file or Clone make one; its scene owns it.
class SceneObject final : public Referable {
public:
    ~SceneObject() override;

    const std::string& Name() const { return name; }
    void SetName(std::string newName) { name = std::move(newName); }
    std::string Path() const;  // "park/pond/duck"

    std::string tag;
    int layer = 0;

    // The tree. Children that are destroyed stay in it until the end of the step.
    SceneObject* Parent() const { return parent; }
    const std::vector<std::unique_ptr<SceneObject>>& Children() const { return children; }
    void SetParent(SceneObject* parent, Keep keep = Keep::WorldPlace);  // null: the active scene
    int SiblingIndex() const;
    void SetSiblingIndex(int index);  // beyond the last: last
    bool IsBelow(const SceneObject* other) const;

    // An object that is off, or below one that is, doesn't step, isn't drawn and has no routines.
    bool IsOn() const { return on; }
    bool IsActive() const;
    void SetActive(bool on);

    // Place relative to the parent; angles in degrees, as they were set.
    Vec3 Position() const { return rect ? PositionOfRect() : position; }
    Vec3 Angles() const { return angles; }
    Vec3 Scale() const { return scale; }
    void SetPosition(Vec3 position);
    void SetAngles(Vec3 angles);
    void SetScale(Vec3 scale);

    // Place in the world.
    const Matrix& ToWorld() const;
    Vec3 WorldPosition() const { return ToWorld().origin; }
    Vec3 WorldAngles() const;
    Vec3 WorldScale() const;
    void SetWorldPosition(Vec3 position);
    void SetWorldAngles(Vec3 angles);

    // The rectangle of an interface element; null elsewhere.
    RectTransform* Rect() const { return rect; }

    template <ReflectedComponent T>
    T& Add() {
        return static_cast<T&>(Add(T::StaticType()));
    }
    Component& Add(const Type& type);

    // The first of a type, a base or an interface; null when there is none.
    template <class T>
    T* Get() const;
    // One without which its caller can't do anything: throws when there is none.
    template <class T>
    T& Need() const {
        T* found = Get<T>();
        return found ? *found : throw MissingPart(*this, __PRETTY_FUNCTION__);
    }
    template <class T>
    std::vector<T*> GetAll() const;
    template <class T>
    T& GetOrAdd() {
        T* there = Get<T>();
        return there ? *there : Add<T>();
    }
    // Itself first, then below, depth first.
    template <class T>
    T* Find(Inactive inactive = Inactive::Skip) const;
    template <class T>
    std::vector<T*> FindAll(Inactive inactive = Inactive::Skip) const;
    // Itself first, then upwards.
    template <class T>
    T* FindAbove() const;

    const std::vector<std::unique_ptr<Component>>& Components() const { return components; }

    // A child by its name or path ("paper/title"); null when there is none.
    SceneObject* Child(std::string_view path) const;
    // Anywhere below, depth first.
    SceneObject* FindByName(std::string_view name, Inactive inactive = Inactive::Include) const;

    // References read as null at once. The end of the step calls WhenDestroyed and frees it, so the
    // code that is running can finish.
    void Destroy();
    void DestroyChildren();
    // WhenDestroyed runs inside the call, and it leaves the tree.
    void DestroyNow();

    // Calls visit(object) for itself and all below.
    template <class Visit>
    void EachBelow(Visit visit) {
        visit(*this);
        for (std::size_t i = 0; i < children.size(); ++i) {
            children[i]->EachBelow(visit);
        }
    }

private:
    friend class Component;
    friend class RectTransform;
    friend class World;
    friend class TemplateBuilder;

    SceneObject() = default;

    void Attach(std::unique_ptr<Component> component);
    std::unique_ptr<SceneObject> Detach();
    std::unique_ptr<SceneObject> Copy() const;  // out of the world, with all below it
    std::unique_ptr<SceneObject> CopyTree(Copied& copied) const;
    bool InWorld() const;
    void Refresh();  // whether its components take part
    void Touch();    // its place in the world has changed, and that of all below
    void MarkGone();
    Vec3 PositionOfRect() const;
    void End();  // the hooks of its destruction

    std::string name;
    SceneObject* parent = nullptr;
    std::vector<std::unique_ptr<SceneObject>> children;
    std::vector<std::unique_ptr<Component>> components;
    bool on = true;
    bool isWorld = false;  // the top of everything alive; what is not below it never wakes

    Vec3 position;
    Vec3 angles;
    Vec3 scale{1, 1, 1};
    RectTransform* rect = nullptr;
    mutable Matrix toWorld;
    mutable bool placed = false;
};

template <class T>
T* SceneObject::Get() const {
    for (auto& component : components) {
        if (T* found = component->Gone() ? nullptr : As<T>(*component)) {
            return found;
        }
    }
    return nullptr;
}

template <class T>
std::vector<T*> SceneObject::GetAll() const {
    std::vector<T*> all;
    for (auto& component : components) {
        if (T* found = component->Gone() ? nullptr : As<T>(*component)) {
            all.push_back(found);
        }
    }
    return all;
}

template <class T>
T* SceneObject::Find(Inactive inactive) const {
    if (Gone() || (inactive == Inactive::Skip && !on)) {
        return nullptr;
    }
    if (T* found = Get<T>()) {
        return found;
    }
    for (auto& child : children) {
        if (T* found = child->Find<T>(inactive)) {
            return found;
        }
    }
    return nullptr;
}

template <class T>
std::vector<T*> SceneObject::FindAll(Inactive inactive) const {
    std::vector<T*> all;
    auto gather = [&](auto& self, const SceneObject& object) -> void {
        if (object.Gone() || (inactive == Inactive::Skip && !object.on)) {
            return;
        }
        std::vector<T*> own = object.GetAll<T>();
        all.insert(all.end(), own.begin(), own.end());
        for (auto& child : object.children) {
            self(self, *child);
        }
    };
    gather(gather, *this);
    return all;
}

template <class T>
T* SceneObject::FindAbove() const {
    for (const SceneObject* object = this; object; object = object->parent) {
        if (T* found = object->Get<T>()) {
            return found;
        }
    }
    return nullptr;
}

}  // namespace engine
