#pragma once

#include <string>
#include <vector>

#include "engine/data/DataAsset.h"
#include "engine/draw/PictureName.h"

namespace match3 {

// What there is to know of each kind of goal, whatever the level.
struct TaskData {
    REFLECTED()
    std::string name;  // in statistics
    int id = 0;
    std::string localizationKey;
    engine::PictureName icon;
    float nearWinValue = 0;  // when so few are left, the level is nearly won
};

// Of two goals with one id or name the first counts.
class TaskDataBase : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "ui_main:TaskDataBase";

    float generalNearWinValue = 3;
    std::vector<TaskData> taskDatas;

    // Empty, and 0, for one that nobody knows.
    std::string GetNameByID(int id) const { return Find(id).name; }
    std::string GetLocalizationKeyByID(int id) const { return Find(id).localizationKey; }
    std::string GetIconByID(int id) const { return Find(id).icon; }
    float GetNearWinValueByID(int id) const { return Find(id).nearWinValue; }
    int GetIDByName(const std::string& name) const;

private:
    const TaskData& Find(int id) const;
};

}  // namespace match3
