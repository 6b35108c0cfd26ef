#include "game/products/ShownSource.h"

namespace game {

// Shown among the others of its pack, and gives nothing.
class DummySource : public ShownSource {
    REFLECTED(ShownSource)
    void DoAction(int) override {}
    int GetProductBalance() const override { return 0; }
};

FIELDS(DummySource)

}  // namespace game
