#include "sdk/requests/Promise.h"

namespace sdk {

void IPromise::Done(std::function<void()> handler) const {
    if (State() == PromiseState::Resolved) {
        handler();
    } else if (State() == PromiseState::Pending) {
        core->whenResolved.push_back(std::move(handler));
    }
}

void IPromise::Rejected(std::function<void()> handler) const {
    if (State() == PromiseState::Rejected) {
        handler();
    } else if (State() == PromiseState::Pending) {
        core->whenRejected.push_back(std::move(handler));
    }
}

bool IPromise::End(PromiseState state) const {
    if (State() != PromiseState::Pending) {
        return false;
    }
    core->state = state;
    return true;
}

void IPromise::CallAll(std::vector<std::function<void()>> handlers) {
    for (const auto& handler : handlers) {
        handler();
    }
}

void Promise<void>::Resolve() const {
    const auto held = core;  // a handler may drop the last promise
    if (End(PromiseState::Resolved)) {
        held->whenRejected.clear();
        CallAll(std::exchange(held->whenResolved, {}));
    }
}

void Promise<void>::Reject() const {
    const auto held = core;
    if (End(PromiseState::Rejected)) {
        held->whenResolved.clear();
        CallAll(std::exchange(held->whenRejected, {}));
    }
}

Promise<> WhenAllPromise(const std::vector<IPromise>& promises) {
    Promise<> all;
    if (promises.empty()) {
        all.Resolve();
    }
    const auto missing = std::make_shared<std::size_t>(promises.size());
    for (const IPromise& promise : promises) {
        promise.Done([all, missing] {
            if (--*missing == 0) {
                all.Resolve();
            }
        });
        promise.Rejected([all] { all.Reject(); });
    }
    return all;
}

}  // namespace sdk
