#include "tests/support/TestServer.h"

#include <arpa/inet.h>
#include <stdexcept>
#include <sys/socket.h>
#include <unistd.h>

namespace {

bool isWhole(const std::string& request)
{
    const std::size_t end = request.find("\r\n\r\n");
    if (end == std::string::npos)
        return false;
    const std::string mark = "Content-Length: ";
    const std::size_t length = request.find(mark);
    const std::size_t body
        = length == std::string::npos ? 0 : std::stoul(request.substr(length + mark.size()));
    return request.size() >= end + 4 + body;
}

}

TestServer::TestServer(Answer answer)
    : answer(std::move(answer)), listener(socket(AF_INET, SOCK_STREAM, 0))
{
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    socklen_t size = sizeof address;
    auto* const plain = reinterpret_cast<sockaddr*>(&address);
    if (bind(listener, plain, size) != 0 || listen(listener, 8) != 0
        || getsockname(listener, plain, &size) != 0)
        throw std::runtime_error("no port for the test's server");
    port = ntohs(address.sin_port);
    thread = std::thread([this] { serve(); });
}

TestServer::~TestServer()
{
    shutdown(listener, SHUT_RDWR);
    thread.join();
    close(listener);
}

std::string TestServer::url(const std::string& path) const
{
    return "http://127.0.0.1:" + std::to_string(port) + path;
}

void TestServer::serve()
{
    for (int client; (client = accept(listener, nullptr, nullptr)) >= 0; close(client)) {
        std::string request;
        char part[4096];
        for (ssize_t size; !isWhole(request) && (size = read(client, part, sizeof part)) > 0;)
            request.append(part, static_cast<std::size_t>(size));
        const std::string reply = answer(request);
        for (std::size_t sent = 0; sent < reply.size();) {
            const ssize_t size = send(client, &reply[sent], reply.size() - sent, MSG_NOSIGNAL);
            if (size <= 0)
                break;
            sent += static_cast<std::size_t>(size);
        }
    }
}
