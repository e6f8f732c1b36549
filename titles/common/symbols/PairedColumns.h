#pragma once

// A machine of six reels, two in each of its three frames.
template<class Base>
class WithPairedColumns: public Base {
public:
    using Base::createSymbols;
    void createSymbols() override
    {
        Base::createSymbols();
        this->placeTwoSymbolsPerReel();
    }
};
