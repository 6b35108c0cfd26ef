/*
 * Puts a basket on the cells whose data ask for one, in the GenerateCollectors step of creation.
 * The sign ties a letter to the same field of the data.
 */
#include "match3/covers/Collector.h"

#include "match3/board/Constants.h"
#include "match3/board/CreationStep.h"
#include "match3/covers/LayOn.h"
#include "match3/levels/files/BoardLetters.h"

namespace match3 {

FIELDS(Collector)

static const LayerSign basketSign(')', "basket in which pieces are collected", &CellData::collector,
                                  [](const Slot& slot) {
                                      // The way back, from the board to the field: 1 for a cell
                                      // with a basket, else 0.
                                      return slot.Get(Layer::Collector) ? 1 : 0;
                                  });

static void PlaceCollector(Slot& slot, const CellData& cell) {
    if (cell.collector) {
        LayOn<Collector>(slot, Constants::COLLECTOR);
    }
}
static const CreationStep generateCollectors(Creation::GenerateCollectors, PlaceCollector);

}  // namespace match3
