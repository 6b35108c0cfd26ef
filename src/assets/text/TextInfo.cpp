#include "assets/text/TextInfo.h"

namespace assets {

FIELDS(TextInfo, text)

}  // namespace assets
