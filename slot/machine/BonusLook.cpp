/*
 * Fades whichever of the two layers exist, side by side, to full opacity or to none.
 */
#include "slot/machine/BonusLook.h"

#include "stage/actions/Actions.h"

stage::FiniteTimeAction* BonusLook::fadeAction(bool in, float seconds) const
{
    stage::ActionList fades;
    for (stage::Node* node : {borders, background})
        if (node)
            fades.push_back(stage::on(node, stage::fadeTo(seconds, in ? 255 : 0)));
    return stage::together(fades);
}
