#pragma once

#include <algorithm>
#include <concepts>
#include <cstdint>
#include <functional>
#include <memory>
#include <type_traits>
#include <vector>

#include "core/util/IEventHandler.h"
#include "engine/base/Ref.h"
#include "engine/scene/Routine.h"

namespace match3 {

using core::IEventHandler;

// Carries the news of a running level between pieces, layers, mechanics and goals that don't know
// each other. Who implements one or more of the interfaces in Handlers.h registers once:
//
//     EventManager::AddHandler(this);
//     EventManager::Notify(&IJellyEventHandler::OnChipDestroy, slot);
//
// Handlers are called in the order in which they registered. One that is destroyed is forgotten.
class EventManager {
public:
    // Throws when it is there already.
    template <class Handler>
    static void AddHandler(Handler* handler) {
        Add(AsReferable(handler));
    }
    // Harmless for one who isn't there.
    template <class Handler>
    static void RemoveHandler(Handler* handler) {
        Remove(AsReferable(handler));
    }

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

    // Calls all who are there at the beginning, also one who leaves meanwhile.
    template <class T, class... Takes>
    static void Notify(void (T::*operation)(Takes...), std::type_identity_t<Takes>... values) {
        Notify<T>([&](T& handler) { (handler.*operation)(values...); });
    }
    template <class T, class Action>
    static void Notify(Action action);
    template <class T, class Action>
    static void NotifyFirst(Action action);
    template <class T, class Action>
    static void NotifyLast(Action action);

    enum class Order { FirstToLast, LastToFirst };

    // Calls only the first one for whom the condition holds.
    template <class T, class Condition, class Action>
    static void NotifyResponsibilityQueue(Condition condition, Action action,
                                          Order order = Order::FirstToLast);

    // Runs a routine of each, one after the other. Who joins meanwhile has its turn too, who leaves
    // before it has none.
    template <class T>
    static engine::Routine GetSequence(std::function<engine::Routine(T&)> routine);

private:
    // Who has several of the interfaces is still one.
    template <class Handler>
    static engine::Referable* AsReferable(Handler* handler) {
        if constexpr (std::derived_from<Handler, engine::Referable>) {
            return handler;
        } else {
            return dynamic_cast<engine::Referable*>(handler);
        }
    }
    static void Add(engine::Referable* handler);
    static void Remove(engine::Referable* handler);

    struct Entry {
        engine::Ref<engine::Referable> handler;
        std::int64_t number = 0;   // in the order of registration
        std::int64_t removed = 0;  // the moment; 0: it is there
    };

    // All who implement one interface. Each handler is asked once whether it does.
    template <class T>
    struct Listeners {
        struct Listener {
            std::shared_ptr<Entry> entry;
            T* handler;
        };
        std::vector<Listener> all;
        std::int64_t asked = 0;  // up to this number
        int rounds = 0;          // that walk over them now

        void Update();
    };

    template <class T>
    static Listeners<T>& ListenersOf() {
        static Listeners<T> listeners;
        listeners.Update();
        return listeners;
    }

    static bool IsThere(const Entry& entry) { return entry.removed == 0 && entry.handler; }

    static inline std::vector<std::shared_ptr<Entry>> _handleList;
    static inline std::int64_t lastNumber = 0;
    static inline std::int64_t moment = 0;  // counts removals
};

template <class T>
void EventManager::Listeners<T>::Update() {
    if (rounds == 0) {
        std::erase_if(all, [](const Listener& one) { return !IsThere(*one.entry); });
    }
    if (asked == lastNumber) {
        return;
    }
    auto next = _handleList.end();
    while (next != _handleList.begin() && (*(next - 1))->number > asked) {
        --next;
    }
    for (; next != _handleList.end(); ++next) {
        if (T* handler = dynamic_cast<T*>((*next)->handler.Get())) {
            all.push_back({*next, handler});
        }
    }
    asked = lastNumber;
}

template <class T, class Action>
void EventManager::Notify(Action action) {
    Listeners<T>& listeners = ListenersOf<T>();
    if (listeners.all.empty()) {
        return;
    }
    struct Round {
        int& rounds;
        explicit Round(int& rounds) : rounds(rounds) { ++rounds; }
        ~Round() { --rounds; }
    } round(listeners.rounds);
    std::int64_t began = moment;
    for (std::size_t i = 0, count = listeners.all.size(); i < count; ++i) {
        auto [entry, handler] = listeners.all[i];
        bool wasThere = entry->removed == 0 || entry->removed > began;
        if (wasThere && entry->handler) {
            action(*handler);
        }
    }
}

template <class T, class Action>
void EventManager::NotifyFirst(Action action) {
    NotifyResponsibilityQueue<T>([](T&) { return true; }, action);
}

template <class T, class Action>
void EventManager::NotifyLast(Action action) {
    NotifyResponsibilityQueue<T>([](T&) { return true; }, action, Order::LastToFirst);
}

template <class T, class Condition, class Action>
void EventManager::NotifyResponsibilityQueue(Condition condition, Action action, Order order) {
    auto all = ListenersOf<T>().all;
    if (order == Order::LastToFirst) {
        std::reverse(all.begin(), all.end());
    }
    for (auto& [entry, handler] : all) {
        if (IsThere(*entry) && condition(*handler)) {
            action(*handler);
            return;
        }
    }
}

template <class T>
engine::Routine EventManager::GetSequence(std::function<engine::Routine(T&)> routine) {
    std::int64_t last = 0;
    while (true) {
        T* next = nullptr;
        for (auto& [entry, handler] : ListenersOf<T>().all) {
            if (entry->number > last && IsThere(*entry)) {
                next = handler;
                last = entry->number;
                break;
            }
        }
        if (!next) {
            co_return;
        }
        co_await routine(*next);
    }
}

}  // namespace match3
