/*
 * Writes a prize's text centred at its height above the parent's origin.
 */
#include "titles/common/art/PrizeText.h"

#include "stage/text/Label.h"
#include "titles/common/art/TitlePictures.h"
#include "ui/Design.h"
#include "ui/text/Labels.h"

void PrizeText::addTo(stage::Node* parent, const ZDReelsNode& title) const
{
    if (stage::Label* const label = LabelAt(parent, text, titleFont(title, font), {0, y},
                                            {0.5f, 0.5f}, stage::Color::white)) {
        label->setScale(scale);
        // The limit is scaled too: 100 at scale 0.5 allows 50.
        design::shrinkToFit(label, {scale * maxWidth, 0});
    }
}
