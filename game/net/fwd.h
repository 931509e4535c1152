/*
 * Declares the networking classes without defining them, so that headers can name them without
 * including each other. The using lines and namespace aliases then make the names of
 * Corvane::Framework usable without a prefix.
 */
#pragma once
#include "game/net/records/fwd.h"

// The classes of this folder; see game/framework/fwd.h.
namespace Corvane::Framework {

class ApiCrypto;
class ApiRequest;
class CryptedApiSerializer;
class FormData;
class ISerializer;
class JsonSerializer;
class WebRequestErrorException;
namespace AesIVUtility {}
namespace NetworkUtility {}
namespace ObservableWebRequest {}

}  // namespace Corvane::Framework

using Corvane::Framework::ApiCrypto;
using Corvane::Framework::ApiRequest;
using Corvane::Framework::CryptedApiSerializer;
using Corvane::Framework::FormData;
using Corvane::Framework::ISerializer;
using Corvane::Framework::JsonSerializer;
using Corvane::Framework::WebRequestErrorException;

namespace AesIVUtility = Corvane::Framework::AesIVUtility;
namespace NetworkUtility = Corvane::Framework::NetworkUtility;
namespace ObservableWebRequest = Corvane::Framework::ObservableWebRequest;

class ApiBase;
// A default argument may be given only once, so the definition must leave it out. ApiCall<> stands
// for ApiCall<CorvaneServer::Response>.
template <class TRecord = CorvaneServer::Response>
class ApiCall;
class CorvaneSetting;
struct EmptyRequest;
class ErrorResponseException;
class IServer;
class MockServer;
class Server;
class ServerSwitch;
// Here too the defaults belong to this declaration alone; ApiResult<> uses both.
template <class TRequest = EmptyRequest, class TResponse = CorvaneServer::Response>
struct ApiResult;
