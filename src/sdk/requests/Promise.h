#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <utility>
#include <vector>

namespace sdk {

enum class PromiseState { Pending, Resolved, Rejected };

// Something that ends later, once, in one of two ways. Copies are one and the same promise, so it
// is handed around by value; a routine can wait for it with co_await.
//
// Whoever listens is called inside the call that ends it, or at once when it is over already. What
// failed and why isn't a rejection but a value that says so: see ServerResponse.
class IPromise {
public:
    void Done(std::function<void()> handler) const;
    void Rejected(std::function<void()> handler) const;

    PromiseState State() const { return core->state; }
    bool IsPlaying() const { return State() == PromiseState::Pending; }

protected:
    struct Core {
        PromiseState state = PromiseState::Pending;
        std::vector<std::function<void()>> whenResolved;
        std::vector<std::function<void()>> whenRejected;
    };

    explicit IPromise(std::shared_ptr<Core> core) : core(std::move(core)) {}

    // Only the first end counts.
    bool End(PromiseState state) const;
    static void CallAll(std::vector<std::function<void()>> handlers);

    std::shared_ptr<Core> core;
};

// Promise<T> brings a value, Promise<> none.
template <class T = void>
class Promise : public IPromise {
public:
    Promise() : IPromise(std::make_shared<Values>()) {}

    using IPromise::Done;
    void Done(std::function<void(const T&)> handler) const {
        const auto held = Held();
        if (held->state == PromiseState::Resolved) {
            handler(*held->result);
        } else if (held->state == PromiseState::Pending) {
            held->whenValue.push_back(std::move(handler));
        }
    }

    // Those who want the value hear of it first.
    void Resolve(T value) const {
        const auto held = Held();  // a handler may drop the last promise
        if (!End(PromiseState::Resolved)) {
            return;
        }
        held->result = std::move(value);
        const auto whenValue = std::exchange(held->whenValue, {});
        auto whenResolved = std::exchange(held->whenResolved, {});
        held->whenRejected.clear();
        for (const auto& handler : whenValue) {
            handler(*held->result);
        }
        CallAll(std::move(whenResolved));
    }

    void Reject() const {
        const auto held = Held();
        if (End(PromiseState::Rejected)) {
            held->whenValue.clear();
            held->whenResolved.clear();
            CallAll(std::exchange(held->whenRejected, {}));
        }
    }

    // Only when it is resolved.
    const T& Result() const { return *Held()->result; }

private:
    struct Values : Core {
        std::vector<std::function<void(const T&)>> whenValue;
        std::optional<T> result;
    };

    std::shared_ptr<Values> Held() const { return std::static_pointer_cast<Values>(core); }
};

template <>
class Promise<void> : public IPromise {
public:
    Promise() : IPromise(std::make_shared<Core>()) {}

    void Resolve() const;
    void Reject() const;
};

// Resolved when all of them are, rejected as soon as one is.
Promise<> WhenAllPromise(const std::vector<IPromise>& promises);

}  // namespace sdk
