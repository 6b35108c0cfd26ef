#include "startup/text/TextInfo.h"

namespace startup {

FIELDS(TextInfo, text)

}  // namespace startup
