// Readers of what comes from outside, fed with valid texts that were damaged. They may refuse, but not crash, hang or
// read beyond their input, which the sanitizers watch.
#include <gtest/gtest.h>

#include <functional>

#include "engine/assets/AssetIndex.h"
#include "engine/assets/AssetPack.h"
#include "engine/files/Base64.h"
#include "engine/files/Cipher.h"
#include "engine/files/Csv.h"
#include "engine/files/DateTime.h"
#include "engine/files/Deflate.h"
#include "engine/files/Json.h"
#include "engine/layout/LayoutFile.h"
#include "engine/math/Random.h"
#include "engine/render/Particles.h"
#include "engine/testing/ExpectedErrors.h"
#include "engine/text/Utf16.h"
#include "engine/timeline/Director.h"

using namespace engine;

namespace {

// Makes one to four random changes: a random byte, a deletion, a repeated piece or a sign that
// means something to the parsers. The ranges count on Random::Int leaving out its upper bound: a
// place may be the end of the text, but one further would make insert and erase throw.
std::string Damage(std::string text) {
  for (int changes = Random::Int(1, 5); changes > 0; changes--) {
    int place = Random::Int(0, static_cast<int>(text.size()) + 1), length = Random::Int(0, 8);
    switch (Random::Int(0, 4)) {
      case 0:
        text.insert(place, 1, static_cast<char>(Random::Int(0, 256)));
        break;
      case 1:
        text.erase(place, length);
        break;
      case 2:
        // Copies up to 7 bytes that start at or before the place, which doubles keys, brackets or
        // digits and so gives damage that still looks plausible.
        text.insert(place, text.substr(Random::Int(0, place + 1), length));
        break;
      case 3:
        text.insert(place, 1, "{}[]\",:\\-+.eE0\n/ "[Random::Int(0, 17)]);
        break;
    }
  }
  return text;
}

// How many of the damaged texts the reader still took.
int Feed(const std::string& text, const std::function<void(const std::string&)>& read) {
  constexpr int Rounds = 20000;
  // The same seed on each call gives the same damage for the same text, so a failure can be
  // repeated and two readers can be compared.
  Random::SetSeed(11);
  int taken = 0;
  for (int i = 0; i < Rounds; i++) {
    std::string damaged = Damage(text);
    // A block of its own exact size, so that every byte behind it is out of bounds.
    damaged.shrink_to_fit();
    // Only ParseError counts as a refusal; any other exception leaves Feed and fails the test.
    try {
      read(damaged);
      taken++;
    } catch (const ParseError&) {
    }
  }
  // A reader that took every damaged text would not be checking anything.
  EXPECT_LT(taken, Rounds);
  return taken;
}

// For readers that make objects and log what they refuse.
struct QuietApp {
  QuietApp() {
    App::Start({.ManualClock = true});
    Log::SetFilter(LogLevel::None);
  }
  ~QuietApp() {
    // Shut down before the filter is put back, so that messages from the shutdown stay silent too.
    App::Shutdown();
    Log::SetFilter(LogLevel::Info);
  }
};

// Next holds the same type, so the text can nest. "Other" in the sample has no field here, which
// takes the reader through unknown members.
struct Part {
  std::string Name;
  std::vector<int> Numbers;
  Rec<Part> Next;
  float Rate = 0;
  FIELDS(Name, Numbers, Next, Rate)
};

}  // namespace

TEST(Fuzz, Json) {
  const std::string text =
      R"({"Name":"漢字\u3042\n","Numbers":[1,-2,3e2],"Next":{"Name":"b","Next":null},"Rate":0.25,"Other":[{"a":true}]})";
  int records = Feed(text, [](const std::string& t) {
    // The first pass drops what the record cannot hold, so its output is compared with a second
    // pass and not with the damaged text. LeaveOut keeps an absent Next absent; as an object of
    // defaults it would come back as a real record.
    std::string written = Json::Write(Json::Read<Part>(t), Absent::LeaveOut);
    EXPECT_EQ(Json::Write(Json::Read<Part>(written), Absent::LeaveOut), written);
  });
  int values = Feed(text, [](const std::string& t) {
    JsonValue value = Json::Read<JsonValue>(t);
    EXPECT_EQ(Json::Write(Json::Read<JsonValue>(Json::Write(value))), Json::Write(value));
  });
  EXPECT_GT(records, 0);
  // The counts can be compared because Feed starts from the same seed and both readers get the
  // same 20000 texts.
  EXPECT_EQ(records, values);  // both ways agree on what is malformed
}

TEST(Fuzz, CipherBodies) {
  // AES works on blocks of 16 bytes, so the initial vector has that size; a key of 16 bytes
  // selects AES-128.
  std::string key(16, 'k'), iv(16, 'i');
  std::string packed = Deflate(R"({"Name":"a text that is packed, enciphered and encoded","Numbers":[1,2,3]})");
  std::string body = Base64Encode(AesEncrypt(key, iv, Base64Encode(packed, 76)));
  // Undoes the layers from the outside in: Base64, AES, Base64, Deflate. Damage often stops at an
  // outer layer, so the next two calls feed the inner readers directly.
  Feed(body, [&](const std::string& t) { Inflate(Base64Decode(AesDecrypt(key, iv, Base64Decode(t)))); });
  Feed(Base64Encode(packed, 20), [](const std::string& t) { Base64Decode(t); });
  // A damaged stream may unpack to far more than it held. The limit of 1 MiB, instead of the usual
  // 64, keeps the rounds short.
  Feed(packed, [](const std::string& t) { Inflate(t, 1 << 20); });
}

TEST(Fuzz, Downloads) {
  engine::ExpectError("");  // of any kind
  int packs = Feed(WritePack({{"a.txt", "night"}, {"b/c.png", "moon"}}), [](const std::string& t) {
    size_t size = 0;
    for (const PackedFile& file : ReadPack(t)) {
      // With a slash on both sides one search finds ".." at the start, in the middle and at the
      // end: the name ".." becomes "/../", while "a..b" does not match.
      EXPECT_EQ(("/" + file.Name + "/").find("/../"), std::string::npos);
      // The copy touches each byte of the content, so the sanitizers notice a range that leaves
      // the pack.
      size += std::string(file.Content).size();
    }
    // Names and sizes need room as well, so the contents together must stay smaller than the pack;
    // entries that overlap could exceed it.
    EXPECT_LT(size, t.size());
  });
  EXPECT_GT(packs, 0);
  Log::SetFilter(LogLevel::None);
  Feed("name,kind,tags,dependencies,size,hash,address\na,Bundle,x y,b,12," + std::string(64, 'f') + ",a/a\n",
       [](const std::string& t) {
         AssetIndex index = AssetIndex::Read(t);
         // The sample has 64 digits here, and damage may lengthen or shorten them; no entry with
         // another length may get through.
         for (const AssetEntry& entry : index.Entries()) EXPECT_EQ(entry.Hash.size(), 64u);
       });
  Log::SetFilter(LogLevel::Info);
}

TEST(Fuzz, Timelines) {
  engine::ExpectError("");  // of any kind
  QuietApp app;
  const std::string text =
      R"(<Timeline><AnimationTrack stream="Motion"><AnimationClip name="a" start="0.5" end="2" blendIn="0.1"/>)"
      R"(<AnimationClip start="2" end="3e1"/></AnimationTrack><ControlTrack muted="true"><ControlClip Source="s" end="1"/>)"
      R"(</ControlTrack></Timeline>)";
  int timelines = Feed(text, [](const std::string& t) {
    Ref<Timeline> timeline = detail::ReadTimeline("damaged", t);
    // This reader answers a refusal with null, so it is turned into the exception that Feed
    // counts.
    if (!timeline) throw ParseError("refused");
    for (auto& output : timeline->Outputs()) {
      for (auto& clip : output.Track()->Clips()) EXPECT_GE(clip.Duration(), 0);
    }
    // A digit inserted into "3e1" can make an enormous end. The comparison also fails for NaN.
    EXPECT_LT(timeline->Duration(), 1e6);
    auto& director = SceneObject::New("director")->Add<Director>();
    director.SetTimeline(timeline);
    director.Play();
    // In the undamaged text the first clip starts at 0.5 and blends in for 0.1, so 0.55 falls into
    // the blend; the last step goes past the end at 30.
    for (double seconds : {0.55, 2.0, 40.0}) director.Step(seconds);
    // Destroyed in each round, or thousands of objects would pile up.
    DestroyNow(director.SceneObject());
  });
  EXPECT_GT(timelines, 0);
}

TEST(Fuzz, Materials) {
  engine::ExpectError("");  // of any kind
  QuietApp app;
  // 1e38 lies just below the largest float, about 3.4e38, so one more digit is enough to overflow:
  // "11e38" no longer fits.
  const std::string text = R"(<Material Shader="Ui/DissolveTransition" _Color="#ff8800" _MaskTex="rule" _Range="1e38")"
                           R"( _IsVFlip="true" _IsCutOff="1" _CutOffRange="0.1 2 3 4 5"/>)";
  int materials = Feed(text, [](const std::string& t) {
    Ref<Material> material = detail::ReadMaterial("damaged", t);
    if (!material) throw ParseError("refused");
    EXPECT_TRUE(std::isfinite(material->GetFloat("_Range")));
  });
  EXPECT_GT(materials, 0);
}

TEST(Fuzz, ParticleLayouts) {
  engine::ExpectError("");  // of any kind
  QuietApp app;
  // Many numbers are written with an exponent, so that a single inserted digit can change them by
  // many powers of ten.
  const std::string text =
      R"(<Particles Loop="true" Duration="0.25" Lifetime="1.5e0" SimulationSpeed="1e1" Rate="2e1" Variety="0.5")"
      R"( Shape="Cone" Angle="20" StartColor="0 #ffffff; 1 #ff7fae" SpeedOverLife="0 1 0 -3; 1 0.1">)"
      R"(<Record id="Bursts[]" Time="0.1" Count="12"/><Particles Duration="1e-1" StopAction="Deactivate"/></Particles>)";
  int effects = Feed(text, [](const std::string& t) {
    const detail::LayoutFile* layout = detail::ParseLayout("damaged", t);
    if (!layout || !layout->Root) throw ParseError("refused");
    // The round plays and destroys a copy, not the root that the layout holds.
    Ref<SceneObject> effect = Clone(Ref<SceneObject>(layout->Root));
    // Values that were read without complaint may still turn into NaN once they are calculated
    // with, so time has to pass before the check.
    App::Step(0.1f);
    for (auto& particles : effect->GetBelow<Particles>()) EXPECT_FALSE(std::isnan(particles->Time())) << t;
    DestroyNow(effect);
  });
  EXPECT_GT(effects, 0);
}

TEST(Fuzz, TextsThatAreNeverRefused) {
  // Feed is not used because these readers have no refusal to count: an exception of any kind
  // fails the test.
  Random::SetSeed(12);
  for (int i = 0; i < 20000; i++) {
    // The sample holds doubled quotes, both kinds of line end, a line break inside quotes, an
    // empty line and a row of empty fields.
    for (auto& record : ParseCsv(Damage("id,\"a \"\"b\"\"\"\r\n1,\"x\ny\"\n\n,,\n"))) EXPECT_FALSE(record.empty());
    if (auto date = DateTime::Parse(Damage("2021-03-05T18:04:09.123+09:00"))) {
      // The format has neither milliseconds nor offset, so the round trip is compared in whole
      // seconds.
      std::string written = date->Format("yyyy-MM-dd HH:mm:ss");
      EXPECT_EQ(DateTime::Parse(written)->Format("yyyy-MM-dd HH:mm:ss"), written);
    }
    std::string text = Damage("aé漢😀b");
    // Undamaged, the text has 6 units, since the emoji takes two. Damage may break the UTF-8, and
    // the count must still agree with the conversion.
    EXPECT_EQ(Utf16Length(text), static_cast<int>(ToUtf16(text).size()));
    // In the undamaged text, 4 units would end in the middle of the emoji's pair.
    EXPECT_LE(Utf16Length(Utf16Cut(text, 4)), 4);
  }
}
