#pragma once

#include "core/util/ArrayPool.h"
#include "match3/levels/files/LevelData.h"

namespace tools {

// What has been done to the level in the editor: the whole level after each edit, the first one as
// it was opened.
class FieldUndoPool {
public:
    explicit FieldUndoPool(int size) : undoPool(size) {}

    // Whatever had been undone is forgotten.
    void Add(match3::LevelData& target);
    // False where nothing is left to undo; then nothing changes.
    bool Undo() { return UndoAvailable() && Restore(undoOffset + 1); }
    bool Redo() { return RedoAvailable() && Restore(undoOffset - 1); }
    void Reset() { undoPool.Reset(); }

    bool UndoAvailable() const { return undoOffset + 1 < Count(); }
    bool RedoAvailable() const { return undoOffset > 0; }
    int Count() const { return undoPool.Count(); }
    int Offset() const { return undoOffset; }  // how many steps the level lies behind the newest
    // The level as it was before it was edited again.
    match3::FieldData& Shown() { return undoPool.Item(undoOffset).fieldData; }

private:
    struct UndoData {
        engine::Ref<match3::LevelData> target;
        match3::FieldData fieldData;
    };

    bool Restore(int offset);

    core::ArrayPool<UndoData> undoPool;
    int undoOffset = 0;
};

}  // namespace tools
