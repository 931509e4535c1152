#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <string_view>

#include "engine/object/Object.h"

namespace engine {

namespace detail {
class Link;
struct Transfer;
struct WebAnswer;
}  // namespace detail

struct IgnoreCase {
  using is_transparent = void;
  bool operator()(std::string_view a, std::string_view b) const;
};
using WebHeaders = std::map<std::string, std::string, IgnoreCase>;

// One request over http or https, or for a file below the streaming folder: "file://…" or a plain path. It never
// throws. The answer is there in a later frame; the request is aborted when nobody refers to it any more.
class WebRequest : public Asset {
public:
  static Ref<WebRequest> New(std::string verb, std::string url);
  ~WebRequest() override;

  // All of these before Send.
  void SetBody(std::string bytes, const std::string& contentType = "");
  void SetHeader(std::string name, std::string value);
  // From Send on, in unscaled seconds; 0 = none.
  void SetTimeout(float seconds);
  // A longer answer counts as failed.
  void SetSizeLimit(size_t bytes);

  void Send();
  // Done in the next frame, with an error.
  void Abort();
  // Aborts; nothing can be read afterwards.
  void Dispose();

  bool IsDone() const;
  // 0…1; that of the answer stays 0 while its length is unknown.
  float UploadProgress() const;
  float DownloadProgress() const;
  static constexpr const char* TimedOut = "Request timeout";
  static constexpr const char* NobodyThere = "Couldn't connect to server";
  // "" after a success, one of these two, "HTTP/1.1 404 Not Found" or what else went wrong.
  const std::string& Error() const;
  // 0 when no whole answer arrived.
  int ResponseCode() const;
  const WebHeaders& Headers() const;
  const std::string& Text() const;
  const std::string& Bytes() const { return Text(); }

private:
  WebRequest(std::string verb, std::string url);
  const detail::WebAnswer& Answer() const;
  void EndWith(std::string error);

  std::shared_ptr<detail::Transfer> _transfer;
  std::shared_ptr<detail::Link> _timer;
  float _timeout = 0;
  bool _isSent = false;
};

}  // namespace engine
