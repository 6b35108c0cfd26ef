/*
 * Makes the mechanics that a level's data wants, as components of a scene object, and keeps them
 * in one list. A name that is already listed isn't made again, so MakeWanted() can run each time
 * new data comes. Removing takes both the component and its entry.
 */
#include "match3/levels/mechanics/MiniLogics.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "match3/levels/files/LevelData.h"

namespace match3 {

static bool IsWanted(const MechanicOrigin& mechanic, const FieldData& data) {
    return !mechanic.isWanted || mechanic.isWanted(data);
}

bool MiniLogics::Has(std::string_view name) const {
    return std::ranges::count(all, name, &Entry::name) > 0;
}

void MiniLogics::MakeWanted(engine::SceneObject& home, const FieldData& data) {
    for (const MechanicOrigin& mechanic : KnownMechanic::All()) {
        if (!Has(mechanic.name) && IsWanted(mechanic, data)) {
            auto& made = static_cast<LevelMiniLogic&>(home.Add(mechanic.type()));
            all.push_back({&made, mechanic.name, mechanic.lasts});
            // Comes after the entry is listed, so that Get() finds the mechanic even during its
            // own Initialize().
            made.Initialize(data);
        }
    }
}

template <class Test>
void MiniLogics::RemoveIf(Test isOver) {
    std::erase_if(all, [&isOver](Entry& entry) {
        const bool goes = isOver(entry);
        if (goes && entry.logic) {
            entry.logic->Remove();
        }
        return goes;
    });
}

void MiniLogics::Create(engine::SceneObject& home, const FieldData& data, bool again) {
    // A new level clears everything; a further part keeps what lasts for the level.
    RemoveIf([again](const Entry& entry) { return !again || entry.lasts != Lasts::ForTheLevel; });
    MakeWanted(home, data);
}

void MiniLogics::CheckRepeatedly(engine::SceneObject& home, const FieldData& data) {
    for (const MechanicOrigin& mechanic : KnownMechanic::All()) {
        // MakeWanted() below doesn't bring it back, as it asks the same question of the same data.
        if (mechanic.lasts == Lasts::WhileWanted && !IsWanted(mechanic, data)) {
            RemoveIf([&mechanic](const Entry& entry) { return entry.name == mechanic.name; });
        }
    }
    MakeWanted(home, data);
}

bool MiniLogics::AreComplete() const {
    // An entry whose component is gone doesn't hold up the win.
    return std::ranges::all_of(
        all, [](const Entry& entry) { return !entry.logic || entry.logic->IsComplete(); });
}

void MiniLogics::ResetAll() {
    for (Entry& entry : all) {
        if (entry.logic) {
            entry.logic->ResetAll();
        }
    }
}

void MiniLogics::RemoveAll() {
    RemoveIf([](const Entry&) { return true; });
}

}  // namespace match3
