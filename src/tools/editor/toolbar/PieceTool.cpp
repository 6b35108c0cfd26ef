#include "tools/editor/actions/CellPieceAction.h"
#include "tools/editor/toolbar/CellTool.h"

namespace tools {

// Paints with a piece that may have several looks: pressed again, the tool goes on to the next one.
//
//     - PieceTool tooltip "Beach ball", pieces Oo Oa, art colour-ball-orange colour-ball-apple
//
// With Alt the piece goes, and any fruit comes instead.
class PieceTool : public CellTool {
    REFLECTED(CellTool)

    std::vector<std::string> pieces;          // each with its picture, or all have the same ones
    std::vector<engine::PictureName> badges;  // and each with its own of these, if there are any

    void SelectAgain() override { look = (look + 1) % pieces.size(); }

    void ShowArt(engine::SceneObject& parent) const override {
        const bool hasOwn = pieces.size() > 1 && art.size() == pieces.size();
        CreatorTool::ShowArt(hasOwn ? ToolArt{art[look]} : art,
                             badges.empty() ? "" : badges.at(look), parent);
    }

    BaseAction* MainAction() override {
        put.piece = pieces.at(look);
        return &put;
    }
    BaseAction* AltAction() override { return &remove; }

private:
    std::size_t look = 0;
    CellPieceAction put;
    CellPieceAction remove;
};
FIELDS(PieceTool, pieces, badges)

}  // namespace tools
