/*
 * Carries out a request through a shared Transfer: a worker thread fills in the answer, and the
 * game thread sets IsDone in a later frame. Send hands files to the pool and everything else to
 * WebThread, whose answers Deliver puts in order by frame and place. Until IsDone, readers get an
 * empty answer. Abort, timeout and Dispose swap in a fresh Transfer, so that whatever a worker
 * still writes lands in one that nobody reads.
 */
#include "engine/net/WebRequest.h"

#include <algorithm>

#include "engine/app/Arrivals.h"
#include "engine/app/Frame.h"
#include "engine/app/Time.h"
#include "engine/files/Files.h"
#include "engine/files/Log.h"
#include "engine/files/Paths.h"
#include "engine/net/AnswerDelay.h"
#include "engine/net/WebThread.h"
#include "engine/stream/Sources.h"

namespace engine {

namespace {

std::function<float(const WebHeaders&)> answerDelay;
// The function may hold on to things of a test, so it must not outlive the app's run.
const App::OnShutdown resetAnswerDelay([] { answerDelay = {}; });

// Only A to Z change, whatever the locale; other bytes stay as they are.
char Lower(char c) { return c >= 'A' && c <= 'Z' ? c + ('a' - 'A') : c; }

bool IsFile(std::string_view url) { return url.starts_with("file://") || url.find("://") == url.npos; }

detail::WebAnswer ReadAnswer(const std::string& verb, const std::optional<std::string>& path) {
  detail::WebAnswer answer;
  // No path, another verb than GET and a file that can't be read all end as the same 404, worded
  // like that of a server.
  std::optional<std::string> content = path && verb == "GET" ? ReadBytes(*path) : std::nullopt;
  answer.Code = content ? 200 : 404;
  if (content) {
    answer.Body = std::move(*content);
  } else {
    answer.Error = "HTTP/1.1 404 Not Found";
  }
  return answer;
}

void ReadFile(std::shared_ptr<detail::Transfer> transfer) {
  // The path is worked out here, before the pool thread starts. Both functions share the transfer,
  // so it lives on even if the request is gone.
  detail::OnPoolThread(
      [transfer, path = Paths::InStreaming(transfer->Url)] {
        transfer->Answer = ReadAnswer(transfer->Verb, path);
        transfer->Downloaded = path ? 1 : 0;
      },
      [transfer] { transfer->IsDone = true; });
}

}  // namespace

// Makes "Session" and "SESSION" one key in WebHeaders.
bool IgnoreCase::operator()(std::string_view a, std::string_view b) const {
  return std::lexicographical_compare(a.begin(), a.end(), b.begin(), b.end(),
                                      [](char x, char y) { return Lower(x) < Lower(y); });
}

void detail::Deliver(std::shared_ptr<Transfer> transfer) {
  // Read before the move below, which leaves `transfer` empty.
  int64_t asked = transfer->AskedIn, place = transfer->Place;
  auto arrive = [transfer = std::move(transfer)] {
    // Asked on arrival, not on sending, as the function needs the headers of the answer. The first
    // test also matters because calling an empty function throws.
    if (!answerDelay || transfer->Verb != "POST") {
      transfer->IsDone = true;
    } else {
      After(answerDelay(transfer->Answer.Headers), Clock::Unscaled, [transfer] { transfer->IsDone = true; });
    }
  };
  Arrive(arrive, asked, place);
}

void SetAnswerDelay(std::function<float(const WebHeaders&)> nextDelay) { answerDelay = std::move(nextDelay); }

Ref<WebRequest> WebRequest::New(std::string verb, std::string url) {
  return new WebRequest(std::move(verb), std::move(url));
}

WebRequest::WebRequest(std::string verb, std::string url) : _transfer(std::make_shared<detail::Transfer>()) {
  _transfer->Verb = std::move(verb);
  _transfer->Url = std::move(url);
}

WebRequest::~WebRequest() { Dispose(); }

void WebRequest::SetBody(std::string bytes, const std::string& contentType) {
  // Once sent, the transfer may be read by another thread, so it must not change.
  if (_isSent) return;
  _transfer->Body = std::move(bytes);
  if (!contentType.empty()) SetHeader("Content-Type", contentType);
}

void WebRequest::SetHeader(std::string name, std::string value) {
  if (_isSent) return;
  // A line break would smuggle in headers of its own.
  auto isForeign = [](char c) { return c == '\r' || c == '\n' || c == '\0'; };
  if (name.empty() || std::any_of(name.begin(), name.end(), isForeign) ||
      std::any_of(value.begin(), value.end(), isForeign)) {
    return Log::Error("refused a request header with a line break");
  }
  // The last value wins. A name that differs only in case replaces the value but keeps the first
  // spelling.
  _transfer->Headers.insert_or_assign(std::move(name), std::move(value));
}

void WebRequest::SetTimeout(float seconds) { _timeout = seconds; }

void WebRequest::SetSizeLimit(size_t bytes) {
  if (!_isSent) _transfer->SizeLimit = bytes;
}

void WebRequest::Send() {
  if (_isSent) return;
  // Set first: from here on the setters and a second Send do nothing.
  _isSent = true;
  _transfer->AskedIn = Time::FrameCount();
  _transfer->Place = detail::NextPlace();
  // Files leave here, so a timeout never applies to them.
  if (IsFile(_transfer->Url)) return ReadFile(_transfer);
  detail::WebThread::Start(_transfer);
  // Counted in frames' time, so that a manual clock reaches it and a long frame does not.
  if (_timeout > 0) _timer = detail::After(_timeout, Clock::Unscaled, [this] { EndWith(TimedOut); });
}

void WebRequest::Abort() { EndWith("Request aborted"); }

void WebRequest::EndWith(std::string error) {
  // An answer that is already there stays, however late the abort or timeout.
  if (IsDone()) return;
  // Also for a request not yet sent, which then can't be sent any more.
  _isSent = true;
  detail::WebThread::Cancel(_transfer);
  // The old transfer may still be written to, so the error goes into a new one. That one has no
  // verb, so an answer delay doesn't hold it back.
  _transfer = std::make_shared<detail::Transfer>();
  _transfer->Answer.Error = std::move(error);
  _transfer->AskedIn = Time::FrameCount();
  detail::Deliver(_transfer);
}

void WebRequest::Dispose() {
  // The timer's function holds `this`, so it must not fire after the destructor.
  if (_timer) _timer->Dispose();
  if (_isSent && !IsDone()) detail::WebThread::Cancel(_transfer);
  _isSent = true;
  _transfer = std::make_shared<detail::Transfer>();
  // Done and empty: loops that wait for the answer end, and readers find nothing.
  _transfer->IsDone = true;
}

// Keeps readers away from an answer that a worker may still be writing. The reference lasts only
// until the transfer is replaced, for instance by Dispose.
const detail::WebAnswer& WebRequest::Answer() const {
  static const detail::WebAnswer none;
  return _transfer->IsDone ? _transfer->Answer : none;
}

bool WebRequest::IsDone() const { return _transfer->IsDone; }
float WebRequest::UploadProgress() const { return _transfer->Uploaded; }
float WebRequest::DownloadProgress() const { return _transfer->Downloaded; }
const std::string& WebRequest::Error() const { return Answer().Error; }
int WebRequest::ResponseCode() const { return Answer().Code; }
const WebHeaders& WebRequest::Headers() const { return Answer().Headers; }
const std::string& WebRequest::Text() const { return Answer().Body; }

}  // namespace engine
