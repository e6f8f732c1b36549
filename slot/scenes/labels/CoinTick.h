#pragma once

// The sound of a step of coins that count up. However many displays count, and however fast, there
// is a pause between two ticks.
void playCoinTick();
