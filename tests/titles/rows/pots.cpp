// The play-through's rows of titles/pots, in the order of their codes.

#include "tests/titles/playthrough/Row.h"
