/*
 * Translates between board cells and short words, in both directions. A word is a piece's letters
 * followed by signs with optional numbers, such as "o+2". PieceLetter and LayerSign objects enter
 * their letters and signs in two lists as they are constructed; ReadCell looks words up there to
 * fill a CellData, and Describe uses the same lists to write a Slot as a word. DescribeField does
 * that for the whole board.
 */
#include "match3/levels/BoardLetters.h"

#include <algorithm>
#include <charconv>
#include <stdexcept>

#include "engine/base/FindIn.h"
#include "engine/base/Format.h"
#include "match3/board/ChipType.h"
#include "match3/board/Container.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/pieces/Chip.h"

namespace match3 {

namespace {

constexpr std::string_view NoCell = ".";
constexpr std::string_view EmptyCell = "_";
constexpr std::string_view AnyPiece = "?";
constexpr std::string_view FruitLetters = "oablgpf";  // by colour

// A piece has either write or writeColoured. The views are stored without a copy, so the texts
// must live as long as the list, as literals do.
struct KnownLetter {
    std::string_view letter;
    std::string_view piece;
    void (*write)(CellData& cell) = nullptr;
    void (*writeColoured)(CellData& cell, int colour) = nullptr;
    // Must return an index into FruitLetters, from 0 to 6, where turquoise is 6 although its
    // letter writes fruit 10.
    int (*colourOf)(const Chip& chip) = nullptr;
};
struct KnownSign {
    char sign;
    void (*write)(CellData& cell, int level);
    int (*read)(const Slot& slot);
};

// A static inside a function exists from its first use, so letters can be registered during static
// initialisation, whatever the order.
std::vector<KnownLetter>& KnownLetters() {
    static std::vector<KnownLetter> letters;
    return letters;
}

std::vector<KnownSign>& KnownSigns() {
    static std::vector<KnownSign> signs;
    return signs;
}

const PieceLetter fruits[]{
    {"o", "SimpleChipOrange", [](CellData& cell) { cell.fruit = 0; }},
    {"a", "SimpleChipRed", [](CellData& cell) { cell.fruit = 1; }},
    {"b", "SimpleChipBlue", [](CellData& cell) { cell.fruit = 2; }},
    {"l", "SimpleChipYellow", [](CellData& cell) { cell.fruit = 3; }},
    {"g", "SimpleChipPurple", [](CellData& cell) { cell.fruit = 4; }},
    {"p", "SimpleChipGreen", [](CellData& cell) { cell.fruit = 5; }},
    {"f", "SimpleChipTurquoise", [](CellData& cell) { cell.fruit = 10; }},
};

// "+2" behind a piece that several hits take away.
const LayerSign levels(
    '+', [](CellData& cell, int level) { cell.hp = cell.colorBoxLevel = level; },
    [](const Slot& slot) { return slot.GetChip() ? slot.GetChip()->Levels() : 0; });

const KnownLetter* FindLetter(std::string_view letter) {
    return engine::FindIn(KnownLetters(), letter, &KnownLetter::letter);
}

bool WritePiece(std::string_view letter, CellData& cell) {
    // A letter known as a whole goes before a split into piece and colour.
    if (const KnownLetter* piece = FindLetter(letter); piece && piece->write) {
        piece->write(cell);
        return true;
    }
    // Otherwise the last letter is taken as the colour and what stands before it as the piece. A
    // single unknown letter leaves an empty piece name, and the result is false.
    const KnownLetter* piece = FindLetter(letter.substr(0, letter.size() - 1));
    const KnownLetter* fruit = FindLetter(letter.substr(letter.size() - 1));
    if (!piece || !piece->writeColoured || !fruit || !fruit->write) {
        return false;
    }
    // The fruit writes into a spare cell, so that only its colour number reaches the real one: "b"
    // gives 2 and "f" gives 10.
    CellData plain;
    fruit->write(plain);
    piece->writeColoured(cell, plain.fruit);
    return true;
}

std::string DescribePiece(const Chip& chip) {
    const std::string& name = chip.Object().Name();
    if (const KnownLetter* known = engine::FindIn(KnownLetters(), name, &KnownLetter::piece)) {
        std::string word(known->letter);
        return known->colourOf ? word + FruitLetters[known->colourOf(chip)] : word;
    }
    // A container without a letter of its own is described by what it holds, however deeply
    // nested, and an empty one as "_". Anything else unknown keeps its object name.
    auto* box = dynamic_cast<const IContainer<Chip>*>(&chip);
    if (!box) {
        return name;
    }
    return box->Content() ? DescribePiece(*box->Content()) : std::string(EmptyCell);
}

}  // namespace

PieceLetter::PieceLetter(std::string_view letter, std::string_view piece,
                         void (*write)(CellData& cell)) {
    KnownLetters().push_back({letter, piece, write});
}

PieceLetter::PieceLetter(std::string_view letter, std::string_view piece,
                         void (*write)(CellData& cell, int colour),
                         int (*colourOf)(const Chip& chip)) {
    KnownLetters().push_back({letter, piece, nullptr, write, colourOf});
}

LayerSign::LayerSign(char sign, void (*write)(CellData& cell, int level),
                     int (*read)(const Slot& slot)) {
    KnownSigns().push_back({sign, write, read});
}

// Throws std::invalid_argument for an unknown piece or sign. "." leaves the cell as constructed,
// without exists; "?" makes it exist but keeps the default fruit.
CellData BoardLetters::ReadCell(std::string_view word) {
    CellData cell;
    if (word == NoCell) {
        return cell;
    }
    cell.exists = true;
    auto isLetter = [](char c) { return std::isalpha(static_cast<unsigned char>(c)) != 0; };
    // The first character belongs to the piece even if it is no letter, which is how "_" and "?"
    // get through.
    std::size_t end = 1;
    while (end < word.size() && isLetter(word[end])) {
        ++end;
    }
    std::string_view letter = word.substr(0, end);
    if (letter == EmptyCell) {
        cell.fruit = static_cast<int>(ChipType::NoChip);
    } else if (letter != AnyPiece && !WritePiece(letter, cell)) {
        throw std::invalid_argument(engine::Format("there is no piece \"{0}\"", letter));
    }
    while (end < word.size()) {
        const KnownSign* sign = engine::FindIn(KnownSigns(), word[end], &KnownSign::sign);
        if (!sign) {
            throw std::invalid_argument(engine::Format("\"{0}\" has an unknown sign", word));
        }
        unsigned level = 1;  // no minus: that is the sign of a steel plate
        const char* number = word.data() + end + 1;
        // Without digits level stays 1 and read.ptr stays at number, so "+" means "+1" and the
        // loop still moves past the sign. In "o+2" the level becomes 2 and end reaches the end of
        // the word.
        auto read = std::from_chars(number, word.data() + word.size(), level);
        sign->write(cell, static_cast<int>(level));
        end = read.ptr - word.data();
    }
    return cell;
}

// Goes through ReadCell, so it throws for an unknown letter too.
int BoardLetters::ColourOf(std::string_view letter) {
    return ReadCell(letter).fruit;
}

std::string BoardLetters::Describe(const Slot* slot) {
    if (!slot) {
        return std::string(NoCell);
    }
    const Chip* chip = slot->GetChip();
    std::string word = chip ? DescribePiece(*chip) : std::string(EmptyCell);
    // Signs come out in the order of registration. Level 0 is left out and level 1 written without
    // its number, which ReadCell reads back as 1.
    for (const KnownSign& sign : KnownSigns()) {
        if (int level = sign.read(*slot); level > 0) {
            word += sign.sign;
            word += level == 1 ? "" : engine::Format("{0}", level);
        }
    }
    return word;
}

std::vector<std::string> BoardLetters::DescribeField() {
    const FieldAssistant& field = FieldAssistant::Main();
    // Starts at 1 because a missing cell is not in allSlots but still takes up a "." in its row.
    std::size_t widest = 1;
    for (const Slot* slot : field.allSlots) {
        widest = std::max(widest, Describe(slot).size());
    }
    std::vector<std::string> rows;
    // The row with the highest y comes first.
    for (int y = field.Height() - 1; y >= 0; --y) {
        std::string row;
        for (int x = 0; x < field.Width(); ++x) {
            std::string word = Describe(field.GetSlot(x, y));
            // Pads the word so that columns line up: with a widest word of 3, "o" gets two spaces.
            // The padding at the end of the row is cut off below.
            word.resize(widest, ' ');
            row += (x > 0 ? " " : "") + word;
        }
        row.erase(row.find_last_not_of(' ') + 1);
        rows.push_back(row);
    }
    return rows;
}

}  // namespace match3
