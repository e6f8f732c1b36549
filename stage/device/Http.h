#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <vector>

namespace stage {

using Headers = std::vector<std::pair<std::string, std::string>>;

struct HttpRequest {
    enum class Method { Get, Post, Put, Delete };
    Method method = Method::Get;
    std::string url{};
    std::vector<std::string> headers{}; // "Name: value"
    std::string body{};
};

struct HttpAnswer {
    bool succeeded = false; // a status from 200 to 299
    int status = 0; // 0 when the network failed
    Headers headers{}; // with the case that the server gave them
    std::string body{};
    std::string error{};
};

struct TransferHandlers {
    // Expected is what the server has announced; 0 when it hasn't.
    std::function<void(std::int64_t received, std::int64_t expected)> progress;
    std::function<void(const Headers& headers)> succeeded;
    std::function<void(int status, const std::string& error)> failed;
};

// Requests to servers, and files fetched from them. Every request answers exactly once, on the
// game's thread, whatever the network does.
class Http {
public:
    using Handler = std::function<void(const HttpAnswer&)>;
    // Stands in for the network, file transfers included: gets a request and the function that
    // takes its answer, on any thread. One that is dropped unanswered counts as a failure.
    using Transport = std::function<void(const HttpRequest&, std::function<void(HttpAnswer)>)>;

    Http();
    ~Http();

    void send(HttpRequest request, Handler handler = nullptr);
    void setTransport(Transport transport);
    // Gets every URL and gives the one that is asked instead.
    void setRoute(std::function<std::string(const std::string& url)> route);

    // Fetches a URL into a file. After `cancel`, also from inside a handler, nothing arrives.
    int fetch(const std::string& url, const std::string& path, TransferHandlers handlers);
    void cancel(int transfer);

    // Returns once every request so far has its answer posted: for a clock that isn't the real one.
    void awaitAnswers() const;

private:
    class Network;
    class Reply;
    struct Waiting;
    void start(int id, HttpRequest request, const std::string& path);

    std::shared_ptr<Waiting> waiting;
    Transport transport;
    std::function<std::string(const std::string& url)> route;
    std::unique_ptr<Network> network; // made for the first request that needs it
};

Http& http();

}
