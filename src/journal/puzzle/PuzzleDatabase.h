#pragma once

#include <string>
#include <vector>

#include "engine/data/DataAsset.h"
#include "engine/draw/PictureName.h"

namespace journal {

// The picture of a day, and the pack that the player gets for all of it.
struct PuzzleContentDay {
    REFLECTED()
    int Id = 0;  // the day's number in its chapter
    engine::PictureName ImageName;
    std::string Reward;
};

struct PuzzleContentChapter {
    REFLECTED()
    std::string Id;
    std::vector<PuzzleContentDay> Days;

    const PuzzleContentDay* FindDay(int day) const;  // null when there is none
};

class PuzzleDatabase : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:PuzzleDatabase";

    std::vector<std::string> QuestsToSkip;  // which open no piece
    std::vector<PuzzleContentChapter> Chapters;

    const PuzzleContentChapter* Find(const std::string& chapter) const;  // null when there is none
    bool Skips(const std::string& quest) const;
};

}  // namespace journal
