/*
 * Plays a board file in a world without a window and checks the board against what the file says.
 * PlayBoardFile sets up the world and the BoardScript; Play loads the level, lets it settle and
 * hands the lines below "play" to Do, one by one. An action is looked up by its first word,
 * carried out and followed by Settle, then the field is printed and compared with the rows below
 * the action. A line with "expect" only looks and changes nothing on the board. What goes wrong in
 * Do ends in Fail, which marks the whole play as failed but lets the next action run.
 */
#include "tools/boards/BoardScript.h"

#include <cstdio>
#include <map>
#include <sstream>
#include <stdexcept>

#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/base/Files.h"
#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "engine/data/Assets.h"
#include "engine/data/ReadFields.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "engine/scene/World.h"
#include "levelscreen/input/ControlAssistant.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/board/Utils.h"
#include "match3/goals/CollectLevelLogic.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/levels/files/LevelText.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/powerups/BoostManager.h"
#include "tools/boards/BoosterNamed.h"

namespace tools {

using engine::OutlineLine;
using match3::FieldAssistant;
using match3::SessionAssistant;
using match3::Slot;

namespace {

using Words = std::vector<engine::OutlineWord>;

// Needs a loaded level whose logic is a CollectLevelLogic: neither is checked, so Play loads the
// level before anything here is used.
match3::CollectLevelLogic& Logic() {
    return static_cast<match3::CollectLevelLogic&>(*SessionAssistant::Logic());
}

// Any fraction is dropped, so "expect energy 7" also holds at 7.9.
int Energy() {
    return static_cast<int>(Logic().EnergyFillAmount());
}

int WholeNumber(const Words& words, std::size_t index) {
    // A missing word becomes an empty value, and so ends in the same error as a word that isn't a
    // whole number.
    engine::Value value =
        index < words.size() ? engine::ReadAnyValue(words[index]) : engine::Value();
    if (auto* number = std::get_if<std::int64_t>(&value)) {
        return static_cast<int>(*number);
    }
    throw std::invalid_argument("a whole number is missing");
}

// The action's own name is word 0, so the column and the row are words 1 and 2, as in "tap 3 4".
Slot& SlotIn(const Words& words) {
    Slot* slot = FieldAssistant::Main().GetSlot(WholeNumber(words, 1), WholeNumber(words, 2));
    if (!slot) {
        throw std::invalid_argument("there is no such cell");
    }
    return *slot;
}

match3::Side SideNamed(const Words& words, std::size_t index) {
    static const std::map<std::string, match3::Side> sides{{"up", match3::Side::Top},
                                                           {"down", match3::Side::Bottom},
                                                           {"left", match3::Side::Left},
                                                           {"right", match3::Side::Right}};
    auto side = index < words.size() ? sides.find(words[index].text) : sides.end();
    if (side == sides.end()) {
        throw std::invalid_argument("up, down, left or right is missing");
    }
    return side->second;
}

match3::IHandlerVisitor& Visitor() {
    return levelscreen::ControlAssistant::Main().Visitor();
}

void ChooseBooster(const Words& words) {
    levelscreen::ControlAssistant::Main().SwitchContext(
        BoosterNamed(words.size() > 1 ? words[1].text : ""));
}

// The lambdas capture nothing, which lets them be plain function pointers. They get the whole line
// with the action's name, and report bad words by throwing; Do catches that.
const std::map<std::string, void (*)(const Words&)>& Actions() {
    static const std::map<std::string, void (*)(const Words&)> actions{
        {"swap",
         [](const Words& words) { SlotIn(words).OnPointerSwap(Visitor(), SideNamed(words, 3)); }},
        {"tap", [](const Words& words) { SlotIn(words).OnPointerClick(Visitor()); }},
        {"booster", ChooseBooster},
        {"hit", [](const Words& words) { SlotIn(words).ProcessExplode({}); }},
        {"convert",
         [](const Words& words) {
             Slot& slot = SlotIn(words);
             // In "convert 3 4 2 5" the cell is 3 4, the 2 is handed on as it stands and the 5 is
             // the count.
             int count = WholeNumber(words, 4);
             match3::BoostManager::ApplyChipConvert(
                 match3::BoostManager::BirthPlaces(std::max(count, 0), &slot.Object()), slot.x,
                 slot.y, WholeNumber(words, 3), count);
         }},
        {"moves",
         [](const Words& words) { SessionAssistant::SetMovesCount(WholeNumber(words, 1)); }},
        {"wait",
         [](const Words& words) {
             // Whole seconds of steps, run at once; Settle still follows and adds its own.
             engine::World::Current().Steps(WholeNumber(words, 1) * engine::Time::StepsPerSecond);
         }},
    };
    return actions;
}

}  // namespace

// The members are set in the order of their declaration, so outline is filled before data is read
// from it. Inside the initialisers, print is the parameter, not the member.
BoardScript::BoardScript(engine::Outline given, Print print)
    : outline(std::move(given)), print(std::move(print)), data(match3::ReadLevelText(outline)) {}

BoardScript::~BoardScript() {
    // The flag is shared by all levels, so it mustn't outlast the script that set it.
    match3::LevelLogic::debugMode = false;
}

bool BoardScript::Play() {
    asExpected = true;
    // The scene brings the assistants that loading and settling work with, so it comes before the
    // level.
    engine::Assets::Get<engine::Template>("match3:scenes/Board")->Make();
    match3::LevelLogic::debugMode = true;  // nothing follows when it is won
    match3::LevelLoadController::LoadLevel(data, {.steps = 50});
    // The board may move by itself after loading; the first action must find it at rest.
    Settle();
    PrintField();
    for (const OutlineLine& line : outline.lines) {
        // Other top lines are no actions and are passed over here. Several "play" blocks run one
        // after another on the same board.
        if (!line.Empty() && line.clauses[0].Key() == "play") {
            for (const OutlineLine& action : line.below) {
                Do(action);
            }
        }
    }
    return asExpected;
}

void BoardScript::Do(const OutlineLine& action) {
    const Words& words = action.clauses.at(0).words;
    std::string text;
    for (const engine::OutlineWord& word : words) {
        text += (text.empty() ? "" : " ") + word.text;
    }
    print("\n" + text);
    try {
        auto known = Actions().find(words[0].text);
        // Handled before the pieces are cleared and without a step, so "expect broken" speaks of
        // the action before it. Being inside the try, its errors also become failures with a line
        // number.
        if (words[0].text == "expect") {
            return Expect(action);
        }
        if (known == Actions().end()) {
            throw std::invalid_argument("there is no such action");
        }
        // Must come right before the action, so that only what this one breaks is collected.
        broken.Clear();
        known->second(words);
        Settle();
    } catch (const std::exception& error) {
        // After an error the field is neither printed nor compared, as the rows below were meant
        // for an action that worked.
        return Fail(action.number, error.what());
    }
    PrintField();
    Compare(action, match3::BoardLetters::DescribeField());
}

// Until nothing has happened for a while. What never ends is said with whoever holds it up.
void BoardScript::Settle() {
    constexpr int MostSeconds = 60;
    // Half a second of calm is needed because there may be a quiet step between two events, such
    // as a fall and the match it makes.
    const std::int64_t needed = engine::Time::StepsBeyond(0.5);
    std::int64_t calm = 0;
    for (int step = 0; calm < needed; ++step) {
        // A lost level needs no calm: it returns at once, before the time limit can turn it into
        // an error.
        if (Logic().FailsCount() > 0 && !SessionAssistant::IsPlaying()) {
            return;  // it is lost
        }
        if (step > MostSeconds * engine::Time::StepsPerSecond) {
            throw std::runtime_error("the board doesn't come to rest: " +
                                     SessionAssistant::DescribeBusy());
        }
        engine::World::Current().Step();
        // The calm steps must follow each other; a single busy one starts the count again.
        calm = SessionAssistant::CanIFinish() ? calm + 1 : 0;
    }
}

void BoardScript::PrintField() {
    for (const std::string& row : match3::BoardLetters::DescribeField()) {
        print("  " + row);
    }
    for (const auto& goal : Logic().TaskList()) {
        print(engine::Format("goal {0}: {1} of {2}", goal->TargetId, goal->Collected(),
                             goal->Need()));
    }
    if (Logic().EnergyFillAmount() > 0) {
        print(engine::Format("energy {0} of {1}", Energy(), Logic().MaxEnergyFillAmount()));
    }
    if (broken.Any()) {
        print("broken");
        for (const std::string& row : broken.Rows()) {
            print("  " + row);
        }
    }
}

// How many have arrived for the goal that "expect goal a 12" speaks of.
static int GoalOf(const Words& words) {
    // A line without enough words can't get here from Expect, which asks for four; at would throw
    // otherwise.
    const match3::CollectingTask* goal = Logic().GetTask(match3::GoalKind(words.at(2).text));
    if (!goal) {
        throw std::invalid_argument("there is no such goal");
    }
    return goal->Collected();
}

// "expect moves 19", "expect goal a 12", "expect won", "expect broken" with rows below
void BoardScript::Expect(const OutlineLine& line) {
    // What can be compared with a number, as in "expect moves 19"; a new entry here is enough to
    // make another one known.
    static const std::map<std::string, int (*)()> values{
        {"moves", SessionAssistant::MovesCount},
        {"pieces", [] { return static_cast<int>(FieldAssistant::Main().allChips.size()); }},
        {"energy", Energy},
        {"fails", [] { return Logic().FailsCount(); }},
    };
    const Words& words = line.clauses[0].words;
    if (words.size() == 2 && words[1].text == "broken") {
        return Compare(line, broken.Rows());
    }
    if (words.size() == 2 && words[1].text == "won") {
        // Both branches are void, so the check and the return fit in one expression.
        return Logic().IsFinished() ? void() : Fail(line.number, "the level isn't won");
    }
    if (words.size() == 4 && words[1].text == "goal") {
        int there = GoalOf(words);
        return there == WholeNumber(words, 3)
                   ? void()
                   : Fail(line.number, engine::Format("goal {0} is {1}", words[2].text, there));
    }
    // Reached by whatever the forms above didn't take; a wrong count of words and an unknown name
    // end in the same error.
    auto value = words.size() == 3 ? values.find(words[1].text) : values.end();
    if (value == values.end()) {
        throw std::invalid_argument(
            "expect won, broken, a goal, or moves, pieces, energy or fails and a number");
    }
    if (int there = value->second(); there != WholeNumber(words, 2)) {
        Fail(line.number, engine::Format("{0} is {1}", words[1].text, there));
    }
}

// Tests just what the file has written: no rows below mean no test, and further words or rows on
// the board are ignored. "a ? b" fits "a c b d", since "?" takes any word, even a missing one. A
// row that the board lacks reads as empty words. The first difference ends the comparison.
void BoardScript::Compare(const OutlineLine& line, const std::vector<std::string>& there) {
    for (std::size_t i = 0; i < line.below.size(); ++i) {
        std::istringstream row(i < there.size() ? there[i] : "");
        for (const engine::OutlineWord& wanted : line.below[i].clauses[0].words) {
            std::string word;
            row >> word;
            if (wanted.text != "?" && wanted.text != word) {
                return Fail(line.below[i].number,
                            engine::Format("\"{0}\" is \"{1}\" on the board", wanted.text, word));
            }
        }
    }
}

// Doesn't throw, so the caller has to return by itself if nothing more should follow.
void BoardScript::Fail(int line, const std::string& what) {
    asExpected = false;
    print(engine::Format("{0}:{1}: {2}", outline.file, line, what));
}

// Gives 2 when the file can't be read, 1 when something wasn't as expected or data problems were
// counted, and 0 otherwise.
int PlayBoardFile(const std::string& file) {
    std::optional<std::string> text = engine::Files::Read(file);
    if (!text) {
        std::fprintf(stderr, "%s can't be read\n", file.c_str());
        return 2;
    }
    // Made before the script and so destroyed after it, since locals go in reverse order.
    engine::World world;
    // A fixed seed, so that the same file meets the same random pieces in each run.
    engine::Random::Seed(1);
    assets::AssetBundlesLoader::LoadShippedBundles();
    BoardScript script(engine::ParseOutline(*text, file),
                       [](const std::string& line) { std::puts(line.c_str()); });
    // Play stands first, so that problems which come up while playing are counted too.
    return script.Play() && engine::CountDataProblems() == 0 ? 0 : 1;
}

}  // namespace tools
