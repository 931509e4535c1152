/*
 * Orders the photos for a face that changes its expression, and builds from them the files of a 2D
 * skeleton. OrderFaceSkeleton asks for one photo of the whole bust and for the face alone with
 * each expression, eyes open and closed; the print it adds runs MakeSkeleton on the folder of
 * photos. There each face is compared with the body, and only what differs becomes a sprite,
 * placed over the body in the slot of the face.
 */
#include "tools/pictures/FaceSkeleton.h"

#include <algorithm>
#include <sstream>

#include "tools/content/WriteFile.h"
#include "tools/pictures/Retouch.h"

namespace fs = std::filesystem;

namespace pictures {
namespace {

constexpr const char* FaceSkins[] = {"default", "smile", "happy", "surprise", "sad",
                                     "angry",   "shy",   "wink",  "thinking", "drowsy"};
constexpr int BustWidth = 480, BustHeight = 600;  // two pixels a unit
constexpr Box FaceBox{110, 170, 370, 410};        // all that an expression changes

// Left open, as MakeSkeleton adds the skins and the closing tag. The keys open and closed are the
// names under which each skin lists its pictures. The first and last keys are equal, so the
// animation can repeat without a jump.
constexpr const char* SkeletonHead = R"(<Skeleton>
  <Bone name="body"/>
  <Slot name="body" bone="body" picture="body"/>
  <Slot name="face" bone="body" picture="open"/>
  <Animation name="idle" length="7.2">
    <Move bone="body" keys="0: 0 0 smooth; 1.8: 0 -2.5 smooth; 3.6: 0 0 smooth; 5.4: 0 -2.5 smooth; 7.2: 0 0"/>
    <Attachment slot="face" keys="0: open; 2.3: closed; 2.42: open; 6: closed; 6.1: open; 6.3: closed; 6.4: open"/>
  </Animation>
)";

// All of `face` that is near a difference to the body; the rest is transparent.
content::Picture PatchOf(const content::Picture& face, const content::Picture& body) {
  constexpr int margin = 3, unnoticed = 6;
  content::Picture patch = face;
  for (size_t i = 3; i < patch.Data.size(); i += 4) patch.Data[i] = 0;
  for (int y = margin; y < face.Height - margin; y++) {
    for (int x = margin; x < face.Width - margin; x++) {
      const uint8_t *own = face.At(x, y), *usual = body.At(x, y);
      auto apart = [&](int channel) { return std::abs(own[channel] - usual[channel]); };
      if (own[3] < 255 || apart(0) + apart(1) + apart(2) <= unnoticed) continue;
      // A difference brings its neighbors along, 7 by 7 pixels; the loops keep 3 pixels from the
      // edge so that this square stays inside the picture. Pixels of the face that are not opaque
      // stay out.
      for (int v = y - margin; v <= y + margin; v++) {
        for (int u = x - margin; u <= x + margin; u++) patch.At(u, v)[3] = face.At(u, v)[3] == 255 ? 255 : 0;
      }
    }
  }
  return patch;
}

// She does not end in a cut where no window covers her.
void FadeBottom(content::Picture& picture) {
  constexpr int rows = 48;
  for (int row = 0; row < rows; row++) {
    for (int x = 0; x < picture.Width; x++) {
      uint8_t& alpha = picture.At(x, picture.Height - 1 - row)[3];
      // The lowest row gets 0, the one 24 above it half its alpha.
      alpha = static_cast<uint8_t>(alpha * row / rows);
    }
  }
}

void WriteSprite(const fs::path& sprite, const content::Picture& picture) {
  content::WritePng(sprite.string() + ".png", picture);
  content::WriteFile(sprite.string() + ".xml", "<Sprite Scale=\"2\"/>\n");
}

// Eyes that laugh are shut already, and never blink.
std::string ShotOf(const std::string& skin, bool isClosed) {
  return skin + (isClosed && skin != "happy" ? "_closed" : "_open");
}

void MakeSkeleton(const fs::path& photos, const fs::path& folder) {
  fs::create_directories(folder);
  content::Picture body = content::ReadPng(photos / "body.png");
  const content::Picture usual = Cropped(body, FaceBox);
  std::ostringstream skeleton;
  skeleton << SkeletonHead;
  for (std::string skin : FaceSkins) {
    skeleton << "  <Skin name=\"" << skin << "\">\n";
    if (skin == FaceSkins[0]) skeleton << "    <Picture slot=\"body\" name=\"body\" sprite=\"body\"/>\n";
    for (bool isClosed : {false, true}) {
      const std::string name = ShotOf(skin, isClosed);
      const content::Picture patch = PatchOf(content::ReadPng(photos / (name + ".png")), usual);
      const Box box = VisibleBox(patch);
      // Nothing differs from the body, so there is nothing to lay over it.
      if (box.Width() == 0) continue;
      WriteSprite(folder / name, Cropped(patch, box));
      // The middle of the patch as seen from the middle of the bust, with y upwards. A box from
      // 120 to 180 across and 40 to 80 down gives 110 + 150 - 240 = 20 and 300 - 60 - 170 = 70,
      // written as 10 and 35 units.
      const double x = FaceBox.Left + (box.Left + box.Right - BustWidth) / 2.0;
      const double y = (BustHeight - box.Top - box.Bottom) / 2.0 - FaceBox.Top;
      skeleton << "    <Picture slot=\"face\" name=\"" << (isClosed ? "closed" : "open") << "\" sprite=\"" << name
               << "\" at=\"" << x / 2 << ' ' << y / 2 << "\"/>\n";
    }
    skeleton << "  </Skin>\n";
  }
  FadeBottom(body);
  WriteSprite(folder / "body", body);
  content::WriteFile(folder / "face.skeleton", skeleton.str() + "</Skeleton>\n");
  content::WriteFile(folder / (folder.filename().string() + ".xml"),
                     R"(<SkeletonGraphic2D Data="face" StartAnimation="idle" TakesTouches="false"/>)");
}

}  // namespace

void OrderFaceSkeleton(Order& order, const std::string& bundle) {
  Shot shot{"body", BustWidth, BustHeight, 1.26f, 0.45f, FaceSkins[0]};
  order.Sitting.Shots.push_back(shot);
  // From here on a photo shows the face alone, the same part that MakeSkeleton cuts from the body
  // to compare.
  shot.Part = FaceBox;
  for (const char* skin : FaceSkins) {
    for (bool isClosed : {false, true}) {
      shot.Name = ShotOf(skin, isClosed);
      shot.Expression = skin;
      shot.IsBlinking = isClosed;
      // ShotOf gives happy one name for both states, so its second shot is left out.
      if (shot.Name != order.Sitting.Shots.back().Name) order.Sitting.Shots.push_back(shot);
    }
  }
  order.Prints.push_back({bundle + SkeletonHead, [=](const fs::path& photos, const fs::path& folder) {
                            MakeSkeleton(photos, folder / bundle);
                          }});
}

}  // namespace pictures
