#include "ui/anim/TweenMoveCurveSet.h"

namespace ui {

using engine::Vec3;

FIELDS(TweenMoveCurveSet, curve)

std::vector<Vec3> TweenMoveCurveSet::BuildPathByAnimationCurves(Vec3 start, Vec3 end) const {
    if (curve.keys.size() < 2) {
        return {start, end};
    }
    Vec3 way = end - start;
    // The depth follows the height, but only where both grow or both shrink.
    float depthByHeight = way.y * way.z > 0 ? way.z / way.y : 0;
    std::vector<Vec3> points;
    for (const engine::CurveKey& key : curve.keys) {
        Vec3 along(way.x * key.time - way.y * key.value, way.y * key.time + way.x * key.value);
        along.z = along.y * depthByHeight;
        points.push_back(start + along);
    }
    return points;
}

}  // namespace ui
