/*
 * Decides from a level's data which mechanics it needs, and makes, starts and removes their logics
 * as components of a scene object. Classes enter a registry through KnownMechanic; Wants reads the
 * data, Make looks up the class and keeps the new logic in one list, on which the resets and the
 * check for completion work. Create clears out the mechanics that CreateForEveryLevel makes too,
 * so that one has to be called after it.
 */
#include "match3/levels/MiniLogics.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "match3/board/ChipType.h"
#include "match3/levels/LevelData.h"

namespace match3 {

namespace {

// Goes through the cells line by line and stops at the first that passes the test; a board without
// lines gives false.
template <class Test>
bool AnyCell(const FieldData& data, Test test) {
    return std::ranges::any_of(
        data.lines, [&](const LineData& line) { return std::ranges::any_of(line.cells, test); });
}

bool HasPiece(const FieldData& data, ChipType type) {
    return AnyCell(data,
                   [type](const CellData& cell) { return cell.id == static_cast<int>(type); });
}

// Whether a level needs it.
bool Wants(const FieldData& data, Mechanic mechanic) {
    // Each case reads the part of the data that its mechanic works on. A new mechanic needs a case
    // here, or it falls through to false and Create never makes it.
    switch (mechanic) {
        case Mechanic::Honey:
            return AnyCell(data, [](const CellData& cell) { return cell.yogurt > 0; });
        case Mechanic::WhaleKiller:
            return HasPiece(data, ChipType::WhaleKiller);
        case Mechanic::Juice:
            return data.jam.total > 0;
        case Mechanic::Nuts:
            return data.nuts.max > 0;
        case Mechanic::HiddenElements:
            return !data.photoFragments.empty();
        case Mechanic::Lizards:
            return data.lizardSettings.maxOnField > 0;
        case Mechanic::Fireworks:
            return data.cornSettings.chance != 0 || data.cornSettings.max != 0;
        case Mechanic::Transporters:
            return AnyCell(data, [](const CellData& cell) { return cell.streamNum > 0; });
        case Mechanic::ColoredUmbrellas:
            return data.coloredUmbrellaSettings.maxAmount > 0;
        case Mechanic::Hazelnuts:
            return data.hazelnutSettings.maxAmount > 0;
        case Mechanic::SoapBubbles:
            return data.soapBubbleSettings.maxAmount > 0;
        case Mechanic::FruitBox:
            return AnyCell(data, [](const CellData& cell) { return cell.isFruitBox; });
        case Mechanic::Plaid:
            // Plaid is looked for in every part that Parts() lists, while the other cell tests
            // look at the given data alone.
            return std::ranges::any_of(data.Parts(), [](const FieldData* part) {
                return AnyCell(*part, [](const CellData& cell) { return cell.plaidAbility > 0; });
            });
        case Mechanic::Seamless:
            return !data.nextLevelSettings.nextLevels.empty();
        case Mechanic::DragonRocket:
        case Mechanic::Blacklist:
            return true;
    }
    return false;
}

using TypeOfMechanic = const engine::Type& (*)();

// The registry is built on the first call, so KnownMechanic objects in other files can register
// while the program starts, in whatever order their files are initialised.
engine::Registry<Mechanic, TypeOfMechanic>& KnownMechanics() {
    static engine::Registry<Mechanic, TypeOfMechanic> mechanics("the mechanic");
    return mechanics;
}

}  // namespace

KnownMechanic::KnownMechanic(Mechanic mechanic, TypeOfMechanic type, const engine::Claim& claim)
    : known(KnownMechanics().Add(mechanic, type, claim)) {}

// Entries from Add carry no mechanic and so never match here or in Remove.
bool MiniLogics::Has(Mechanic mechanic) const {
    return std::ranges::count(all, mechanic, &Entry::mechanic) > 0;
}

// Null means that no class is registered for the mechanic or that it is there already. Callers
// initialise only what they get back, so a running logic is not set up a second time.
LevelMiniLogic* MiniLogics::Make(engine::SceneObject& home, Mechanic mechanic) {
    const TypeOfMechanic* type = KnownMechanics().Find(mechanic);
    if (!type || Has(mechanic)) {
        return nullptr;
    }
    // The cast is not checked at run time: a type registered for a mechanic must derive from
    // LevelMiniLogic.
    auto& made = static_cast<LevelMiniLogic&>(home.Add((*type)()));
    all.push_back({&made, mechanic});
    return &made;
}

void MiniLogics::Remove(Mechanic mechanic) {
    std::erase_if(all, [mechanic](Entry& entry) {
        bool meant = entry.mechanic == mechanic;
        // The logic may be gone already; its entry is dropped all the same.
        if (meant && entry.logic) {
            entry.logic->Remove();
        }
        return meant;
    });
}

void MiniLogics::Create(engine::SceneObject& home, const FieldData& data, bool again) {
    for (int i = 0; i < MechanicCount; ++i) {
        auto mechanic = static_cast<Mechanic>(i);
        // When the level goes on with another part, Seamless stays. Make then finds it below and
        // returns null, so it keeps its state and isn't initialised with the new data.
        if (!again || mechanic != Mechanic::Seamless) {
            Remove(mechanic);
        }
    }
    // The loop relies on the order of the enum: it ends at Seamless, and the two mechanics behind
    // it are left to CreateForEveryLevel. A mechanic that depends on the data has to stand before
    // Seamless.
    for (int i = 0; i <= static_cast<int>(Mechanic::Seamless); ++i) {
        auto mechanic = static_cast<Mechanic>(i);
        LevelMiniLogic* made = Wants(data, mechanic) ? Make(home, mechanic) : nullptr;
        if (made) {
            made->Initialize(data);
        }
    }
}

// These two get no Initialize here, unlike those that Create makes.
void MiniLogics::CreateForEveryLevel(engine::SceneObject& home) {
    for (Mechanic mechanic : {Mechanic::DragonRocket, Mechanic::Blacklist}) {
        Make(home, mechanic);
    }
}

void MiniLogics::CheckRepeatedly(engine::SceneObject& home, const FieldData& data) {
    for (Mechanic mechanic : {Mechanic::Honey, Mechanic::WhaleKiller, Mechanic::Lizards,
                              Mechanic::Transporters, Mechanic::FruitBox}) {
        bool wanted = Wants(data, mechanic);
        LevelMiniLogic* made = wanted ? Make(home, mechanic) : nullptr;
        if (made) {
            made->Initialize(data);
        } else if (!wanted && mechanic == Mechanic::Honey) {
            Remove(mechanic);
        }
    }
}

// An entry whose logic is gone counts as complete, and so does an empty list.
bool MiniLogics::AreComplete() const {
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

// Unlike Create, this also removes the logics that came through Add.
void MiniLogics::RemoveAll() {
    for (Entry& entry : all) {
        if (entry.logic) {
            entry.logic->Remove();
        }
    }
    all.clear();
}

}  // namespace match3
