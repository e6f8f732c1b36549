#pragma once

#include "titles/common/art/TitlePictures.h"
#include "ui/sheets/TextureManager.h"

// A sheet that a title has beside its main one, with the short names of TitlePictures.h. Neither
// operation answers null.
class FurtherSheet {
public:
    // "bonus" is "zd_t_<title>_bonus"; with a "%d" the sheet comes in several pictures.
    FurtherSheet(ZDReelsNode& title, const std::string& ending);

    stage::Sprite* picture(const std::string& name, stage::Vec2 position = {},
                           stage::Vec2 anchor = {0.5f, 0.5f}) const;
    stage::FiniteTimeAction* animation(const std::string& frames, FrameRun run) const;

private:
    const ZDReelsNode* title;
    stage::Ref<TextureManager> sheet;
};
