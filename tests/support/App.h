#pragma once

// The app's one-of-a-kind objects end, and with them every screen: the next test makes them anew.
// Call it while the stage still stands.
void endApp();
