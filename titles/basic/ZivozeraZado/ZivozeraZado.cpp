/*
 * Declares a title by its symbols and tune alone, on shared defaults.
 */
#include "titles/common/Title.h"

namespace {

PLAIN_TITLE(ZDZivozeraZadoReelNode,
            {.symbols = {"emerald", "emerald2x", "emerald3x", "ruby", "ruby2x", "ruby3x",
                         "saphire", "saphire2x", "saphire3x", "wild"},
             .tunes = {2}})

}
