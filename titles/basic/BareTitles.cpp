// The titles that are nothing but their symbols and their tunes.

#include "titles/DeclaredTitle.h"

namespace {

// clang-format off
PLAIN_TITLE(ZD3ZurodReelsNode,
            {.symbols = {"wild", "7b", "7g", "7r", "bar3", "bar2", "bar1"}, .tunes = {2}})
PLAIN_TITLE(ZDVodEdozudavReelNode,
            {.symbols = {"7red", "7blue", "7white", "bar3", "bar2", "bar1", "7wild", "barwild"}, .tunes = {1, 1, 3, 3}})
PLAIN_TITLE(ZDDerEzuzuzorErozReelsNode,
            {.symbols = {"wild", "7wild", "7red", "7blue", "7white", "barwild", "bar3", "bar2", "bar1"}, .tunes = {5}})
PLAIN_TITLE(ZDZizevuDureReelsNode,
            {.symbols = {"wild", "pic1", "pic2", "pic3", "pic4"}, .tunes = {3, 6}})
PLAIN_TITLE(ZDClassicReelsNode,
            {.symbols = {"pic1", "pic2", "pic3", "pic4", "pic5", "pic6"}, .tunes = {1, 2}})
PLAIN_TITLE(ZDRavovar9UzaviReelsNode,
            {.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "pic5", "pic6"}, .tunes = {3, 1}})
PLAIN_TITLE(ZDZurazudEdoreReelsNode,
            {.symbols = {"7", "bell", "cherry", "orange", "watermelon"}, .tunes = {2}})
PLAIN_TITLE(ZDRarozEdoReelNode,
            {.symbols = {"wild", "7red", "7blue", "7green", "barred", "barblue", "bargreen"}, .tunes = {5, 5, 6, 6}})
PLAIN_TITLE(ZDZivozeraZadoReelNode,
            {.symbols = {"emerald", "emerald2x", "emerald3x", "ruby", "ruby2x", "ruby3x", "saphire", "saphire2x", "saphire3x", "wild"}, .tunes = {2}})
PLAIN_TITLE(ZDZodaVezEvuReelsNode,
            {.symbols = {"wild", "7fire", "7ice", "barfire", "barice", "bellfire", "bellice"}, .tunes = {1, 2}})
PLAIN_TITLE(ZDRuvadaVizovudReelsNode,
            {.symbols = {"wild", "pic5", "pic4", "pic3", "pic2", "pic1"}, .tunes = {2}})
PLAIN_TITLE(ZDRerizeViraReelsNode,
            {.symbols = {"wild", "ingot3", "ingot2", "ingot1", "7", "bar"}, .tunes = {2}})
PLAIN_TITLE(ZDVovezaVazReelsNode,
            {.symbols = {"hot", "7red", "7green", "7blue", "bar3", "bar2", "bar1"}, .tunes = {5, 6}})
PLAIN_TITLE(ZDDuv5ODavoReelNode,
            {.symbols = {"7", "Bell", "Lemon", "2x", "3x", "5x"}, .tunes = {1, 1, 3, 3}})
PLAIN_TITLE(ZDDodidedozIdivivazReelsNode,
            {.symbols = {"wildx8", "wildx3", "wildx2", "pic1", "pic2", "pic3"}, .tunes = {1, 1, 3, 3}})
// clang-format on

}
