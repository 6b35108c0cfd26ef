/*
 * Switches groups of things on and off by whether a camera sees at least one of their bounds. At
 * the start each group hands the circles of its bounds to its sight, and in each late step the
 * sight reports those that changed. A report updates the bound, then the group compares all its
 * bounds with its own state and passes a change on to its objects and items. Items can join or
 * leave by the group's name at other times.
 */
#include "park/culling/CullingManager.h"

#include <algorithm>

#include "engine/base/FindIn.h"
#include "engine/base/Log.h"
#include "engine/scene/SceneObject.h"

namespace park {

FIELDS(CullingBoundsGroup, groupName, bounds, gameObjects)
FIELDS(CullingManager, targetCamera, cullingBoundsGroups)

// --- a group

void CullingBoundsGroup::Init(engine::Camera* camera) {
    // Empty references must go before the circles are made: the sight knows a circle only by its
    // index, which has to be that of its bound. Later changes to the order or number of bounds
    // would break this.
    std::erase(bounds, nullptr);
    std::vector<Circle> circles;
    std::ranges::transform(bounds, std::back_inserter(circles),
                           [](auto& bound) { return bound->GetCircle(); });
    sight = SightOfCircles(camera, std::move(circles));
    for (std::size_t i = 0; i < bounds.size(); ++i) {
        bounds[i]->SetActive(sight.Sees(static_cast<int>(i)));
    }
    // A group begins as visible, so this acts only when no bound is in view. A group without
    // bounds is switched off here, since any_of finds nothing in an empty list.
    CheckAll();
}

void CullingBoundsGroup::Look() {
    sight.Look([this](int index, bool isSeen) {
        // A bound that is gone keeps its slot, so the indices of the others still fit.
        if (CullingBound* bound = bounds[index]) {
            bound->SetActive(isSeen);
        }
        CheckAll();
    });
}

bool CullingBoundsGroup::IsAround(engine::Vec2 place) const {
    return std::ranges::any_of(bounds, [place](const engine::Ref<CullingBound>& bound) {
        // A bound that is gone becomes a circle of radius 0, and no distance is less than that.
        Circle circle = bound ? bound->GetCircle() : Circle();
        return Distance(circle.centre, place) < circle.radius;
    });
}

void CullingBoundsGroup::CheckAll() {
    bool isSeen = std::ranges::any_of(bounds, [](auto& bound) { return bound->visible; });
    if (isSeen != visible) {
        SetActive(isSeen);
    }
}

void CullingBoundsGroup::SetActive(bool value) {
    visible = value;
    for (engine::Ref<engine::SceneObject>& object : gameObjects) {
        object->SetActive(value);
    }
    std::erase(cullingItems, nullptr);
    // The loop runs over a copy, because an item may add or remove items while it is switched. The
    // check inside passes over those that went away meanwhile.
    for (engine::Ref<ICullingItem>& item : std::vector(cullingItems)) {
        if (item) {
            item->SetActive(value);
        }
    }
}

void CullingBoundsGroup::AddItem(ICullingItem& item) {
    // An item that is added twice is listed once, but takes on the group's state each time.
    if (std::ranges::find(cullingItems, &item, &engine::Ref<ICullingItem>::Get) ==
        cullingItems.end()) {
        cullingItems.emplace_back(&item);
    }
    item.SetActive(visible);
}

void CullingBoundsGroup::RemoveItem(ICullingItem& item) {
    std::erase(cullingItems, &item);
    item.SetActive(true);
}

bool CullingBoundsGroup::RemoveItem(const std::function<bool(const ICullingItem&)>& matches) {
    auto found = std::ranges::find_if(
        cullingItems, [&](const ICullingItem* item) { return item && matches(*item); });
    if (found == cullingItems.end()) {
        return false;
    }
    RemoveItem(**found);
    return true;
}

void CullingBoundsGroup::TurnOff() {
    for (engine::Ref<CullingBound>& bound : bounds) {
        bound->SetActive(true);
    }
    // SetActive also writes the group's state, so the earlier one is put back. The sight isn't
    // touched either and goes on reporting only changes against what it saw last.
    bool before = visible;
    SetActive(true);
    visible = before;
}

// --- all of them

void CullingManager::WhenStarted() {
    for (CullingBoundsGroup& group : cullingBoundsGroups) {
        group.Init(targetCamera);
    }
}

// The camera has moved by now.
void CullingManager::EachLateStep() {
    for (CullingBoundsGroup& group : cullingBoundsGroups) {
        group.Look();
    }
}

CullingBoundsGroup* CullingManager::FindGroup(const std::string& name) {
    return engine::FindIn(cullingBoundsGroups, name, &CullingBoundsGroup::groupName);
}

CullingBoundsGroup* CullingManager::GetGroup(const std::string& name) {
    CullingBoundsGroup* group = FindGroup(name);
    if (!group) {
        engine::Log::Error("[CullingManager] CullingBoundsGroup {0} are null", name);
    }
    return group;
}

void CullingManager::Add(ICullingItem& item, const std::string& groupName) {
    if (CullingBoundsGroup* group = GetGroup(groupName)) {
        group->AddItem(item);
    }
}

void CullingManager::Remove(ICullingItem& item, const std::string& groupName) {
    if (CullingBoundsGroup* group = GetGroup(groupName)) {
        group->RemoveItem(item);
    }
}

void CullingManager::Remove(const std::function<bool(const ICullingItem&)>& matches,
                            const std::string& groupName) {
    if (CullingBoundsGroup* group = GetGroup(groupName)) {
        group->RemoveItem(matches);
    }
}

void CullingManager::TurnOff() {
    for (CullingBoundsGroup& group : cullingBoundsGroups) {
        group.TurnOff();
    }
}

}  // namespace park
