#pragma once

#include <functional>
#include <memory>
#include <string>

namespace stage {

class ActionRunner;
class Audio;
class Canvas;
class Events;
class Files;
class Fonts;
class Http;
class Painter;
class Programs;
class Scenes;
class SideThread;
class Textures;
class Timers;
class View;

// The whole 2D layer: it advances by `step`, and nothing in it reads a clock or sleeps. A window
// drives it with real time, a test with its own.
//
// There is one at a time; `textures()`, `timers()`, `scenes()` and the like, each declared beside
// its class, reach into it.
class Stage {
public:
    struct Setup {
        std::string packagedFiles; // the folder of the files that ship with the game
        std::string writablePath; // the game's private folder
        bool silent = false; // no sound device: voices advance with the stage's own time
    };

    explicit Stage(Setup setup);
    ~Stage();
    Stage(const Stage&) = delete;
    Stage& operator=(const Stage&) = delete;

    static Stage& current();
    static bool exists();

    // One frame, always in this order: posted work, all actions, then timers and the nodes' own
    // steps, the pending scene change, drawing, and last the release of objects that nobody held.
    // While the animation is stopped it does nothing at all.
    void step(float seconds);

    // A stopped stage keeps its posted work, and its sounds go on; after the start the first frame
    // takes no time.
    void stopAnimation();
    void startAnimation();
    bool isAnimating() const { return animating; }
    void skipNextTimeStep() { timeSkipped = true; }

    // Multiplies the time that actions and timers see.
    void setTimeScale(float scale) { timeScale = scale; }
    float getTimeScale() const { return timeScale; }
    // One higher in each frame.
    unsigned getFrameNumber() const { return frameNumber; }

    // The seconds that a frame should take.
    void setFrameInterval(float seconds) { frameInterval = seconds; }
    float getFrameInterval() const { return frameInterval; }

    // Asks whoever runs the stage to stop running it.
    void end() { ended = true; }
    bool hasEnded() const { return ended; }

    // Whatever the game's thread does, it does in a turn: a frame is one, and so is input that
    // comes in before it. No failure gets out of a turn. The guard runs them; the platform bridge
    // uses it to hold the frame lock and to free what a turn leaves behind.
    using Turn = std::function<void()>;
    void setTurnGuard(std::function<void(const Turn&)> guard) { turnGuard = std::move(guard); }
    void runTurn(const Turn& turn);

    // Draws with OpenGL ES from now on; the context must be current. Without it the stage runs
    // all the same and only the drawing is left out. A second call tells everyone who keeps
    // something in the context that it is a new one ("event_renderer_recreated").
    void attachPainter();
    Painter* getPainter() const { return painter.get(); }
    // Frames that nobody will see needn't be drawn.
    void setDrawsFrames(bool draws) { drawsFrames = draws; }
    // Where no frame at all will be seen, emitters needn't make their particles.
    void setEmitsParticles(bool emits) { emitting = emits; }
    bool emitsParticles() const { return emitting; }
    // Draws the scene as it stands, without a frame going by; there must be a painter.
    void paint();

    // Forgets fonts, frames and textures that nobody uses, and what is known of files.
    void purgeCachedData();

private:
    void runFrame(float seconds);

    bool animating = true;
    bool timeSkipped = true;
    bool ended = false;
    bool drawsFrames = true;
    bool emitting = true;
    float timeScale = 1;
    float frameInterval = 1.0f / 60;
    unsigned frameNumber = 0;
    std::function<void(const Turn&)> turnGuard;

    // In the order in which they come to life; they go in the opposite one.
    friend Files& files();
    friend View& view();
    friend Events& events();
    friend Timers& timers();
    friend ActionRunner& actions();
    friend Programs& programs();
    friend Textures& textures();
    friend Fonts& fonts();
    friend Audio& audio();
    friend Http& http();
    friend SideThread& sideThread();
    friend Scenes& scenes();
    std::unique_ptr<Files> filesPart;
    std::unique_ptr<View> viewPart;
    std::unique_ptr<Events> eventsPart;
    std::unique_ptr<Timers> timersPart;
    std::unique_ptr<ActionRunner> actionsPart;
    std::unique_ptr<Programs> programsPart;
    std::unique_ptr<Textures> texturesPart;
    std::unique_ptr<Fonts> fontsPart;
    std::unique_ptr<Audio> audioPart;
    std::unique_ptr<Http> httpPart;
    std::unique_ptr<SideThread> sideThreadPart;
    std::unique_ptr<Painter> painter;
    std::unique_ptr<Canvas> canvas;
    std::unique_ptr<Scenes> scenesPart;
};

}
