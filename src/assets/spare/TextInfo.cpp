#include "assets/spare/TextInfo.h"

namespace assets {

FIELDS(TextInfo, text)

}  // namespace assets
