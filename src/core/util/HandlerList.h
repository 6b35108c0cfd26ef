#pragma once

#include <algorithm>
#include <stdexcept>
#include <vector>

#include "engine/base/Ref.h"

namespace core {

// Handlers of many kinds, each called by the interfaces that it has. They come and go as they like,
// also while they are called. One that is destroyed needn't say goodbye.
template <class Handler>
class HandlerList {
public:
    // Adding one twice has no effect, removing one who isn't there neither.
    void Add(Handler* handler) {
        engine::Ref<Handler> held = handler;
        if (!held) {
            throw std::invalid_argument("a handler must be alive and Referable");
        }
        for (Entry& entry : entries) {
            if (entry.handler == held) {
                // It left during this round: in its old place it isn't called again.
                entry.removed = false;
                return;
            }
        }
        entries.push_back({held});
    }
    void Remove(Handler* handler) {
        for (Entry& entry : entries) {
            if (entry.handler == handler) {
                entry.removed = true;
            }
        }
        Sweep();
    }

    // Calls every handler that is a T, in the order in which they were added; those who join
    // meanwhile too. An exception ends the round.
    template <class T, class Action>
    void Call(Action action) {
        Round round(*this);
        for (std::size_t i = 0; i < entries.size(); ++i) {
            const Entry& entry = entries[i];
            if (T* handler = entry.removed ? nullptr : dynamic_cast<T*>(entry.handler.Get())) {
                action(*handler);
            }
        }
    }

private:
    struct Entry {
        engine::Ref<Handler> handler;
        bool removed = false;
    };

    // While one lasts, entries stay where they are.
    struct Round {
        explicit Round(HandlerList& list) : list(list) { ++list.rounds; }
        ~Round() {
            --list.rounds;
            list.Sweep();
        }
        HandlerList& list;
    };

    void Sweep() {
        if (rounds == 0) {
            std::erase_if(entries,
                          [](const Entry& entry) { return entry.removed || !entry.handler; });
        }
    }

    std::vector<Entry> entries;
    int rounds = 0;
};

}  // namespace core
