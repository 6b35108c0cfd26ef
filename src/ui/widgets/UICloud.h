#pragma once

#include "ui/widgets/UIMapAttachedElement.h"

namespace ui {

// A sign over something in the park, which a tap on it sets going.
class UICloud : public UIMapAttachedElement {
    REFLECTED(UIMapAttachedElement)

    virtual void ShowCloud() { Object().SetActive(true); }
    virtual void HideCloud() { Object().SetActive(false); }
    virtual void UpdateCloud() {}
    virtual void Action() {}
};

}  // namespace ui
