#pragma once

#include <string>

#include "engine/canvas/Canvas.h"

namespace ui {

// How a canvas below another is sorted, as a record that settings can hold.
struct CanvasData {
    REFLECTED()
    bool overrideSorting = false;
    std::string sortingLayer = "Default";
    int sortingOrder = 0;
};

struct CanvasExtension {
    static void Init(engine::Canvas& canvas, const CanvasData& data) {
        canvas.ownSorting = data.overrideSorting;
        canvas.sortingLayer = data.sortingLayer;
        canvas.order = data.sortingOrder;
    }
};

}  // namespace ui
