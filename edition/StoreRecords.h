/*
 * Gives each edition one record class that passes its two-letter code and a store up to AppInfo,
 * and derives from it a class for each other store. The plain class stands for Apple's store by
 * default, and SoldIn builds the same edition again with another store. As each combination is a
 * type of its own, it is also a singleton of its own. An edition's additional product ids are
 * members set by idOf while the record is being made, so they belong to the code and store of that
 * object.
 */
#pragma once

#include "edition/AppInfo.h"

// The records of all editions by name, one for each store. This game's own is `ZDAppInfoSamsung`;
// the siblings' are made only to tell their servers of a new player. A product-id format has "%d"
// for the pack's number.

// An edition's record as another store has it.
template<class Edition, StoreFlavour store>
class SoldIn: public SingletonImpl<SoldIn<Edition, store>, Edition> {
public:
    // The edition's constructor gets the store here, before its own members are set. Inside this
    // template, Edition means the record class that is passed in, not the struct of that name.
    SoldIn(): SingletonImpl<SoldIn, Edition>(store) {}
};

// Adds no products of its own: all it gives AppInfo is the code and the store.
class ZDAppInfo: public SingletonImpl<ZDAppInfo, AppInfo> {
public:
    explicit ZDAppInfo(StoreFlavour store = StoreFlavour::Apple): SingletonImpl("ZD", store) {}
};
using ZDAppInfoGoogle = SoldIn<ZDAppInfo, StoreFlavour::Google>;
using ZDAppInfoAmazon = SoldIn<ZDAppInfo, StoreFlavour::Amazon>;
using ZDAppInfoSamsung = SoldIn<ZDAppInfo, StoreFlavour::Samsung>;
using ZDAppInfoMac = SoldIn<ZDAppInfo, StoreFlavour::Mac>;
using ZDAppInfoWindows = SoldIn<ZDAppInfo, StoreFlavour::Windows>;

class ZKAppInfo: public SingletonImpl<ZKAppInfo, AppInfo> {
public:
    // The base is constructed before the members below get their values, so idOf can already rely
    // on what AppInfo made of code and store.
    explicit ZKAppInfo(StoreFlavour store = StoreFlavour::Apple): SingletonImpl("ZK", store) {}

    // The first pack has this one, the others add their number.
    std::string spinProductId = idOf("zumoraspin");
    // The number is still open here: for pack 2 the "%d" becomes 2, so the part given to idOf ends
    // as "vip2".
    std::string vipProductIdFormat = idOf("vip%d");
    std::string piggyBankProductIdFormat = idOf("piggybank%d");
    std::string matchProductIdFormat = idOf("zumoramatch%d");
    std::string luckyNumberProductIdFormat = idOf("luckynumber%d");
};
using ZKAppInfoGoogle = SoldIn<ZKAppInfo, StoreFlavour::Google>;
using ZKAppInfoAmazon = SoldIn<ZKAppInfo, StoreFlavour::Amazon>;
using ZKAppInfoSamsung = SoldIn<ZKAppInfo, StoreFlavour::Samsung>;
using ZKAppInfoMac = SoldIn<ZKAppInfo, StoreFlavour::Mac>;
using ZKAppInfoWindows = SoldIn<ZKAppInfo, StoreFlavour::Windows>;

// Has no alias for the Mac, unlike ZD, ZK and ZT.
class ZFAppInfo: public SingletonImpl<ZFAppInfo, AppInfo> {
public:
    explicit ZFAppInfo(StoreFlavour store = StoreFlavour::Apple): SingletonImpl("ZF", store) {}

    // Here the first spin pack has a number too, whereas ZKAppInfo keeps a separate id without one
    // for it.
    std::string spinProductIdFormat = idOf("zumoraspin%d");
    std::string matchProductIdFormat = idOf("zumoramatch%d");
    std::string piggyBankProductIdFormat = idOf("piggybank%d");
};
using ZFAppInfoGoogle = SoldIn<ZFAppInfo, StoreFlavour::Google>;
using ZFAppInfoAmazon = SoldIn<ZFAppInfo, StoreFlavour::Amazon>;
using ZFAppInfoSamsung = SoldIn<ZFAppInfo, StoreFlavour::Samsung>;
using ZFAppInfoWindows = SoldIn<ZFAppInfo, StoreFlavour::Windows>;

class ZTAppInfo: public SingletonImpl<ZTAppInfo, AppInfo> {
public:
    explicit ZTAppInfo(StoreFlavour store = StoreFlavour::Apple): SingletonImpl("ZT", store) {}

    std::string bingoCreditsProductIdFormat = idOf("bingocredits%d");
    std::string mixedProductIdFormat = idOf("mixed%d");
    std::string daubAlertProductIdFormat = idOf("daubalert%d");
};
using ZTAppInfoGoogle = SoldIn<ZTAppInfo, StoreFlavour::Google>;
using ZTAppInfoAmazon = SoldIn<ZTAppInfo, StoreFlavour::Amazon>;
using ZTAppInfoSamsung = SoldIn<ZTAppInfo, StoreFlavour::Samsung>;
using ZTAppInfoMac = SoldIn<ZTAppInfo, StoreFlavour::Mac>;
using ZTAppInfoWindows = SoldIn<ZTAppInfo, StoreFlavour::Windows>;

// Like ZF, it has no Mac alias.
class ZOAppInfo: public SingletonImpl<ZOAppInfo, AppInfo> {
public:
    explicit ZOAppInfo(StoreFlavour store = StoreFlavour::Apple): SingletonImpl("ZO", store) {}
};
using ZOAppInfoGoogle = SoldIn<ZOAppInfo, StoreFlavour::Google>;
using ZOAppInfoAmazon = SoldIn<ZOAppInfo, StoreFlavour::Amazon>;
using ZOAppInfoSamsung = SoldIn<ZOAppInfo, StoreFlavour::Samsung>;
using ZOAppInfoWindows = SoldIn<ZOAppInfo, StoreFlavour::Windows>;
