#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <vector>

namespace stage {

struct HttpRequest {
    enum class Method { Get, Post, Put, Delete };
    Method method = Method::Get;
    std::string url;
    std::vector<std::string> headers; // "Name: value"
    std::string body;
};

struct HttpAnswer {
    bool succeeded = false; // a status from 200 to 299
    int status = 0; // 0 when the network failed
    std::string body;
    std::string error;
};

struct TransferHandlers {
    std::function<void(std::int64_t received, std::int64_t expected)> progress;
    // Headers with the case that the server gave them.
    std::function<void(const std::vector<std::pair<std::string, std::string>>& headers)> succeeded;
    std::function<void(int status, const std::string& error)> failed;
};

// Requests to servers, and files fetched from them. Every request answers exactly once, on the
// game's thread, whatever the network does.
class Http {
public:
    using Handler = std::function<void(const HttpAnswer&)>;
    // Stands in for the network: gets a request and the function that takes its answer, on any
    // thread.
    using Transport = std::function<void(const HttpRequest&, std::function<void(HttpAnswer)>)>;

    Http();
    ~Http();

    void send(HttpRequest request, Handler handler = nullptr);
    void setTransport(Transport transport);

    // Fetches a URL into a file. After `cancel`, also from inside a handler, nothing arrives.
    int fetch(const std::string& url, const std::string& path, TransferHandlers handlers);
    void cancel(int transfer);

private:
    struct Worker;
    std::shared_ptr<Worker> worker;
};

Http& http();

}
