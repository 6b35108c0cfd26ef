/*
 * Tries each goal together with each piece on a small level and lets the autoplayer play it.
 * LevelWith writes the level as text, with the goal's lines, the goal's cells and two copies of
 * the piece. ReadLevelText turns that into FieldData, and LevelTrial plays it once for each seed.
 * The suite makes one test for each goal, which goes through all words from AllPieces. A pair
 * passes if no run hangs, at least one of ten is won and no data problem is counted.
 */
#include <gtest/gtest.h>

#include <map>
#include <set>

#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/base/Format.h"
#include "engine/data/Outline.h"
#include "engine/scene/World.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/levels/files/LevelText.h"
#include "tools/autoplayer/LevelTrial.h"

// Every goal on one board with every piece and layer that the game knows: whoever designs a level
// may put any two of them together.

namespace tools {

// What asks for a goal in a level, and up to four cells with what it needs.
struct GoalOnBoard {
    // Becomes part of the test's name, so it must be unique and made of letters and digits only.
    const char* name;
    // Stands above the field in the level's text. It may hold several lines, with the indentation
    // that the outline needs, or be empty.
    const char* lines;
    // The word at index i goes to wanted[i] in LevelWith, so there can't be more than four. An
    // empty one leaves that place as it is.
    std::vector<std::string> cells;
};

// GoogleTest finds this by its name and parameter. Otherwise a failure would show the bytes of the
// record.
static void PrintTo(const GoalOnBoard& goal, std::ostream* out) {
    *out << goal.name;
}

static const std::vector<GoalOnBoard> goals{
    {"Fruit", "goals o 12 b 12", {}},
    {"Crates", "goals Block 3", {"?[", "_[2", "?["}},
    {"Stones", "goals Stone 2", {"_@", "_@"}},
    {"Jelly", "goals Grass 4", {"?~", "?~", "?~2", "?~"}},
    {"Steel", "goals SteelPlate 3", {"?-", "?-", "?-2"}},
    {"Ropes", "goals OneLevelLock 3", {"?=", "?=", "?="}},
    {"Honey", "yogurt\n  count 1", {"?%", "?%"}},
    {"Blanket", "", {"?&", "?&"}},
    {"SoapBubbles", "goals SoapBubble 3", {"?(", "?(", "?("}},
    {"Coins", "goals Coin 2", {"_#$", "_#$"}},
    {"Eggs", "goals EasterEgg 3", {"Ea", "Eb", "Eo"}},
    {"BeachBalls", "goals BeachBall 3", {"Oa", "Ob", "Oo"}},
    {"Umbrellas", "goals Umbrella 3", {"Ua", "Ub", "Uo"}},
    {"PaintedBoxes", "goals PaintedBox 3", {"Xa", "Xb", "Xo"}},
    {"Whales", "goals Whale 2\nwhaleKillerSettings yes 1", {"Wha", "Who"}},
    {"Hazelnuts", "goals Hazelnut 2", {"Ha", "Ha"}},
    {"Acorns", "goals Nut 2", {"Ac", "Ac"}},
    {"Snowflakes", "goals Snowflake 3", {"Sf", "Sf", "Sf"}},
    {"Compasses", "goals Compass 3", {"Co", "Co", "Co"}},
    {"Hearts", "goals Heart 2", {"He", "He+2"}},
    {"Foxes", "goals Fox 2", {"Fs", "Fs"}},
    {"Toys", "goals ToyDuck 2", {"Tb", "Tb"}},
    {"Teddies", "goals Teddy 2", {"Te", "Te"}},
    {"Bottles", "goals Bottle 1", {"Ja"}},
    {"Lawnmowers", "goals Lawnmower 1", {"Ma+6\\3"}},
    {"HiddenFox", "goals HiddenFox 1", {"St+2]", "St+2"}},
    {"Lizards",
     "lizardSettings\n  reBornMovesCount 1\n  lizardLevelTarget 3\n  maxOnField 2",
     {"?'", "", "", "?'"}},
    {"Bombs", "goals SmallestBomb 2", {"B", "B"}},
    {"Rainbows", "goals Rainbow 1", {"Ra"}},
    {"ColouredFlowers", "goals ColouredFlower 2", {"Wa", "Wb"}},
    {"Fireworks", "goals Firework 3\ncornSettings\n  chance 20\n  max 2", {"Fa", "Fb"}},
};

static std::string LevelWith(const GoalOnBoard& goal, const std::string& piece) {
    // These take two by two cells. The word stands in one of them and the other three get "_".
    const std::set<std::string> fourCells{"Ex", "Pt", "Pu"};
    std::vector<std::vector<std::string>> field(8, std::vector<std::string>(7, "?"));
    // The squares of two by two that begin at the added cells touch none of the wanted ones, so a
    // big piece can't overwrite what the goal needs. Both also stay within the 8 rows of 7.
    constexpr match3::Cell wanted[]{{1, 5}, {4, 3}, {5, 1}, {1, 2}}, added[]{{3, 1}, {2, 4}};
    for (std::size_t i = 0; i < goal.cells.size(); ++i) {
        if (!goal.cells[i].empty()) {
            field[wanted[i].y][wanted[i].x] = goal.cells[i];
        }
    }
    for (match3::Cell cell : added) {
        if (fourCells.contains(piece)) {
            field[cell.y][cell.x + 1] = field[cell.y + 1][cell.x] = "_";
            field[cell.y + 1][cell.x + 1] = "_";
        }
        field[cell.y][cell.x] = piece;
    }
    std::string text = engine::Format("colours o a b l\n{0}\nfield\n", goal.lines);
    for (const std::vector<std::string>& row : field) {
        for (const std::string& word : row) {
            text += "  " + word;
        }
        text += "\n";
    }
    return text;
}

// A word for each letter and sign.
static std::vector<std::string> AllPieces() {
    // What makes sense only together with others, and machines that go somewhere.
    const std::set<std::string> leftOut{
        ".", "_", "?", "Pan", "Kan", "a/", "a;", "a:", "a>", "a<", "a\\", "a]", "a!", "a+", "Tor"};
    // These need more than their letters, so the whole word is given here.
    const std::map<std::string, std::string> machines{{"Dra", "Dra+4\\1"}, {"Ma", "Ma+6\\1"}};
    std::vector<std::string> words;
    for (const std::string& line : match3::BoardLetters::Table()) {
        // If the line has no space, find returns npos and the whole line is the word.
        const std::string word = line.substr(0, line.find(' '));
        // A sign is listed behind a letter, as in "a[". The cast is needed because isalpha is
        // undefined for negative values of char.
        const bool isSign = word.size() == 2 && !std::isalpha(static_cast<unsigned char>(word[1]));
        if (machines.contains(word)) {
            words.push_back(machines.at(word));
        } else if (!leftOut.contains(word)) {
            // A sign is put on a "?" and gets the level 1, so "a[" becomes "?[1". Other words stay
            // as they are.
            words.push_back(isSign ? "?" + word.substr(1) + "1" : word);
        }
    }
    return words;
}

class EachGoal : public testing::TestWithParam<GoalOnBoard> {
protected:
    // The world is a member and so exists before this body loads the bundles.
    EachGoal() { assets::AssetBundlesLoader::LoadShippedBundles(); }
    engine::World world;  // the bundles'; each run has its own
};

TEST_P(EachGoal, CanBeReachedBesideEachPiece) {
    // The counter isn't reset here, so the test compares it with its value from before and not
    // with zero.
    const int faults = engine::CountDataProblems();
    for (const std::string& piece : AllPieces()) {
        const std::string text = LevelWith(GetParam(), piece);
        const match3::FieldData level =
            match3::ReadLevelText(engine::ParseOutline(text, GetParam().name));
        int won = 0;
        // One win in ten is enough, since the question is whether the goal can be reached and not
        // how hard it is. A hung run is a failure with any seed, and the seed and text in the
        // message are enough to repeat it.
        for (int seed = 1; seed <= 10; ++seed) {
            const LevelTrial trial(level, seed);
            EXPECT_EQ(trial.hungBy, "") << "seed " << seed << " of\n" << text;
            won += trial.run.won;
        }
        EXPECT_GT(won, 0) << text;
    }
    EXPECT_EQ(engine::CountDataProblems(), faults);
}

INSTANTIATE_TEST_SUITE_P(Autoplay, EachGoal, testing::ValuesIn(goals),
                         [](const auto& goal) { return goal.param.name; });

}  // namespace tools
