/*
 * Plays the change between two scenes while being the running scene itself. The outgoing scene is
 * noted at init, begins to leave in onEnter just before the incoming one enters, and has left in
 * onLeft. A subclass swaps what is visible and calls finish at its end.
 */
#include "stage/Transition.h"

#include "stage/Events.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/DrawNode.h"

namespace stage {

bool Transition::initWithDuration(float seconds, Scene* incoming)
{
    this->incoming = incoming;
    outgoing = scenes().getRunning();
    duration = seconds;
    // Refuses a null scene and the one already running; outgoing may be null.
    return incoming && incoming != outgoing.get() && Scene::init();
}

void Transition::onEnter()
{
    events().setEnabled(false);
    if (outgoing)
        outgoing->onLeave();
    incoming->onEnter();
    Scene::onEnter();
}

void Transition::hideOutgoingShowIncoming()
{
    if (outgoing)
        outgoing->setVisible(false);
    incoming->setVisible(true);
}

// The change comes with that of the frame.
void Transition::finish() { scenes().endTransition(this); }

void Transition::onLeft()
{
    Scene::onLeft();
    if (outgoing) {
        outgoing->onLeft();
        outgoing->setVisible(true);
    }
    // A fade overtaken in its first half would otherwise leave it hidden.
    incoming->setVisible(true);
    // It stays, unless the transition was overtaken.
    if (incoming->isRunning() && scenes().getTop() != incoming.get()) {
        incoming->onLeave();
        incoming->onLeft();
    }
    events().setEnabled(true);
}

// One that was overtaken before it began may have switched the input off already.
void Transition::cleanUp()
{
    events().setEnabled(true);
    Scene::cleanUp();
}

void Transition::visit(Canvas& canvas)
{
    if (outgoing)
        outgoing->visit(canvas);
    incoming->visit(canvas);
    Scene::visit(canvas);
}

bool FadeTransition::init(float seconds, Scene* incoming, Color through)
{
    this->through = through;
    return initWithDuration(seconds, incoming);
}

void FadeTransition::onEnter()
{
    Transition::onEnter();
    getIncoming()->setVisible(false);
    auto* curtain = create<ColorBox>(through, 0, getContentSize());
    addChild(curtain);
    // Of 1 second, the curtain fades in for 0.5, the scenes swap behind it, and it fades out for
    // 0.5.
    const float half = getDuration() / 2;
    curtain->runAction(sequence({fadeIn(half), call([this] { hideOutgoingShowIncoming(); }),
                                 fadeOut(half), call([this] { finish(); })}));
}

}
