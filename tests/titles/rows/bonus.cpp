// The play-through's rows of titles/bonus, in the order of their codes.

#include "tests/titles/playthrough/Row.h"
