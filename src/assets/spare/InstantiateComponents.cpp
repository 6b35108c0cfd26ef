#include "assets/AssetBundleObject.h"
#include "engine/base/Random.h"

// Scenes let animations and events make copies through these.

namespace assets {

using engine::Ref;
using engine::SceneObject;
using engine::Template;
using engine::Vec3;

// A copy at a place in the world, once until `triggered` is reset.
static void MakeOnce(bool& triggered, Template* file, SceneObject* parent, Vec3 position,
                     Vec3 rotation) {
    if (!triggered && file) {
        SceneObject& copy = file->Make(parent);
        copy.SetWorldPosition(position);
        copy.SetWorldAngles(rotation);
        triggered = true;
    }
}

class InstantiateComponent : public engine::Component {
    REFLECTED(engine::Component)
    Vec3 m_position;
    Vec3 m_rotation;
    Ref<Template> m_gameObject;

    void InstantiateTrigger() { Make(nullptr); }
    void InstantiateAsChildTrigger() { Make(&Object()); }
    void ResetTrigger() { triggered = false; }

protected:
    virtual Template* Source() const { return m_gameObject; }

private:
    void Make(SceneObject* parent) {
        MakeOnce(triggered, Source(), parent, m_position, m_rotation);
    }

    bool triggered = false;
};

class InstantiateAssetBundleComponent : public InstantiateComponent {
    REFLECTED(InstantiateComponent)
    AssetBundleGameObject bundleObject;

protected:
    Template* Source() const override { return bundleObject.GetSource(); }
};

class InstantiateComponentsArray : public engine::Component {
    REFLECTED(engine::Component)

    struct ObjectData {
        REFLECTED()
        Vec3 m_position;
        Vec3 m_rotation;
        Ref<Template> m_gameObject;
        bool triggered = false;  // not told
    };
    std::vector<ObjectData> objects;

    void InstantiateTrigger(int i) { Make(i, nullptr); }
    void InstantiateAsChildTrigger(int i) { Make(i, &Object()); }
    void Instantiate(int i) {
        Reset(i);
        Make(i, nullptr);
    }
    void InstantiateAsChild(int i) {
        Reset(i);
        Make(i, &Object());
    }

private:
    void Reset(int i) {
        if (i >= 0 && i < std::ssize(objects)) {
            objects[i].triggered = false;
        }
    }
    void Make(int i, SceneObject* parent) {
        if (i < 0 || i >= std::ssize(objects) || !objects[i].m_gameObject) {
            engine::Log::Error("[VM-10261] name = {0}, requested index = {1}, max index = {2}",
                               Object().Path(), i, std::ssize(objects) - 1);
            return;
        }
        ObjectData& data = objects[i];
        MakeOnce(data.triggered, data.m_gameObject, parent, data.m_position, data.m_rotation);
    }
};

// Another one each time.
class InstantiateRandomObject : public engine::Component {
    REFLECTED(engine::Component)
    bool autoStart = true;
    engine::Refs<Template> objects;
    Vec3 localOffset;

    void WhenEnabled() override {
        if (autoStart) {
            HideAll();
            SetRandom();
        }
    }
    void SetRandom() {
        if (!objects.empty()) {
            int number = engine::Random::Decoration().Range(0, static_cast<int>(objects.size()));
            SceneObject& copy = objects[number]->Make(&Object());
            copy.SetPosition(localOffset);
            spawnedGameObjects.emplace_back(&copy);
        }
    }
    void HideAll() {
        for (SceneObject* copy : std::exchange(spawnedGameObjects, {})) {
            if (copy) {
                copy->Destroy();
            }
        }
    }

private:
    std::vector<Ref<SceneObject>> spawnedGameObjects;
};

FIELDS(InstantiateComponent, m_position, m_rotation, m_gameObject)
METHODS(InstantiateComponent, InstantiateTrigger, InstantiateAsChildTrigger, ResetTrigger)
FIELDS(InstantiateAssetBundleComponent, bundleObject)
FIELDS(InstantiateComponentsArray::ObjectData, m_position, m_rotation, m_gameObject)
FIELDS(InstantiateComponentsArray, objects)
METHODS(InstantiateComponentsArray, InstantiateTrigger, InstantiateAsChildTrigger, Instantiate,
        InstantiateAsChild)
FIELDS(InstantiateRandomObject, autoStart, objects, localOffset)
METHODS(InstantiateRandomObject, SetRandom, HideAll)

}  // namespace assets
