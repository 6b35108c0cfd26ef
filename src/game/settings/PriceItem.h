#pragma once

#include "game/settings/Price.h"
#include "story/graph/Node.h"

namespace game {

// One thing of which something is paid: by itself it costs nothing.
class PriceItem : public story::Node {
    REFLECTED(story::Node)

    virtual game::Price Price() const { return {}; }
    virtual int Balance() const { return 0; }  // what the player has of it
    virtual std::string Icon() const { return ""; }

    virtual bool CanSubstract() const { return true; }
    virtual void Substract() {}
};

}  // namespace game
