#pragma once
#include <string>
#include <string_view>

namespace engine {

// Pkcs7 is taken off again by AesDecrypt; the zeros of Zero stay, since data may end in zeros of their own.
enum class AesPadding { Pkcs7, Zero };

// AES with 128 bits in chained blocks (CBC): key and iv are 16 bytes each, else std::invalid_argument.
std::string AesEncrypt(std::string_view key, std::string_view iv, std::string_view bytes,
                       AesPadding padding = AesPadding::Pkcs7);
// Throws ParseError for data of a wrong length or padding.
std::string AesDecrypt(std::string_view key, std::string_view iv, std::string_view bytes,
                       AesPadding padding = AesPadding::Pkcs7);

}  // namespace engine
