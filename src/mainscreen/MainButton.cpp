#include "mainscreen/MainButton.h"

namespace mainscreen {

FIELDS(MainButton, place, order)

}  // namespace mainscreen
