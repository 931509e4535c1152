/*
 * Builds HTTP transfers in three layers. A public function describes the request with Make, which
 * yields a factory; Send wraps that in a stream which builds, times and sends the request when
 * somebody subscribes; a Fetch then polls it each frame until it can tell the observer of the
 * result or the error. The variants by verb and by result differ in the factory and in the
 * function that turns a finished request into a value. Bundles put a cache in front of the GET and
 * store the download before they open it.
 */
#include "game/net/ObservableWebRequest.h"

#include "engine/assets/AssetKit.h"
#include "engine/assets/Bundle.h"
#include "engine/files/Url.h"
#include "engine/net/WebRequest.h"
#include "engine/stream/Sources.h"
#include "game/net/FormData.h"
#include "game/net/WebRequestErrorException.h"

namespace Corvane::Framework::ObservableWebRequest {

namespace {

// Seconds. The header's default arguments spell out the same number, so a change has to reach
// both.
constexpr int DefaultTimeout = 15;

struct Body {
  std::string Bytes;
  const char* ContentType = "";
};

Body Encode(const FormData& form) {
  Body body{"", "application/x-www-form-urlencoded"};
  for (auto& [name, value] : form) {
    // Each pair adds at least its '=', so empty bytes mean the first pair: a=1 takes no '&' before
    // it, the b=2 after it does.
    if (!body.Bytes.empty()) body.Bytes += '&';
    body.Bytes += engine::UrlEncode(name) + "=" + engine::UrlEncode(value);
  }
  return body;
}

// The closure copies its arguments, so a stream can be subscribed to long after the call, and each
// subscription builds a fresh request. An empty body is left out together with its content type.
std::function<Request()> Make(const char* verb, const std::string& url, const Headers& headers, const Body& body = {}) {
  return [=] {
    Request request = engine::WebRequest::New(verb, url);
    if (!body.Bytes.empty()) request->SetBody(body.Bytes, body.ContentType);
    for (auto& [name, value] : headers) request->SetHeader(name, value);
    return request;
  };
}

// One transfer for one subscriber.
template <class T>
class Fetch {
public:
  Fetch(Request request, Progress progress, std::function<T(const Request&)> result,
        const engine::detail::ObserverPtr<T>& observer)
      : _request(std::move(request)), _progress(std::move(progress)), _result(std::move(result)), _observer(observer) {}
  // Runs once the frame step that holds this object is let go, after an end or a disposal, and
  // closes the request.
  ~Fetch() { _request->Dispose(); }

  // Each frame. False when it is over.
  bool Step() {
    // Asked first, so that a disposed observer causes no more progress calls.
    if (_observer->IsDisposed()) return false;
    // The receiver is the caller's code: what it throws becomes the stream's error and ends the
    // transfer.
    try {
      // An upload at 1 with a download at 0.5 counts as 0.75. A finished request reports its
      // download share alone. This comes before the delivery, so the last progress precedes the
      // result.
      if (_progress) _progress(_request->IsDone() ? _request->DownloadProgress() : SendProgress());
    } catch (...) {
      _observer->Fail(std::current_exception());
      return false;
    }
    if (!_request->IsDone()) return true;
    Deliver();
    return false;
  }

private:
  float SendProgress() const { return (_request->UploadProgress() + _request->DownloadProgress()) / 2; }
  void Deliver() {
    if (!_request->Error().empty()) {
      return _observer->Fail(std::make_exception_ptr(WebRequestErrorException(_request)));
    }
    _observer->Next(_result(_request));
    _observer->End();
  }

  Request _request;
  Progress _progress;
  std::function<T(const Request&)> _result;
  engine::detail::ObserverPtr<T> _observer;
};

template <class T>
engine::Stream<T> Send(std::function<Request()> make, const Progress& progress, int timeout,
                       std::function<T(const Request&)> result) {
  return engine::Create<T>([=](const engine::detail::ObserverPtr<T>& observer) {
    Request request = make();
    request->SetTimeout(timeout);
    request->Send();
    auto fetch = std::make_shared<Fetch<T>>(request, progress, result, observer);
    auto steps = engine::detail::EachFrame([fetch] { return fetch->Step(); });
    // Only a weak reference: the steps hold the Fetch and the Fetch holds the observer, so a
    // strong one here would close a circle that keeps all three alive.
    observer->OnDispose([weak = std::weak_ptr(steps)] { engine::Subscription(weak).Dispose(); });
  });
}

engine::Stream<std::string> SendForText(std::function<Request()> make, const Progress& progress,
                                        int timeout = DefaultTimeout) {
  return Send<std::string>(std::move(make), progress, timeout, [](const Request& request) { return request->Text(); });
}

engine::Stream<Request> SendForRequest(std::function<Request()> make, const Progress& progress,
                                       int timeout = DefaultTimeout) {
  return Send<Request>(std::move(make), progress, timeout, [](const Request& request) { return request; });
}

// The request is closed by the time that the cache answers.
engine::Stream<engine::Ref<engine::Bundle>> FetchAssetBundle(const engine::BundleAddress& address,
                                                             const Request& request) {
  // Copies status and headers now, while the request can still be read, for an exception that may
  // be built later.
  auto open = [=, status = request->ResponseCode(), headers = request->Headers()](const engine::AssetError& error) {
    // The cache is asked before the error is looked at, so a bundle that is there counts as
    // success.
    if (auto bundle = engine::AssetKit::OpenCached(address)) return bundle;
    throw WebRequestErrorException(error ? error.Text() : "the cache has lost the bundle", status, headers, request);
  };
  return engine::AssetKit::Keep(address, request->Bytes()).Select(open);
}

}  // namespace

engine::Stream<std::string> Get(const std::string& url, const Headers& headers, const Progress& progress) {
  return SendForText(Make("GET", url, headers), progress);
}
engine::Stream<std::string> GetAndGetBytes(const std::string& url, const Headers& headers, const Progress& progress) {
  // Text and bytes are the same std::string here, so no separate path is needed.
  return Get(url, headers, progress);
}
engine::Stream<Request> GetRequest(const std::string& url, const Headers& headers, const Progress& progress) {
  return SendForRequest(Make("GET", url, headers), progress);
}

engine::Stream<std::string> Post(const std::string& url, const std::string& postData, const Headers& headers,
                                 const Progress& progress, int timeout) {
  return SendForText(Make("POST", url, headers, {postData}), progress, timeout);
}
engine::Stream<std::string> Post(const std::string& url, const FormData& postData, const Headers& headers,
                                 const Progress& progress, int timeout) {
  return SendForText(Make("POST", url, headers, Encode(postData)), progress, timeout);
}
engine::Stream<std::string> PostAndGetBytes(const std::string& url, const FormData& postData, const Headers& headers,
                                            const Progress& progress) {
  return Post(url, postData, headers, progress, DefaultTimeout);
}
engine::Stream<Request> PostRequest(const std::string& url, const std::string& postData, const Headers& headers,
                                    const Progress& progress, int timeout) {
  return SendForRequest(Make("POST", url, headers, {postData}), progress, timeout);
}
engine::Stream<Request> PostRequest(const std::string& url, const FormData& postData, const Headers& headers,
                                    const Progress& progress, int timeout) {
  return SendForRequest(Make("POST", url, headers, Encode(postData)), progress, timeout);
}

engine::Stream<std::string> Put(const std::string& url, const std::string& postData, const Headers& headers,
                                const Progress& progress) {
  return SendForText(Make("PUT", url, headers, {postData}), progress);
}
engine::Stream<std::string> PutAndGetBytes(const std::string& url, const std::string& postData, const Headers& headers,
                                           const Progress& progress) {
  return Put(url, postData, headers, progress);
}
engine::Stream<Request> PutRequest(const std::string& url, const std::string& postData, const Headers& headers,
                                   const Progress& progress, int timeout) {
  return SendForRequest(Make("PUT", url, headers, {postData}), progress, timeout);
}

engine::Stream<std::string> Delete(const std::string& url, const Headers& headers, const Progress& progress) {
  return SendForText(Make("DELETE", url, headers), progress);
}
engine::Stream<std::string> DeleteAndGetBytes(const std::string& url, const Headers& headers,
                                              const Progress& progress) {
  return Delete(url, headers, progress);
}
engine::Stream<Request> DeleteRequest(const std::string& url, const Headers& headers, const Progress& progress,
                                      int timeout) {
  return SendForRequest(Make("DELETE", url, headers), progress, timeout);
}

engine::Stream<engine::Ref<engine::Bundle>> LoadFromCacheOrDownload(const std::string& url, uint32_t version,
                                                                    uint32_t crc, const Progress& progress) {
  engine::BundleAddress address{url, version, crc};
  // The look-up waits for the next frame and runs anew for each subscription: a bundle stored by
  // an earlier one is found, and a disposal before that frame sends nothing.
  return engine::NextFrame().Then([=]() -> engine::Stream<engine::Ref<engine::Bundle>> {
    if (auto cached = engine::AssetKit::OpenCached(address)) {
      // No transfer will report, so the receiver is told of the end here.
      if (progress) progress(1);
      return engine::Just(cached);
    }
    return GetRequest(url, {}, progress).Then([=](const Request& answer) { return FetchAssetBundle(address, answer); });
  });
}

engine::Stream<std::string> AsObservable(const Request& request, const Progress& progress, int timeout) {
  // Every subscription gets this same request, and its Fetch closes it at the end, so the stream
  // serves one subscription.
  return SendForText([request] { return request; }, progress, timeout);
}

}  // namespace Corvane::Framework::ObservableWebRequest
