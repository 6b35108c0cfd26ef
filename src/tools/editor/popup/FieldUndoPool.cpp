#include "tools/editor/popup/FieldUndoPool.h"

namespace tools {

void FieldUndoPool::Add(match3::LevelData& target) {
    undoPool.Remove(undoOffset);
    undoOffset = 0;
    undoPool.Add({&target, target.levelData});
}

bool FieldUndoPool::Restore(int offset) {
    undoOffset = offset;
    const UndoData& shown = undoPool.Item(undoOffset);
    shown.target->levelData = shown.fieldData;
    return true;
}

}  // namespace tools
