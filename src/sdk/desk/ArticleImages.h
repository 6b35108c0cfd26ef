#pragma once

#include "sdk/desk/QuestionWindow.h"
#include "sdk/support/ISupportServer.h"

namespace sdk {

// The pictures of an answer: from the device, and those that it hasn't got from the server. Without
// a connection some are missing.
struct ArticleImages {
    static Promise<QuestionWindow::Images> Load(const Question& question,
                                                const ISupportServer& server);
};

}  // namespace sdk
