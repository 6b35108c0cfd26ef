#pragma once

#include <map>
#include <memory>

#include "story/quests/BaseQuestPack.h"

namespace story {

class Chapter;

class Day : public BaseQuestPack {
public:
    int Number = 0;  // from 1
    Chapter* ParentChapter = nullptr;

    void ReadXml(const engine::Xml& xml) override { ReadQuests(xml); }
    std::string GetTextId() const override { return std::to_string(Number); }

protected:
    const char* QuestLine() const override { return "Main"; }
};

// The story is told in chapters of days.
class Chapter {
public:
    std::string Id;
    int No = 0;             // from 1, over all scenes of the park
    int LocationIndex = 0;  // what the park has to load for it
    int CurrentDayId = 0;   // 0: none
    std::map<int, std::unique_ptr<Day>> Days;

    void ReadXml(const engine::Xml& xml);

    Day* GetCurrentDay() const;  // null when there is none
    void RunZeroQuests();

    // The next day, or else the next chapter.
    void NextDay();
    // Never the next chapter.
    bool NextDayFix();
};

}  // namespace story
