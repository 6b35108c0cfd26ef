#pragma once

#include <vector>

#include "match3/levels/mechanics/KnownMechanic.h"
#include "match3/levels/mechanics/LevelMiniLogic.h"

namespace match3 {

// The mechanics of the level that is played. Each says in its own file when a level wants it.
class MiniLogics {
public:
    // Those that the level's data calls for. When the level goes on with another part, those of the
    // part before go, but for the one that leads from part to part and those that were added.
    void Create(engine::SceneObject& home, const FieldData& data, bool again);
    // More columns have come into view: some may be needed now, and honey may be over.
    void CheckRepeatedly(engine::SceneObject& home, const FieldData& data);

    // One that comes from somewhere else.
    void Add(LevelMiniLogic& one) { all.push_back({&one, {}, Lasts::ForTheLevel}); }

    bool AreComplete() const;
    void ResetAll();
    void RemoveAll();

    // The first of that type, or of one that derives from it; null when there is none.
    template <class T>
    T* Get() const {
        for (const Entry& entry : all) {
            if (T* found = entry.logic ? engine::As<T>(*entry.logic) : nullptr) {
                return found;
            }
        }
        return nullptr;
    }

    int Count() const { return static_cast<int>(all.size()); }

private:
    struct Entry {
        engine::Ref<LevelMiniLogic> logic;
        std::string_view name;  // of its KnownMechanic; empty for one that was added
        Lasts lasts;
    };

    bool Has(std::string_view name) const;
    void MakeWanted(engine::SceneObject& home, const FieldData& data);
    template <class Test>
    void RemoveIf(Test isOver);

    std::vector<Entry> all;
};

}  // namespace match3
