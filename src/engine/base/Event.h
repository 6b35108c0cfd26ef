#pragma once

#include <algorithm>
#include <array>
#include <cstddef>
#include <cstring>
#include <functional>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/base/Fault.h"
#include "engine/base/Ref.h"
#include "engine/base/Value.h"

namespace engine {

// Something that others listen to. Listeners may add, remove or destroy anybody while it is raised:
// one added then is called from the next time on, one removed no more. A listener that belongs to
// something destroyed is never called again. Calls that data has wired come before all others.
// What one of them throws is said in the log; the others are called all the same.
template <class... Args>
class Event {
public:
    Event() = default;
    Event(const Event&) {}  // a copy starts without listeners
    Event& operator=(const Event&) { return *this; }

    template <class Owner, class Base>
    void Add(Owner* owner, void (Base::*method)(Args...)) {
        Insert(owner, Identify(method),
               [owner, method](Args... args) { (owner->*method)(args...); });
    }

    // For what a method can't say. The owner's death ends it; removed together with all of its
    // owner.
    void Add(Referable* owner, std::function<void(Args...)> call) {
        Insert(owner, {}, std::move(call));
    }

    // For listeners that last as long as the program.
    void AddLasting(std::function<void(Args...)> call) { Insert(nullptr, {}, std::move(call)); }

    // Removing one who doesn't listen is harmless.
    template <class Owner, class Base>
    void Remove(Owner* owner, void (Base::*method)(Args...)) {
        Forget([&, id = Identify(method)](const Listener& listener) {
            return listener.owner.Get() == owner && listener.method == id;
        });
    }
    void RemoveAll(Referable* owner) {
        Forget([&](const Listener& listener) { return listener.owner.Get() == owner; });
    }
    void Clear() {
        Forget([](const Listener&) { return true; });
    }

    void operator()(Args... args) {
        for (std::size_t i = 0; i < wired.size(); ++i) {
            WiredCall call = wired[i];
            try {
                call(FirstValue(args...));
            } catch (...) {
                ReportFault("A call that data has wired");
            }
        }
        CallListeners(Leaving::No, args...);
    }

    // For the last time: each listener leaves before it is called.
    void RaiseLast(Args... args) { CallListeners(Leaving::Yes, args...); }

    bool Empty() const {
        return wired.empty() &&
               std::ranges::none_of(listeners, [](const auto& one) { return one.Listens(); });
    }

    std::vector<WiredCall> wired;

private:
    // A method as plain bytes, to find it again.
    using MethodId = std::array<std::byte, 2 * sizeof(void*)>;

    struct Listener {
        bool owned = false;
        bool removed = false;
        Ref<Referable> owner;
        MethodId method{};
        std::function<void(Args...)> call;

        bool Listens() const { return !removed && (!owned || owner.Get()); }
    };

    enum class Leaving { No, Yes };

    void CallListeners(Leaving leaving, Args... args) {
        ++raising;
        struct Finish {
            Event& event;
            ~Finish() { event.Tidy(); }
        } finish{*this};
        for (std::size_t i = 0, count = listeners.size(); i < count; ++i) {
            if (listeners[i].Listens()) {
                auto call = listeners[i].call;  // it may remove itself
                listeners[i].removed = leaving == Leaving::Yes;
                try {
                    call(args...);
                } catch (...) {
                    ReportFaultOfListener(listeners[i].owner);
                }
            }
        }
    }

    static Value FirstValue() { return {}; }
    template <class First, class... Others>
    static Value FirstValue(const First& first, const Others&...) {
        return ToValue(first);
    }

    template <class Method>
    static MethodId Identify(Method method) {
        static_assert(sizeof(method) <= sizeof(MethodId));
        MethodId id{};
        std::memcpy(id.data(), &method, sizeof(method));
        return id;
    }

    void Insert(Referable* owner, MethodId method, std::function<void(Args...)> call) {
        // Whoever was destroyed makes room first: the event may never be raised.
        if (listeners.size() == listeners.capacity() && !raising) {
            Sweep();
            listeners.reserve(listeners.size() * 2);
        }
        listeners.push_back({owner != nullptr, false, owner, method, std::move(call)});
    }

    template <class Which>
    void Forget(Which which) {
        for (Listener& listener : listeners) {
            listener.removed = listener.removed || which(listener);
        }
        if (!raising) {
            Sweep();
        }
    }

    void Tidy() {
        if (--raising == 0) {
            Sweep();
        }
    }

    void Sweep() {
        std::erase_if(listeners, [](const Listener& listener) { return !listener.Listens(); });
    }

    std::vector<Listener> listeners;
    int raising = 0;
};

}  // namespace engine
