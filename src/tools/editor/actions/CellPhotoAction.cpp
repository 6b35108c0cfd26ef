#include <algorithm>
#include <stdexcept>

#include "match3/covers/Gnome.h"
#include "tools/editor/actions/CellAction.h"

namespace tools {

using match3::PhotoFragment;

// Lays a part of a torn photo, whose lower left corner the cell becomes. Or takes away the one that
// lies there.
class CellPhotoAction : public CellAction {
    REFLECTED(CellAction)

    int type = 1;  // its size, as in match3::Gnome
    bool remove = false;

    void DoAction() override {
        const int row = _levelData->levelData.Height() - 1 - _y;
        std::vector<PhotoFragment>& photos = _levelData->levelData.photoFragments;
        const auto there = FindIn({_x, row}, {_x, row});
        if (remove && there != photos.end()) {
            photos.erase(there);
        } else if (!remove && there == photos.end()) {
            Lay(row);
        }
    }

private:
    // The first that covers a cell from one to the other.
    std::vector<PhotoFragment>::iterator FindIn(match3::Cell from, match3::Cell to) const {
        return std::ranges::find_if(_levelData->levelData.photoFragments,
                                    [&](const PhotoFragment& photo) {
                                        const match3::Cell reach = match3::Gnome::Reach(photo.type);
                                        return to.x >= photo.x && from.x <= photo.x + reach.x &&
                                               to.y >= photo.y && from.y <= photo.y + reach.y;
                                    });
    }

    void Lay(int row) {
        match3::FieldData& level = _levelData->levelData;
        const match3::Cell end = match3::Cell{_x, row} + match3::Gnome::Reach(type);
        if (end.x >= level.Width() || end.y >= level.Height() ||
            FindIn({_x, row}, end) != level.photoFragments.end()) {
            throw std::runtime_error("The photo has no room there.");
        }
        level.photoFragments.push_back({_x, row, type, {}});
    }
};
FIELDS(CellPhotoAction, type, remove)

}  // namespace tools
