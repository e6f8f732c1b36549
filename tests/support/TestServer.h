#pragma once

#include <functional>
#include <string>
#include <thread>
#include <vector>

// A web server on this machine that says what a test tells it to. Each connection has a thread of
// its own, and may be kept waiting.
class TestServer {
public:
    // Gets the whole request, gives the whole answer, header lines included. An empty one hangs up.
    using Answer = std::function<std::string(const std::string& request)>;

    // `halfway` runs when half of an answer has been sent.
    explicit TestServer(Answer answer, std::function<void()> halfway = nullptr);
    ~TestServer();
    TestServer(const TestServer&) = delete;
    TestServer& operator=(const TestServer&) = delete;

    std::string url(const std::string& path) const;
    // An answer's text; its content is told in full length.
    static std::string reply(const std::string& statusAndHeaders, const std::string& body = "");

private:
    void listenForClients();
    void serve(int client) const;

    Answer answer;
    std::function<void()> halfway;
    int listener;
    int port = 0;
    std::vector<std::thread> clients;
    std::thread thread;
};
