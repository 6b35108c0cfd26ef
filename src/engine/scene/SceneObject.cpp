#include "engine/scene/SceneObject.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "engine/scene/RectTransform.h"
#include "engine/scene/Routines.h"
#include "engine/scene/World.h"

namespace engine {

SceneObject::~SceneObject() = default;

std::string SceneObject::Path() const {
    return parent && !parent->isWorld ? parent->Path() + "/" + name : name;
}

// --- the tree

void SceneObject::SetParent(SceneObject* newParent, Keep keep) {
    SceneObject* above = newParent;
    if (!above) {
        above = &World::Current().ActiveScene();
    }
    if (above == this || above->IsBelow(this)) {
        throw std::invalid_argument("an object can't be put below itself: " + Path());
    }
    Matrix place = keep == Keep::WorldPlace ? ToWorld() : Matrix();
    std::unique_ptr<SceneObject> self = Detach();
    parent = above;
    above->children.push_back(std::move(self));
    if (keep == Keep::WorldPlace) {
        Vec3 newPosition;
        (above->ToWorld().Inverse() * place).Split(newPosition, angles, scale);
        SetPosition(newPosition);
    }
    Touch();
    Refresh();
}

std::unique_ptr<SceneObject> SceneObject::Detach() {
    auto& siblings = parent->children;
    auto place = std::ranges::find(siblings, this, &std::unique_ptr<SceneObject>::get);
    std::unique_ptr<SceneObject> self = std::move(*place);
    siblings.erase(place);
    return self;
}

int SceneObject::SiblingIndex() const {
    const auto& siblings = parent->children;
    auto place = std::ranges::find(siblings, this, &std::unique_ptr<SceneObject>::get);
    return static_cast<int>(place - siblings.begin());
}

void SceneObject::SetSiblingIndex(int index) {
    auto& siblings = parent->children;
    std::unique_ptr<SceneObject> self = Detach();
    std::size_t place = std::clamp<std::size_t>(std::max(index, 0), 0, siblings.size());
    siblings.insert(siblings.begin() + place, std::move(self));
}

bool SceneObject::IsBelow(const SceneObject* other) const {
    for (const SceneObject* above = parent; above; above = above->parent) {
        if (above == other) {
            return true;
        }
    }
    return false;
}

SceneObject* SceneObject::Child(std::string_view path) const {
    std::size_t slash = path.find('/');
    std::string_view first = path.substr(0, slash);
    for (auto& child : children) {
        if (child->name == first && !child->Gone()) {
            return slash == std::string_view::npos ? child.get()
                                                   : child->Child(path.substr(slash + 1));
        }
    }
    return nullptr;
}

SceneObject* SceneObject::FindByName(std::string_view wanted, Inactive inactive) const {
    for (auto& child : children) {
        if (child->Gone() || (inactive == Inactive::Skip && !child->on)) {
            continue;
        }
        if (child->name == wanted) {
            return child.get();
        }
        if (SceneObject* found = child->FindByName(wanted, inactive)) {
            return found;
        }
    }
    return nullptr;
}

// --- on and off

bool SceneObject::IsActive() const {
    return on && !Gone() && (!parent || parent->IsActive());
}

bool SceneObject::InWorld() const {
    return isWorld || (parent && parent->InWorld());
}

void SceneObject::SetActive(bool active) {
    if (on == active) {
        return;
    }
    on = active;
    if (InWorld()) {
        Refresh();
    }
}

// Hooks may change the tree while it is walked, so it is listed before. Memory lasts to the end of
// the step.
void SceneObject::Refresh() {
    std::vector<Component*> all;
    EachBelow([&all](SceneObject& object) {
        for (auto& component : object.components) {
            all.push_back(component.get());
        }
    });
    for (Component* component : all) {
        if (component->Gone()) {
            continue;
        }
        if (!component->Object().IsActive()) {
            Routines::Current().StopAllOf(*component);
        }
        component->Refresh();
    }
}

// --- components

Component& SceneObject::Add(const Type& type) {
    if (!type.makeComponent) {
        throw std::invalid_argument(type.name + " is no component that can be made");
    }
    std::unique_ptr<Component> component(type.makeComponent());
    Component& added = *component;
    Attach(std::move(component));
    if (InWorld()) {
        World::Current().Register(added);
        added.Refresh();
    }
    return added;
}

void SceneObject::Attach(std::unique_ptr<Component> component) {
    component->object = this;
    if (auto* rectangle = As<RectTransform>(*component)) {
        rect = rectangle;
        Touch();
    }
    components.push_back(std::move(component));
}

// --- place

Vec3 SceneObject::PositionOfRect() const {
    return {rect->LocalPosition().x, rect->LocalPosition().y, position.z};
}

void SceneObject::SetPosition(Vec3 newPosition) {
    position = newPosition;
    if (rect) {
        rect->TakeLocalPosition(newPosition.Flat());
    }
    Touch();
}

void SceneObject::SetAngles(Vec3 newAngles) {
    angles = newAngles;
    Touch();
}

void SceneObject::SetScale(Vec3 newScale) {
    scale = newScale;
    Touch();
}

const Matrix& SceneObject::ToWorld() const {
    if (!placed) {
        Matrix local = Matrix::Place(Position(), angles, scale);
        toWorld = parent ? parent->ToWorld() * local : local;
        placed = true;
    }
    return toWorld;
}

// What lies below a dirty object is dirty already, unless its rectangle hangs on it by its size.
void SceneObject::Touch() {
    placed = false;
    for (auto& child : children) {
        if (child->placed) {
            child->Touch();
        }
    }
}

Vec3 SceneObject::WorldAngles() const {
    Vec3 place, turned, size;
    ToWorld().Split(place, turned, size);
    return turned;
}

Vec3 SceneObject::WorldScale() const {
    Vec3 place, turned, size;
    ToWorld().Split(place, turned, size);
    return size;
}

void SceneObject::SetWorldPosition(Vec3 place) {
    SetPosition(parent ? parent->ToWorld().Inverse().Point(place) : place);
}

void SceneObject::SetWorldAngles(Vec3 turned) {
    Matrix inParent = Matrix::Place({}, turned, {1, 1, 1});
    if (parent) {
        inParent = Matrix::Place({}, parent->WorldAngles(), {1, 1, 1}).Inverse() * inParent;
    }
    Vec3 place, local, size;
    inParent.Split(place, local, size);
    SetAngles(local);
}

MissingPart::MissingPart(const SceneObject& object, std::string_view function)
    : std::logic_error(Format("{0} has no {1}", object.Path(), Type::NameIn(function))) {}

// --- copies

std::unique_ptr<SceneObject> SceneObject::Copy() const {
    Copied copied;
    std::unique_ptr<SceneObject> copy = CopyTree(copied);
    copy->EachBelow([&copied](SceneObject& object) {
        for (auto& component : object.components) {
            TurnLinks(component->GetType(), dynamic_cast<void*>(component.get()), copied);
            component->TakeIn();
        }
    });
    return copy;
}

std::unique_ptr<SceneObject> SceneObject::CopyTree(Copied& copied) const {
    std::unique_ptr<SceneObject> copy(new SceneObject);
    copied[this] = copy.get();
    copy->name = name;
    copy->tag = tag;
    copy->layer = layer;
    copy->on = on;
    copy->position = position;
    copy->angles = angles;
    copy->scale = scale;
    for (auto& component : components) {
        const Type& type = component->GetType();
        if (component->Gone() || !type.makeComponent) {
            continue;
        }
        std::unique_ptr<Component> twin(type.makeComponent());
        CopyFields(type, dynamic_cast<const void*>(component.get()),
                   dynamic_cast<void*>(twin.get()));
        twin->file = component->file;
        twin->line = component->line;
        copied[component.get()] = twin.get();
        copy->Attach(std::move(twin));
    }
    for (auto& child : children) {
        if (!child->Gone()) {
            copy->children.push_back(child->CopyTree(copied));
            copy->children.back()->parent = copy.get();
        }
    }
    return copy;
}

// --- the end

void SceneObject::MarkGone() {
    EachBelow([](SceneObject& object) {
        object.Vanish();
        for (auto& component : object.components) {
            component->MarkGone();
        }
    });
}

void SceneObject::Destroy() {
    if (!Gone()) {
        MarkGone();
        World::Current().destroyedObjects.push_back(this);
    }
}

void SceneObject::DestroyChildren() {
    for (auto& child : children) {
        child->Destroy();
    }
}

void SceneObject::DestroyNow() {
    if (Gone()) {
        return;  // the end of the step does it
    }
    MarkGone();
    End();
    World::Current().left.push_back(Detach());
}

void SceneObject::End() {
    EachBelow([](SceneObject& object) {
        for (std::size_t i = 0; i < object.components.size(); ++i) {
            object.components[i]->End();
        }
    });
}

}  // namespace engine
