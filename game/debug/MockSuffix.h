#pragma once
#include <string>

// A server's mock answers below "/v1". The end point may have that ending already.
inline std::string WithMockSuffix(const std::string& endPoint, bool usesMock) {
  constexpr const char* suffix = "/v1";
  return endPoint.ends_with(suffix) ? WithMockSuffix(endPoint.substr(0, endPoint.rfind(suffix)), usesMock)
                                    : endPoint + (usesMock ? suffix : "");
}
