#include "engine/canvas/Image.h"

#include <algorithm>

#include "engine/canvas/PartThatCovers.h"
#include "engine/scene/SceneObject.h"

namespace engine {

FIELDS(Image, picture, keepShape, covers, tiled, flipX, flipY, filled, fillMethod, fillFrom,
       clockwise)
METHODS(Image, TakeOwnSize)

namespace {

// Where a stretch of a picture goes, along one direction. `start` and `end` are parts of the
// picture.
struct Span {
    float from;
    float to;
    float start;
    float end;
};

// One direction of a picture: its length, and how much of it the corners take at both ends.
struct PictureSide {
    float length;
    float low;
    float high;

    float Corners() const { return low + high; }

    // Corners shrink where they have no room. Where hardly anything lies between them, the picture
    // shrinks as a whole, or its shading would get a step.
    float ScaleFor(float room) const {
        bool isSeam = Corners() > length * 0.8f;
        return std::min(room / (isSeam ? length : Corners()), 1.f);
    }
};

float CornerScale(Vec2 room, const PictureSide& across, const PictureSide& upright) {
    if (across.Corners() > 0 && upright.Corners() > 0) {
        return std::min(across.ScaleFor(room.x), upright.ScaleFor(room.y));
    }
    // Stretched as a whole in one direction, round ends stay round.
    return across.Corners() > 0 ? std::min(room.y / upright.length, room.x / across.Corners())
                                : std::min(room.x / across.length, room.y / upright.Corners());
}

// The corners keep their size, the middle is stretched or repeated.
void LayOut(std::vector<Span>& spans, float from, float to, const PictureSide& side, float scale,
            bool tiled, bool flip) {
    float lowEnd = side.low / side.length;
    float highStart = 1 - side.high / side.length;
    float start = from + side.low * scale;
    float end = to - side.high * scale;
    float step = (side.length - side.low - side.high) * scale;
    spans.clear();
    if (side.low > 0) {
        spans.push_back({from, start, 0, lowEnd});
    }
    if (tiled && step > 0) {
        for (float at = start; at < end; at += step) {
            float shown = std::min((end - at) / step, 1.f);
            spans.push_back({at, at + step * shown, lowEnd, Mix(lowEnd, highStart, shown)});
        }
    } else if (end > start) {
        spans.push_back({start, end, lowEnd, highStart});
    }
    if (side.high > 0) {
        spans.push_back({end, to, highStart, 1});
    }
    if (flip) {
        for (Span& span : spans) {
            span = {from + to - span.to, from + to - span.from, span.end, span.start};
        }
    }
}

Rect FitInside(Rect area, Vec2 size, Vec2 pivot) {
    float scale = std::min(area.width / size.x, area.height / size.y);
    Vec2 free = area.Size() - size * scale;
    Vec2 corner = area.Min() + free * pivot;
    return {corner.x, corner.y, size.x * scale, size.y * scale};
}

}  // namespace

void Image::AddQuads(std::vector<Quad>& quads) const {
    Rect area = Area();
    const Picture* found = Shown();
    if (!found) {
        return;
    }
    if (keepShape) {
        area = FitInside(area, found->size, Object().Rect()->Pivot());
    }
    if (covers) {
        Rect part = PartThatCovers(area.Size(), found->size, Object().Rect()->Pivot());
        quads.push_back(
            {.image = found->image, .corners = area.Corners(), .texture = part.Corners()});
        return;
    }
    const Borders& borders = found->borders;
    PictureSide width{found->size.x, borders.left, borders.right};
    PictureSide height{found->size.y, borders.bottom, borders.top};
    float scale = borders == Borders() ? 1 : CornerScale(area.Size(), width, height);
    static std::vector<Span> across;  // both kept for their memory
    static std::vector<Span> upright;
    LayOut(across, area.x, area.Max().x, width, scale, tiled, flipX);
    LayOut(upright, area.y, area.Max().y, height, scale, tiled, flipY);
    for (const Span& y : upright) {
        for (const Span& x : across) {
            quads.push_back(
                {.image = found->image,
                 .corners = Rect{x.from, y.from, x.to - x.from, y.to - y.from}.Corners(),
                 .texture = {
                     {{x.start, y.start}, {x.end, y.start}, {x.end, y.end}, {x.start, y.end}}}});
        }
    }
    CutToFill(quads, area, filled, fillMethod, fillFrom, clockwise);
}

void Image::TakeOwnSize() {
    const Picture* found = Shown();
    if (found && Object().Rect()) {
        Object().Rect()->SetSize(found->size);
    }
}

}  // namespace engine
