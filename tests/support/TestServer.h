#pragma once

#include <functional>
#include <string>
#include <thread>

// A web server on this machine that says what a test tells it to, one connection after the other.
class TestServer {
public:
    // Gets the whole request, gives the whole answer, header lines included. An empty one hangs up.
    using Answer = std::function<std::string(const std::string& request)>;

    explicit TestServer(Answer answer);
    ~TestServer();
    TestServer(const TestServer&) = delete;
    TestServer& operator=(const TestServer&) = delete;

    std::string url(const std::string& path) const;

private:
    void serve();

    Answer answer;
    int listener;
    int port = 0;
    std::thread thread;
};
