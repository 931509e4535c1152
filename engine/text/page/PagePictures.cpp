/*
 * Fetches pictures by address and keeps their textures. Ask starts a request, TakeArrived has to
 * be called again and again to collect finished ones, and Find sees a texture only after that. The
 * map holds an entry for each address taken on, whatever became of it.
 */
#include "engine/text/page/PagePictures.h"

#include "engine/files/Log.h"
#include "engine/files/OrLog.h"
#include "engine/render/Png.h"
#include "engine/text/page/Jpeg.h"

namespace engine::detail {

namespace {

constexpr size_t MostPictures = 50;
constexpr size_t LargestPicture = 4 << 20;  // bytes
constexpr float LongestWait = 15;           // seconds

Ref<Texture> Decode(const std::string& bytes, const std::string& url) {
  std::optional<Picture> picture =
      OrLog(url, [&] { return bytes.starts_with("\xFF\xD8") ? DecodeJpeg(bytes) : DecodePng(bytes); });
  return picture ? Texture::New(picture->Width, picture->Height, std::move(picture->Data)) : Ref<Texture>();
}

}  // namespace

bool IsWebAddress(const std::string& url) {
  std::string scheme = url.substr(0, url.find(':'));
  std::transform(scheme.begin(), scheme.end(), scheme.begin(), [](char c) { return c < 'a' ? c | 0x20 : c; });
  return scheme == "https" || scheme == "http";
}

void PagePictures::Ask(const std::string& url) {
  // Failed pictures count towards the limit too, as their entries stay.
  if (!IsWebAddress(url) || _pictures.size() >= MostPictures) return;
  auto [picture, isNew] = _pictures.try_emplace(url);
  // A layout may ask for the same address again; the entry, even of a failure, prevents a second
  // request.
  if (!isNew) return;
  picture->second.Request = WebRequest::New("GET", url);
  picture->second.Request->SetTimeout(LongestWait);
  picture->second.Request->SetSizeLimit(LargestPicture);
  picture->second.Request->Send();
}

Ref<Texture> PagePictures::Find(const std::string& url) const {
  auto found = _pictures.find(url);
  return found != _pictures.end() ? found->second.Texture : Ref<Texture>();
}

bool PagePictures::TakeArrived() {
  bool hasArrived = false;
  for (auto& [url, picture] : _pictures) {
    if (!picture.Request || !picture.Request->IsDone()) continue;
    // Taking the request out means that an answer is handled once. A failure does not count as
    // arrived, so it causes no new layout.
    Ref<WebRequest> request = std::exchange(picture.Request, {});
    if (request->Error().empty()) {
      picture.Texture = Decode(request->Bytes(), url);
    } else {
      Log::Warning("no picture " + url + ": " + request->Error());
    }
    hasArrived |= static_cast<bool>(picture.Texture);
  }
  return hasArrived;
}

}  // namespace engine::detail
