/*
 * Turns the short words that stand for a board's cells into CellData, and cells, chip kinds and
 * slots in play back into words. PieceLetter and LayerSign objects enter their letters and signs
 * in registries, which must be filled before a word is read. ReadCell() splits a word into a piece
 * and its signs. The way back from a cell has no rules of its own: WordFor() builds words, reads
 * them with ReadCell() and compares the results field by field. Describe() instead goes by the
 * names of the chips on a slot.
 */
#include "match3/levels/files/BoardLetters.h"

#include <algorithm>
#include <charconv>
#include <functional>
#include <stdexcept>

#include "engine/base/Format.h"
#include "engine/data/SameValue.h"
#include "match3/board/ChipType.h"
#include "match3/board/Constants.h"
#include "match3/board/Container.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/pieces/Chip.h"
#include "match3/pieces/ChipCreator.h"

namespace match3 {

namespace {

constexpr std::string_view NoCell = ".";
constexpr std::string_view EmptyCell = "_";
constexpr std::string_view AnyPiece = "?";
// The position is the colour's number, so it must agree with what the fruits below write: "a"
// stands at 1, "f" at 10. The question marks fill 6 to 9, which have no letter.
constexpr std::string_view FruitLetters = "oablgp????f";  // by colour

// In KnownLetters() an entry has either write or writeColoured, and which one is set tells whether
// a fruit's letter must follow. In LettersByPiece() both are null, and colourOf is set for
// coloured pieces only.
struct KnownLetter {
    std::string_view letter;
    std::string_view meaning;
    void (*write)(CellData& cell) = nullptr;
    void (*writeColoured)(CellData& cell, int colour) = nullptr;
    int (*colourOf)(const Chip& chip) = nullptr;
};
struct KnownSign {
    std::string_view meaning;
    // The first two work on a cell's data, read on a slot in play. They are std::function because
    // some of them capture the CellData member that the sign stands for, which a plain function
    // pointer can't hold.
    std::function<void(CellData& cell, int level)> write;
    std::function<int(const CellData& cell)> levelIn;
    int (*read)(const Slot& slot);
};

using Letters = engine::Registry<std::string_view, KnownLetter>;

// A static inside the function is made on the first call, so letters defined at file scope
// elsewhere can register themselves whatever the order in which files are initialised.
Letters& KnownLetters() {
    static Letters letters("the board's letter");
    return letters;
}

// By the template of the piece: each is written in one way.
Letters& LettersByPiece() {
    static Letters letters("the board's letter for the piece");
    return letters;
}

engine::Registry<char, KnownSign>& KnownSigns() {
    static engine::Registry<char, KnownSign> signs("the board's sign");
    return signs;
}

const PieceLetter fruits[]{
    {"o", "SimpleChipOrange", "orange", [](CellData& cell) { cell.fruit = 0; }},
    {"a", "SimpleChipRed", "apple", [](CellData& cell) { cell.fruit = 1; }},
    {"b", "SimpleChipBlue", "blueberry", [](CellData& cell) { cell.fruit = 2; }},
    {"l", "SimpleChipYellow", "lemon", [](CellData& cell) { cell.fruit = 3; }},
    {"g", "SimpleChipPurple", "grapes", [](CellData& cell) { cell.fruit = 4; }},
    {"p", "SimpleChipGreen", "pear", [](CellData& cell) { cell.fruit = 5; }},
    {"f", "SimpleChipTurquoise", "flower", [](CellData& cell) { cell.fruit = 10; }},
};

// "+2" behind a piece that several hits take away.
const LayerSign levels(
    '+', "levels of the piece, each taken by a hit",
    [](CellData& cell, int level) {
        // Several kinds of piece keep their levels in different fields, and the sign doesn't know
        // which piece it follows, so all are set. The toy box counts from 0: "+2" gives 2 in the
        // first three and 1 here.
        cell.hp = cell.colorBoxLevel = cell.fruitLevel = level;
        cell.toyBoxPowerLevel = level - 1;
    },
    [](const CellData& cell) { return cell.fruitLevel; },
    [](const Slot& slot) { return slot.GetChip() ? slot.GetChip()->Levels() : 0; });

// Tries the whole letter as a plain piece first, and only then splits off the last character as
// the fruit. So a plain piece wins over a coloured one that would be spelt the same. False means
// that neither reading fits; the letter must not be empty.
bool WritePiece(std::string_view letter, CellData& cell) {
    if (const KnownLetter* piece = KnownLetters().Find(letter); piece && piece->write) {
        piece->write(cell);
        return true;
    }
    const KnownLetter* piece = KnownLetters().Find(letter.substr(0, letter.size() - 1));
    const KnownLetter* fruit = KnownLetters().Find(letter.substr(letter.size() - 1));
    if (!piece || !piece->writeColoured || !fruit || !fruit->write) {
        return false;
    }
    // The fruit is written into a cell of its own, just to learn its colour number: for "b" that
    // is 2. The real cell is touched by the coloured piece alone.
    CellData plain;
    fruit->write(plain);
    piece->writeColoured(cell, plain.fruit);
    return true;
}

// A thing over several cells lies on a dummy in each.
const KnownLetter* LetterOf(const Chip& chip) {
    const KnownLetter* letter = LettersByPiece().Find(chip.Object().Name());
    chip.AnyAbility([&](const Ability& ability) {
        // The chip's own name goes first, and a letter once found isn't replaced by that of a
        // later ability.
        letter = letter ? letter : LettersByPiece().Find(ability.Object().Name());
        return letter != nullptr;
    });
    return letter;
}

// A piece with a letter gives that letter, with its fruit's behind it if it has a colour. A
// container without a letter is told by its content, however deep, or as an empty cell. Other
// pieces appear under their object's name, which ReadCell() need not understand.
std::string DescribePiece(const Chip& chip) {
    if (const KnownLetter* known = LetterOf(chip)) {
        const int colour = known->colourOf ? known->colourOf(chip) : -1;  // a faded flower has none
        return std::string(known->letter) += colour < 0 ? "" : FruitLetters.substr(colour, 1);
    }
    auto* box = dynamic_cast<const IContainer<Chip>*>(&chip);
    if (!box) {
        const std::string& name = chip.Object().Name();
        return name == Constants::DUMMY_CHIP ? std::string(EmptyCell) : name;
    }
    return box->Content() ? DescribePiece(*box->Content()) : std::string(EmptyCell);
}

}  // namespace

// Each piece is entered twice: by letter for reading words, by the name of its template for
// describing a board.
PieceLetter::PieceLetter(std::string_view letter, std::string_view piece, std::string_view meaning,
                         void (*write)(CellData& cell), const engine::Claim& claim)
    : known(KnownLetters().Add(letter, {letter, meaning, write}, claim)),
      describes(LettersByPiece().Add(piece, {letter, meaning}, claim)) {}

PieceLetter::PieceLetter(std::string_view letter, std::string_view piece, std::string_view meaning,
                         void (*write)(CellData& cell, int colour),
                         int (*colourOf)(const Chip& chip), const engine::Claim& claim)
    : known(KnownLetters().Add(letter, {letter, meaning, nullptr, write}, claim)),
      describes(LettersByPiece().Add(piece, {letter, meaning, nullptr, nullptr, colourOf}, claim)) {
}

LayerSign::LayerSign(char sign, std::string_view meaning, void (*write)(CellData& cell, int level),
                     int (*levelIn)(const CellData& cell), int (*read)(const Slot& slot),
                     const engine::Claim& claim)
    : known(KnownSigns().Add(sign, {meaning, write, levelIn, read}, claim)) {}

LayerSign::LayerSign(char sign, std::string_view meaning, int CellData::* layers,
                     int (*read)(const Slot& slot), const engine::Claim& claim)
    : known(
          KnownSigns().Add(sign,
                           {meaning, [layers](CellData& cell, int level) { cell.*layers = level; },
                            [layers](const CellData& cell) { return cell.*layers; }, read},
                           claim)) {}

// A flag has no levels: a number behind the sign is read but ignored, and a set flag counts as
// level 1.
LayerSign::LayerSign(char sign, std::string_view meaning, bool CellData::* isThere,
                     int (*read)(const Slot& slot), const engine::Claim& claim)
    : known(KnownSigns().Add(
          sign,
          {meaning, [isThere](CellData& cell, int) { cell.*isThere = true; },
           [isThere](const CellData& cell) { return cell.*isThere ? 1 : 0; }, read},
          claim)) {}

CellData BoardLetters::ReadCell(std::string_view word) {
    if (word.empty()) {
        throw std::invalid_argument("a cell begins with what lies in it");
    }
    CellData cell;
    if (word == NoCell) {
        return cell;
    }
    cell.exists = true;
    // std::isalpha is undefined for negative values, which a plain char may have, hence the cast.
    auto isLetter = [](char c) { return std::isalpha(static_cast<unsigned char>(c)) != 0; };
    // The first character always belongs to the piece, even if it is no letter, as with "_" and
    // "?". Letters that follow directly are part of it too.
    std::size_t end = 1;
    while (end < word.size() && isLetter(word[end])) {
        ++end;
    }
    std::string_view letter = word.substr(0, end);
    // "?" passes both branches without writing, so the cell keeps the fruit that CellData begins
    // with.
    if (letter == EmptyCell) {
        cell.fruit = static_cast<int>(ChipType::NoChip);
    } else if (letter != AnyPiece && !WritePiece(letter, cell)) {
        throw std::invalid_argument(engine::Format("there is no piece \"{0}\"", letter));
    }
    while (end < word.size()) {
        const KnownSign* sign = KnownSigns().Find(word[end]);
        if (!sign) {
            throw std::invalid_argument(engine::Format("\"{0}\" has an unknown sign", word));
        }
        unsigned level = 1;  // no minus: that is the sign of a steel plate
        const char* number = word.data() + end + 1;
        // Without digits from_chars leaves level at 1 and returns the place where it began, so the
        // loop goes on right behind the sign. In "a+2" the level becomes 2 and end moves from 1 to
        // 3; in "a+" it stays 1 and end becomes 2.
        auto read = std::from_chars(number, word.data() + word.size(), level);
        sign->write(cell, static_cast<int>(level));
        end = read.ptr - word.data();
    }
    return cell;
}

// Every word for a piece, the shortest first.
static std::vector<std::string> PieceWords() {
    std::vector<std::string> words{std::string(AnyPiece), std::string(EmptyCell)};
    KnownLetters().Each([&](std::string_view letter, const KnownLetter& known) {
        // A coloured piece has no word without a fruit, so it gives one for each of the seven
        // fruit letters; a plain piece skips this loop.
        for (char fruit : known.write ? "" : FruitLetters) {
            if (fruit != AnyPiece[0]) {
                words.push_back(std::string(letter) + fruit);
            }
        }
        if (known.write) {
            words.emplace_back(letter);
        }
    });
    // Being stable, the sort keeps "?" and "_" ahead of other words of one character.
    std::ranges::stable_sort(words, {}, &std::string::size);
    return words;
}

// The shortest word whose cell fits, or an empty string if none does. Only pieces without signs
// are tried.
std::string BoardLetters::FindWord(const std::function<bool(const CellData& cell)>& fits) {
    const std::vector<std::string> words = PieceWords();
    auto found =
        std::ranges::find_if(words, [&](const std::string& word) { return fits(ReadCell(word)); });
    return found == words.end() ? "" : *found;
}

// In how many fields they differ, those of their records included.
static int Differences(const engine::Type& type, const void* one, const void* other) {
    // A nested record adds the number of its own differing fields, not just 1, so a word that gets
    // part of a record right counts as closer.
    int count = 0;
    for (const engine::Field& field : type.fields) {
        const engine::Type& value = field.type();
        count += value.kind == engine::Type::Kind::Record
                     ? Differences(value, field.In(one), field.In(other))
                     : !engine::SameValue(value, field.In(one), field.In(other));
    }
    return count;
}
static int Differences(const CellData& one, const CellData& other) {
    return Differences(CellData::StaticType(), &one, &other);
}

// Behind these stands a direction or the number of a burrow, so a 1 is said too. They tell of the
// cell below all else, and come last.
constexpr std::string_view SignsWithNumbers = "!/;<>\\";

// Signs join a piece as far as they bring it closer to the cell.
static int AddSigns(std::string& word, const CellData& cell) {
    CellData told = BoardLetters::ReadCell(word);
    int differences = Differences(told, cell);
    std::string numbers;
    KnownSigns().Each([&](char sign, const KnownSign& known) {
        // The level comes from the target cell, is written into a copy of what the word says so
        // far, and is kept only if that lowers the count. For a cell read from "a+2", the word "a"
        // is tried with level 2, and "+2" is joined if it helps.
        const int level = known.levelIn(cell);
        if (level <= 0) {
            return;
        }
        CellData withSign = told;
        known.write(withSign, level);
        if (int fewer = Differences(withSign, cell); fewer < differences) {
            const bool hasNumber = SignsWithNumbers.find(sign) != std::string_view::npos;
            (hasNumber ? numbers : word) +=
                sign + (level == 1 && !hasNumber ? "" : std::to_string(level));
            told = withSign;
            differences = fewer;
        }
    });
    word += numbers;
    return differences;
}

// Nobody tells how to get from a cell to its letter, so each is tried.
std::string BoardLetters::WordFor(const CellData& cell, std::string_view before) {
    if (!cell.exists) {
        return std::string(NoCell);
    }
    // The word that stood there before stays unless another comes strictly closer, so a cell that
    // hasn't changed keeps its spelling. It is read like any other word, so it must be a valid one
    // and not empty. Among equally close words the shorter piece wins, as it is tried first.
    std::string closest(before);
    int differences = Differences(ReadCell(before), cell);
    for (std::string& word : PieceWords()) {
        if (differences == 0) {
            break;
        }
        if (int fewer = AddSigns(word, cell); fewer < differences) {
            closest = word;
            differences = fewer;
        }
    }
    return closest;
}

int BoardLetters::ColourOf(std::string_view letter) {
    return ReadCell(letter).fruit;
}

// Bomb power goes before id, and id before fruit. Powers 1 to 4 count up from Bomb_R0, so 1 is
// Bomb_R0 itself and 4 is three further on; this needs those kinds to be consecutive in ChipType.
// 5 is the rainbow, anything above it a swap rocket.
static ChipType KindIn(const CellData& cell) {
    constexpr int LargestBomb = 4, Rainbow = 5;
    if (cell.bombPower > 0 && cell.bombPower <= LargestBomb) {
        return static_cast<ChipType>(static_cast<int>(ChipType::Bomb_R0) + cell.bombPower - 1);
    }
    if (cell.bombPower > 0) {
        return cell.bombPower == Rainbow ? ChipType::Rainbow : ChipType::SwapRocket;
    }
    return static_cast<ChipType>(cell.id != -1 ? cell.id : cell.fruit);
}

ChipType BoardLetters::KindOf(std::string_view letter) {
    const ChipType kind = KindIn(ReadCell(letter));
    if (!ChipCreator::Makes(kind)) {
        throw std::invalid_argument(engine::Format("\"{0}\" doesn't come from above", letter));
    }
    return kind;
}

// An empty string for a kind that ChipCreator doesn't make, where KindOf() throws.
std::string BoardLetters::WordFor(ChipType kind) {
    return ChipCreator::Makes(kind)
               ? FindWord([kind](const CellData& cell) { return KindIn(cell) == kind; })
               : "";
}

std::string BoardLetters::Describe(const Slot* slot) {
    if (!slot) {
        return std::string(NoCell);
    }
    const Chip* chip = slot->GetChip();
    std::string word = chip ? DescribePiece(*chip) : std::string(EmptyCell);
    KnownSigns().Each([&](char sign, const KnownSign& known) {
        // Level 1 is left out for every sign here, also for those whose number AddSigns() always
        // writes.
        if (int level = known.read(*slot); level > 0) {
            word += sign;
            word += level == 1 ? "" : engine::Format("{0}", level);
        }
    });
    return word;
}

std::vector<std::string> BoardLetters::Table() {
    std::vector<std::string> table{engine::Format("{0,-6} {1}", NoCell, "no cell"),
                                   engine::Format("{0,-6} {1}", EmptyCell, "an empty cell"),
                                   engine::Format("{0,-6} {1}", AnyPiece, "any fruit")};
    KnownLetters().Each([&](std::string_view letter, const KnownLetter& known) {
        // Coloured pieces are shown with "a" as an example of the fruit, and signs below stand
        // behind an "a", since no word can begin with its sign.
        std::string word = engine::Format("{0}{1}", letter, known.writeColoured ? "a" : "");
        std::string fruit = known.writeColoured ? ", with the letter of its fruit" : "";
        table.push_back(engine::Format("{0,-6} {1}{2}", word, known.meaning, fruit));
    });
    KnownSigns().Each([&](char sign, const KnownSign& known) {
        table.push_back(engine::Format("{0,-6} {1}", std::string("a") + sign, known.meaning));
    });
    return table;
}

std::vector<std::string> BoardLetters::DescribeField() {
    const Board& field = FieldAssistant::Main();
    // The widest word must be known before the first row is built, as it sets the width of all
    // columns. It begins at 1, the length of the word for a missing cell.
    std::size_t widest = 1;
    for (const Slot* slot : field.allSlots) {
        widest = std::max(widest, Describe(slot).size());
    }
    std::vector<std::string> rows;
    // Rows go from the highest y down to 0, so the text begins with the row of the greatest y.
    for (int y = field.Height() - 1; y >= 0; --y) {
        std::string row;
        for (int x = 0; x < field.Width(); ++x) {
            std::string word = Describe(field.GetSlot(x, y));
            word.resize(widest, ' ');
            row += (x > 0 ? " " : "") + word;
        }
        // The last word was padded like the others; its blanks are cut off.
        row.erase(row.find_last_not_of(' ') + 1);
        rows.push_back(row);
    }
    return rows;
}

}  // namespace match3
