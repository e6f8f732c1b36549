// The play-through's rows of titles/respin, in the order of their codes.

#include "tests/titles/playthrough/Row.h"
