#pragma once

namespace ui {

// Whether the bubbles of those who speak in the park are seen: not while something else needs the
// player's eyes.
void ShowParkTalk(bool isSeen);

}  // namespace ui
