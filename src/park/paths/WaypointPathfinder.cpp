/*
 * Finds the shortest way through a net of points and keeps two walkers from ending at the same
 * one. Init numbers the points and drops links that lead nowhere, which the search relies on. A
 * request is moved to the closest points at both ends, searched, read backwards into a path and
 * trimmed to where the walker really stands. The end then stays locked until somebody sets out
 * from it or it is unlocked by position.
 */
#include "park/paths/WaypointPathfinder.h"

#include <algorithm>
#include <queue>

#include "engine/base/Format.h"
#include "engine/data/Outline.h"

namespace park {

using engine::Vec3;

NAMES(WaypointData::AnimationType, Bool, Trigger, Teleport)
NAMES(WaypointPathfinder::WaypointMethod, ExactPosition, ClosestWaypoint)
FIELDS(WaypointData, nodeName, inAnimation, animationPlayType, playTime, _position, neighbors_id,
       disabledAtStart)
FIELDS(WaypointPathfinder, Map, SearchMethod)

void WaypointPathfinder::Init() {
    NamedNodes.clear();
    for (std::size_t i = 0; i < Map.size(); ++i) {
        WaypointData& point = Map[i];
        point.ID = static_cast<int>(i);
        point.disabled = point.disabledAtStart;
        // Search uses these numbers as indices without a check, so wrong ones have to go here.
        std::erase_if(point.neighbors_id, [&](int id) {
            bool isMissing = id < 0 || id >= std::ssize(Map);
            if (isMissing) {
                engine::ReportData(
                    AssetName(), 0,
                    engine::Format("point {0} leads to {1}, which isn't there", i, id));
            }
            return isMissing;
        });
        // The first point of a name keeps it; a later one stays in the net but can't be found by
        // name.
        if (!point.nodeName.empty() && !NamedNodes.emplace(point.nodeName, point.ID).second) {
            engine::ReportData(AssetName(), 0,
                               engine::Format("there are two points \"{0}\"", point.nodeName));
        }
    }
}

WaypointData* WaypointPathfinder::FindClosestNode(Vec3 position) {
    auto closest = std::ranges::min_element(Map, {}, [position](const WaypointData& point) {
        return Distance(point._position, position);
    });
    // Null only when there are no points. Disabled ones are found as well; it is the search that
    // won't enter them.
    return closest == Map.end() ? nullptr : &*closest;
}

bool WaypointPathfinder::TryFindPath(Vec3 from, Vec3 to, std::vector<Waypoint>& path,
                                     Locked locked) {
    path.clear();
    WaypointData* start = FindClosestNode(from);
    WaypointData* end = FindClosestNode(to);
    if (!start || !end) {
        return false;
    }
    // This comes before the end is checked: when both are the same point, its own lock must not
    // refuse the walker. It stays unlocked even if no way is found.
    start->locked = false;  // who sets out leaves it
    std::vector<Reached> reached(Map.size());
    if ((end->locked && locked == Locked::Honoured) || !Search(*start, *end, reached)) {
        return false;
    }
    // The start was reached from -1, which ends the loop. If 5 was reached from 2 and 2 from 0,
    // this gives 5, 2, 0, and the reversal puts it right.
    for (int id = end->ID; id >= 0; id = reached[id].from) {
        path.push_back({Map[id]._position, &Map[id]});
    }
    std::ranges::reverse(path);
    Trim(path, from, to);
    // A way that ignores locks sets none, but leaves one that is there.
    end->locked = end->locked || locked == Locked::Honoured;
    return true;
}

// The shortest way: the points are tried in the order of how long it must be at least through them.
bool WaypointPathfinder::Search(const WaypointData& start, const WaypointData& end,
                                std::vector<Reached>& reached) {
    using Guess = std::pair<float, int>;
    // With std::greater the smallest guess is on top: the way so far plus the straight line to the
    // end. As links are measured straight too, the guess is never too long, so a point taken out
    // has its shortest way already.
    std::priority_queue<Guess, std::vector<Guess>, std::greater<>> open;
    reached[start.ID].way = 0;
    open.emplace(0.f, start.ID);
    while (!open.empty()) {
        const WaypointData& point = Map[open.top().second];
        open.pop();
        if (point.ID == end.ID) {
            return true;
        }
        // A point is queued again whenever a shorter way to it turns up, so older entries may
        // still come out after it is done.
        if (std::exchange(reached[point.ID].isDone, true)) {
            continue;
        }
        for (int id : point.neighbors_id) {
            const WaypointData& next = Map[id];
            float way = reached[point.ID].way + Distance(next._position, point._position);
            bool isShorter = reached[id].way < 0 || way < reached[id].way;
            if (!next.disabled && !reached[id].isDone && isShorter) {
                reached[id].way = way;
                reached[id].from = point.ID;
                open.emplace(way + Distance(end._position, next._position), id);
            }
        }
    }
    return false;
}

// Nobody turns back to the first point when the second one is near already.
void WaypointPathfinder::Trim(std::vector<Waypoint>& path, Vec3 from, Vec3 to) const {
    if (SearchMethod == WaypointMethod::ExactPosition) {
        // The exact place has no node. With points at 0 and 10 on a line and the goal at 7, the
        // goal is nearer to 0 than the point at 10 is, so that one is dropped and nobody
        // overshoots.
        path.push_back({to});
        std::size_t last = path.size() - 1;
        if (path.size() > 2 && Distance(to, path[last - 2].position) <
                                   Distance(path[last - 1].position, path[last - 2].position)) {
            path.erase(path.end() - 2);
        }
    }
    // Standing at 4 between points at 0 and 10, the walker has 6 to go instead of 10, so the point
    // at 0 is dropped. A path of one point is left alone, so it never becomes empty.
    if (path.size() > 1 &&
        Distance(path[1].position, from) < Distance(path[1].position, path[0].position)) {
        path.erase(path.begin());
    }
}

void WaypointPathfinder::UnlockPoint(Vec3 position) {
    // The closest point is meant, so the position needn't be exact, but one nearer to another
    // point unlocks that one.
    if (WaypointData* point = FindClosestNode(position)) {
        point->locked = false;
    }
}

WaypointData& WaypointPathfinder::GetNamedPoint(const std::string& name) {
    auto id = NamedNodes.find(name);
    if (id == NamedNodes.end()) {
        throw std::out_of_range(engine::Format("Not found point {0}", name));
    }
    return Map[id->second];
}

std::string WaypointPathfinder::PointNames() const {
    std::string names;
    for (auto& [name, id] : NamedNodes) {
        names += (names.empty() ? "" : ", ") + name;
    }
    return names;
}

}  // namespace park
