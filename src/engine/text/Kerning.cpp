/*
 * Finds how much closer two glyphs stand, from the GPOS table of an OpenType font. The constructor
 * gathers the lookups that the kern features name and keeps the places of their pair tables;
 * Between then searches these in the raw bytes. Places are counted from the start of the table.
 * Reads beyond its end give 0, so an empty table simply has no kerning.
 */
#include "engine/text/Kerning.h"

#include <bit>
#include <set>

namespace engine {

namespace {

// The four letters of the tag as one number, in the byte order that Long reads.
constexpr std::size_t KernFeature = 'k' << 24 | 'e' << 16 | 'r' << 8 | 'n';
constexpr int PairLookup = 2;
constexpr int ExtensionLookup = 9;
constexpr int AdvanceBit = 4;  // of a value's format; each lower bit puts a number before it

}  // namespace

Kerning::Kerning(std::string gposTable) : table(std::move(gposTable)) {
    std::size_t features = Number(6);
    std::size_t lookupList = Number(8);
    // Several features may name the same lookup, which must count once. The set also puts the
    // lookups in the order of the list, in which they apply.
    std::set<int> numbers;
    for (int i = 0; i < Number(features); i++) {
        std::size_t entry = features + 2 + 6 * i;
        if (Long(entry) == KernFeature) {
            std::size_t feature = features + Number(entry + 4);
            for (int k = 0; k < Number(feature + 2); k++) {
                numbers.insert(Number(feature + 4 + 2 * k));
            }
        }
    }
    for (int number : numbers) {
        AddLookup(lookupList + Number(lookupList + 2 + 2 * number));
    }
}

void Kerning::AddLookup(std::size_t lookup) {
    std::vector<std::size_t>& pairTables = lookups.emplace_back();
    for (int i = 0; i < Number(lookup + 4); i++) {
        // Read anew for each table, because an extension replaces it with the kind of the table it
        // points to. Its offset of 32 bits counts from the extension itself.
        int kind = Number(lookup);
        std::size_t place = lookup + Number(lookup + 6 + 2 * i);
        if (kind == ExtensionLookup) {
            kind = Number(place + 2);
            place += Long(place + 4);
        }
        if (kind == PairLookup) {
            pairTables.push_back(place);
        }
    }
}

int Kerning::Between(int left, int right) const {
    int sum = 0;
    for (const std::vector<std::size_t>& pairTables : lookups) {
        for (std::size_t pairs : pairTables) {
            int closer = 0;
            // Within a lookup, the first table that knows the pair decides, even with a value of
            // 0. Different lookups add up.
            if (FindPair(pairs, left, right, closer)) {
                sum += closer;
                break;
            }
        }
    }
    return sum;
}

bool Kerning::FindPair(std::size_t pairs, int left, int right, int& closer) const {
    int row = PlaceInCoverage(pairs + Number(pairs + 2), left);
    if (row < 0) {
        return false;
    }
    int format = Number(pairs + 4);
    // A pair has one value for each glyph, and each bit set in a format stands for a number of 2
    // bytes. With formats 5 and 0, a pair takes 4 bytes, and the left advance comes after one
    // other number, at 2.
    std::size_t valueSize =
        2 * (std::popcount(unsigned(format)) + std::popcount(unsigned(Number(pairs + 6))));
    std::size_t advanceAt = 2 * std::popcount(unsigned(format & (AdvanceBit - 1)));
    auto read = [&](std::size_t value) {
        closer = format & AdvanceBit ? SignedNumber(value + advanceAt) : 0;
        return true;
    };

    if (Number(pairs) == 2) {  // by classes of letters
        int leftClass = ClassOf(pairs + Number(pairs + 8), left);
        int rightClass = ClassOf(pairs + Number(pairs + 10), right);
        int columns = Number(pairs + 14);
        // The values form a grid with a row for each left class: with 5 columns, classes 2 and 3
        // are at entry 2 * 5 + 3 = 13. A covered left glyph always finds a value here, as glyphs
        // in no class have class 0.
        return read(pairs + 16 + (leftClass * columns + rightClass) * valueSize);
    }
    std::size_t set = pairs + Number(pairs + 10 + 2 * row);
    for (int i = 0; i < Number(set); i++) {
        std::size_t pair = set + 2 + i * (2 + valueSize);
        if (Number(pair) == right) {
            return read(pair + 2);
        }
    }
    return false;
}

// -1 when the glyph isn't in it.
int Kerning::PlaceInCoverage(std::size_t coverage, int glyph) const {
    bool ranges = Number(coverage) == 2;
    for (int i = 0; i < Number(coverage + 2); i++) {
        std::size_t entry = coverage + 4 + (ranges ? 6 : 2) * i;
        int first = Number(entry);
        int last = ranges ? Number(entry + 2) : first;
        if (glyph >= first && glyph <= last) {
            // A range tells the place of its first glyph: if 10 to 19 start at place 5, glyph 12
            // is at 7.
            return ranges ? Number(entry + 4) + glyph - first : i;
        }
    }
    return -1;
}

int Kerning::ClassOf(std::size_t classes, int glyph) const {
    // Format 1 lists a class for each glyph from a first one on; the other one gives ranges that
    // share a class.
    if (Number(classes) == 1) {
        int place = glyph - Number(classes + 2);
        return place >= 0 && place < Number(classes + 4) ? Number(classes + 6 + 2 * place) : 0;
    }
    for (int i = 0; i < Number(classes + 2); i++) {
        std::size_t range = classes + 4 + 6 * i;
        if (glyph >= Number(range) && glyph <= Number(range + 2)) {
            return Number(range + 4);
        }
    }
    return 0;
}

int Kerning::Number(std::size_t at) const {
    if (at + 2 > table.size()) {
        return 0;
    }
    // The higher byte comes first. The casts keep bytes above 127 from turning negative.
    return static_cast<unsigned char>(table[at]) << 8 | static_cast<unsigned char>(table[at + 1]);
}

std::size_t Kerning::Long(std::size_t at) const {
    return static_cast<std::size_t>(Number(at)) << 16 | Number(at + 2);
}

}  // namespace engine
