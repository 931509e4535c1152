/*
 * Ties the start of a request to a progress stream that belongs to the object and not to the
 * single request, so a caller can subscribe before it starts anything.
 */
#pragma once
#include "engine/stream/Subject.h"
#include "game/net/ObservableWebRequest.h"

namespace Corvane::Framework {

// One exchange with the server, whose progress can be watched.
class ApiRequest {
public:
  // 0…1
  engine::Stream<float> ProgressNotifier() const { return _progressNotifier; }
  engine::Stream<ObservableWebRequest::Request> GetObservable(const std::string& url);
  engine::Stream<ObservableWebRequest::Request> PostObservable(const std::string& url, const std::string& postData,
                                                               const ObservableWebRequest::Headers& headers,
                                                               int timeout);

private:
  // Makes the callback through which a running request feeds _progressNotifier.
  ObservableWebRequest::Progress Notify() const;

  engine::Subject<float> _progressNotifier;
};

}  // namespace Corvane::Framework
