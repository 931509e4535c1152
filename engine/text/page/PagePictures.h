#pragma once
#include <map>
#include <string>

#include "engine/net/WebRequest.h"
#include "engine/text/page/HtmlPage.h"

namespace engine::detail {

// Fetches the pictures of a page over http and https: PNG and JPEG, with limits of number, size and time.
class PagePictures : public PictureSource {
public:
  void Ask(const std::string& url) override;
  Ref<Texture> Find(const std::string& url) const override;
  // Whether one has arrived since the last call.
  bool TakeArrived();

private:
  struct Picture {
    Ref<WebRequest> Request;  // until it is answered
    Ref<engine::Texture> Texture;
  };
  std::map<std::string, Picture> _pictures;
};

bool IsWebAddress(const std::string& url);

}  // namespace engine::detail
