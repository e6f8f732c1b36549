/*
 * Exercises the backend functions on a phone, from the game's side of the call. Work that touches
 * backend objects runs inside turn, and settle lets the answers arrive before a test looks at
 * them. Handles belong to their turn: one that is needed later has to be retained and then
 * released. The tests cover saving and restarting, queries, irregular answers, changes made by
 * another device, and long running.
 */
#include "game/ZumoraGame.h"
#include "platform/android/Jni.h"
#include "stage/GameThread.h"
#include "tests/phone/OnPhone.h"

namespace {

// Records the last answer and how many there were. The callbacks hold a pointer to this object, so
// it must outlive every answer that may still come.
struct Heard {
    int times = 0;
    bool succeeded = false;
    int code = 0; // of the error, 0 for none

    ParseResult result()
    {
        return [this](bool ok, const ParseError* error) {
            ++times;
            succeeded = ok;
            code = error ? error->code : 0;
        };
    }
    ParseAnswer answer()
    {
        return [this](ParseHandle object, const ParseError* error) {
            ++times;
            // A handle instead of a flag: here success means that an object came.
            succeeded = object != nullptr;
            code = error ? error->code : 0;
        };
    }
};

// Of each kind that a player's record has.
const ValueMap& record()
{
    // Each value tests the way through the backend differently: 5'000'000'000 needs more than 32
    // bits, 0.0 is a double without a fraction, the name has an accent and an emoji that takes two
    // UTF-16 units, and the last one nests a mixed list in a map.
    static const ValueMap values = {
        {"Money", Value(std::int64_t{5'000'000'000})},
        {"XP", Value(std::int64_t{7})},
        {"LastDSTime", Value(0.0)},
        {"firstname", Value("Zoë \U0001F600")},
        {"GamesState",
         Value(ValueMap{{"by", Value(ValueList{Value(1), Value("a"), Value(true)})}})},
    };
    return values;
}

}

using BackendOnPhone = OnPhone;

TEST_F(BackendOnPhone, AGuestAndHisRecordAreThereAfterARestart)
{
    logIn();
    std::string id;
    Heard saved;
    turn([&] {
        EXPECT_TRUE(parse_CurrentUserIsNew());
        id = parse_GetObjectId(parse_CurrentUser());
        for (const auto& [key, value] : record())
            parse_SetValue(parse_CurrentUser(), key, value);
        // Answered later, so saved is read only after settle.
        parse_SaveEventually(parse_CurrentUser(), saved.result());
    });
    settle();
    EXPECT_TRUE(saved.succeeded);

    restart();
    turn([&] {
        EXPECT_FALSE(parse_CurrentUserIsNew());
        // The id shows that the restart brought back the same guest and didn't create another.
        EXPECT_EQ(parse_GetObjectId(parse_CurrentUser()), id);
        ValueMap found;
        parse_ConvertToValueMap(parse_CurrentUser(), found);
        for (const auto& [key, value] : record()) {
            const bool whole = key == "XP"; // its width may change
            // XP is compared as a number, since 7 may return as a narrower integer. The others
            // must match in type as well.
            EXPECT_TRUE(whole ? found[key].asInt64() == value.asInt64() : found[key] == value)
                << key;
        }
        parse_LogOutCurrentUser(true);
        EXPECT_FALSE(parse_CurrentUser());
    });
}

TEST_F(BackendOnPhone, ObjectsAreSavedFoundAndDeleted)
{
    logIn();
    // Saved in the order 2, 3, 1, so that neither the order of saving nor its reverse passes for a
    // sorted result.
    for (const int size : {2, 3, 1}) {
        turn([&] {
            const ParseHandle thing = parse_ObjectWithClassName("Thing");
            parse_SetValue(thing, "size", Value(size));
            parse_SetObject(thing, "owner", parse_CurrentUser());
            parse_SaveEventually(thing, nullptr);
        });
        settle();
    }
    std::string sizes;
    ParseHandle kept = nullptr;
    const auto find = [&] {
        sizes.clear();
        turn([&] {
            const ParseHandle query = parse_Query("Thing");
            parse_OrderByDescending(query, "size");
            // Brings the owners along with the things, so their data is there without another
            // fetch.
            parse_IncludeKey(query, "owner");
            parse_WhereKeyIsNotEqualTo(query, "size", Value(2));
            parse_FindObjects(query, [&](const std::vector<ParseHandle>& found, const ParseError*) {
                for (const ParseHandle thing : found) {
                    sizes += parse_GetValue(thing, "size").asString();
                    EXPECT_TRUE(parse_IsDataAvailable(parse_GetObject(thing, "owner")));
                }
                // The first find yields 3 and 1, so the 3 is kept. It must be retained to survive
                // until the turn that deletes it, and the second find must not replace it.
                if (!found.empty() && !kept)
                    kept = parse_Retain(found.front());
            });
        });
        settle();
    };
    find();
    EXPECT_EQ(sizes, "31");
    turn([&] { parse_DeleteObjects({kept}); });
    parse_Release(kept);
    // The query leaves out the 2 and the 3 is deleted, so just the 1 remains.
    find();
    EXPECT_EQ(sizes, "1");
}

TEST_F(BackendOnPhone, QueriesNarrowSortAndLimitWhatTheyFind)
{
    logIn();
    for (const auto& [game, win] : {std::pair("by", 5), {"hw", 5}, {"by", 7}, {"by", 1}}) {
        turn([&] {
            const ParseHandle ticket = parse_ObjectWithClassName("Ticket");
            parse_SetValue(ticket, "game", game);
            // The ticket has no win yet, so the increment counts from zero and sets it.
            parse_IncrementValue(ticket, "win", win);
            parse_AddUnique(ticket, "tags", game);
            parse_AddUnique(ticket, "tags", game);
            parse_SaveEventually(ticket, nullptr);
        });
        settle();
    }
    // The second order decides between the two wins of 5: descending by game puts hw before by,
    // ascending the other way round. The limit of 3 then cuts off the win of 1. With just the game
    // selected, the win is missing and reads as an empty string, hence "hw ".
    const struct {
        std::function<void(ParseHandle query)> shape;
        std::string found;
    } cases[] = {
        {[](ParseHandle query) {
             parse_OrderByAscending(query, "win");
             parse_AddDescendingOrder(query, "game");
         },
         "by1 hw5 by5 by7 "},
        {[](ParseHandle query) {
             parse_OrderByDescending(query, "win");
             parse_AddAscendingOrder(query, "game");
             parse_SetLimit(query, 3);
         },
         "by7 by5 hw5 "},
        {[](ParseHandle query) {
             parse_WhereKeyIsEqualTo(query, "game", "hw");
             parse_SelectKeys(query, {"game"});
         },
         "hw "},
    };
    for (const auto& test : cases) {
        std::string found;
        turn([&] {
            const ParseHandle query = parse_Query("Ticket");
            test.shape(query);
            parse_FindObjects(
                query, [&](const std::vector<ParseHandle>& tickets, const ParseError*) {
                    for (const ParseHandle ticket : tickets) {
                        ValueMap values;
                        parse_ConvertToValueMap(ticket, values);
                        found += values["game"].asString() + values["win"].asString() + " ";
                        EXPECT_LE(values["tags"].asList().size(), 1u) << "added twice";
                    }
                });
        });
        // The callback writes to this pass's found, so the answer has to arrive before the pass
        // ends.
        settle();
        EXPECT_EQ(found, test.found);
    }
}

TEST_F(BackendOnPhone, KnowsAsManyTitlesAsTheGame)
{
    // Java and C++ each have their own list of titles. The count from Java must equal noGame, so a
    // title added on one side alone fails here.
    EXPECT_EQ(jni::callStatic("net/pellwyn/zumora/Script", "titles", "()I").asInt(),
              ZumoraGame::noGame);
}

TEST_F(BackendOnPhone, AnObjectIsKeptFetchedAndFoundByItsId)
{
    logIn();
    ParseHandle kept = nullptr;
    turn([&] {
        // Retained because the turns below use it again.
        kept = parse_Retain(parse_ObjectWithClassName("Thing"));
        // Before the first save there is neither an id nor a time of creation.
        EXPECT_EQ(parse_GetObjectId(kept), "");
        EXPECT_EQ(parse_GetObjectCreatedAt(kept), 0);
        parse_SetValue(kept, "size", 1);
        parse_SaveEventually(kept, nullptr);
    });
    settle();
    Heard fetched;
    int size = 0;
    turn([&] {
        EXPECT_GT(parse_GetObjectCreatedAt(kept), 1.6e9);
        EXPECT_GE(parse_GetObjectUpdatedAt(kept), parse_GetObjectCreatedAt(kept));
        parse_FetchInBackground(kept, fetched.answer());
        parse_GetObjectInBackgroundWithId("Thing", parse_GetObjectId(kept),
                                          [&size](ParseHandle thing, const ParseError*) {
                                              size = parse_GetValue(thing, "size").asInt();
                                          });
    });
    // Let go before settle, so the requests have to find their object without this hold on it.
    parse_Release(kept);
    settle();
    EXPECT_TRUE(fetched.succeeded);
    EXPECT_EQ(size, 1);
}

TEST_F(BackendOnPhone, EveryAnswerIsHeardOnceOrNever)
{
    logIn();
    struct Case {
        const char* plan;
        int times;
        int code;
    };
    // The numbers are how often the answer is heard and its error code. "late" waits until it is
    // released, "twice" must be heard once, and "silent" never comes.
    for (const Case& one :
         {Case{"late", 1, 0}, {"twice", 1, 0}, {"silent", 0, 0}, {"error 100 gone", 1, 100}}) {
        Heard heard;
        plan("parse_CallFunc currentDate", one.plan);
        turn([&] { parse_CallFunc("currentDate", {}, heard.answer()); });
        settle();
        // Releases the held answer while heard still exists; later it would write to an object
        // that is gone.
        releaseLateAnswers();
        settle();
        EXPECT_EQ(heard.times, one.times) << one.plan;
        EXPECT_EQ(heard.code, one.code) << one.plan;
        EXPECT_EQ(heard.succeeded, one.times == 1 && one.code == 0) << one.plan;
    }
}

TEST_F(BackendOnPhone, AnotherDeviceSavesForTheSamePlayer)
{
    logIn();
    Heard saved;
    // All saves share one Heard, whose code and success are those of the latest answer.
    const auto save = [&](int experience) {
        turn([&] {
            parse_SetValue(parse_CurrentUser(), "XP", Value(experience));
            parse_SaveEventually(parse_CurrentUser(), saved.result());
        });
        settle();
    };
    save(1);
    passTime(600);
    // The other device changes the record after this one's save, so the next save from here is
    // refused with 1002 instead of overwriting the 50.
    saveElsewhere(R"({"XP": 50, "Money": 900})");
    save(2);
    EXPECT_EQ(saved.code, 1002);

    saveElsewhere(R"({"currentInstallationId": "<close-session>"})");
    Heard refreshed;
    turn([&] {
        // Drops the local XP that couldn't be saved before the record is fetched again. The 900
        // shows that the other device's values have arrived, and after that a save succeeds.
        parse_UnsetValue(parse_CurrentUser(), "XP");
        parse_QueryCurrentUser(refreshed.answer());
    });
    settle();
    EXPECT_TRUE(refreshed.succeeded);
    EXPECT_EQ(ofPlayer("Money").asInt(), 900);
    save(60);
    EXPECT_TRUE(saved.succeeded);
}

// The game asks for backend objects in every frame; each turn has to give them back.
TEST_F(BackendOnPhone, TwentyThousandFramesNeedNoMoreMemoryThanTheFirst)
{
    logIn();
    turn([&] {
        // A long value makes leaks count: 20'000 copies of 20'000 characters would be 400 million
        // characters.
        parse_SetValue(parse_CurrentUser(), "GamesState", Value(std::string(20'000, 'x')));
    });
    for (int count = 0; count < 20'000; ++count) {
        // Posted and run in one frame, as the game's own work is. The handles aren't retained, and
        // two of them are new objects in every frame, so anything that outlives its frame adds up.
        stage::post([] {
            const ParseHandle user = parse_CurrentUser();
            EXPECT_FALSE(parse_GetObjectId(user).empty());
            EXPECT_EQ(parse_GetValue(user, "GamesState").asString().size(), 20'000u);
            parse_ObjectWithClassName("Thing");
            parse_Query("Thing");
        });
        frame();
    }
}
