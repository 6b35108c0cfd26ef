#include "ui/spare/UITextAssetReferences.h"

namespace ui {

FIELDS(UITextAssetReferences)

}  // namespace ui
