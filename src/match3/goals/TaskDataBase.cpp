/*
 * Looks up kinds of goals by id or by name in the list read from data.
 */
#include "match3/goals/TaskDataBase.h"

#include "engine/base/FindIn.h"

namespace match3 {

FIELDS(TaskData, name, id, localizationKey, icon, nearWinValue)
FIELDS(TaskDataBase, generalNearWinValue, taskDatas)

int TaskDataBase::GetIDByName(const std::string& name) const {
    const TaskData* found = engine::FindIn(taskDatas, name, &TaskData::name);
    return found ? found->id : 0;
}

const TaskData& TaskDataBase::Find(int id) const {
    // Static, so that the reference returned for an unknown id stays valid after the call.
    static const TaskData unknown;
    const TaskData* found = engine::FindIn(taskDatas, id, &TaskData::id);
    return found ? *found : unknown;
}

}  // namespace match3
