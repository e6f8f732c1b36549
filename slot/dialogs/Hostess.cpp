/*
 * Describes the pictures by share and anchor, without making nodes, and gives both heaps one level
 * so they stand even.
 */
#include "slot/dialogs/Hostess.h"

using namespace design;

Picture hostess()
{
    return {.file = "zd_s_dgirlright.png", .share = {-0.44f, 0}, .mirrored = true};
}

Rows coinHeaps(float level)
{
    return {
        Picture{.frame = "zd_s_dcoinsleft.png", .share = {-0.49f, level}, .anchor = bottomLeft},
        Picture{.frame = "zd_s_dcoinsright.png", .share = {0.49f, level}, .anchor = bottomRight}};
}
