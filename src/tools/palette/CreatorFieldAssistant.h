#pragma once

#include "core/util/MonoSingleton.h"
#include "engine/base/Event.h"
#include "engine/scene/Template.h"
#include "match3/levels/files/LevelData.h"

namespace tools {

// The level that is drawn with the palette. There is nothing of it but its data: who edits it
// changes that and says so, and the board is built anew from a copy. So a level that is saved still
// has whatever nobody has touched.
class CreatorFieldAssistant : public core::MonoSingleton<CreatorFieldAssistant> {
    REFLECTED(core::MonoSingleton<CreatorFieldAssistant>)

    static inline int currentLevel = -1;  // that was tried last; -1: none yet
    static inline engine::Event<match3::FieldData&> OnLoadField;
    static inline engine::Event<match3::FieldData&> OnPreSaveField;  // add what it doesn't say yet

    engine::Ref<engine::SceneObject> cells;  // lie over the board's
    engine::Ref<engine::Template> cell;

    engine::Ref<match3::LevelData> level;
    bool Ischanged = false;  // and not saved yet

    void Change();  // it was changed

    void ClearLevel();
    // These throw what the designer should read when they can't.
    void LoadLevel(int levelNumber) { Open(ReadLevel(levelNumber)); }
    void SaveLevel(int levelNumber);
    static match3::LevelData& ReadLevel(int levelNumber);  // as it was saved

    void WhenStarted() override;
    void EachStep() override;

private:
    void Open(match3::LevelData& data);
    void ShowLevel();

    match3::LevelData cleared;
};

}  // namespace tools
