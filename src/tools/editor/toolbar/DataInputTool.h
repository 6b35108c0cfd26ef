#pragma once

#include <string>
#include <vector>

#include "tools/editor/fields/EditedValue.h"
#include "tools/editor/toolbar/ClickTool.h"

namespace tools {

class CreatorPopup;

// Lets the designer change values in the inspector, and takes them over when he has done:
//
//     class FieldSizeTool : public DataInputTool {
//         REFLECTED(DataInputTool)
//         int Width = 0;
//         int Height = 0;
//         void OnBeforeEdit() override;  // fills them
//         std::vector<std::string> Fields() const override { return {"Width", "Height"}; }
//         void OnEndEdit() override;  // resizes the level, then DataInputTool::OnEndEdit()
//     };
class DataInputTool : public ClickTool {
    REFLECTED(ClickTool)

    void OnSelect() override;
    virtual void OnEndEdit();
    virtual void OnBeforeEdit() {}
    virtual EditedValue Target() { return EditedValue(*this); }
    virtual std::vector<std::string> Fields() const = 0;  // of the target; none: all

protected:
    engine::Ref<CreatorPopup> creator;  // from OnBeforeEdit() on

private:
    bool skip = false;  // whether the inspector left usual values out before
};

}  // namespace tools
