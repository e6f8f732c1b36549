#pragma once

#include <memory>
#include <string>

struct FT_FaceRec_;
struct FT_LibraryRec_;

namespace stage {

// An opened font file, shared by all its sizes.
class FontFile {
public:
    // Null when the content is no font that can be drawn at any size.
    static std::shared_ptr<FontFile> open(std::shared_ptr<FT_LibraryRec_> library,
                                          std::string content);
    ~FontFile();
    // The face, set to a size in pixels.
    FT_FaceRec_* at(float pixels) const;

private:
    std::shared_ptr<FT_LibraryRec_> library; // outlives its faces
    std::string content;
    FT_FaceRec_* face = nullptr;
};

}
