#pragma once

#include "shell/dialogs/Dialog.h"
#include "stage/text/Label.h"

#include <string>
#include <vector>

// What a player sees of the screen, and what his finger does to it. Time is the test's business.

// The dialog of this name that is open over the running scene, or null.
Dialog* openDialog(const std::string& name);

// Those that show a text, in drawing order.
std::vector<stage::Label*> labelsOn(stage::Node* node);
std::vector<std::string> textsOn(stage::Node* node);
// The last one drawn that shows this text, or the translation of this key; null for none.
stage::Label* labelOn(stage::Node* node, const std::string& key);
stage::Rect boxOnScreen(const stage::Node* node);

void tapAt(stage::Vec2 point);
// In its middle. Fails the test for null.
void tapOn(const stage::Node* node);
void pressBackKey();
