#include "core/products/BaseProduct.h"

namespace core {

FIELDS(BaseProduct, m_Count)

}  // namespace core
