#pragma once

#include <vector>

#include "core/util/IEventHandler.h"
#include "engine/base/Ref.h"

namespace core {

// Carries news between parts of the game that don't know each other:
//
//     class ShopButton : public engine::Component, public IPaymentHandler { ...
//     EventManager::AddHandler(this);
//
//     EventManager::Notify<IPaymentHandler>([&](auto& handler) { handler.SendTransaction(product);
//     });
//
// Handlers come and go as they like, also while they are called. One that is destroyed needn't say
// goodbye.
class EventManager {
public:
    // Adding one twice has no effect, removing one who isn't there neither.
    static void AddHandler(IEventHandler* handler);
    static void RemoveHandler(IEventHandler* handler);

    template <class Handlers>
    static void AddHandlers(const Handlers& handlers) {
        for (auto& handler : handlers) {
            AddHandler(handler);
        }
    }
    template <class Handlers>
    static void RemoveHandlers(const Handlers& handlers) {
        for (auto& handler : handlers) {
            RemoveHandler(handler);
        }
    }

    // Calls every handler that is a T, in the order in which they were added; those who join
    // meanwhile too. An exception ends the round.
    template <class T, class Action>
    static void Notify(Action action) {
        Round round;
        for (std::size_t i = 0; i < m_HandleList.size(); ++i) {
            const Entry& entry = m_HandleList[i];
            if (T* handler = entry.removed ? nullptr : dynamic_cast<T*>(entry.handler.Get())) {
                action(*handler);
            }
        }
    }

private:
    struct Entry {
        engine::Ref<IEventHandler> handler;
        bool removed = false;
    };

    // While one lasts, entries stay where they are.
    struct Round {
        Round() { ++rounds; }
        ~Round() {
            --rounds;
            Sweep();
        }
    };

    static void Sweep();

    static inline std::vector<Entry> m_HandleList;
    static inline int rounds = 0;
};

}  // namespace core
