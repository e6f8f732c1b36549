#pragma once

#include <string>

// The pictures about the reels. Those of the common sheet are the same for most machines; "%s" is
// the title's short code.
struct ReelPictures {
    std::string frameCenter = "zd_s_reelc.png";
    std::string frameLeft = "zd_s_reell.png";
    std::string frameRight = "zd_s_reelr.png";
    std::string baseCenter = "zd_s_reelbasec.png";
    std::string baseLeft = "zd_s_reelbasel.png";
    std::string borderSide = "%s_s_reelborderl.png";
    std::string borderTop = "%s_s_reelbordert.png";
    std::string borderBottom = "%s_s_reelborderb.png";
    // A second set that a title can fade in; none without a top.
    std::string altBorderSide;
    std::string altBorderTop;
    std::string altBorderBottom;
};

// The side of a reel's frame.
struct FrameSide {
    std::string picture;
    bool mirrored;
};
