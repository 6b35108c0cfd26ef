#pragma once

#include <vector>

#include "match3/moves/Solution.h"

namespace match3 {

class Chip;
class Board;
class Slot;

// The board as matches see it: the id of each piece that may match now. Taken once, all questions
// are answered from it.
class MatchMap {
public:
    explicit MatchMap(const Board& field);

    // The best match of the piece there. A line wins over a square that is worth no more.
    Solution Analyse(int x, int y) const;

    // Whether any piece is part of a match. Much quicker than to ask for each.
    bool HasMatch() const;

    // What the pieces of two cells would match if they changed places, in the first and in the
    // second cell.
    struct Exchange {
        Solution first;
        Solution second;
    };
    Exchange AnalyseExchange(const Slot& one, const Slot& other);
    // Quick: false when that would make no match.
    bool MayMatch(const Slot& one, const Slot& other) const;

    // What lies in that cell now.
    void Update(const Slot& slot);

private:
    struct Entry {
        int id = NoId;
        int potencial = 0;
    };
    static constexpr int NoId = -1;
    static constexpr int Margin = 2;  // so that no square reaches over the edge

    const Entry& At(int x, int y) const { return entries[(x + Margin) * height + y + Margin]; }
    Entry& EntryOf(const Slot& slot);
    void Put(const Chip* chip, const Slot& slot);
    bool MayMatchIn(const Slot& slot, const Slot& from) const;
    int Run(int x, int y, int dx, int dy, int& worth) const;
    Solution FindLine(int x, int y) const;
    Solution FindSquare(int x, int y) const;

    int height = 0;  // with margins
    std::vector<Entry> entries;
};

}  // namespace match3
