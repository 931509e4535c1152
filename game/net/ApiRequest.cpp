/*
 * Starts GET and POST requests and hands each a callback that passes its progress on to the
 * watchers of this object.
 */
#include "game/net/ApiRequest.h"

namespace Corvane::Framework {

engine::Stream<ObservableWebRequest::Request> ApiRequest::GetObservable(const std::string& url) {
  return ObservableWebRequest::GetRequest(url, {}, Notify());
}

engine::Stream<ObservableWebRequest::Request> ApiRequest::PostObservable(const std::string& url,
                                                                         const std::string& postData,
                                                                         const ObservableWebRequest::Headers& headers,
                                                                         int timeout) {
  return ObservableWebRequest::PostRequest(url, postData, headers, Notify(), timeout);
}

ObservableWebRequest::Progress ApiRequest::Notify() const {
  // Captures a copy of the subject and not this, so the callback never refers to an ApiRequest
  // that is gone; mutable, since a captured copy is const otherwise.
  return [notifier = _progressNotifier](float progress) mutable { notifier.Next(progress); };
}

}  // namespace Corvane::Framework
