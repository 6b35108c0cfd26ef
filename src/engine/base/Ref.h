#pragma once

#include <concepts>
#include <cstddef>
#include <stdexcept>
#include <utility>

namespace engine {

// Something that others point at and that may go away under them. Main thread only.
class Referable {
public:
    Referable() = default;
    Referable(const Referable&) {}  // a copy is somebody else
    Referable& operator=(const Referable&) { return *this; }
    virtual ~Referable() { Vanish(); }

    bool Gone() const { return gone; }

protected:
    // From now on every Ref to this reads as null, though the memory may live on for a while.
    void Vanish() {
        gone = true;
        if (!mark) {
            return;
        }
        mark->alive = false;
        if (mark->holders == 0) {
            delete mark;
        }
        mark = nullptr;  // the last holder deletes it
    }

private:
    template <class>
    friend class Ref;

    struct Mark {
        bool alive = true;
        int holders = 0;
    };

    Mark* Hold() const {
        if (!mark) {
            mark = new Mark;
        }
        ++mark->holders;
        return mark;
    }

    mutable Mark* mark = nullptr;
    bool gone = false;
};

class GoneError : public std::logic_error {
public:
    GoneError() : std::logic_error("used something that is gone") {}
};

// Points at something without owning it, and reads as null as soon as that is destroyed.
// Going on through a null Ref throws: the call that did it ends, the game doesn't.
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* to) { Point(to); }
    Ref(const Ref& other) { Point(other.Get()); }
    Ref(Ref&& other) noexcept : target(other.target), mark(other.mark) {
        other.target = nullptr;
        other.mark = nullptr;
    }
    template <class U>
        requires std::convertible_to<U*, T*>
    Ref(const Ref<U>& other) {
        Point(other.Get());
    }
    ~Ref() { Release(); }

    Ref& operator=(const Ref& other) { return *this = other.Get(); }
    Ref& operator=(Ref&& other) noexcept {
        std::swap(target, other.target);
        std::swap(mark, other.mark);
        return *this;
    }
    Ref& operator=(T* to) {
        if (to != target || (mark && !mark->alive)) {
            Release();
            Point(to);
        }
        return *this;
    }

    T* Get() const { return mark && mark->alive ? target : nullptr; }
    operator T*() const { return Get(); }
    T* operator->() const { return &**this; }
    T& operator*() const {
        T* alive = Get();
        if (!alive) {
            throw GoneError();
        }
        return *alive;
    }

    // True only when it once pointed at something that has gone since.
    bool Lost() const { return mark && !mark->alive; }

private:
    void Point(T* to) {
        if (!to) {
            return;
        }
        const Referable* whole;
        if constexpr (std::derived_from<T, Referable>) {
            whole = to;
        } else {
            whole = dynamic_cast<const Referable*>(to);  // an interface that a component has
        }
        if (!whole || whole->Gone()) {
            return;
        }
        target = to;
        mark = whole->Hold();
    }

    void Release() {
        if (mark && --mark->holders == 0 && !mark->alive) {
            delete mark;
        }
        mark = nullptr;
        target = nullptr;
    }

    T* target = nullptr;
    Referable::Mark* mark = nullptr;
};

}  // namespace engine
