#include "ui/windows/UITextAssetReferences.h"

namespace ui {

FIELDS(UITextAssetReferences)

}  // namespace ui
