/*
 * Sends requests to servers and brings the answers back to the game's thread. Each request has an
 * entry with its handlers, which only that thread touches, and a reply that may be used from
 * elsewhere and posts its result home. Transfers run together on one network thread, which takes
 * its orders from a queue; a transport that has been set replaces that thread altogether.
 * Cancelling removes the entry first, so whatever still comes back finds nobody to tell.
 */
#include "stage/device/Http.h"

#include "base/Log.h"
#include "stage/GameThread.h"
#include "stage/Stage.h"
#include "stage/device/Files.h"

#include <algorithm>
#include <atomic>
#include <cstdio>
#include <curl/curl.h>
#include <filesystem>
#include <future>
#include <mutex>
#include <thread>
#include <unordered_map>
#include <utility>

namespace stage {
namespace {

HttpAnswer failure(std::string error) { return {.error = std::move(error)}; }

// Never the whole address: its query may hold a token.
std::string hostOf(const std::string& url)
{
    const std::size_t scheme = url.find("://");
    const std::size_t start = scheme == std::string::npos ? 0 : scheme + 3;
    // Ends at the path, query or fragment; without any of these the count is huge and takes the
    // rest.
    const std::string host = url.substr(start, url.find_first_of("/?#", start) - start);
    // Leaves out a user name and password before the "@". Without one, `npos` + 1 is 0 and the
    // whole host stays.
    return host.substr(host.find('@') + 1);
}

}

// Who waits for what. Only the game's thread touches it, so handlers may hold nodes.
struct Http::Waiting {
    struct Entry {
        Handler answered{};
        std::function<void(std::int64_t, std::int64_t)> progress{};
        std::string file{}; // where the answer's body still has to go
        std::future<void> posted{}; // its answer
    };

    int lastId = 0;
    std::unordered_map<int, Entry> entries;

    int add(Entry entry)
    {
        entries.emplace(++lastId, std::move(entry));
        return lastId;
    }

    void report(int id, std::int64_t received, std::int64_t expected)
    {
        const auto entry = entries.find(id);
        if (entry == entries.end() || !entry->second.progress)
            return;
        // A copy, because the handler may cancel its own transfer and so destroy the entry while
        // it runs.
        const auto progress = entry->second.progress;
        progress(received, expected);
    }

    void answer(int id, HttpAnswer answer)
    {
        const auto found = entries.find(id);
        if (found == entries.end())
            return;
        // Only a transport's answer has a file here; the network's thread writes its files itself.
        // An empty body is written too, but brings no progress.
        if (const std::string& file = found->second.file; answer.succeeded && !file.empty()) {
            if (!files().write(file, answer.body))
                answer = failure("The file can't be written");
            else if (const auto size = static_cast<std::int64_t>(answer.body.size()))
                report(id, size, size);
        }
        // Taken out before the call, so that the handler may send, fetch or cancel without
        // disturbing the entry it came from. Looked up again, since the progress handler above may
        // have removed it.
        const auto entry = entries.extract(id); // gone when a handler has cancelled it
        if (entry && entry.mapped().answered)
            entry.mapped().answered(answer);
    }
};

// The way back of one request, from any thread. It answers once; when the last holder lets it go
// without an answer, that is one too.
class Http::Reply: public std::enable_shared_from_this<Reply> {
public:
    Reply(std::weak_ptr<Waiting> waiting, int id): waiting(std::move(waiting)), id(id) {}
    ~Reply() { give(failure("No answer")); }
    Reply(const Reply&) = delete;
    Reply& operator=(const Reply&) = delete;

    void give(HttpAnswer answer)
    {
        // The first answer wins. Later ones, and the one from the destructor, end here; a promise
        // can't be fulfilled twice either.
        if (answered.exchange(true))
            return;
        // Takes copies and not the reply itself, which may be in its destructor. The weak pointer
        // makes the answer void once the waiting list is gone.
        post([waiting = waiting, id = id, answer = std::move(answer)] {
            if (const auto alive = waiting.lock())
                alive->answer(id, answer);
        });
        // Comes after the post: who waits for it knows that the answer is on its way, not that its
        // handler has run.
        posted.set_value();
    }

    std::future<void> whenPosted() { return posted.get_future(); }

    // However fast the network is, one report in a frame is enough.
    void report(std::int64_t newReceived, std::int64_t newExpected)
    {
        received = newReceived;
        expected = newExpected;
        // While one report is under way, newer numbers only replace the older ones, and that
        // report brings the latest.
        if (!reporting.exchange(true))
            post([self = shared_from_this()] {
                // Cleared before the numbers are read: a change that comes later posts a report of
                // its own and isn't lost.
                self->reporting = false;
                if (const auto alive = self->waiting.lock())
                    alive->report(self->id, self->received, self->expected);
            });
    }

private:
    const std::weak_ptr<Waiting> waiting;
    const int id;
    std::promise<void> posted;
    std::atomic<bool> answered = false;
    std::atomic<bool> reporting = false;
    std::atomic<std::int64_t> received = 0;
    std::atomic<std::int64_t> expected = 0;
};

// The thread that talks to servers, for all requests together.
class Http::Network {
public:
    Network()
    {
        // Once for the whole process, however many networks are made.
        static const CURLcode ready = curl_global_init(CURL_GLOBAL_DEFAULT);
        static_cast<void>(ready);
        // Has to exist before the thread starts, since the thread uses it at once.
        multi = curl_multi_init();
        thread = std::thread([this] { work(); });
    }

    ~Network()
    {
        // Set by an order on the network's own thread, so the flag needs no lock, and the wake-up
        // ends its waiting.
        order([this] { stopped = true; });
        thread.join();
        // Each job takes its handle out of `multi`, so the jobs have to go first. Their replies,
        // unless held elsewhere, then answer "No answer".
        jobs.clear();
        curl_multi_cleanup(multi);
    }

    Network(const Network&) = delete;
    Network& operator=(const Network&) = delete;

    void start(int id, HttpRequest request, std::string path, std::shared_ptr<Reply> reply)
    {
        auto job = std::make_shared<Job>();
        job->request = std::move(request);
        job->path = std::move(path);
        job->reply = std::move(reply);
        // This thread keeps no share: whoever holds a job last takes its handle out of `multi`.
        order([this, id, job = std::move(job)]() mutable { begin(id, std::move(job)); });
    }

    void cancel(int id)
    {
        order([this, id] {
            // A transfer that has already ended is no longer here, and its finished file stays.
            // Otherwise the job dies at the end of this block and its connection with it.
            if (const auto job = jobs.extract(id))
                job.mapped()->dropFile();
        });
    }

private:
    // All that one transfer owns. libcurl holds pointers to it and to its request, so it can't be
    // copied and has to outlive its handle.
    struct Job {
        HttpRequest request;
        std::string path; // "": the body goes into the answer
        std::shared_ptr<Reply> reply;
        HttpAnswer answer;
        CURLM* multi = nullptr;
        CURL* handle = nullptr;
        curl_slist* lines = nullptr;
        std::FILE* file = nullptr;

        Job() = default;
        Job(const Job&) = delete;
        Job& operator=(const Job&) = delete;
        ~Job()
        {
            // Null when the job never began or its file couldn't be opened.
            if (handle) {
                curl_multi_remove_handle(multi, handle);
                curl_easy_cleanup(handle);
            }
            // After the handle, which uses the list until it is cleaned up.
            curl_slist_free_all(lines);
            closeFile();
        }

        // True when there is nothing to close, so a second call does no harm. Closing writes out
        // what is still buffered, and that can fail on a full disk.
        bool closeFile() { return !file || std::fclose(std::exchange(file, nullptr)) == 0; }
        void dropFile()
        {
            std::error_code ignored;
            // Closed first, then removed. After a close that failed in `end` the pointer is null
            // already, so the remains are still removed.
            if (!path.empty() && closeFile())
                std::filesystem::remove(path, ignored);
        }
        int status() const
        {
            // libcurl writes a `long` here; a smaller variable would be overrun.
            long status = 0;
            curl_easy_getinfo(handle, CURLINFO_RESPONSE_CODE, &status);
            return static_cast<int>(status);
        }
        bool isWelcome() const { return status() >= 200 && status() <= 299; }
    };

    // Runs something on the network's thread, in the order of the calls: a transfer that follows a
    // cancelled one into the same file finds it closed.
    void order(std::function<void()> command)
    {
        {
            const std::lock_guard lock(mutex);
            commands.push_back(std::move(command));
        }
        // May be called from another thread. If the network isn't waiting yet, its next wait ends
        // at once, so no order is left lying.
        curl_multi_wakeup(multi);
    }

    void work()
    {
        for (;;) {
            std::vector<std::function<void()>> orders;
            {
                const std::lock_guard lock(mutex);
                // Taken out under the lock and run without it, so the game's thread is not held up
                // by opening files or setting up transfers.
                orders.swap(commands);
            }
            for (const auto& command : orders)
                command();
            // Checked after the whole batch, before any more is transferred.
            if (stopped)
                return;
            int running = 0;
            curl_multi_perform(multi, &running);
            int left = 0;
            while (const CURLMsg* message = curl_multi_info_read(multi, &left))
                if (message->msg == CURLMSG_DONE)
                    end(message->easy_handle, message->data.result);
            // Sleeps until a connection stirs, a timer of libcurl is due or an order wakes it, for
            // a minute at the longest.
            curl_multi_poll(multi, nullptr, 0, 60'000, nullptr);
        }
    }

    void begin(int id, std::shared_ptr<Job> job)
    {
        if (!job->path.empty()) {
            job->file = std::fopen(job->path.c_str(), "wb");
            // No handle exists yet, so answering is all there is to do; the job is freed on
            // return.
            if (!job->file)
                return job->reply->give(failure("The file can't be written"));
        }
        job->multi = multi;
        job->handle = curl_easy_init();
        setUp(*job);
        // Listed before the transfer can run: `end` relies on finding a job for each handle that
        // is done.
        jobs.emplace(id, job);
        curl_multi_add_handle(multi, job->handle);
    }

    static void setUp(Job& job)
    {
        const HttpRequest& request = job.request;
        CURL* handle = job.handle;
        // The option's value goes through variable arguments with the type it has here, which is
        // why numbers are written as `long`.
        const auto set
            = [handle](CURLoption option, auto value) { curl_easy_setopt(handle, option, value); };
        set(CURLOPT_PRIVATE, &job);
        set(CURLOPT_URL, request.url.c_str());
        set(CURLOPT_PROTOCOLS_STR, "https,http");
        set(CURLOPT_REDIR_PROTOCOLS_STR, "https,http");
        set(CURLOPT_FOLLOWLOCATION, 1L);
        set(CURLOPT_MAXREDIRS, 10L);
        // Later versions send all header names in small letters.
        set(CURLOPT_HTTP_VERSION, static_cast<long>(CURL_HTTP_VERSION_1_1));
        set(CURLOPT_NOSIGNAL, 1L);
        set(CURLOPT_QUICK_EXIT, 1L);
        // Nobody waits for ever: a server has to answer, and then to keep sending.
        set(CURLOPT_CONNECTTIMEOUT, 30L);
        set(CURLOPT_LOW_SPEED_LIMIT, 1L);
        set(CURLOPT_LOW_SPEED_TIME, 60L);

        for (const std::string& line : request.headers)
            job.lines = curl_slist_append(job.lines, line.c_str());
        // A name without a value takes the header away. With it, libcurl may hold a larger body
        // back until the server agrees.
        job.lines = curl_slist_append(job.lines, "Expect:");
        set(CURLOPT_HTTPHEADER, job.lines);

        using Method = HttpRequest::Method;
        // Post and Put give a size even for an empty body. libcurl doesn't copy the body, so it
        // has to stay in the job unchanged.
        if (request.method == Method::Post || request.method == Method::Put
            || !request.body.empty()) {
            set(CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(request.body.size()));
            set(CURLOPT_POSTFIELDS, request.body.c_str());
        }
        // Setting a body turns the request into a POST, so the other methods are named outright.
        if (request.method != Method::Post)
            set(CURLOPT_CUSTOMREQUEST,
                request.method == Method::Get       ? "GET"
                    : request.method == Method::Put ? "PUT"
                                                    : "DELETE");

        set(CURLOPT_HEADERDATA, &job);
        set(CURLOPT_HEADERFUNCTION, &takeHeader);
        set(CURLOPT_WRITEDATA, &job);
        set(CURLOPT_WRITEFUNCTION, &takeBody);
        // Progress is asked for only when the body goes to a file; libcurl leaves it off
        // otherwise.
        if (job.file) {
            set(CURLOPT_NOPROGRESS, 0L);
            set(CURLOPT_XFERINFODATA, &job);
            set(CURLOPT_XFERINFOFUNCTION, &takeProgress);
        }
    }

    static std::size_t takeHeader(const char* text, std::size_t, std::size_t size, Job* job)
    {
        // The text doesn't end in a zero, so its length has to come from the size.
        std::string_view line(text, size);
        while (line.ends_with('\n') || line.ends_with('\r'))
            line.remove_suffix(1);
        const std::size_t colon = line.find(':');
        if (line.starts_with("HTTP/")) {
            job->answer.headers.clear(); // those before belonged to a redirection
        } else if (colon != std::string_view::npos) {
            std::string_view value = line.substr(colon + 1);
            // A value of nothing but blanks gives `npos`, which is cut down to the length and
            // leaves an empty value.
            value.remove_prefix(std::min(value.find_first_not_of(" \t"), value.size()));
            job->answer.headers.emplace_back(line.substr(0, colon), value);
        }
        // Any other number would make libcurl break off the transfer.
        return size;
    }

    static std::size_t takeBody(const char* data, std::size_t, std::size_t size, Job* job)
    {
        // With a file, the body of an error page is passed over but counted as taken, so the
        // transfer ends normally and its status is reported. A short write returns less than
        // `size`, which ends the transfer with an error.
        if (!job->file)
            job->answer.body.append(data, size);
        else if (job->isWelcome())
            return std::fwrite(data, 1, size, job->file);
        return size;
    }

    static int takeProgress(Job* job, curl_off_t expected, curl_off_t received, curl_off_t,
                            curl_off_t)
    {
        // The bytes of an error page or a redirection are no progress of the file.
        if (received > 0 && job->isWelcome())
            job->reply->report(received, expected);
        return 0;
    }

    void end(CURL* handle, CURLcode result)
    {
        const auto found = std::ranges::find_if(
            jobs, [handle](const auto& entry) { return entry.second->handle == handle; });
        // A share that keeps the job and its handle until the end of this function, after the list
        // has let go of it; both are still asked below.
        const std::shared_ptr<Job> job = found->second;
        jobs.erase(found);

        HttpAnswer& answer = job->answer;
        answer.succeeded = result == CURLE_OK && job->isWelcome();
        // 0 means that no complete answer came, whatever status line may have arrived before the
        // break.
        answer.status = result == CURLE_OK ? job->status() : 0;
        if (result != CURLE_OK)
            answer.error = curl_easy_strerror(result);
        else if (!answer.succeeded)
            answer.error = "Status " + std::to_string(answer.status);
        else if (!job->closeFile())
            answer = failure("The file can't be written");

        // Whatever went wrong, no half-written file stays behind.
        if (!answer.succeeded) {
            // To a question, unlike to a wish for a file, "there is none" is an ordinary answer.
            if (answer.status != 404 || !job->path.empty())
                logLine(hostOf(job->request.url) + ": " + answer.error);
            job->dropFile();
        } else if (!job->path.empty()) {
            // A last report with the full size, posted before the answer, which removes the entry.
            // A length that wasn't announced is -1 and is reported as 0.
            curl_off_t size = 0;
            curl_easy_getinfo(handle, CURLINFO_SIZE_DOWNLOAD_T, &size);
            curl_off_t announced = 0;
            curl_easy_getinfo(handle, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &announced);
            job->reply->report(size, std::max<curl_off_t>(announced, 0));
        }
        job->reply->give(std::move(answer));
    }

    CURLM* multi = nullptr;
    std::thread thread;
    std::mutex mutex;
    std::vector<std::function<void()>> commands;

    // The network's thread only.
    bool stopped = false;
    std::unordered_map<int, std::shared_ptr<Job>> jobs;
};

Http& http() { return *Stage::current().httpPart; }

Http::Http(): waiting(std::make_shared<Waiting>()) {}

Http::~Http() = default;

void Http::setTransport(Transport newTransport) { transport = std::move(newTransport); }

void Http::setRoute(std::function<std::string(const std::string& url)> newRoute)
{
    route = std::move(newRoute);
}

void Http::send(HttpRequest request, Handler handler)
{
    // The entry comes first: `start` looks it up, and an answer needs it.
    const int id = waiting->add({.answered = std::move(handler)});
    start(id, std::move(request), "");
}

int Http::fetch(const std::string& url, const std::string& path, TransferHandlers handlers)
{
    // Splits the one answer into the two handlers; either may be missing.
    const auto answered = [succeeded = std::move(handlers.succeeded),
                           failed = std::move(handlers.failed)](const HttpAnswer& answer) {
        if (answer.succeeded && succeeded)
            succeeded(answer.headers);
        else if (!answer.succeeded && failed)
            failed(answer.status, answer.error);
    };
    // A transport hands over the whole body, which `answer` then writes. The network's thread
    // writes to the path itself, so the entry names no file.
    const int id = waiting->add({.answered = answered,
                                 .progress = std::move(handlers.progress),
                                 .file = transport ? path : std::string()});
    start(id, {.url = url}, path);
    return id;
}

void Http::start(int id, HttpRequest request, const std::string& path)
{
    const auto reply = std::make_shared<Reply>(waiting, id);
    // Before the request goes out, so that `awaitAnswers` finds a future in each entry.
    waiting->entries.at(id).posted = reply->whenPosted();
    // Changes the address for the transport and the network alike.
    if (route)
        request.url = route(request.url);
    if (transport) {
        // A copy, so that a transport may be replaced while it runs.
        const Transport used = transport;
        return used(request, [reply](HttpAnswer answer) { reply->give(std::move(answer)); });
    }
    // Made at the first need: with a transport no thread is started.
    if (!network)
        network = std::make_unique<Network>();
    network->start(id, std::move(request), path, reply);
}

void Http::awaitAnswers() const
{
    // Waits until the answers are posted; their handlers still have to run on the game's thread
    // afterwards. It blocks until the last one is in.
    for (const auto& [id, entry] : waiting->entries)
        entry.posted.wait();
}

void Http::cancel(int transfer)
{
    // Without the entry, reports and answers already posted are passed over, so no handler is
    // called any more. An unknown or finished id does nothing.
    if (waiting->entries.erase(transfer) && network)
        network->cancel(transfer);
}

}
