#pragma once

#include "core/graph/Node.h"
#include "match3/levels/conditions/LevelCondition.h"

namespace mainscreen {

// Something that the player is told when they come back from a level. Each kind has its own class
// in TooltipKinds.cpp, and its place in settings/Tooltips.asset.
class TooltipData : public core::Node {
    REFLECTED(core::Node)

    match3::ComparerType comparerType = match3::ComparerType::Equal;
    match3::LevelCondition levelInfo;

    virtual bool IsReady() const;                   // for the level that was just played
    virtual bool IsWanted() const { return true; }  // by this player, whatever he has played
    virtual void Show() {}
};

// Is never told, and holds a setting: beyond this level notifications are on, unless the player has
// chosen otherwise.
class TooltipPushEnable : public TooltipData {
    REFLECTED(TooltipData)
    bool IsReady() const override { return false; }
};

}  // namespace mainscreen
