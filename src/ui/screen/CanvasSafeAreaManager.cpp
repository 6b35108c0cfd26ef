/*
 * Takes the larger of the two side margins for both sides, so that the interface stays centred,
 * and turns it into anchors.
 */
#include "ui/screen/CanvasSafeAreaManager.h"

#include <algorithm>

#include "engine/draw/Display.h"
#include "engine/scene/RectTransform.h"
#include "engine/scene/SceneObject.h"

namespace ui {

FIELDS(CanvasSafeAreaManager, safeAreaRoot, leftSafeAreaMask, rightSafeAreaMask, useOutSafeRect,
       applySafeArea)

void CanvasSafeAreaManager::WhenStarted() {
    float width = engine::Display::Size().x;
    safeRect = engine::Display::SafeArea();
    // With a width of 2000 and a safe area from 100 to 1960, the margins are 100 and 40: x becomes
    // 100 and the width 1800.
    safeRect.x = std::max(safeRect.x, width - safeRect.width - safeRect.x);
    safeRect.width = width - 2 * safeRect.x;
    if (safeRect.width != width && applySafeArea) {
        ApplySafeArea(width);
    }
}

void CanvasSafeAreaManager::ApplySafeArea(float screenWidth) {
    // Anchors are fractions of the width: here 0.05 and 0.95.
    float left = safeRect.x / screenWidth;
    float right = safeRect.Max().x / screenWidth;
    safeAreaRoot->Rect()->SetAnchors({left, 0}, {right, 1});
    if (useOutSafeRect) {
        leftSafeAreaMask->Rect()->SetAnchors({0, 0}, {left, 1});
        rightSafeAreaMask->Rect()->SetAnchors({right, 0}, {1, 1});
        leftSafeAreaMask->SetActive(true);
        rightSafeAreaMask->SetActive(true);
    }
}

}  // namespace ui
