#pragma once

// Puts back whatever outlives a world, as it is when the program begins: open content, preferences,
// the clock, chance, the screen, the device. It is called after each test; one that starts the game
// several times calls it in between.
void FreshStart();
