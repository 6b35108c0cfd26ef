#pragma once

#include <string>
#include <vector>

namespace engine {

// How much closer two letters of a font stand than their widths say, from the font's GPOS table.
class Kerning {
public:
    Kerning() = default;
    explicit Kerning(std::string gposTable);

    // In units of the font, mostly below 0.
    int Between(int leftGlyph, int rightGlyph) const;

private:
    // Places in the table are counted from its start. What lies beyond its end reads as 0.
    int Number(std::size_t at) const;
    int SignedNumber(std::size_t at) const { return static_cast<short>(Number(at)); }
    std::size_t Long(std::size_t at) const;

    void AddLookup(std::size_t lookup);
    int PlaceInCoverage(std::size_t coverage, int glyph) const;
    int ClassOf(std::size_t classes, int glyph) const;
    bool FindPair(std::size_t pairs, int left, int right, int& closer) const;

    std::string table;
    std::vector<std::vector<std::size_t>> lookups;  // the pair tables of each
};

}  // namespace engine
