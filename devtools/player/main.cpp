/*
 * Passes the arguments after the program's name to runPlayer and returns its exit code.
 */
#include "devtools/player/Command.h"

int main(int count, char** values) { return runPlayer({values + 1, values + count}); }
