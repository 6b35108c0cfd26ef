#pragma once

#include <functional>
#include <unordered_map>
#include <vector>

#include "engine/scene/Component.h"
#include "engine/scene/SceneObject.h"
#include "match3/board/AwakePieces.h"
#include "match3/board/Belts.h"
#include "match3/board/BoardChanges.h"
#include "match3/board/Field.h"
#include "match3/board/FreeCells.h"
#include "match3/board/Pieces.h"
#include "match3/board/Side.h"
#include "match3/levels/files/LevelData.h"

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

// A board: its cells, all that lies on them, and the level's data that it was built from. What it
// consists of hangs below its object, so a whole board can be moved, switched off and played again.
// FieldAssistant::Main() is the one that is played.
//
// Cells are counted in columns from the left and rows from the bottom. A level's data has its top
// line first: only GetCell() takes such a line.
//
// BuildBoard.cpp has how it is built, PieceFactories.cpp its new pieces.
class Board : public engine::Component {
    REFLECTED(engine::Component)

    // --- building

    FieldData fieldData;  // its own: rules and events write to it
    void Build();         // anew from its data
    void Clear();         // at once
    // Makes the cells that the data has and the board hasn't, and what lies on them.
    void Grow();

    std::vector<ChangeItemInfo> ChangedItemsInfo;
    RainbowProbability RainbowTarget;  // where the bottle's rainbow goes

    // --- going on to the right, column by column

    // The first column leaves, the others take the places before them, and this one comes in behind
    // the last: its cells from the top, of that part of the level. Grow() makes them. Nothing moves
    // on the screen yet: the board's object has to go to the left, by one slotOffset.
    void Shift(const std::vector<CellData>& column, int newPart);
    int Scrolled() const { return scrolled; }  // columns that have left
    // The cells that have left still hang below the board, to be seen until somebody destroys them.
    // Their columns are counted on to the left: -1, -2...
    std::vector<Slot*> CellsLeft() const;
    // What is seen beside a cell: the two touch, and neither has left without the other.
    Slot* Beside(const Slot& slot, Cell way) const;

    // Cells that move apart from the others for a while, with all that lies on them. They come back
    // to where they were.
    engine::SceneObject& Gather(const std::vector<Slot*>& cells);
    void PutBack(engine::SceneObject& gathered);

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
    CellData& GetCell(int x, int line) { return fieldData.GetCell(x, line); }
    CellData& GetCell(const Slot& slot);

    // Where a cell is now, as the object above the board counts places: a board that moves takes
    // its cells along. And the cell whose area has a place.
    engine::Vec2 PlaceOf(int x, int y) const;
    Slot* SlotAt(engine::Vec2 place) const;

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

    void MovePieces();      // each travels
    void MakeNewPieces();   // where cells are free for them
    void LetPiecesFall();   // they are given their next cells
    void FindLostPieces();  // when all is at rest

    AwakePieces awakePieces;
    FreeCells freeCells;

    // Distance between the middles of two cells.
    static constexpr float slotOffset = 0.7f;

private:
    engine::Vec2 PlaceInside(int x, int y) const;  // as its own object counts
    void GenerateSlot(int x, int y);

    Field field;
    int scrolled = 0;
    int part = 0;  // of the level, from which new cells are
    std::vector<engine::Ref<Slot>> cellsLeft;
    engine::Ref<engine::SceneObject> slotFolder;
    engine::Ref<engine::SceneObject> chipFolder;
    std::unordered_map<const engine::Type*, std::vector<engine::Component*>> allOther;
    LastLook atRest;    // no piece moves
    LastLook settled;   // none can fall
    LastLook searched;  // for lost ones
};

template <class T>
std::vector<T*> Board::GetCachedItems() const {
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
