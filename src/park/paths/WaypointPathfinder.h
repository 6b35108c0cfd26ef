#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/data/DataAsset.h"
#include "park/paths/Waypoint.h"

namespace park {

// A point of the paths.
struct WaypointData {
    REFLECTED()

    // What somebody does who comes there: a pose for some seconds, one that ends by itself, or a
    // leap to the point.
    enum class AnimationType { Bool, Trigger, Teleport };

    std::string nodeName;  // empty: nobody asks for it
    std::string inAnimation;
    AnimationType animationPlayType = AnimationType::Bool;
    float playTime = 0;
    engine::Vec3 _position;
    std::vector<int> neighbors_id;  // where one may go from here
    bool disabledAtStart = false;

    bool disabled = false;  // nobody may enter it
    bool locked = false;    // somebody is on the way to it and will stay
    int ID = 0;
    bool isSeat = false;  // where people sit closer together than they would stand

    bool HasAnimation() const { return !inAnimation.empty(); }
};

// A net of paths, and the way through it. Nobody ends where somebody else already stands, unless
// they are told to.
class WaypointPathfinder : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    enum class WaypointMethod { ExactPosition, ClosestWaypoint };

    std::vector<WaypointData> Map;
    WaypointMethod SearchMethod = WaypointMethod::ClosestWaypoint;

    void Init();
    void WhenRead() override { Init(); }

    enum class Locked { Honoured, Ignored };
    // False, with an empty path, when there is no way.
    bool TryFindPath(engine::Vec3 from, engine::Vec3 to, std::vector<Waypoint>& path,
                     Locked locked = Locked::Honoured);

    void UnlockPoint(engine::Vec3 position);
    // Throws when there is none of that name.
    WaypointData& GetNamedPoint(const std::string& name);
    engine::Vec3 GetNamedPointPosition(const std::string& name) {
        return GetNamedPoint(name)._position;
    }
    bool HasPoint(const std::string& name) const { return NamedNodes.contains(name); }
    std::string PointNames() const;

private:
    // How far it is to a point, and from which one it is reached.
    struct Reached {
        float way = -1;  // not reached yet
        int from = -1;
        bool isDone = false;
    };

    WaypointData* FindClosestNode(engine::Vec3 position);
    bool Search(const WaypointData& start, const WaypointData& end, std::vector<Reached>& reached);
    void Trim(std::vector<Waypoint>& path, engine::Vec3 from, engine::Vec3 to) const;

    std::map<std::string, int> NamedNodes;
};

}  // namespace park
