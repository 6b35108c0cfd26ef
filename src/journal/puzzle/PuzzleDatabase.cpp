#include "journal/puzzle/PuzzleDatabase.h"

#include <algorithm>

#include "engine/base/FindIn.h"

namespace journal {

FIELDS(PuzzleContentDay, Id, ImageName, Reward)
FIELDS(PuzzleContentChapter, Id, Days)
FIELDS(PuzzleDatabase, QuestsToSkip, Chapters)

const PuzzleContentDay* PuzzleContentChapter::FindDay(int day) const {
    return engine::FindIn(Days, day, &PuzzleContentDay::Id);
}

const PuzzleContentChapter* PuzzleDatabase::Find(const std::string& chapter) const {
    return engine::FindIn(Chapters, chapter, &PuzzleContentChapter::Id);
}

bool PuzzleDatabase::Skips(const std::string& quest) const {
    return std::ranges::find(QuestsToSkip, quest) != QuestsToSkip.end();
}

}  // namespace journal
