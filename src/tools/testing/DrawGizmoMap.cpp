#include <algorithm>

#include "core/util/Settings.h"
#include "engine/base/Log.h"
#include "engine/draw/Renderer.h"
#include "settings/GameSettings.h"

namespace tools {

using engine::Colour;
using engine::Vec2;

// Lines in the world by which things of a park are laid out: along its paths, level and upright.
// They are seen in the workshop alone.
class DrawGizmoMap : public engine::Renderer {
    REFLECTED(engine::Renderer)

    int halfLongDiagonal = 800;
    Colour OrtograthicGizmoColor{0, 0, 0, 0.4f};
    Colour HorizontalGizmoColor{0, 0, 0, 0.4f};
    Colour VerticalGizmoColor{0, 0, 0, 0.4f};
    Colour LinesGridGizmoColor{0, 0, 0, 1};
    bool drawOrthographicGrid = false;
    bool drawHorizontalGrid = false;
    bool drawVerticalGrid = false;

    // A grid of its own: y = k x + Position, and the same below.
    bool drawLinesGrid = true;
    float k = 0.5f;
    float Position = -392.625f;
    float size = 1000;
    float step = 1;

    float ZCoord = -750;  // of all lines

    void Paint(const engine::Brush& brush) const override {
        if (core::Settings::Get<settings::GameSettings>().IsTest()) {
            PaintMap(brush);
            if (drawLinesGrid) {
                DrawLinesGrid(brush);
            }
        }
    }

private:
    // One pixel wide, however near the camera is.
    void Line(const engine::Brush& brush, Vec2 from, Vec2 to, Colour colour) const {
        const Vec2 start = brush.worldToScreen.Point({from.x, from.y, ZCoord}).Flat();
        const Vec2 end = brush.worldToScreen.Point({to.x, to.y, ZCoord}).Flat();
        const Vec2 along = (end - start) * (0.5f / std::max((end - start).Length(), 1.f));
        const Vec2 aside{-along.y, along.x};
        brush.list.Add({.corners = {start - aside, end - aside, end + aside, start + aside},
                        .colours = colour});
    }

    // ... and mirrored at the ground.
    void Pair(const engine::Brush& brush, Vec2 from, Vec2 to, Colour colour) const {
        Line(brush, from, to, colour);
        Line(brush, {from.x, -from.y}, {to.x, -to.y}, colour);
    }

    void PaintMap(const engine::Brush& brush) const {
        constexpr float Distance = 0.25f;
        const auto half = static_cast<float>(halfLongDiagonal);
        for (float x = -half; x < 0; x += Distance) {
            const float y1 = -0.5f * x - 0.5f * half;
            const float y2 = 0.5f * half - 0.5f * (x + half);
            const float next = x + Distance;
            if (drawOrthographicGrid) {
                Pair(brush, {next, y1}, {next + half, y2}, OrtograthicGizmoColor);
            }
            if (drawHorizontalGrid) {
                Pair(brush, {next, y1}, {next + 2 * half, y1}, HorizontalGizmoColor);
            }
            if (drawVerticalGrid) {
                Line(brush, {next, y1}, {next, -y1}, VerticalGizmoColor);
                Line(brush, {next + half, y2}, {next + half, -y2}, VerticalGizmoColor);
            }
        }
    }

    void DrawLinesGrid(const engine::Brush& brush) const {
        if (step <= 0) {
            engine::Log::Error("Set step > 0");
            return;
        }
        float height = Position;
        for (float x = -size; x < 0; x += step, height += step) {
            Pair(brush, {x, height + k * x}, {x + size, height + k * (x + size)},
                 LinesGridGizmoColor);
        }
    }
};

FIELDS(DrawGizmoMap, halfLongDiagonal, OrtograthicGizmoColor, HorizontalGizmoColor,
       VerticalGizmoColor, LinesGridGizmoColor, drawOrthographicGrid, drawHorizontalGrid,
       drawVerticalGrid, drawLinesGrid, k, Position, size, step, ZCoord)

}  // namespace tools
