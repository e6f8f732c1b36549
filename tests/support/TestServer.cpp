/*
 * Serves HTTP on a loopback port, with one thread that accepts and another for each connection. A
 * connection's thread reads until the request is whole, asks the test for the answer and sends it
 * in two halves, with halfway() between them. The destructor waits for all threads, so a callback
 * that never returns blocks it.
 */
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
    // With the blank line found at 50 and a length of 5, the request is whole at 59 bytes.
    return request.size() >= end + 4 + body;
}

void sendAll(int client, std::string_view text)
{
    while (!text.empty()) {
        // Without MSG_NOSIGNAL, a client that has hung up could end the test program by SIGPIPE.
        const ssize_t size = send(client, text.data(), text.size(), MSG_NOSIGNAL);
        if (size <= 0)
            return;
        text.remove_prefix(static_cast<std::size_t>(size));
    }
}

}

TestServer::TestServer(Answer answer, std::function<void()> halfway)
    : answer(std::move(answer)), halfway(std::move(halfway)),
      listener(socket(AF_INET, SOCK_STREAM, 0))
{
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    socklen_t size = sizeof address;
    auto* const plain = reinterpret_cast<sockaddr*>(&address);
    // The port is still 0, so the system picks a free one, and getsockname() tells which.
    if (bind(listener, plain, size) != 0 || listen(listener, 8) != 0
        || getsockname(listener, plain, &size) != 0)
        throw std::runtime_error("no port for the test's server");
    port = ntohs(address.sin_port);
    // Comes last, as the new thread uses the listener at once.
    thread = std::thread([this] { listenForClients(); });
}

TestServer::~TestServer()
{
    // This wakes the thread from accept(). Closing waits for the join, so that the descriptor's
    // number can't be reused while the thread still has it.
    shutdown(listener, SHUT_RDWR);
    thread.join();
    close(listener);
}

std::string TestServer::url(const std::string& path) const
{
    return "http://127.0.0.1:" + std::to_string(port) + path;
}

std::string TestServer::reply(const std::string& statusAndHeaders, const std::string& body)
{
    return "HTTP/1.1 " + statusAndHeaders + "\r\nContent-Length: " + std::to_string(body.size())
        + "\r\nConnection: close\r\n\r\n" + body;
}

void TestServer::listenForClients()
{
    for (int client; (client = accept(listener, nullptr, nullptr)) >= 0;)
        clients.emplace_back([this, client] {
            serve(client);
            close(client);
        });
    for (std::thread& client : clients)
        client.join();
}

void TestServer::serve(int client) const
{
    std::string request;
    char part[4096];
    // A client that stops sending early ends the loop too; the answer is then made from what has
    // come.
    for (ssize_t size; !isWhole(request) && (size = read(client, part, sizeof part)) > 0;)
        request.append(part, static_cast<std::size_t>(size));
    const std::string reply = answer(request);
    const std::string_view all = reply;
    sendAll(client, all.substr(0, all.size() / 2));
    if (halfway)
        halfway();
    sendAll(client, all.substr(all.size() / 2));
}
