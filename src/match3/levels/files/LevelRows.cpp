/*
 * Splits the text lines below an outline line into words, lets a caller change them, and lays them
 * out again in columns. The constructor remembers the words and where each began; Write compares
 * with that, works out the columns and hands the lines back to the text. `field` is kept by
 * reference, so it must live until Write is done.
 */
#include "match3/levels/files/LevelRows.h"

#include <algorithm>

namespace match3 {

LevelRows::LevelRows(const engine::OutlineLine& field, const engine::TextLines& text,
                     std::string indent)
    : field(field), indent(std::move(indent)) {
    for (const engine::OutlineLine& row : field.below) {
        rows.push_back(Split(text.Line(row.number)));
    }
    // Taken now, since SetHeight may add rows that have no places yet.
    inLine = AreInLine();
}

// Blanks part the words, but for those in braces.
LevelRows::Row LevelRows::Split(const std::string& text) {
    Row row;
    bool inBraces = false, inQuotes = false, inWord = false;
    for (std::size_t i = 0; i < text.size(); ++i) {
        const char letter = text[i];
        if (letter == ' ' && !inBraces) {
            inWord = false;
            continue;
        }
        if (!inWord) {
            row.words.emplace_back();
            row.places.push_back(i);
            inWord = true;
        }
        row.words.back() += letter;
        // A brace within quotes doesn't end the braces, nor does an escaped quote end the quotes.
        if (inBraces && letter == '"' && text[i - 1] != '\\') {
            inQuotes = !inQuotes;
        } else if (!inQuotes && (letter == '{' || letter == '}')) {
            inBraces = letter == '{';
        }
    }
    row.before = row.words;
    return row;
}

bool LevelRows::AreInLine() const {
    return std::ranges::all_of(rows, [&](const Row& row) { return row.places == rows[0].places; });
}

// Old places are the least a column gets, then longer words push from left to right. With columns
// at 4, 6 and 8, a first word grown to three letters moves the others to 8 and 10.
LevelRows::Places LevelRows::PlacesFor(const std::vector<Row>& together) const {
    Places places;
    for (const Row& row : together) {
        places.resize(std::max(places.size(), row.words.size()), indent.size());
        for (std::size_t x = 0; x < std::min(places.size(), row.places.size()); ++x) {
            places[x] = std::max(places[x], row.places[x]);
        }
    }
    for (std::size_t x = 1; x < places.size(); ++x) {
        for (const Row& row : together) {
            // The last word of a shorter row pushes the column behind it too, though the row has
            // nothing there.
            if (x <= row.words.size()) {
                places[x] = std::max(places[x], places[x - 1] + row.words[x - 1].size() + 1);
            }
        }
    }
    return places;
}

std::string LevelRows::Lay(const std::vector<std::string>& words, const Places& places) {
    std::string text;
    for (std::size_t x = 0; x < words.size(); ++x) {
        // Places leave a blank after each word, so this pads and never cuts.
        text.resize(places[x], ' ');
        text += words[x];
    }
    return text;
}

// Where nothing is left of the old picture, its columns are as narrow as they can be.
void LevelRows::Write(engine::TextLines& text) {
    // A single unchanged row is enough to keep the old columns.
    if (std::ranges::none_of(rows, [](const Row& row) { return row.words == row.before; })) {
        inLine = true;
        for (Row& row : rows) {
            row.places.clear();
        }
    }
    const Places shared = PlacesFor(rows);
    for (std::size_t i = 0; i < std::max(rows.size(), field.below.size()); ++i) {
        if (i >= rows.size()) {
            text.Replace(field.below[i], {});
            continue;
        }
        const std::string row = Lay(rows[i].words, inLine ? shared : PlacesFor({rows[i]}));
        if (i < field.below.size()) {
            text.Replace(field.below[i], {row});
        } else {
            text.AddBehind(LastLineOf(field), {row});
        }
    }
}

}  // namespace match3
