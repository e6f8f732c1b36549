#pragma once

#include <string>
#include <vector>

// The packs of one kind of product: "%d" stands for the pack's number, which counts from 1.
struct Packs {
    const char* product;
    std::vector<float> prices;
};

// What one edition of the game is, apart from the build's settings.
struct Edition {
    const char* code;
    const char* displayName;
    const char* copyrightYear;
    const char* package; // after the maker's own
    const char* assetFolder;
    double targetPayout;
    std::vector<const char*> attributionEvents;
    std::vector<Packs> packs; // coins first
    std::vector<const char*> unlockedGames{}; // sold one by one, by their short codes
    const char* playPage = ""; // on the edition's web site
    bool keepsAppStoreId = false; // as its id in the phones' stores, too
    const char* macPageQuery = "?mt=12"; // after its page in the Mac's store
};

// This game's own edition for an unknown code.
const Edition& editionOf(const std::string& code);
