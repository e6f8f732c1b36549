// The play-through's rows of titles/wheel, in the order of their codes.

#include "tests/titles/playthrough/Row.h"
