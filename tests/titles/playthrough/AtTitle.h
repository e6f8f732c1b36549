#pragma once

#include "tests/support/GuestTitle.h"
#include "tests/support/players/ImpatientPlayer.h"
#include "tests/titles/playthrough/Row.h"

class ZDPayTableDialog;

// What somebody asks of a title on the command line.
struct Request {
    std::string code;
    std::string only; // the name of one happening
    bool thorough = false;
};

// A player who has a title's row, and finds a round for each of its happenings.
class AtTitle: public ImpatientPlayer {
public:
    explicit AtTitle(Request request): request(std::move(request)) {}

protected:
    struct Find {
        const Happening* happening = nullptr;
        Round::Start start;
        Round round;
    };

    // He sits at the title, on a phone.
    void SetUp() override;
    // In the order of the row. What doesn't come fails the test.
    std::vector<Find> findHappenings();
    // With the info button; null fails the test.
    ZDPayTableDialog* openPayTable();
    // Over what the title has kept; he leaves and comes back where that changes anything.
    void findStored(const ValueMap& values);
    // It has come to rest, and the statistics have heard what was paid.
    static void assertSound(const Round& round);

    const Request request;
    int gameId = 0;
    std::vector<Happening> happenings;

private:
    void search(std::vector<const Happening*> wanted, const std::vector<Way>& ways,
                std::vector<Find>& finds);

    const GuestTitle guest{request.code};
    int seed = 0;
};

// What can be asked.
AtTitle* newPlayThrough(const Request& request);
AtTitle* newLook(const Request& request);
AtTitle* newMeasurement(const Request& request);
AtTitle* newDamageTrial(const Request& request);
AtTitle* newFrameCost(const Request& request);
