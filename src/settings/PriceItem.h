#pragma once

#include "core/graph/Node.h"
#include "settings/Price.h"

namespace settings {

// One thing of which something is paid: by itself it costs nothing.
class PriceItem : public core::Node {
    REFLECTED(core::Node)

    virtual settings::Price Price() const { return {}; }
    virtual int Balance() const { return 0; }  // what the player has of it
    virtual std::string Icon() const { return ""; }

    virtual bool CanSubstract() const { return true; }
    virtual void Substract() {}
};

}  // namespace settings
