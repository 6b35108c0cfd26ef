/*
 * Carries values between a level and the text fields of its panels: SetFromField fills the fields,
 * SetToField reads them back. The general panel finds its numbers by a path of field names, while
 * the others deal with the colours, the goals and the length of the level. That length isn't in
 * the level's data but in Place. What happens to text that isn't a number differs from panel to
 * panel.
 */
#include <algorithm>

#include "engine/base/FindIn.h"
#include "engine/base/Text.h"
#include "engine/data/SameValue.h"
#include "game/Place.h"
#include "match3/levels/files/LevelTasks.h"
#include "match3/levels/files/LevelText.h"
#include "tools/palette/UITaskPanel.h"

namespace tools {

using engine::TextField;
using match3::FieldData;
using match3::Fruit;
using match3::Goal;

FIELDS(UILevelNumber, field, needed)
FIELDS(UITaskPanel)

int& UILevelNumber::In(FieldData& level) const {
    // Follows the path one name at a time and moves the type and the address together: for
    // "first.second" it finds first in the level and then second inside that.
    const engine::Type* type = &FieldData::StaticType();
    void* value = &level;
    for (const std::string& name : engine::Split(field, '.')) {
        const engine::Field* found = type->FindField(name, value);
        if (!found) {
            throw std::invalid_argument("levels have no " + field);
        }
        value = found->In(value);
        type = &found->type();
    }
    // The path must end at an int, because the cast takes the address as it is.
    return *static_cast<int*>(value);
}

std::optional<int> UITaskPanel::Typed(const TextField& input) {
    return engine::ParseNumber<int>(input.Text());
}

void UITaskPanel::SetFromField(FieldData& level) {
    for (const UILevelNumber* number : Object().FindAll<UILevelNumber>()) {
        number->Input().SetText(std::to_string(number->In(level)));
    }
}

void UITaskPanel::SetToField(FieldData& level) {
    const std::vector<UILevelNumber*> numbers = Object().FindAll<UILevelNumber>();
    // All or nothing: one field that is empty, unreadable or, where it is needed, 0 leaves all
    // these numbers of the level as they were.
    const bool isDecided = std::ranges::all_of(numbers, [](const UILevelNumber* number) {
        const std::optional<int> typed = Typed(number->Input());
        return typed && (*typed != 0 || !number->needed);
    });
    for (const UILevelNumber* number : numbers) {
        if (isDecided) {
            number->In(level) = *Typed(number->Input());
        }
    }
}

// How often a colour comes, in the field on its object. At 0 it never does.
class UIChipPanel : public UITaskPanel {
    REFLECTED(UITaskPanel)

    match3::PieceNumber colorType{};

    void SetFromField(FieldData& level) override {
        // A colour that isn't in the list shows as 0.
        const Fruit* fruit = engine::FindIn(level.fruits, colorType, &Fruit::num);
        Input().SetText(std::to_string(fruit ? fruit->probability : 0));
    }
    void SetToField(FieldData& level) override {
        Fruit* fruit = engine::FindIn(level.fruits, colorType, &Fruit::num);
        const std::optional<int> probability = Typed(Input());
        // Text that isn't a number leaves the colour as it is, unlike a 0.
        if (!probability) {
            return;
        }
        // The entry is removed, not kept with a weight of 0. If that empties the list,
        // HaveColours() fills it again on saving.
        if (*probability <= 0) {
            std::erase_if(level.fruits, [this](const Fruit& one) { return one.num == colorType; });
        } else if (fruit) {
            fruit->probability = *probability;
        } else {
            level.fruits.push_back({colorType, *probability});
        }
    }

private:
    TextField& Input() const { return Object().Need<TextField>(); }
};
FIELDS(UIChipPanel, colorType)

// Up to three goals, each in two fields: what is collected, as docs/boards.md calls it, and how
// many.
class UICollectorChipPanel : public UITaskPanel {
    REFLECTED(UITaskPanel)

    void SetFromField(FieldData& level) override {
        std::vector<Goal> goals = match3::LevelTasks::Wanted(level);
        const std::vector<TextField*> fields = Object().FindAll<TextField>();
        // One goal for each pair of fields: six fields make three. Goals beyond that aren't shown,
        // and missing ones are filled up with default ones.
        goals.resize(fields.size() / 2);
        for (std::size_t i = 0; i < goals.size(); ++i) {
            const bool isThere = goals[i].count > 0;
            fields[2 * i]->SetText(isThere ? match3::GoalWord(goals[i].colorId) : "");
            fields[2 * i + 1]->SetText(std::to_string(goals[i].count));
        }
    }
    void SetToField(FieldData& level) override;
};
FIELDS(UICollectorChipPanel)

// Where one has gone, the next moves up.
void UICollectorChipPanel::SetToField(FieldData& level) {
    const std::vector<TextField*> fields = Object().FindAll<TextField>();
    // Gathered before the level is touched, so that a word that makes GoalKind() throw leaves its
    // goals as they were.
    std::vector<Goal> goals;
    for (std::size_t i = 0; i + 1 < fields.size(); i += 2) {
        // An empty or unreadable count is taken as 0, and a goal without a count is left out.
        const int count = Typed(*fields[i + 1]).value_or(0);
        if (count > 0) {
            goals.push_back({match3::GoalKind(fields[i]->Text()), count});
        }
    }
    // Goals that are still the same are not written back, so the level keeps their order and its
    // three entries just as they were.
    if (std::ranges::equal(goals, match3::LevelTasks::Wanted(level), engine::SameValue<Goal>)) {
        return;
    }
    std::vector<match3::PieceNumber>& order = level.goalPriority.goals.values;
    order.clear();
    // The order is taken before the resize, so it names only the goals that were typed: two goals
    // give two entries here, though three are stored below.
    std::ranges::transform(goals, std::back_inserter(order), &Goal::colorId);
    goals.resize(3);
    level.goal1 = goals[0];
    level.goal2 = goals[1];
    level.goal3 = goals[2];
}

// How long the level lasts: so many moves, or so many seconds, which come first. That stands in the
// list of levels; what else is in the panel counts only along with it.
class UILevelPanel : public UITaskPanel {
    REFLECTED(UITaskPanel)

    engine::Ref<TextField> movesField;
    engine::Ref<TextField> timeField;

    void SetFromField(FieldData& level) override {
        UITaskPanel::SetFromField(level);
        const settings::LevelBalance* balance = game::Place::Level().Balance();
        // Without a balance both fields are emptied instead of showing 0.
        movesField->SetText(balance ? std::to_string(balance->steps) : "");
        timeField->SetText(balance ? std::to_string(balance->time) : "");
    }
    void SetToField(FieldData& level) override {
        const int moves = Typed(*movesField).value_or(0), seconds = Typed(*timeField).value_or(0);
        // Unreadable text counts as 0 here, so two empty fields leave both the level and its
        // balance alone.
        if (moves <= 0 && seconds <= 0) {
            return;
        }
        UITaskPanel::SetToField(level);
        game::PlayedLevel played = game::Place::Level();
        // A level without a balance starts from a default one; whatever else an existing one holds
        // is kept.
        settings::LevelBalance balance = played.balance.value_or(settings::LevelBalance());
        // Only one of the two is set, and time wins: 20 moves and 60 seconds give 0 steps and a
        // time of 60.
        balance.steps = seconds > 0 ? 0 : moves;
        balance.time = seconds > 0 ? seconds : 0;
        played.balance = balance;
        game::Place::SetLevel(std::move(played));
    }
};
FIELDS(UILevelPanel, movesField, timeField)

}  // namespace tools
