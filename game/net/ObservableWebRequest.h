#pragma once
#include <map>

#include "engine/fwd.h"
#include "engine/stream/Stream.h"
#include "game/net/fwd.h"

// HTTP transfers as cold streams: each subscription sends one request and hears one result and the end, or one
// WebRequestErrorException. A finished request can be read only inside the handler. Time-outs count in seconds.
namespace Corvane::Framework::ObservableWebRequest {

using Headers = std::map<std::string, std::string>;
// Is told 0…1 each frame.
using Progress = std::function<void(float)>;
using Request = engine::Ref<engine::WebRequest>;

engine::Stream<std::string> Get(const std::string& url, const Headers& headers = {}, const Progress& progress = {});
engine::Stream<std::string> GetAndGetBytes(const std::string& url, const Headers& headers = {},
                                           const Progress& progress = {});
engine::Stream<Request> GetRequest(const std::string& url, const Headers& headers = {}, const Progress& progress = {});

// The body is the text itself or a URL-encoded form.
engine::Stream<std::string> Post(const std::string& url, const std::string& postData, const Headers& headers = {},
                                 const Progress& progress = {}, int timeout = 15);
engine::Stream<std::string> Post(const std::string& url, const FormData& postData, const Headers& headers = {},
                                 const Progress& progress = {}, int timeout = 15);
engine::Stream<std::string> PostAndGetBytes(const std::string& url, const FormData& postData,
                                            const Headers& headers = {}, const Progress& progress = {});
engine::Stream<Request> PostRequest(const std::string& url, const std::string& postData, const Headers& headers = {},
                                    const Progress& progress = {}, int timeout = 15);
engine::Stream<Request> PostRequest(const std::string& url, const FormData& postData, const Headers& headers = {},
                                    const Progress& progress = {}, int timeout = 15);

engine::Stream<std::string> Put(const std::string& url, const std::string& postData, const Headers& headers = {},
                                const Progress& progress = {});
engine::Stream<std::string> PutAndGetBytes(const std::string& url, const std::string& postData,
                                           const Headers& headers = {}, const Progress& progress = {});
engine::Stream<Request> PutRequest(const std::string& url, const std::string& postData, const Headers& headers = {},
                                   const Progress& progress = {}, int timeout = 15);

engine::Stream<std::string> Delete(const std::string& url, const Headers& headers = {}, const Progress& progress = {});
engine::Stream<std::string> DeleteAndGetBytes(const std::string& url, const Headers& headers = {},
                                              const Progress& progress = {});
engine::Stream<Request> DeleteRequest(const std::string& url, const Headers& headers = {},
                                      const Progress& progress = {}, int timeout = 15);

// A bundle, downloaded once for each address and version. `crc` is the CRC-32 of the download: another one is a
// failure.
engine::Stream<engine::Ref<engine::Bundle>> LoadFromCacheOrDownload(const std::string& url, uint32_t version,
                                                                    uint32_t crc, const Progress& progress = {});

// Of a request that the caller built.
engine::Stream<std::string> AsObservable(const Request& request, const Progress& progress = {}, int timeout = 15);

}  // namespace Corvane::Framework::ObservableWebRequest
