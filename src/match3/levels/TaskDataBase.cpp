/*
 * Looks up tasks by name or by id with a linear search, in which the first match counts. An
 * unknown name gives id 0.
 */
#include "match3/levels/TaskDataBase.h"

#include <algorithm>

namespace match3 {

FIELDS(TaskData, name, id, localizationKey, icon, nearWinValue)
FIELDS(TaskDataBase, generalNearWinValue, taskDatas)

int TaskDataBase::GetIDByName(const std::string& name) const {
    auto found = std::ranges::find(taskDatas, name, &TaskData::name);
    return found == taskDatas.end() ? 0 : found->id;
}

const TaskData& TaskDataBase::Find(int id) const {
    // Static, so that the reference returned for an unknown id stays valid after the call.
    static const TaskData unknown;
    auto found = std::ranges::find(taskDatas, id, &TaskData::id);
    return found == taskDatas.end() ? unknown : *found;
}

}  // namespace match3
