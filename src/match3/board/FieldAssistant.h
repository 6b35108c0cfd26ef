#pragma once

#include <functional>
#include <unordered_map>
#include <utility>
#include <vector>

#include "engine/scene/Component.h"
#include "engine/scene/SceneObject.h"
#include "match3/board/Belts.h"
#include "match3/board/BoardChanges.h"
#include "match3/board/Field.h"
#include "match3/board/Pieces.h"
#include "match3/board/Side.h"
#include "match3/levels/LevelData.h"

namespace match3 {

class Bomb;
class Chip;
class IChipset;
class Slot;
class SlotGenerator;

// A live event puts pieces of another id in place of a level's own.
struct ChangeItemInfo {
    int fromId = 0;
    int toId = 0;
};

// The board of the level that is played: it is built from the level's data, knows all that lies on
// it, and lets pieces fall.
//
// Places are counted in columns from the left and rows from the bottom. A level's data has its top
// line first: only GetCell() takes such a line.
//
// CreateField.cpp builds the board, PieceFactories.cpp makes new pieces.
class FieldAssistant : public engine::Component {
    REFLECTED(engine::Component)

    static FieldAssistant& Main() { return *main; }
    static bool HasMain() { return main != nullptr; }

    // --- building a board

    // Removes the old one at once. The data must be this board's own: it is written to.
    virtual void CreateField(FieldData& data);
    virtual void RemoveField();
    // Runs every CreationStep over the cells that are new.
    void CreateChips();
    static inline engine::Event<> OnStartCreateField;  // listeners may change the level's data

    FieldData* fieldData = nullptr;
    std::vector<ChangeItemInfo> ChangedItemsInfo;
    RainbowProbability RainbowTarget;  // where the bottle's rainbow goes

    // --- what is where; null, false or -1 outside

    int Width() const { return field.width; }
    int Height() const { return field.height; }
    Slot* GetSlot(int x, int y) const { return field.GetSlot(x, y); }
    Slot* GetSlot(Cell cell) const { return GetSlot(cell.x, cell.y); }
    Slot* GetNearSlot(int x, int y, Side side) const;
    static bool IsSlotNear(const Slot& one, const Slot& other);  // straight beside it
    // The cells below something of that size whose upper left one is the corner. That one comes
    // last.
    std::vector<Slot*> GetArea(const Slot& corner, int width, int height) const;
    // All cells on that side to the edge of the board, the nearest first, over holes and walls.
    std::vector<engine::Ref<Slot>> GetLine(const Slot& from, Side side) const;
    Chip* GetChip(int x, int y) const;
    int GetTransporters(const Slot& slot) const;  // the number of its belt, or 0
    CellData& GetCell(int x, int line) const { return fieldData->lines[line].cells[x]; }
    CellData& GetCell(const Slot& slot) const;

    // The cell whose area has this place, in the board's own units.
    Slot* SlotAt(engine::Vec2 place) const;
    engine::Vec2 PlaceOf(int x, int y) const;

    // --- all of a kind, in the order in which they came

    std::vector<Slot*> allSlots;
    std::vector<Chip*> allChips;
    std::vector<SlotGenerator*> allSlotGenerators;

    // By exact type: who derives from it stands under its own. Pieces and layers are here from
    // their first moment to their last.
    void CacheItem(engine::Component& item);
    void RemoveCachedItem(engine::Component& item);
    template <class T>
    std::vector<T*> GetCachedItems() const;
    template <class T>
    bool HasCachedItems() const {
        return GetCachedItemsCount(T::StaticType()) > 0;
    }
    int GetCachedItemsCount(const engine::Type& type) const;

    void Enter(Slot& slot);
    void Leave(Slot& slot);
    void Enter(Chip& chip);
    void Leave(Chip& chip);
    // A piece that comes from elsewhere lies among the others from now on.
    void KeepWithOthers(Chip& chip);

    // --- choices

    using SlotTest = std::function<bool(Slot&)>;

    void GetSlots(const SlotTest& condition, std::vector<Slot*>& found) const;
    Slot* GetRandomSlot(const SlotTest& filter, const SlotTest& condition) const;
    // The colour of which there is most; of those in the list only when there is no other.
    int GetMaxCountId(const std::vector<int>* ignoreList = nullptr) const;

    using Pieces = match3::Pieces;
    // A random cell whose piece may be replaced. `neighbour`: one straight beside it must hold
    // this too.
    Slot* GetRandomSlotToReplaceChip(Pieces pieces, const SlotTest& condition = nullptr,
                                     Belts belts = Belts::Allowed,
                                     const SlotTest& neighbour = nullptr) const;

    // --- new pieces. They are made from the templates of ContentAssistant.

    // Where one begins: in a cell, on its way into one, or at a place, in no cell yet.
    struct Where {
        Where(Slot& slot);
        Where(Slot& slot, engine::Vec3 place) : place(place), slot(&slot) {}
        Where(engine::Vec3 place) : place(place) {}

        engine::Vec3 place;
        Slot* slot = nullptr;
    };

    // A fruit, or the piece that events have put in its place.
    Chip* GetNewSimpleChip(Where where, int id) { return GetNewFruit(where, ChangedId(id)); }
    Chip* GetNewFruit(Where where, int id);  // of that colour in any case
    int ChangedId(int id) const;             // what comes instead of an id
    // What the chip set draws; null when it is nothing that may come now.
    Chip* GetNewRandomChip(Where where, IChipset* chipset = nullptr);
    Bomb* GetNewBombByRadius(Where where, int radius);
    Chip* GetNewSwapRocket(Where where);
    Chip* GetNewRainbow(Where where);
    // Any other piece by its template's name. One that a level names gets its cell's data.
    Chip* GetNew(std::string_view name, Where where, const CellData* cell = nullptr);
    // Ice below, a rope above; 0 lays none.
    void Cover(Chip& chip, int lockPow, int shellPow);

    // Hides the piece of a cell and puts a bomb there.
    Chip* AddPowerup(Slot& slot, int radius);
    Chip* ReplaceRandomChipToPowerup(int radius, Pieces pieces);
    Chip* ReplaceRandomChipToSwapRocket();
    Chip* ReplaceRandomChipToRainbow();

    // --- time

    bool stopGravity = false;

    // How many pieces were found in no cell and with no carrier when a board had come to rest,
    // since the last question.
    static int TakeLostPieces() { return std::exchange(lostPieces, 0); }

    ~FieldAssistant() override;
    void WhenCreated() override;
    void EachStep() override;      // pieces travel
    void EachLateStep() override;  // and are given their next cells

    // Distance between the middles of two cells.
    static constexpr float slotOffset = 0.7f;

protected:
    virtual void GenerateSlots();

private:
    void ChooseChipset();
    void GenerateSlot(int x, int y);

    void ReportLostPieces() const;

    static inline FieldAssistant* main = nullptr;
    static inline int lostPieces = 0;

    Field field;
    engine::Ref<engine::SceneObject> slotFolder;
    engine::Ref<engine::SceneObject> chipFolder;
    std::unordered_map<const engine::Type*, std::vector<engine::Component*>> allOther;
    LastLook atRest;    // no piece moves
    LastLook settled;   // none can fall
    LastLook searched;  // for lost ones
};

template <class T>
std::vector<T*> FieldAssistant::GetCachedItems() const {
    std::vector<T*> items;
    auto found = allOther.find(&T::StaticType());
    if (found != allOther.end()) {
        for (engine::Component* item : found->second) {
            if (!item->Gone()) {
                items.push_back(static_cast<T*>(item));
            }
        }
    }
    return items;
}

}  // namespace match3
