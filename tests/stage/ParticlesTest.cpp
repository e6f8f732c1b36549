/*
 * Lets particle systems run in small time steps and checks their counts, their particles' values
 * and what they show on the screen. add() makes a system with predictable settings, without
 * variance in life or size, and puts it into the scene; a test adjusts it, calls run() to let time
 * pass and then looks at the system or asks shows() for a point. The last test builds systems from
 * property lists instead, whole and damaged ones.
 */
#include "stage/nodes/Particles.h"

#include "base/PropertyList.h"
#include "stage/Scenes.h"
#include "stage/actions/Actions.h"
#include "tests/support/DrawnStage.h"

namespace {

using namespace stage;

class ParticleSystems: public DrawnStage {
protected:
    // Ten particles a second that live for one second and stand still.
    Particles* add(int total, Vec2 position = {}, Node* parent = nullptr)
    {
        // At 10 a second and one second of life, about ten particles are alive at once, unless the
        // total is smaller and sets the limit.
        auto* system = create<Particles>(total);
        system->settings.emissionRate = 10;
        system->settings.life = {1, 0};
        system->settings.startSize = {10, 0};
        system->setTexture(textures().getWhite());
        system->setPosition(position);
        (parent ? parent : scene)->addChild(system);
        return system;
    }
    void run(float seconds)
    {
        // Adding 0.5 before the cast rounds to the nearest step, so a product just below a whole
        // number does not lose one: 1.3 seconds are 26 steps.
        for (int i = 0; i < static_cast<int>(seconds * 20 + 0.5f); ++i)
            step(0.05f);
    }
    // Whether something shows at a point of the design area.
    bool shows(Vec2 point)
    {
        return pixelAt(picture(), static_cast<int>(point.x), 320 - static_cast<int>(point.y)).r > 0;
    }
};

TEST_F(ParticleSystems, LeaveWhenEmissionIsOverAndTheLastParticleHasDied)
{
    // The Ref keeps the system alive after it has left its parent, so it can still be asked about
    // it.
    const Ref<Particles> system = add(100);
    system->removesAtEnd = true;
    system->settings.duration = 0.5f;
    // Emission ends at 0.5 s and the last particles live for one second more. At 1.3 s some are
    // left, so the system must still be in the scene; at 1.6 s they are gone and it leaves.
    run(1.3f);
    EXPECT_FALSE(system->isActive());
    EXPECT_GT(system->getLiveCount(), 0);
    EXPECT_NE(system->getParent(), nullptr);
    run(0.3f);
    EXPECT_EQ(system->getParent(), nullptr);
}

TEST_F(ParticleSystems, OneMadeStoppedWaitsForItsStart)
{
    const Ref<Particles> system = add(100);
    system->removesAtEnd = true;
    system->stop();
    // It is stopped and has no particles, which is also how a finished system looks. Since it has
    // never run, it must not remove itself yet.
    run(3);
    ASSERT_NE(system->getParent(), nullptr);
    system->start();
    run(0.5f);
    EXPECT_GT(system->getLiveCount(), 0);
    system->stop();
    run(1.5f);
    EXPECT_EQ(system->getParent(), nullptr);
}

TEST_F(ParticleSystems, NeverHoldMoreThanTheirTotalAndCatchNothingUp)
{
    Particles* system = add(5);
    // In 0.8 s the rate would give 8 particles, but only 5 fit, and none is old enough to die.
    run(0.8f);
    EXPECT_EQ(system->getLiveCount(), 5);
    system->settings.emissionRate = 0;
    run(2);
    EXPECT_EQ(system->getLiveCount(), 0) << "rate 0 emits nothing";
}

TEST_F(ParticleSystems, NewParticlesCanBeChangedBeforeTheyFly)
{
    struct Sparks: Particles {
        void addParticles(int count) override
        {
            const int before = getLiveCount();
            // The base class has to run first: it appends the new particles behind the old ones.
            // Their range ends at the new live count and not at before + count, because some may
            // not have fitted.
            Particles::addParticles(count);
            EXPECT_LE(getLiveCount(), getTotalParticles()) << "fewer than asked may fit";
            for (int i = before; i < getLiveCount(); ++i) {
                // A full life shows that the new particles have not aged yet, so a change made
                // here holds for their whole flight.
                EXPECT_EQ(getParticles()[i].life, 1);
                EXPECT_EQ(getParticles()[i].direction, (Vec2{50, 0}));
                getParticles()[i].direction = {0, 50};
            }
        }
    };
    auto* sparks = create<Sparks>(5);
    // That is 2 particles per step of 0.05 s. With room for 5, a step that asks for 2 finds only
    // one place left.
    sparks->settings.emissionRate = 40;
    sparks->settings.life = {1, 0};
    sparks->settings.speed = {50, 0};
    scene->addChild(sparks);
    run(0.5f);
    ASSERT_EQ(sparks->getLiveCount(), 5);
    for (const Particle& spark : sparks->getParticles())
        EXPECT_EQ(spark.direction, (Vec2{0, 50}));
}

TEST_F(ParticleSystems, ParticlesStayBehindUnlessTheyAreGrouped)
{
    struct Case {
        Particles::Positions positions;
        bool staysWhenMoved;
        bool staysWhenParentMoves;
    };
    // Free particles stay where they were born. Relative ones ignore the system's moves but go
    // along with its parent. Grouped ones follow both.
    for (const auto& [positions, staysWhenMoved, staysWhenParentMoves] :
         {Case{Particles::Positions::Free, true, true},
          Case{Particles::Positions::Relative, true, false},
          Case{Particles::Positions::Grouped, false, false}}) {
        auto* parent = create<Node>();
        scene->addChild(parent);
        Particles* system = add(1, {100, 100}, parent);
        system->positions = positions;
        run(0.2f);
        system->setPosition(150, 100);
        EXPECT_EQ(shows({100, 100}), staysWhenMoved);
        EXPECT_EQ(shows({150, 100}), !staysWhenMoved);
        // The system goes back first, so that the next two checks depend on the parent's move
        // alone.
        system->setPosition(100, 100);
        parent->setPosition(0, 100);
        EXPECT_EQ(shows({100, 100}), staysWhenParentMoves);
        EXPECT_EQ(shows({100, 200}), !staysWhenParentMoves);
        // Otherwise this case's particle would still be drawn at the points the next case looks
        // at.
        parent->removeFromParent();
    }
}

TEST_F(ParticleSystems, EmitWhileTheyFly)
{
    Particles* system = add(100, {0, 100});
    // Particles 22 wide and 20 apart overlap, so the trail has no gaps and the points checked
    // below need not be exact birthplaces. If all were born at the end of a move, the trail would
    // break.
    system->settings.startSize = {22, 0}; // one more every 20 points
    system->runAction(moveTo(1, {200, 100}));
    run(1);
    EXPECT_TRUE(shows({40, 100}));
    EXPECT_TRUE(shows({160, 100}));
}

TEST_F(ParticleSystems, FlyAsTheirModeSays)
{
    Particles* falling = add(1);
    falling->settings.speed = {100, 0};
    falling->settings.gravity = {0, -100};
    run(0.15f);
    // A copy, because the particle itself goes on changing. In the next 0.5 s it moves 100 * 0.5 =
    // 50 to the right and gains -100 * 0.5 = -50 in vertical speed.
    const Particle start = falling->getParticles()[0];
    run(0.5f);
    const Particle& fallen = falling->getParticles()[0];
    EXPECT_NEAR(fallen.position.x - start.position.x, 50, 0.01f);
    EXPECT_NEAR(fallen.direction.y - start.direction.y, -50, 0.01f);
    EXPECT_LT(fallen.position.y, -10);

    Particles* turning = add(1);
    turning->settings.mode = ParticleSettings::Mode::Radius;
    turning->settings.startRadius = {100, 0};
    turning->settings.endRadius = {0, 0};
    turning->settings.turnPerSecond = {180, 0};
    run(0.1f);
    EXPECT_NEAR(turning->getParticles()[0].position.x, 100, 0.01f);
    // Half of its life later the radius has shrunk from 100 to 50 and the angle has grown by 180 *
    // 0.5 = 90 degrees, which puts the particle at (0, 50).
    run(0.5f);
    EXPECT_NEAR(turning->getParticles()[0].position.x, 0, 0.01f);
    EXPECT_NEAR(turning->getParticles()[0].position.y, 50, 0.01f);
}

TEST_F(ParticleSystems, AGlowThatHasFadedOutAddsNoLight)
{
    Particles* system = add(1, {100, 100});
    system->setBlend(Blend::Additive);
    run(0.1f);
    ASSERT_TRUE(shows({100, 100}));
    // Additive blending sums colour onto the background, so opacity has to scale the colour that
    // is added.
    system->setOpacity(0);
    EXPECT_FALSE(shows({100, 100}));
}

TEST_F(ParticleSystems, ReadTheirFileAndSurviveADamagedOne)
{
    pack("star.png", solidImage(4, 4, Color::white));
    const ValueMap map{{"texture", "star.png"}, {"total", 20},
                       {"life", 2.0},           {"lifeVariance", 0.5},
                       {"position", "{3,4}"},   {"startColor", ValueList{1.0, 0.5, 0.0, 1.0}},
                       {"startSize", 8.0},      {"mode", "radius"},
                       {"endRadius", 30.0},     {"positionType", "grouped"},
                       {"removeAtEnd", true}};
    const std::string whole = propertylist::write(map);
    pack("whole.plist", whole);
    auto* system = create<Particles>("whole.plist");
    ASSERT_NE(system, nullptr);
    EXPECT_EQ(system->getTotalParticles(), 20);
    // The file names no rate, so it follows from the total and the life: 20 / 2 = 10 a second.
    EXPECT_EQ(system->settings.emissionRate, 10) << "the total in one life";
    EXPECT_EQ(system->settings.life.variance, 0.5f);
    EXPECT_EQ(system->settings.position, (Vec2{3, 4}));
    EXPECT_EQ(system->settings.startColor, ColorF(1, 0.5f, 0));
    EXPECT_EQ(system->settings.endSize.base, ParticleSettings::sameAsStart);
    EXPECT_EQ(system->settings.mode, ParticleSettings::Mode::Radius);
    EXPECT_EQ(system->positions, Particles::Positions::Grouped);
    EXPECT_NE(system->getTexture(), nullptr);

    pack("empty.plist", std::string());
    pack("cut.plist", whole.substr(0, whole.size() / 4));
    // A well-formed property list whose total is a word instead of a number, so it is refused for
    // its content.
    pack("other.plist", propertylist::write({{"total", "many"}}));
    for (const char* file : {"missing.plist", "empty.plist", "cut.plist", "other.plist"})
        EXPECT_EQ(create<Particles>(file), nullptr) << file;
}

}
