#pragma once

#include "shell/dialogs/ZDDialog.h"

#include <array>

class PanGestureRecognizer;

// Zumora Rewards on two pages side by side: where the player stands, and what each status brings.
// He turns them with a drag or with the dots below.
class ZDZRDialog: public ZDDialog {
public:
    bool init() override;
    const char* dialogName() const override { return "ZDZRDialog"; }

    void dotClicked(int page);

private:
    void addDot(int page);
    void panning(PanGestureRecognizer* drag);
    // To the current page: with a swing that takes so long, or straight.
    void changePage(bool animated, float duration);
    float restingX() const { return -static_cast<float>(currentPage) * boxWidth; }

    stage::Node* pagesNode = nullptr; // these are descendants
    std::array<stage::Node*, 2> pageDots{};
    int currentPage = 0;
};
