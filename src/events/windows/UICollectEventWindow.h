#pragma once

#include "events/windows/UICollectEventWindowBase.h"
#include "events/windows/UIGift.h"

namespace events {

// The window of an event for which the player collects something. What it says stands in the sheet
// Events, as WhatApples.Line, .Win when there is more than last time, and .End with the last gift;
// {0} in it is what the next gift still needs.
// Each UIProgress in it shows the way to the last gift.
class UICollectEventWindow : public UICollectEventWindowBase {
    REFLECTED(UICollectEventWindowBase)

    std::vector<UIGift> goals;  // in the order of the event's gifts
    engine::Ref<engine::Label> descriptionText;
    engine::Event<> onEventNotActive;  // all gifts were given, or there is no such event
    bool trackSpecialEventOpen = true;

    void ShowTooltip(int index) override;

    void OpenWindow() override;

private:
    void Say() const;
    int ToNextGift() const;
    void UpdateProgress() const;
};

}  // namespace events
