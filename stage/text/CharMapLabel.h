#pragma once

#include "stage/Node.h"
#include "stage/drawing/Canvas.h"
#include "stage/text/CharMapFont.h"
#include "stage/text/TextHolder.h"

#include <string>
#include <vector>

namespace stage {

// A text as cells of one texture, for numbers in drawn digits.
class CharMapLabel: public Node, public TextHolder {
public:
    CharMapLabel();
    using Node::init;
    // Cell sizes in points. False when the texture can't be loaded.
    bool init(const std::string& text, const std::string& file, int cellWidth, int cellHeight,
              int first);
    bool init(const std::string& text, Texture* texture, int cellWidth, int cellHeight, int first);

    void setString(const std::string& text) override;
    const std::string& getString() const override { return text; }
    void setProgram(Program* program) { this->program = program; }
    Program* getProgram() const { return program.get(); }
    // The corners of every character in the label's space.
    std::vector<Quad>& getQuads() { return quads; }

    void draw(Canvas& canvas) override;

protected:
    // Places the quads of all characters.
    virtual void updateAtlasValues();

    float cellWidth = 0;
    float cellHeight = 0;

private:
    std::string text;
    Ref<CharMapFont> font;
    Ref<Program> program;
    std::vector<Quad> quads;
};

}
