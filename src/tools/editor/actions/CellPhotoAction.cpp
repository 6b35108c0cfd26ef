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
        std::vector<PhotoFragment>& photos = _levelData->levelData.photoFragments;
        const int row = _levelData->levelData.Height() - 1 - _y;
        auto there = std::ranges::find_if(photos, [&](const PhotoFragment& photo) {
            const match3::Cell reach = match3::Gnome::Reach(photo.type);
            return _x >= photo.x && _x <= photo.x + reach.x && row >= photo.y &&
                   row <= photo.y + reach.y;
        });
        if (remove && there != photos.end()) {
            photos.erase(there);
        } else if (!remove && there == photos.end()) {
            Lay(row);
        }
    }

private:
    void Lay(int row) {
        match3::FieldData& level = _levelData->levelData;
        const match3::Cell reach = match3::Gnome::Reach(type);
        if (_x + reach.x >= level.Width() || row + reach.y >= level.Height()) {
            throw std::runtime_error("The photo has no room there.");
        }
        level.photoFragments.push_back({_x, row, type, {}});
    }
};
FIELDS(CellPhotoAction, type, remove)

}  // namespace tools
