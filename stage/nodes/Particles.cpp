/*
 * Emits, moves and draws short-lived particles by settings that a particle file can fill. Each
 * particle draws its own values at birth, along with changes per second worked out from its life,
 * so later updates only add them up. An update moves the living, drops the dead and then emits, so
 * a new particle stays at its start until the next update. Quads are built afresh at each draw
 * from the particles' positions and the places where they were emitted. When asked to, the node
 * removes itself once it has stopped and its last particle is gone.
 */
#include "stage/nodes/Particles.h"

#include "base/Log.h"
#include "base/Lookup.h"
#include "base/Random.h"
#include "stage/Stage.h"
#include "stage/device/Files.h"
#include "stage/device/View.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace stage {

namespace {

constexpr int mostParticles = 20000;
// Lives are divided by, so none may be 0.
constexpr float shortestLife = 0.001f;

float radians(float degrees) { return degrees * std::numbers::pi_v<float> / 180; }

// A base of 5 with a variance of 2 gives values from 3 to 7.
float drawn(Varied number) { return number.base + number.variance * randf(-1, 1); }

// Each channel varies on its own and is kept within 0 to 1.
ColorF drawn(const ColorF& base, const ColorF& variance)
{
    const auto part = [](float value, float spread) {
        return std::clamp(value + spread * randf(-1, 1), 0.0f, 1.0f);
    };
    return {part(base.r, variance.r), part(base.g, variance.g), part(base.b, variance.b),
            part(base.a, variance.a)};
}

// Reads the entries of a particle file; what is missing or no number keeps its value.
class Reader {
public:
    explicit Reader(const ValueMap& map): map(map) {}

    void read(const std::string& key, float& number) const
    {
        float found = 0;
        // Infinity and NaN are refused, as they would spread through all that is worked out from
        // them.
        if (map_get(map, key, found) && std::isfinite(found))
            number = found;
    }
    // The key "life" also reads "lifeVariance"; either may be missing without the other.
    void read(const std::string& key, Varied& number) const
    {
        read(key, number.base);
        read(key + "Variance", number.variance);
    }
    void read(const std::string& key, Vec2& point) const
    {
        std::string text;
        if (map_get(map, key, text))
            point = vec2FromText(text);
    }
    // A list that hasn't exactly four parts leaves the colour alone. Within a list of four, parts
    // are clamped and one that isn't finite counts as 0.
    void read(const std::string& key, ColorF& color) const
    {
        ValueList parts;
        if (!map_get(map, key, parts) || parts.size() != 4)
            return;
        const auto part = [&parts](int i) {
            const float value = parts[i].asFloat();
            return std::isfinite(value) ? std::clamp(value, 0.0f, 1.0f) : 0;
        };
        color = {part(0), part(1), part(2), part(3)};
    }
    std::string text(const std::string& key) const { return textOf(map, key); }

private:
    // Only a reference, so the map must outlive the reader.
    const ValueMap& map;
};

}

// Leaves room for no particles until setTotalParticles raises the total.
bool Particles::init()
{
    setTotalParticles(0);
    return Node::init();
}

bool Particles::init(int total)
{
    if (!init())
        return false;
    setTotalParticles(total);
    return true;
}

bool Particles::init(const std::string& file)
{
    const ValueMap map = files().readMap(file);
    if (map.empty())
        return false;
    int total = 0;
    if (!map_get(map, "total", total) || total <= 0) {
        logLine("particles: \"" + file + "\" says nothing of a total");
        return false;
    }
    // Must come before readSettings, which works out the usual emission rate from the clamped
    // total.
    if (!init(total))
        return false;
    readSettings(map);
    return true;
}

void Particles::readSettings(const ValueMap& map)
{
    const Reader reader(map);
    reader.read("duration", settings.duration);
    reader.read("life", settings.life);
    // The rate that keeps the total alive when the file names none: 200 particles living 2 seconds
    // need 100 a second. It has to stand between the reading of life and that of emissionRate.
    settings.emissionRate = static_cast<float>(total) / std::max(settings.life.base, shortestLife);
    reader.read("emissionRate", settings.emissionRate);
    reader.read("position", settings.position);
    reader.read("positionVariance", settings.positionVariance);
    reader.read("startSize", settings.startSize);
    reader.read("endSize", settings.endSize);
    reader.read("startSpin", settings.startSpin);
    reader.read("endSpin", settings.endSpin);
    reader.read("startColor", settings.startColor);
    reader.read("startColorVariance", settings.startColorVariance);
    reader.read("endColor", settings.endColor);
    reader.read("endColorVariance", settings.endColorVariance);
    reader.read("angle", settings.angle);
    reader.read("speed", settings.speed);
    reader.read("radialAcceleration", settings.radialAcceleration);
    reader.read("tangentialAcceleration", settings.tangentialAcceleration);
    reader.read("gravity", settings.gravity);
    reader.read("startRadius", settings.startRadius);
    reader.read("endRadius", settings.endRadius);
    reader.read("turn", settings.turnPerSecond);
    if (reader.text("mode") == "radius")
        settings.mode = ParticleSettings::Mode::Radius;
    if (reader.text("blending") == "additive")
        blend = Blend::Additive;
    const std::string kept = reader.text("positionType");
    // A missing or unknown word means Free.
    positions = kept == "grouped" ? Positions::Grouped
        : kept == "relative"      ? Positions::Relative
                                  : Positions::Free;
    map_get(map, "removeAtEnd", removesAtEnd);

    const std::string picture = reader.text("texture");
    // Without a picture, or when it can't be loaded, the particles still live but nothing is
    // drawn.
    setTexture(picture.empty() ? nullptr : textures().get(picture));
    const Rect part = rectFromText(reader.text("textureRect"));
    const float factor = view().getContentScaleFactor();
    // The file gives the part in pixels while setTexture takes points: at a factor of 2, 64 pixels
    // become 32 points. This follows the call above, which chooses the whole picture.
    if (!part.isEmpty())
        setTexture(texture.get(), Rect(part.origin / factor, part.size / factor));
}

void Particles::setTotalParticles(int total)
{
    this->total = std::clamp(total, 0, mostParticles);
    // Particles above the new total vanish at once, from the end of the list, where the newest
    // are.
    if (getLiveCount() > this->total)
        particles.resize(this->total);
}

void Particles::stop() { active = false; }

// Living particles stay; only the clock and the owed emission begin again.
void Particles::start()
{
    active = true;
    started = true;
    elapsed = 0;
    owed = 0;
}

void Particles::restart()
{
    particles.clear();
    start();
}

void Particles::setTexture(Texture* texture)
{
    setTexture(texture, texture ? Rect({0, 0}, texture->getContentSize()) : Rect());
}

void Particles::setTexture(Texture* texture, const Rect& rect)
{
    this->texture = texture;
    textureRect = rect;
    // Cleared for each new picture, so setSpriteFrame has to set it after calling this.
    rectRotated = false;
}

void Particles::setSpriteFrame(SpriteFrame* frame)
{
    if (!frame)
        return;
    // A frame without a texture keeps the present one and changes only the part shown.
    setTexture(frame->getTexture() ? frame->getTexture() : texture.get(), frame->getRect());
    rectRotated = frame->isRotated();
}

void Particles::onEnter()
{
    Node::onEnter();
    scheduleUpdate();
}

void Particles::update(float seconds)
{
    for (Particle& particle : particles)
        move(particle, seconds);
    // Done before emitting, so that the places of the dead can be filled in the same update.
    std::erase_if(particles, [](const Particle& particle) { return particle.life <= 0; });

    if (active) {
        started = true;
        // Carries fractions over: 30 a second at 1/60 second owes 0.5 an update, so one particle
        // comes every second update.
        owed += seconds * std::max(settings.emissionRate, 0.0f);
        // Capped at the total before the conversion, since a huge rate might not fit an int.
        const int count = static_cast<int>(std::min(owed, static_cast<float>(total)));
        // What finds no room is not made up for later.
        owed = std::min(owed - static_cast<float>(count), 1.0f);
        // The count has been taken off owed already, so no burst follows when emission is allowed
        // again.
        if (count > 0 && Stage::current().emitsParticles())
            addParticles(count);
        elapsed += seconds;
        // A negative duration never ends; 0 stops after a single update.
        if (settings.duration >= 0 && elapsed >= settings.duration)
            stop();
    }
    // started keeps an emitter that has not begun yet from being removed. Nothing may follow the
    // removal, as it can free this node.
    if (removesAtEnd && started && !active && particles.empty())
        removeFromParent();
}

void Particles::addParticles(int count)
{
    // Where the node stands now, in the space that getSpace chooses; the whole batch shares it.
    const Vec2 origin = getSpace().apply(Vec2{});
    // With a total of 100 and 95 living, a count of 10 adds 5.
    for (int i = std::min(count, total - getLiveCount()); i > 0; --i) {
        Particle& particle = particles.emplace_back();
        start(particle);
        particle.emittedAt = origin;
    }
}

void Particles::start(Particle& particle) const
{
    const ParticleSettings& s = settings;
    particle.life = std::max(drawn(s.life), shortestLife);
    particle.position = s.position
        + Vec2{s.positionVariance.x * randf(-1, 1), s.positionVariance.y * randf(-1, 1)};
    particle.color = drawn(s.startColor, s.startColorVariance);
    const ColorF end = drawn(s.endColor, s.endColorVariance);
    const ColorF& color = particle.color;
    // Change per second: an opacity going from 1 to 0 over 2 seconds changes by -0.5.
    particle.colorChange = {(end.r - color.r) / particle.life, (end.g - color.g) / particle.life,
                            (end.b - color.b) / particle.life, (end.a - color.a) / particle.life};
    particle.size = std::max(drawn(s.startSize), 0.0f);
    // sameAsStart is a mark and not a size, so it is compared before anything is drawn from it;
    // the size then gets no change.
    if (s.endSize.base != ParticleSettings::sameAsStart)
        particle.sizeChange = (std::max(drawn(s.endSize), 0.0f) - particle.size) / particle.life;
    particle.rotation = drawn(s.startSpin);
    particle.rotationChange = (drawn(s.endSpin) - particle.rotation) / particle.life;

    const float angle = radians(drawn(s.angle));
    const Vec2 ahead{std::cos(angle), std::sin(angle)};
    // The two modes fill different fields. Gravity needs a velocity and accelerations and returns
    // early; the rest sets up a circle round the starting place.
    if (s.mode == ParticleSettings::Mode::Gravity) {
        particle.direction = ahead * drawn(s.speed);
        particle.radialAcceleration = drawn(s.radialAcceleration);
        particle.tangentialAcceleration = drawn(s.tangentialAcceleration);
        return;
    }
    particle.center = particle.position;
    particle.angle = angle;
    particle.turn = radians(drawn(s.turnPerSecond));
    particle.radius = drawn(s.startRadius);
    if (s.endRadius.base != ParticleSettings::sameAsStart)
        particle.radiusChange = (drawn(s.endRadius) - particle.radius) / particle.life;
    particle.position = particle.center + ahead * particle.radius;
}

void Particles::move(Particle& particle, float seconds) const
{
    particle.life -= seconds;
    if (settings.mode == ParticleSettings::Mode::Gravity) {
        // Outward from the place of emission, around a quarter turn counter-clockwise from it: at
        // (3, 4) they are (0.6, 0.8) and (-0.8, 0.6).
        const Vec2 outward = particle.position.unit();
        const Vec2 around{-outward.y, outward.x};
        // direction is a velocity, not a vector of length 1. It changes first, so the step below
        // already uses the new one.
        particle.direction += (settings.gravity + outward * particle.radialAcceleration
                               + around * particle.tangentialAcceleration)
            * seconds;
        particle.position += particle.direction * seconds;
    } else {
        particle.angle += particle.turn * seconds;
        particle.radius += particle.radiusChange * seconds;
        // Worked out from angle and radius each time and not added up, so the path doesn't drift
        // off its circle.
        particle.position = particle.center
            + Vec2{std::cos(particle.angle), std::sin(particle.angle)} * particle.radius;
    }
    particle.color.r += particle.colorChange.r * seconds;
    particle.color.g += particle.colorChange.g * seconds;
    particle.color.b += particle.colorChange.b * seconds;
    particle.color.a += particle.colorChange.a * seconds;
    // Variance in the last step could take the size below 0, which would turn the quad inside out.
    particle.size = std::max(particle.size + particle.sizeChange * seconds, 0.0f);
    particle.rotation += particle.rotationChange * seconds;
}

// The space in which places of emission are remembered. Free particles stay behind in the world
// when the node moves, relative ones stay in the parent's space, and grouped ones go along with
// the node, as the identity leaves their origin at (0, 0).
Transform Particles::getSpace() const
{
    switch (positions) {
    case Positions::Free: return getNodeToWorldTransform();
    case Positions::Relative: return getNodeToParentTransform();
    case Positions::Grouped: break;
    }
    return {};
}

void Particles::updateParticleQuads()
{
    quads.clear();
    if (!texture || textureRect.isEmpty())
        return;
    const Size pixels{static_cast<float>(texture->getPixelWidth()),
                      static_cast<float>(texture->getPixelHeight())};
    const float factor = view().getContentScaleFactor();
    // A turned picture lies on its side in the texture: one shown 40 by 20 takes up 20 by 40
    // there.
    const Size stored
        = rectRotated ? Size{textureRect.size.height, textureRect.size.width} : textureRect.size;
    // From points to pixels to a part of the texture: 16 points at a factor of 2 in a texture 128
    // pixels wide give 0.25.
    const float left = textureRect.origin.x * factor / pixels.width;
    const float top = textureRect.origin.y * factor / pixels.height;
    const float right = left + stored.width * factor / pixels.width;
    const float bottom = top + stored.height * factor / pixels.height;
    // A turned picture has its top left corner at the top right of its place.
    const Vec2 topLeft = rectRotated ? Vec2{right, top} : Vec2{left, top};
    const Vec2 topRight = rectRotated ? Vec2{right, bottom} : Vec2{right, top};
    const Vec2 bottomLeft = rectRotated ? Vec2{left, top} : Vec2{left, bottom};
    const Vec2 bottomRight = rectRotated ? Vec2{left, bottom} : Vec2{right, bottom};

    // The longer side of the picture has the particle's size.
    const float longer = std::max(textureRect.size.width, textureRect.size.height);
    const Transform toNode = getSpace().inverse();
    for (const Particle& particle : particles) {
        // Brings the place of emission back into the node's space. For a particle emitted at (100,
        // 0) by a node that has since moved to (130, 0), unturned and unscaled, it is (-30, 0), so
        // the particle trails behind.
        const Vec2 center = particle.position + toNode.apply(particle.emittedAt);
        // The minus makes positive rotations run clockwise.
        const float angle = -radians(particle.rotation);
        // For a picture of 64 by 32 and a size of 32 this is 0.25, so along is 16 long and up is
        // 8, a quad of 32 by 16. The empty rectangle was turned away above, so longer isn't 0.
        const float half = particle.size / 2 / longer;
        const Vec2 along = Vec2{std::cos(angle), std::sin(angle)} * (half * textureRect.size.width);
        const Vec2 up = Vec2{-std::sin(angle), std::cos(angle)} * (half * textureRect.size.height);
        quads.push_back({{center - along - up, particle.color, bottomLeft},
                         {center + along - up, particle.color, bottomRight},
                         {center - along + up, particle.color, topLeft},
                         {center + along + up, particle.color, topRight}});
    }
}

void Particles::draw(Canvas& canvas)
{
    // Rebuilt here and not in update, so that a node moved since then still has its particles in
    // the right place.
    updateParticleQuads();
    if (!quads.empty())
        canvas.addQuads(quads, {.texture = texture.get(), .program = nullptr, .blend = blend});
}

}
