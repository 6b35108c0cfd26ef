/*
 * Counts what keeps others waiting and tells BoardChanges whenever the count changes. Take raises
 * the count and hands out a BusyHold, whose release lowers it again. Reset moves on to a new board
 * number, by which holds from before know that they no longer count.
 */
#include "match3/board/BusyCounter.h"

#include "engine/base/FindIn.h"
#include "engine/base/Format.h"
#include "match3/board/BoardChanges.h"

namespace match3 {

BusyHold BusyCounter::Take(const char* who) {
    Raise(who);
    return BusyHold(*this, who);
}

void BusyCounter::Reset() {
    count = 0;
    ++boards;
    holders.clear();
    BoardChanges::Note();
}

void BusyCounter::Raise(const char* who) {
    ++count;
    BoardChanges::NotePause();
    if (auto* holder = engine::FindIn(holders, who, &std::pair<const char*, int>::first)) {
        ++holder->second;
    } else {
        holders.push_back({who, 1});
    }
}

void BusyCounter::Lower(const char* who) {
    --count;
    count == 0 ? BoardChanges::Note() : BoardChanges::NotePause();
    // The entry is there, as Raise made it and only Reset drops entries; at zero it stays, and
    // Describe skips it.
    --engine::FindIn(holders, who, &std::pair<const char*, int>::first)->second;
}

std::string BusyCounter::Describe() const {
    std::string text;
    for (auto& [who, times] : holders) {
        if (times > 0) {
            // Each part brings its own space in front, " bomb 2" and then ", rainbow 1", so the
            // last format needs none after the colon.
            text += engine::Format("{0} {1} {2}", text.empty() ? "" : ",", who, times);
        }
    }
    return text.empty() ? "" : engine::Format("{0} {1}:{2}", name, count, text);
}

BusyHold& BusyHold::operator=(BusyHold&& other) noexcept {
    if (this != &other) {
        Release();
        counter = std::exchange(other.counter, nullptr);
        who = other.who;
        board = other.board;
    }
    return *this;
}

void BusyHold::Release() {
    // A hold from before a Reset carries an older number; lowering the count for it would take
    // away from the new board.
    if (counter && counter->boards == board) {
        counter->Lower(who);
    }
    counter = nullptr;
}

}  // namespace match3
