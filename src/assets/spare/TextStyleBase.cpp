#include "assets/spare/TextStyleBase.h"

namespace assets {

FIELDS(TextStyleBase)

}  // namespace assets
