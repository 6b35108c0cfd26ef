#include "social/teams/chat/UIChatJsonTextMessageItem.h"

namespace social {

FIELDS(UIChatJsonTextMessageItem, LanguageKeyTemplatePlayerName)

}  // namespace social
