#pragma once

#include <string>
#include <vector>

#include "engine/data/WriteFields.h"

namespace match3 {

// The rows below "field" while their words are changed. Columns keep their places; a longer word
// pushes those behind it to the right, in all rows if they stood in line until now.
class LevelRows {
public:
    LevelRows(const engine::OutlineLine& field, const engine::TextLines& text, std::string indent);

    void SetHeight(int height) { rows.resize(height); }
    std::vector<std::string>& Words(int row) { return rows[row].words; }
    void Write(engine::TextLines& text);

private:
    using Places = std::vector<std::size_t>;  // where each column begins
    struct Row {
        std::vector<std::string> words;
        std::vector<std::string> before;
        Places places;
    };

    static Row Split(const std::string& text);
    bool AreInLine() const;
    Places PlacesFor(const std::vector<Row>& together) const;
    static std::string Lay(const std::vector<std::string>& words, const Places& places);

    const engine::OutlineLine& field;
    std::string indent;
    std::vector<Row> rows;
    bool inLine;
};

}  // namespace match3
