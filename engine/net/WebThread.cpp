/*
 * Carries http transfers with libcurl on one background thread, so callers need not wait for an
 * answer. Start and Cancel put an order into a queue under a mutex and wake the thread. The thread
 * turns a start order into a job, drives its jobs through one multi handle and hands finished ones
 * to Deliver. While a job runs, curl calls back with its address to fetch the body, collect the
 * answer and note progress. The jobs belong to the thread alone until it has been joined; the
 * orders and the stop flag are shared under the lock.
 */
#include "engine/net/WebThread.h"

#include <curl/curl.h>

#include <cstring>
#include <mutex>
#include <optional>
#include <thread>
#include <unordered_map>

#include "engine/app/Frame.h"
#include "engine/files/LateLibrary.h"

namespace engine::detail {

namespace {

// It brings thirty others along: the game's first picture would wait for those.
const LateLibrary library("libcurl.so.4");
LATE_FUNCTION(library, curl_easy_cleanup)
LATE_FUNCTION(library, curl_easy_getinfo)
LATE_FUNCTION(library, curl_easy_init)
LATE_FUNCTION(library, curl_easy_setopt)
LATE_FUNCTION(library, curl_easy_strerror)
LATE_FUNCTION(library, curl_free)
LATE_FUNCTION(library, curl_multi_add_handle)
LATE_FUNCTION(library, curl_multi_cleanup)
LATE_FUNCTION(library, curl_multi_info_read)
LATE_FUNCTION(library, curl_multi_init)
LATE_FUNCTION(library, curl_multi_perform)
LATE_FUNCTION(library, curl_multi_poll)
LATE_FUNCTION(library, curl_multi_remove_handle)
LATE_FUNCTION(library, curl_multi_setopt)
LATE_FUNCTION(library, curl_multi_wakeup)
LATE_FUNCTION(library, curl_slist_append)
LATE_FUNCTION(library, curl_slist_free_all)
LATE_FUNCTION(library, curl_url)
LATE_FUNCTION(library, curl_url_cleanup)
LATE_FUNCTION(library, curl_url_get)
LATE_FUNCTION(library, curl_url_set)

// A server has a thread for each of our connections.
constexpr long ConnectionsPerHost = 16;

struct Close {
  void operator()(CURL* handle) const { curl_easy_cleanup(handle); }
  void operator()(curl_slist* list) const { curl_slist_free_all(list); }
};

// A transfer that is under way.
struct Job {
  // Keeps the transfer alive until the job ends, and with it the map's key and the strings that
  // the callbacks read.
  std::shared_ptr<Transfer> Carried;
  std::unique_ptr<CURL, Close> Handle;
  std::unique_ptr<curl_slist, Close> Headers;
  size_t Sent = 0;
  std::string Reason;
  Pending IsPending;

  WebAnswer& Answer() { return Carried->Answer; }
};

struct Order {
  std::shared_ptr<Transfer> Ordered;
  std::optional<Pending> IsPending;  // none: cancel it
};

size_t ReadBody(char* to, size_t, size_t room, void* user) {
  Job& job = *static_cast<Job*>(user);
  const std::string& body = job.Carried->Body;
  size_t count = std::min(room, body.size() - job.Sent);
  std::memcpy(to, body.data() + job.Sent, count);
  job.Sent += count;
  return count;
}

size_t WriteBody(char* from, size_t, size_t count, void* user) {
  Job& job = *static_cast<Job*>(user);
  std::string& body = job.Answer().Body;
  // Each piece is checked before it is added, so the body stays within the limit and the
  // subtraction cannot go below zero. A count other than the one given makes curl stop with
  // CURLE_WRITE_ERROR, for which ErrorText has its own message.
  if (count > job.Carried->SizeLimit - body.size()) return 0;
  body.append(from, count);
  return count;
}

void ReadStatus(Job& job, std::string_view line) {
  job.Answer().Headers.clear();  // those of a redirection or an interim answer
  size_t code = line.find(' ');
  // In "HTTP/1.1 404 Not Found" the spaces lie at 8 and 12, and "Not Found" remains. A line that
  // ends after the code gives an empty reason.
  size_t reason = code == line.npos ? code : line.find(' ', code + 1);
  job.Reason = reason == line.npos ? "" : line.substr(reason + 1);
}

size_t ReadHeader(char* from, size_t, size_t count, void* user) {
  Job& job = *static_cast<Job*>(user);
  std::string_view line(from, count);
  while (!line.empty() && (line.back() == '\n' || line.back() == '\r' || line.back() == ' ')) line.remove_suffix(1);
  if (line.starts_with("HTTP/")) {
    ReadStatus(job, line);
  } else if (size_t colon = line.find(':'); colon != line.npos) {
    size_t value = std::min(line.find_first_not_of(" \t", colon + 1), line.size());
    std::string& header = job.Answer().Headers[std::string(line.substr(0, colon))];
    header.append(header.empty() ? "" : ", ").append(line.substr(value));
  }
  return count;
}

int ReadProgress(void* user, curl_off_t answerSize, curl_off_t received, curl_off_t bodySize, curl_off_t sent) {
  Transfer& transfer = *static_cast<Job*>(user)->Carried;
  // Curl gives 0 while a size is unknown, and the share then stays as it was. 512 of 2048 bytes
  // give 0.25.
  if (answerSize > 0) transfer.Downloaded = static_cast<float>(received) / answerSize;
  if (bodySize > 0) transfer.Uploaded = static_cast<float>(sent) / bodySize;
  return 0;
}

bool IsLoopback(const std::string& url) {
  std::unique_ptr<CURLU, void (*)(CURLU*)> parts(curl_url(), curl_url_cleanup);
  char* found = nullptr;
  if (curl_url_set(parts.get(), CURLUPART_URL, url.c_str(), 0) != CURLUE_OK) return false;
  if (curl_url_get(parts.get(), CURLUPART_HOST, &found, 0) != CURLUE_OK) return false;
  std::string host = found;
  curl_free(found);
  return host == "localhost" || host == "[::1]" || host.starts_with("127.");
}

void SetHeaders(Job& job) {
  auto add = [&](const std::string& line) {
    // Appending gives back the head of the list. The pointer has to let go first, or reset would
    // free the very list it is given.
    job.Headers.reset(curl_slist_append(job.Headers.release(), line.c_str()));
  };
  const WebHeaders& headers = job.Carried->Headers;
  // Curl leaves out a header written "Name:" and sends an empty one for "Name;", so an empty value
  // needs the semicolon.
  for (auto& [name, value] : headers) add(value.empty() ? name + ";" : name + ": " + value);
  if (!headers.contains("Content-Type")) add("Content-Type:");  // nothing may take the body for a form
  if (!headers.contains("Expect")) add("Expect:");              // servers that do not know it cost a second
  curl_easy_setopt(job.Handle.get(), CURLOPT_HTTPHEADER, job.Headers.get());
}

void SetBody(Job& job) {
  // The body comes from a function that cannot begin anew: a request that was sent over a connection which then broke
  // fails, where it would else be sent a second time, and a purchase be made twice.
  CURL* handle = job.Handle.get();
  curl_easy_setopt(handle, CURLOPT_POST, 1L);
  curl_easy_setopt(handle, CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(job.Carried->Body.size()));
  curl_easy_setopt(handle, CURLOPT_READFUNCTION, ReadBody);
  curl_easy_setopt(handle, CURLOPT_READDATA, &job);
  // For the same reason it must not meet a connection that the server is just closing, many after five idle seconds.
  constexpr long longestIdle = 3;
  curl_easy_setopt(handle, CURLOPT_MAXAGE_CONN, longestIdle);
}

void SetVerb(Job& job) {
  CURL* handle = job.Handle.get();
  const std::string& verb = job.Carried->Verb;
  if (verb == "GET") {
    // Headers of our own, a session perhaps, must not follow to another host.
    curl_easy_setopt(handle, CURLOPT_FOLLOWLOCATION, job.Carried->Headers.empty() ? 1L : 0L);
    curl_easy_setopt(handle, CURLOPT_MAXREDIRS, 10L);
  } else if (verb == "HEAD") {
    curl_easy_setopt(handle, CURLOPT_NOBODY, 1L);
  } else {
    // POST and PUT go through SetBody even when the body is empty, so that a length of 0 is sent.
    // A DELETE does so only when it has something to send.
    if (!job.Carried->Body.empty() || verb == "POST" || verb == "PUT") SetBody(job);
    // Changes only the word in the request line. If SetBody has chosen curl's POST mode, that
    // still governs how the body is sent.
    curl_easy_setopt(handle, CURLOPT_CUSTOMREQUEST, verb.c_str());
  }
}

// Certificate checks are the library's default and stay on.
void SetUp(Job& job) {
  CURL* handle = job.Handle.get();
  const std::string& url = job.Carried->Url;
  curl_easy_setopt(handle, CURLOPT_URL, url.c_str());
  curl_easy_setopt(handle, CURLOPT_PROTOCOLS_STR, "http,https");
  // A request that began encrypted must not be led on to plain http.
  curl_easy_setopt(handle, CURLOPT_REDIR_PROTOCOLS_STR, url.starts_with("http://") ? "http,https" : "https");
  curl_easy_setopt(handle, CURLOPT_HTTP_VERSION, CURL_HTTP_VERSION_1_1);
  if (IsLoopback(url)) curl_easy_setopt(handle, CURLOPT_PROXY, "");
  curl_easy_setopt(handle, CURLOPT_NOSIGNAL, 1L);
  // Curl keeps this bare address, here and for the callbacks below, so a job must stay where it is
  // in memory from now on. TakeResults reads it back to find the job of a finished handle.
  curl_easy_setopt(handle, CURLOPT_PRIVATE, &job);
  curl_easy_setopt(handle, CURLOPT_WRITEFUNCTION, WriteBody);
  curl_easy_setopt(handle, CURLOPT_WRITEDATA, &job);
  curl_easy_setopt(handle, CURLOPT_HEADERFUNCTION, ReadHeader);
  curl_easy_setopt(handle, CURLOPT_HEADERDATA, &job);
  curl_easy_setopt(handle, CURLOPT_XFERINFOFUNCTION, ReadProgress);
  curl_easy_setopt(handle, CURLOPT_XFERINFODATA, &job);
  curl_easy_setopt(handle, CURLOPT_NOPROGRESS, 0L);
  SetVerb(job);
  SetHeaders(job);
}

std::string ErrorText(CURLcode result) {
  if (result == CURLE_OPERATION_TIMEDOUT) return WebRequest::TimedOut;
  if (result == CURLE_COULDNT_CONNECT) return WebRequest::NobodyThere;
  if (result == CURLE_WRITE_ERROR) return "Answer too large";
  return curl_easy_strerror(result);
}

void Conclude(Job& job, CURLcode result) {
  WebAnswer& answer = job.Answer();
  if (result != CURLE_OK) {
    // Replaces the whole answer, so that headers and a part of the body that had already come are
    // not taken for a result.
    answer = {ErrorText(result), 0, {}, {}};
    return;
  }
  long code = 0;
  curl_easy_getinfo(job.Handle.get(), CURLINFO_RESPONSE_CODE, &code);
  answer.Code = static_cast<int>(code);
  // The transfer itself went well, so headers and body stay beside the error. A redirection that
  // was not followed ends here too.
  if (code >= 300) answer.Error = "HTTP/1.1 " + std::to_string(code) + " " + job.Reason;
  job.Carried->Uploaded = 1;
  job.Carried->Downloaded = 1;
}

class Carrier {
public:
  Carrier() : _multi(curl_multi_init()) {
    curl_multi_setopt(_multi, CURLMOPT_MAX_HOST_CONNECTIONS, ConnectionsPerHost);
    _thread = std::thread([this] { Run(); });
  }
  // Closes all connections.
  ~Carrier() {
    {
      std::lock_guard lock(_mutex);
      _isStopping = true;
    }
    curl_multi_wakeup(_multi);
    _thread.join();
    // Only after the join may this thread touch the jobs. Their handles must leave the multi
    // handle before it is cleaned up. Transfers still under way are dropped without Deliver.
    for (auto& [transfer, job] : _jobs) curl_multi_remove_handle(_multi, job->Handle.get());
    _jobs.clear();
    curl_multi_cleanup(_multi);
  }

  void Give(Order order) {
    {
      std::lock_guard lock(_mutex);
      _orders.push_back(std::move(order));
    }
    // Curl allows this call from another thread while the multi handle is in use. If the thread is
    // not waiting just now, its next poll returns at once, so an order given between TakeOrders
    // and poll does not lie for a second.
    curl_multi_wakeup(_multi);
  }

private:
  void Run() {
    while (TakeOrders()) {
      int running = 0;
      curl_multi_perform(_multi, &running);
      TakeResults();
      curl_multi_poll(_multi, nullptr, 0, 1000, nullptr);
    }
  }

  bool TakeOrders() {
    std::vector<Order> orders;
    {
      std::lock_guard lock(_mutex);
      if (_isStopping) return false;
      // Takes the whole list at once, so that Give need not wait while curl is being set up.
      orders.swap(_orders);
    }
    // Orders are handled in the order given, so a cancel that comes in one batch with its start
    // finds the job already there. For a transfer that has ended it finds none and does nothing.
    for (Order& order : orders) {
      if (order.IsPending) {
        Begin(order);
      } else if (auto found = _jobs.find(order.Ordered.get()); found != _jobs.end()) {
        curl_multi_remove_handle(_multi, found->second->Handle.get());
        _jobs.erase(found);
      }
    }
    return true;
  }

  void Begin(Order& order) {
    auto job = std::make_unique<Job>();
    job->Carried = order.Ordered;
    job->IsPending = std::move(*order.IsPending);
    job->Handle.reset(curl_easy_init());
    SetUp(*job);
    curl_multi_add_handle(_multi, job->Handle.get());
    _jobs[order.Ordered.get()] = std::move(job);
  }

  void TakeResults() {
    int left = 0;
    while (CURLMsg* message = curl_multi_info_read(_multi, &left)) {
      if (message->msg != CURLMSG_DONE) continue;
      // Read before the handle is removed, as the message does not outlive that.
      CURLcode result = message->data.result;
      Job* job = nullptr;
      curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &job);
      Conclude(*job, result);
      curl_multi_remove_handle(_multi, job->Handle.get());
      Deliver(job->Carried);
      _jobs.erase(job->Carried.get());
    }
  }

  CURLM* _multi;
  std::unordered_map<const Transfer*, std::unique_ptr<Job>> _jobs;  // of the thread
  std::mutex _mutex;
  std::vector<Order> _orders;
  bool _isStopping = false;
  std::thread _thread;
};

// Made by the first request, gone with the app: servers that end after it need not wait for open connections.
std::unique_ptr<Carrier> carrier;
const App::OnShutdown resetCarrier([] { carrier.reset(); });

}  // namespace

void WebThread::Start(std::shared_ptr<Transfer> transfer) {
  // No lock guards this pointer: Start, Cancel and the shutdown hook must run on one thread.
  if (!carrier) carrier = std::make_unique<Carrier>();
  carrier->Give({std::move(transfer), Pending()});
}

void WebThread::Cancel(std::shared_ptr<Transfer> transfer) {
  if (carrier) carrier->Give({std::move(transfer), {}});
}

}  // namespace engine::detail
