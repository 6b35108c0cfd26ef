#pragma once

#include <optional>
#include <vector>

#include "engine/base/Registry.h"
#include "match3/levels/LevelMiniLogic.h"

namespace match3 {

// In the order in which they are made. What in a level calls for them stands in MiniLogics.cpp.
enum class Mechanic {
    Honey,
    WhaleKiller,
    Juice,
    Nuts,
    HiddenElements,
    Lizards,
    Fireworks,
    Transporters,
    ColoredUmbrellas,
    Hazelnuts,
    SoapBubbles,
    FruitBox,
    Plaid,
    Seamless,
    DragonRocket,  // every level has this one and the next
    Blacklist
};
constexpr int MechanicCount = 16;

// Says which class a mechanic is, in that class's own file.
class KnownMechanic {
public:
    KnownMechanic(Mechanic mechanic, const engine::Type& (*type)(),
                  const engine::Claim& claim = {});

private:
    engine::Registered known;
};

// The mechanics of the level that is played.
class MiniLogics {
public:
    // Those that the level's data calls for. When the level goes on with another part, those of the
    // part before go, but for the one that leads from part to part and those that were added.
    void Create(engine::SceneObject& home, const FieldData& data, bool again);
    void CreateForEveryLevel(engine::SceneObject& home);
    // More columns have come into view: some may be needed now, and honey may be over.
    void CheckRepeatedly(engine::SceneObject& home, const FieldData& data);

    // One that comes from somewhere else.
    void Add(LevelMiniLogic& one) { all.push_back({&one, std::nullopt}); }

    bool AreComplete() const;
    void ResetAll();
    void RemoveAll();

    // The first of that type, or of one that derives from it; null when there is none.
    template <class T>
    T* Get() const {
        for (const Entry& entry : all) {
            if (T* found = dynamic_cast<T*>(entry.logic.Get())) {
                return found;
            }
        }
        return nullptr;
    }

    int Count() const { return static_cast<int>(all.size()); }

private:
    struct Entry {
        engine::Ref<LevelMiniLogic> logic;
        std::optional<Mechanic> mechanic;
    };

    bool Has(Mechanic mechanic) const;
    LevelMiniLogic* Make(engine::SceneObject& home, Mechanic mechanic);
    void Remove(Mechanic mechanic);

    std::vector<Entry> all;
};

}  // namespace match3
