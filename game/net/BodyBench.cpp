// What a request costs the client beside the net, against the same libraries called bare for one known answer.
#include <libdeflate.h>
#include <malloc.h>
#include <openssl/evp.h>
#include <openssl/rand.h>

#include <cstring>
#include <memory>

#include "engine/app/App.h"
#include "engine/files/Config.h"
#include "engine/files/Json.h"
#include "engine/files/JsonSample.h"
#include "game/net/ApiCrypto.h"
#include "game/net/CryptedApiSerializer.h"

namespace Corvane::Framework {
namespace {

using namespace engine::bench;

// Read skips these characters by a fixed 32, so an id of another length needs a change there too.
constexpr const char* SessionId = "0123456789ABCDEF0123456789ABCDEF";
constexpr size_t LineLength = 76;

// The same steps without any check, in buffers that are made once.
class BareRoad {
public:
  explicit BareRoad(std::string key) : _key(std::move(key)) {}

  // Produces the format that ApiCrypto reads, the session id in front of the JSON. The view points
  // into _body and holds only until the next Write.
  std::string_view Write(const Answer& answer) {
    _json.Clear();
    WriteByHand(_json, answer);
    std::string& text = _text;
    text.assign(SessionId).append(_json.GetString(), _json.GetSize());
    _packed.resize(libdeflate_deflate_compress_bound(_compressor.get(), text.size()));
    size_t size =
        libdeflate_deflate_compress(_compressor.get(), text.data(), text.size(), _packed.data(), _packed.size());
    EncodeLines(size);
    // 16 bytes for the iv and up to 16 of padding, which CBC adds even when the text already fills
    // its last block.
    _bytes.resize(_lines.size() + 32);
    RAND_bytes(Bytes(_bytes), 16);
    _bytes.resize(16 + Cipher(true, _bytes.data(), _lines, _bytes.data() + 16));
    // EVP_EncodeBlock also writes a closing zero: 16 bytes need 24 characters and the zero, and 16
    // * 4 / 3 + 5 gives room for 26.
    _body.resize(_bytes.size() * 4 / 3 + 5);
    return {_body.data(), static_cast<size_t>(EVP_EncodeBlock(Bytes(_body), Bytes(_bytes), _bytes.size()))};
  }

  // The size of the text is known.
  Answer Read(std::string_view body, size_t textSize) {
    _bytes.resize(body.size());
    // EVP_DecodeBlock counts three bytes for four characters even where "=" closes the text. Iv
    // and cipher text together are whole blocks of 16, so rounding down finds the true size: 32
    // bytes travel as 44 characters, come back as 33 and are cut to 32.
    size_t size = EVP_DecodeBlock(Bytes(_bytes), reinterpret_cast<const unsigned char*>(body.data()), body.size());
    while (size % 16 != 0) size--;  // what "=" stood for
    _lines.resize(size);
    // _lines is 16 bytes longer than the cipher text, the extra block that EVP may ask for when
    // deciphering, and is then cut to what was written.
    _lines.resize(Cipher(false, _bytes.data(), std::string_view(_bytes).substr(16, size - 16), _lines.data()));
    // May count up to two zero bytes for a closing "="; deflated data marks its own end, so they
    // do no harm.
    size = DecodeLines();
    _text.resize(textSize + simdjson::SIMDJSON_PADDING);
    libdeflate_deflate_decompress(_decompressor.get(), _packed.data(), size, _text.data(), textSize, &size);
    return ReadByHand(_parser, simdjson::padded_string(std::string_view(_text).substr(32, textSize - 32)));
  }

private:
  static unsigned char* Bytes(std::string& text) { return reinterpret_cast<unsigned char*>(text.data()); }

  // Writes the first size bytes of _packed as Base64 into _lines, with a line end between lines
  // but none after the last. _bytes is scratch space here, so nothing in it survives the call.
  void EncodeLines(size_t size) {
    _bytes.resize(size * 4 / 3 + 5);
    size = EVP_EncodeBlock(Bytes(_bytes), Bytes(_packed), size);
    _lines.clear();
    for (size_t i = 0; i < size; i += LineLength) {
      if (i > 0) _lines += "\r\n";
      _lines.append(_bytes, i, std::min(LineLength, size - i));
    }
  }
  size_t DecodeLines() {
    _bytes.clear();
    // Steps by 78 but takes 76, which skips the line ends: 200 characters in lines fill 204, read
    // from 0, 78 and 156, the last time 48 of them.
    for (size_t i = 0; i < _lines.size(); i += LineLength + 2) _bytes.append(_lines, i, LineLength);
    _packed.resize(_bytes.size());
    return EVP_DecodeBlock(Bytes(_packed), Bytes(_bytes), _bytes.size());
  }
  // Returns the number of bytes written. The final call adds or removes the padding and must write
  // behind what the update wrote: enciphering 20 bytes gives 16 from the first and 16 from the
  // second.
  size_t Cipher(bool encrypts, const char* iv, std::string_view from, char* to) {
    auto bytes = [](const char* text) { return reinterpret_cast<const unsigned char*>(text); };
    auto* out = reinterpret_cast<unsigned char*>(to);
    int size = 0, rest = 0;
    EVP_CipherInit_ex(_cipher.get(), EVP_aes_128_cbc(), nullptr, bytes(_key.data()), bytes(iv), encrypts);
    EVP_CipherUpdate(_cipher.get(), out, &size, bytes(from.data()), from.size());
    EVP_CipherFinal_ex(_cipher.get(), out + size, &rest);
    return size + rest;
  }

  // Must have 16 bytes, since AES-128 reads that many from it and nothing here checks.
  const std::string _key;
  rapidjson::StringBuffer _json;
  simdjson::ondemand::parser _parser;
  std::unique_ptr<libdeflate_compressor, void (*)(libdeflate_compressor*)> _compressor{libdeflate_alloc_compressor(6),
                                                                                       libdeflate_free_compressor};
  std::unique_ptr<libdeflate_decompressor, void (*)(libdeflate_decompressor*)> _decompressor{
      libdeflate_alloc_decompressor(), libdeflate_free_decompressor};
  std::unique_ptr<EVP_CIPHER_CTX, void (*)(EVP_CIPHER_CTX*)> _cipher{EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free};
  // Kept between calls so that their memory is reused. Several serve both directions and hold
  // something else at each step, so the order of the steps matters.
  std::string _text, _packed, _bytes, _lines, _body;
};

// Members are made before the constructor's body runs, so they cannot count on the started App or
// on the setting; Bare therefore takes its key straight from KeyHex.
struct Road {
  Road() {
    mallopt(M_TRIM_THRESHOLD, 1 << 30);  // as the client does
    mallopt(M_MMAP_THRESHOLD, 32 << 20);
    engine::App::Start({});
    // The serializer enciphers with the configured key, so the two ways can read each other's
    // bodies only if it equals that of Bare.
    engine::Config::Set(ApiCrypto::SecretKeyHex.Key, KeyHex);
  }
  ~Road() { engine::App::Shutdown(); }

  static constexpr const char* KeyHex = "000102030405060708090a0b0c0d0e0f";
  BareRoad Bare{ApiCrypto::HexToBytes(KeyHex)};
  CryptedApiSerializer Serializer{[] { return std::string(SessionId); }};
  const Answer Sample = MakeAnswer();
};

void WriteBody(benchmark::State& state) {
  Road road;
  // A random iv makes every body different, so the bodies themselves cannot be compared; the bare
  // one is read back and its JSON compared instead.
  if (engine::Json::Write(road.Serializer.Deserialize<Answer>(road.Bare.Write(road.Sample))) !=
      engine::Json::Write(road.Sample)) {
    return state.SkipWithError("the two ways differ");
  }
  engine::Compare(
      state, [&] { road.Serializer.ToJson(road.Sample); }, [&] { road.Bare.Write(road.Sample); });
}

void ReadBody(benchmark::State& state) {
  Road road;
  std::string text = engine::Json::Write(road.Sample), body = road.Serializer.ToJson(road.Sample);
  // The inflated text is the session id followed by the JSON, and Read needs the length of both.
  size_t size = text.size() + std::strlen(SessionId);
  if (engine::Json::Write(road.Bare.Read(body, size)) != text) return state.SkipWithError("the two ways differ");
  engine::Compare(
      state, [&] { road.Serializer.Deserialize<Answer>(body); }, [&] { road.Bare.Read(body, size); });
}

BENCHMARK(WriteBody)->UseManualTime()->Unit(benchmark::kMillisecond);
BENCHMARK(ReadBody)->UseManualTime()->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace Corvane::Framework
