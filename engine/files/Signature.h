#pragma once
#include <string>
#include <string_view>

// Keys and signatures are Base64; the keys in DER form. Callable on any thread.
namespace engine::Signature {

struct KeyPair {
  std::string Private, Public;
};
// Ed25519. Throws std::runtime_error when the system gives no key.
KeyPair NewKeyPair();

// "" for a key that cannot be read.
std::string Sign(std::string_view privateKey, std::string_view text);
// False also for a key or signature that cannot be read.
bool Verify(std::string_view publicKey, std::string_view text, std::string_view signature);

}  // namespace engine::Signature
