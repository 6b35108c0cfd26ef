#pragma once

#include <set>
#include <string>
#include <utility>
#include <vector>

#include "match3/events/Handlers.h"

namespace tools {

// Where an action has broken pieces, before new ones came and broke too.
class BrokenPieces : public engine::Referable,
                     public match3::IJellyEventHandler,
                     public match3::IChipEventHandler {
public:
    BrokenPieces() { match3::EventManager::AddHandler(this); }

    void Clear();
    bool Any() const { return !cells.empty(); }
    // The top row first: x for a broken piece.
    std::vector<std::string> Rows() const;

    void OnChipDestroy(match3::Slot* slot) override;
    void OnCreated(match3::Chip& chip) override;
    void OnDestroyed(match3::Chip&) override {}

private:
    std::set<std::pair<int, int>> cells;
    bool over = false;
};

}  // namespace tools
