/*
 * Registers the window's fields and methods for reflection; their code is in the header.
 */
#include "levelscreen/spare/UIMatch3AliceWindow.h"

namespace levelscreen {

FIELDS(UIMatch3AliceWindow, HappyAliceTrans, SadAliceTrans)
METHODS(UIMatch3AliceWindow, ShowAlice, HideAlice)

}  // namespace levelscreen
