#include "startup/text/TextStyleBase.h"

namespace startup {

FIELDS(TextStyleBase)

}  // namespace startup
