#pragma once

#include "base/Value.h"
#include "stage/Node.h"
#include "stage/drawing/Canvas.h"
#include "stage/drawing/SpriteFrame.h"

#include <string>
#include <vector>

namespace stage {

// A number and how far a particle's own may lie from it, either way.
struct Varied {
    float base = 0;
    float variance = 0;
};

// Everything that new particles start with. It may be changed while the system runs.
struct ParticleSettings {
    enum class Mode { Gravity, Radius };
    static constexpr float endless = -1;
    static constexpr float sameAsStart = -1;

    Mode mode = Mode::Gravity;
    float duration = endless; // of the emission, seconds
    float emissionRate = 0; // particles a second; 0 emits nothing
    Varied life{};
    Varied angle{}; // degrees, counter-clockwise from the right
    Vec2 position{}; // where they start, from the system's origin
    Vec2 positionVariance{};
    Varied startSize{};
    Varied endSize{sameAsStart, 0};
    ColorF startColor{};
    ColorF startColorVariance{0, 0, 0, 0};
    ColorF endColor{};
    ColorF endColorVariance{0, 0, 0, 0};
    Varied startSpin{};
    Varied endSpin{};

    // Gravity mode.
    Vec2 gravity{};
    Varied speed{};
    Varied radialAcceleration{};
    Varied tangentialAcceleration{};

    // Radius mode: either radius may be the larger.
    Varied startRadius{};
    Varied endRadius{};
    Varied turnPerSecond{}; // degrees
};

struct Particle {
    Vec2 position; // from the system's origin
    Vec2 emittedAt; // where the origin was, in the space that free particles stay in
    Vec2 direction; // points a second, gravity mode
    ColorF color;
    ColorF colorChange; // a second
    float size = 0;
    float sizeChange = 0;
    float rotation = 0;
    float rotationChange = 0;
    float life = 0; // seconds left
    float radialAcceleration = 0;
    float tangentialAcceleration = 0;
    Vec2 center; // radius mode
    float angle = 0; // radians
    float turn = 0;
    float radius = 0;
    float radiusChange = 0;
};

// Many small pictures that fly by simple rules.
class Particles: public Node {
public:
    // Free particles stay behind when the system or an ancestor moves; grouped ones go along.
    enum class Positions { Free, Relative, Grouped };

    bool init() override;
    bool init(int total);
    bool init(const std::string& file); // false when it can't be read

    ParticleSettings settings;
    Positions positions = Positions::Free;
    // Removal comes when emission is over and the last particle has died; never before a start.
    bool removesAtEnd = false;

    virtual void setTotalParticles(int total);
    int getTotalParticles() const { return total; }
    int getLiveCount() const { return static_cast<int>(particles.size()); }
    std::vector<Particle>& getParticles() { return particles; }

    void stop(); // no more emission, live particles finish
    void start();
    void restart(); // from nothing
    bool isActive() const { return active; }

    void setTexture(Texture* texture);
    void setTexture(Texture* texture, const Rect& rect);
    void setSpriteFrame(SpriteFrame* frame);
    Texture* getTexture() const { return texture.get(); }
    void setBlend(Blend blend) { this->blend = blend; }

    void onEnter() override;
    void update(float seconds) override;
    void draw(Canvas& canvas) override;

protected:
    // New ones stand after the live ones, with their start values; fewer than asked may fit.
    virtual void addParticles(int count);
    // Builds the quads for the next drawing; an override may change the particles first.
    virtual void updateParticleQuads();

private:
    void readSettings(const ValueMap& map);
    void start(Particle& particle) const;
    void move(Particle& particle, float seconds) const;
    // Where the system stands in the space that its particles stay in.
    Transform getSpace() const;

    std::vector<Particle> particles;
    std::vector<Quad> quads;
    Ref<Texture> texture;
    Rect textureRect; // points
    bool rectRotated = false;
    Blend blend = Blend::Normal;
    int total = 0;
    bool active = true;
    bool started = false;
    float elapsed = 0;
    float owed = 0; // parts of a particle not emitted yet
};

}
