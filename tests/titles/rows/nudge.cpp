// The play-through's rows of titles/nudge, in the order of their codes.

#include "tests/titles/playthrough/Row.h"
