/*
 * Shows, moves and removes the script's images and its background. Commands that show a picture
 * register its name in PreExecute and fetch the texture under the same name in Execute; without a
 * texture they do nothing. Place and Move share the position, scale and angle parameters: showing
 * a picture starts from defaults, a setting command from the picture's present state. Images are
 * found again by id, while the background is a single container.
 */
#include "game/data/DataManager.h"
#include "game/episode/commands/EpisodeCommand.h"
#include "game/episode/managers/ImageManager.h"
#include "game/episode/managers/ResourceManager.h"
#include "game/framework/Common.h"

namespace Corvane::EpisodeEngine {
namespace {

struct PlacingCommand : EpisodeCommand {
  FloatParameter X = Optional("X", "x軸の表示位置"), Y = Optional("Y", "y軸の表示位置");
  FloatParameter Sx = Optional("Sx", "x軸の拡大率"), Sy = Optional("Sy", "y軸の拡大率");
  FloatParameter Angle = Optional("Angle", "角度");

  // What the script leaves out is the default; with Move it stays as it is.
  void Place(ScriptEngine::UIElement& picture, engine::Vec2 place = {}, engine::Vec2 scale = {1, 1}, float angle = 0) {
    // Each axis falls back on its own. With a picture at (20, 30) and only X=100 given, Move leads
    // to (100, 30) and Place to (100, 0).
    picture.SetPosition({X.GetValue(place.x), Y.GetValue(place.y)});
    picture.SetScale({Sx.GetValue(scale.x), Sy.GetValue(scale.y)});
    picture.SetAngle(Angle.GetValue(angle));
  }
  void Move(ScriptEngine::UIElement& picture) {
    // Reads the present state as defaults, so a call without any parameter leaves the picture
    // where it is.
    Place(picture, picture.GetPosition(), picture.GetScale(), picture.GetAngle());
  }
};

struct ImageCommand : PlacingCommand {
  StringParameter Src = Required("Src", "読み込む画像");
  // Later commands find the image by this id.
  StringParameter Id = Optional("Id", "識別するためのID", "srcで指定した文字列");
  EnumParameter<ImageManager::TargetLayer> Layer = Optional("Layer", "表示対象のレイヤー", "Front");
  BoolParameter Resize = Optional("Resize", "ベースのサイズを画面サイズにするかどうか", "true");
  FloatParameter Width = Optional("Width", "画像のWidth"), Height = Optional("Height", "画像のHeight");
  ColorParameter Color = Optional("Color", "フェードする色(16進数カラーコード)", "#FFFFFF");

  void PreExecute() override {
    ImageName = Src.GetValue();
    if (!Common::Data().IsAdult) {
      // Such an image is left out of this edition: nothing is registered and Execute ends early.
      // Tested before the next rule, so a name with both marks stays empty.
      if (ImageName.find("-r-") != ImageName.npos) return ImageName.clear();
      // "a--cg--b" becomes "a--cg--b-not_dx". The suffix has to be added before Register, so that
      // the name registered is the one Execute asks for.
      if (ImageName.find("--cg--") != ImageName.npos) ImageName += "-not_dx";
    }
    Engine().Resource().Register(ImageName);
  }
  void Execute() override {
    auto texture = ImageName.empty() ? nullptr : Engine().Resource().GetAsset<engine::Texture>(ImageName);
    if (!texture) return;
    // The id falls back to Src as written, not to ImageName, so a script can hide "a--cg--b" by
    // that name in either edition.
    UiImageContainer& image = Engine().Image().AddImage(Id.GetValue(Src.GetValue()), texture,
                                                        Layer.GetValue(ImageManager::TargetLayer::Front),
                                                        Resize.GetValue(true), Color.GetValue(engine::Color::White()));
    // Width and Height count only as a pair; if one is not above 0, the size from AddImage stays.
    // It comes after AddImage because it overrides the size chosen there through Resize.
    if (engine::Vec2 size{Width.GetValue(), Height.GetValue()}; size.x > 0 && size.y > 0) image.Image->SetSize(size);
    Place(image);
  }

  std::string ImageName;  // in this edition; empty when it has none
};

struct ImageListCommand : EpisodeCommand {
  using Operation = void (ImageManager::*)(const std::vector<std::string>&);
  // One type serves hide, remove and show; the table below passes the parameter's name, "Ids" or
  // "Id", and the method to call.
  ImageListCommand(const char* parameter, Operation operation)
      : Ids(Required(parameter, "対象のID")), Apply(operation) {}

  // Calls the stored member function on the image manager with the whole list at once.
  void Execute() override { (Engine().Image().*Apply)(Ids.GetValue()); }

  StringListParameter Ids;
  Operation Apply;
};

struct ImageSettingCommand : PlacingCommand {
  StringParameter Id = Required("Id", "対象のID");

  void Execute() override {
    // An id that finds no image is passed over without an error.
    if (auto image = Engine().Image().GetImage(Id.GetValue())) Move(*image);
  }
};

struct BackgroundCommand : PlacingCommand {
  StringParameter Src = Required("Src", "読み込む画像");

  // Keeps the name while registering it, as Execute fetches the texture with it. The edition makes
  // no difference here.
  void PreExecute() override { Engine().Resource().Register(ImageName = Src.GetValue()); }
  void Execute() override {
    auto texture = Engine().Resource().GetAsset<engine::Texture>(ImageName);
    if (!texture) return;
    Engine().Image().SetBackgroundImage(texture);
    // Resets whatever an earlier setting did: position, scale and angle not given return to 0, 1
    // and 0.
    Place(Engine().Image().BackgroundImageContainer());
  }

  std::string ImageName;
};

struct BackgroundSettingCommand : PlacingCommand {
  void Execute() override {
    UiBackgroundImageContainer& background = Engine().Image().BackgroundImageContainer();
    // The container is there even without a background, so the texture tells whether there is
    // anything to move.
    if (background.Image->GetTexture()) Move(background);
  }
};

struct BackgroundRemoveCommand : EpisodeCommand {
  void Execute() override { Engine().Image().ResetBackgroundImage(false); }
};

struct DefaultBackgroundColorCommand : EpisodeCommand {
  ColorParameter Color = Required("Color", "背景の色(16進数カラーコード)");

  void Execute() override { Engine().Image().ChangeDefaultBackgroundColor(Color.GetValue(engine::Color::Black())); }
};

// The three uses of ImageListCommand share one type, so Called gives each a name of its own.
const EpisodeCommands imageCommands({
    CommandInfo::Of<BackgroundCommand>("image", "bg", "背景画像の表示"),
    CommandInfo::Of<BackgroundRemoveCommand>("image", "bgremove", "背景画像の削除"),
    CommandInfo::Of<BackgroundSettingCommand>("image", "bgsetting", "背景画像の設定"),
    CommandInfo::Of<DefaultBackgroundColorCommand>("image", "defaultbgcolor", "デフォルト背景の色を変更"),
    CommandInfo::Of<ImageCommand>("image", "image", "画像の表示"),
    CommandInfo::Of<ImageListCommand>("image", "imagehide", "画像の非表示", "Ids", &ImageManager::HideImages)
        .Called("ImageHideCommand"),
    CommandInfo::Of<ImageListCommand>("image", "imageremove", "画像の削除", "Id", &ImageManager::RemoveImages)
        .Called("ImageRemoveCommand"),
    CommandInfo::Of<ImageListCommand>("image", "imageshow", "画像の再表示", "Ids", &ImageManager::ShowImages)
        .Called("ImageShowCommand"),
    CommandInfo::Of<ImageSettingCommand>("image", "imagesetting", "画像の設定"),
});

}  // namespace

}  // namespace Corvane::EpisodeEngine
