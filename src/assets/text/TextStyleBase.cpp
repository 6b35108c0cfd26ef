#include "assets/text/TextStyleBase.h"

namespace assets {

FIELDS(TextStyleBase)

}  // namespace assets
