#pragma once

#include <functional>
#include <string>
#include <vector>

#include "core/util/MonoSingleton.h"
#include "park/culling/CullingBound.h"

namespace park {

// What rests while nobody can see it. A component that has this as a further base.
class ICullingItem {
public:
    virtual void SetActive(bool value) = 0;

protected:
    ~ICullingItem() = default;
};

// Things that are on as long as one of their places is in view.
class CullingBoundsGroup {
public:
    REFLECTED()
    std::string groupName;
    engine::Refs<CullingBound> bounds;
    engine::Refs<engine::SceneObject> gameObjects;  // others join later

    void Init(engine::Camera* camera);
    void Look();
    bool IsAround(engine::Vec2 place) const;  // in points

    void AddItem(ICullingItem& item);     // takes on the group's state at once
    void RemoveItem(ICullingItem& item);  // it is on again
    bool RemoveItem(const std::function<bool(const ICullingItem&)>& matches);  // the first one
    void TurnOff();  // all are on, until the view changes

private:
    void CheckAll();
    void SetActive(bool value);

    SightOfCircles sight;
    std::vector<engine::Ref<ICullingItem>> cullingItems;
    bool visible = true;
};

// The groups of the park. Whoever rests must not be needed meanwhile: a building that is out of
// sight still has its timer, somebody who walks still has to arrive.
class CullingManager : public core::MonoSingleton<CullingManager> {
    REFLECTED(core::MonoSingleton<CullingManager>)
    engine::Ref<engine::Camera> targetCamera;
    std::vector<CullingBoundsGroup> cullingBoundsGroups;

    CullingBoundsGroup* FindGroup(const std::string& name);

    // A name that no group has is said in the log.
    void Add(ICullingItem& item, const std::string& groupName);
    void Remove(ICullingItem& item, const std::string& groupName);
    void Remove(const std::function<bool(const ICullingItem&)>& matches,
                const std::string& groupName);
    void TurnOff();

    void WhenStarted() override;
    void EachLateStep() override;

private:
    CullingBoundsGroup* GetGroup(const std::string& name);
};

}  // namespace park
