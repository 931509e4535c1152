#include "game/net/WebRequestErrorException.h"

namespace Corvane::Framework {

WebRequestErrorException::WebRequestErrorException(const engine::Ref<engine::WebRequest>& request)
    : _rawErrorMessage(request->Error()),
      _text(request->Text()),
      _statusCode(request->ResponseCode()),
      _responseHeaders(request->Headers()),
      _request(request) {}

std::string WebRequestErrorException::ToString() const {
  return _text.empty() ? _rawErrorMessage : _rawErrorMessage + " " + _text;
}

}  // namespace Corvane::Framework
