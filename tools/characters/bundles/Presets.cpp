/*
 * Fills the presets by which the game finds and combines the bundles. Each fill function receives
 * the fresh data record of its own preset and appends to it from the cast, the wardrobe, the
 * creatures or the motions; none depends on another having run. The presets refer to bundles by
 * name, so the names come from the same functions that the writers of those bundles use, and must
 * not be spelt out anew here. WritePresets holds the list of types and writes each preset into a
 * bundle of its own.
 */
#include "tools/characters/bundles/Bundles.h"
#include "tools/characters/bundles/Recipes.h"
#include "tools/characters/clothes/HeadDress.h"
#include "tools/characters/motion/Habits.h"
#include "tools/characters/motion/HandPoses.h"
#include "tools/characters/paint/FacePainting.h"

namespace characters {

namespace {

void FillCharacterSets(Element data) {
  for (const Person& person : Cast()) {
    Element set = data.AddRecord(person.IsImp() ? "HumanoidEnemies[]" : "MagicalGirls[]");
    for (const char* field : {"N", "H", "P"}) set.Set(field, person.Name);
    // The motions go by the owner of the repertoire, which need not be the person herself.
    // AddGroup names its groups by the same owner, and the two must agree.
    set.Set("M", RepertoireOf(person).Owner).Set("Rw", WeaponName(person)).Set("Df", person.Expression);
    if (!person.IsImp()) set.Set("Rp", PhoneName);
  }
  for (const Creature* creature : Creatures()) {
    data.AddRecord("UniqueEnemies[]").Set("N", creature->About.Name).Set("M", creature->About.Owner);
  }
}

// All have the same hips and legs, so that the soles stay on the floor in every motion: who is taller is so above the
// waist.
void FillProportions(Element data) {
  for (const Person& person : Cast()) {
    // A height of 1 leaves both scales at 1. A height of 1.05 gives a chest of 1 + 1.7 * 0.05 =
    // 1.085 and a head of 1 / 1.042 = 0.96, so the head shrinks as the chest grows. The height
    // must stay above about 0.41, where the chest would reach 0 and the root fail.
    const float chest = 1 + 1.7f * (person.Height - 1);
    data.AddRecord("Items[]")
        .Set("Name", person.Name)
        .Set("Offset", 0)
        .Set("Chest", chest)
        .Set("Head", 1 / std::sqrt(chest));
  }
}

// The index is the shape's place in its mesh, so the preset fits the faces only while both come
// from MakeFace. Shapes without weight are left out.
void AddParameters(Element owner, const std::string& list, const FaceMesh& mesh, const Weights& weights) {
  for (size_t i = 0; i < mesh.Mesh.Shapes.size(); i++) {
    const float weight = WeightOf(weights, mesh.Mesh.Shapes[i].Name);
    if (weight > 0) owner.AddRecord(list + "[]").Set("Index", static_cast<float>(i)).Set("Value", weight);
  }
}

void FillExpressions(Element data) {
  const Face face = MakeFace(Cast().front());  // all have the same shapes
  // The pointers lead into `face`, which must live as long as this array. A category gives its
  // name to two lists: its parameters within an expression, and its single settings below.
  const std::pair<std::string, const FaceMesh*> categories[] = {
      {"EyeBrow", &face.Brows},     {"EyeLid", &face.Eyes},       {"EyeHigL", &face.Lights[0]},
      {"EyeIrsL", &face.Irises[0]}, {"EyeHigR", &face.Lights[1]}, {"EyeIrsR", &face.Irises[1]},
      {"Mouth", &face.Mouth}};
  for (const Expression& expression : Expressions()) {
    Element entity = data.AddRecord("FaceSettings[]").Set("Name", expression.Name);
    for (auto& [category, mesh] : categories) AddParameters(entity, category, *mesh, expression.Weights);
  }
  for (auto& [category, mesh] : categories) {
    float index = 0;
    for (const engine::BlendShape& shape : mesh->Mesh.Shapes) {
      // Drops what stands before the first dot, so "a.b" becomes "b". A name without a dot stays
      // whole, because npos + 1 wraps around to 0.
      Element entity = data.AddRecord(category + "Settings[]").Set("Name", shape.Name.substr(shape.Name.find('.') + 1));
      // Besides the expressions, each shape can be called up alone, at the full value of 100.
      entity.AddRecord("Settings[]").Set("Index", index++).Set("Value", 100);
    }
  }
  data.AddRecord("BlinkSettings[]")
      .Set("Name", "normal")
      .Set("CloseIntervalMin", 1.2f)
      .Set("CloseIntervalMax", 4.5f)
      .Set("Time", 0.18f);
  data.AddRecord("SpeakSettings[]").Set("Name", "normal").Set("Time", 0.11f);
}

void FillHands(Element data) {
  for (const HandPose& pose : HandPoses()) {
    Element entity = data.AddRecord("Item[]").Set("N", pose.Name);
    // The letter at place i names the record of finger i, so the letters must follow the order of
    // pose.Fingers. The braces make a string of the single letter.
    for (int i = 0; i < 5; i++)
      entity.AddRecord({"TIMRL"[i]}).Set("F", pose.Fingers[i].First()).Set("S", pose.Fingers[i].SecondThird());
  }
  for (const Person& person : Cast()) {
    data.AddRecord("HandSet[]")
        .Set("Name", person.Name)
        .Set("LeftHandKey", person.FreeHand)
        .Set("RightHandKey", "Grip");
  }
}

// An iris leaves the white of its eye when it turns by more than some 15 degrees.
void FillLooks(Element data) {
  constexpr struct {
    const char* Name;
    float Weight, Body, Head, Eyes;
  } settings[] = {{"Off", 0, 0, 0, 0},
                  {"EyeOnly", 1, 0, 0, 0.26f},
                  {"LookTargetPuppet", 1, 0, 0, 0.26f},
                  {"Home", 1, 0.16f, 0.5f, 0.3f},
                  {"Head", 1, 0, 0.6f, 0.3f},
                  {"Body", 1, 0.4f, 0.7f, 0.3f}};
  for (auto& setting : settings) {
    Element entity = data.AddRecord("Settings[]").Set("Name", setting.Name).Set("Weight", setting.Weight);
    entity.Set("BodyWeight", setting.Body).Set("HeadWeight", setting.Head).Set("EyeWeight", setting.Eyes);
  }
  // Metres from the joint of her head; left and right are her own.
  for (auto [height, y] : {std::pair<std::string, float>("", 0.12f), {"Up", 1.1f}, {"Down", -0.8f}}) {
    // Height and side are joined: "Up" and "Left" give "UpLeft", and the one target with neither
    // is called "Front". The three heights and three sides make nine targets, each 2 metres ahead.
    for (auto [side, x] : {std::pair("", 0.0f), {"Left", -1.5f}, {"Right", 1.5f}}) {
      const std::string name = height + side;
      data.AddRecord("Targets[]").Set("Name", name.empty() ? "Front" : name).Set("Offset", Vec3(x, y, 2));
    }
  }
}

// Each is made with the skin of its owner, because a burst takes her colour set away.
void FillCostumes(Element data) {
  for (const Costume& costume : Wardrobe()) {
    Element entity = data.AddRecord("Item[]");
    // One name serves all three fields, as the costume, its mesh and its textures are not told
    // apart here.
    for (const char* field : {"N", "M", "T"}) entity.Set(field, costume.Name());
    entity.Set("H", HairStyleName(costume.HasDressedHair)).Set("Eb", costume.HidesBrows() ? 1 : 0);
    for (const Person& person : Cast()) {
      // Maps the skin colour in which the costume was made to that of each possible wearer, so
      // anyone but an imp can wear any costume. For its owner the two colours may well be equal.
      if (!person.IsImp())
        AddColorSet(entity, "P[]", {person.Name, Recolor(Rgb(costume.Colors.Skin), Rgb(person.Complexion.Skin))});
    }
    const Recoloring dusk{{0.74f, 0.68f, 0.92f}};
    AddColorSet(entity, "P[]", {"zombie", {BewitchedSkin}, dusk, dusk});
  }
}

// `idle` and `oneShot` are what differs between humans and creatures; the other motions go by the
// same names for both, so each repertoire passed here must have them.
void AddGroup(Element data, const char* list, const Repertoire& repertoire, const char* idle, const char* oneShot) {
  Element group = data.AddRecord(list).Set("N", repertoire.Owner);
  for (auto [field, motion] : {std::pair("I", idle),
                               {"B", motions::Breakdown},
                               {"O", oneShot},
                               {"A", motions::Arts},
                               {"M", motions::Magic},
                               {"S", motions::Support},
                               {"Da", motions::Damage},
                               {"De", motions::Death}}) {
    group.Set(field, repertoire.Clip(motion));
  }
}

// What she does in her own stance: its steps fade into each other, and the last one into her idle. A looping step goes
// on until it is released.
void AddSequence(Element data, const std::string& name, const std::vector<std::string>& steps, float fade,
                 const Repertoire& repertoire = SharedRepertoire()) {
  Element sequence = data.AddRecord("SequentialMotion[]").Set("N", name);
  for (const std::string& step : steps) {
    const bool loops = step.ends_with("_l");
    // A step that plays once ends early by the length of the fade, so that the next one blends in
    // while it still moves: 1.2 long with a fade of 0.25 ends at 0.95. Such a motion must
    // therefore be longer than its fade. For a loop the end doesn't depend on its length.
    const float end = loops ? 0.5f : repertoire.Find(step).Length - fade;
    sequence.AddRecord("S[]").Set("N", repertoire.Clip(step)).Set("F", fade).Set("E", end).Set("L", loops ? 1 : 0);
  }
}

void FillMotions(Element data) {
  for (const Repertoire& repertoire : Repertoires()) {
    // Lists the motions of all repertoires, whether or not a group or a sequence uses them.
    for (const Motion& motion : repertoire.Motions)
      data.AddRecord("MotionSet[]").Set("N", repertoire.Clip(motion.Name));
    // A humanoid group is made for shared repertoires; the creatures' groups are added below, with
    // their own idle and a greeting in place of the victory.
    if (repertoire.Shared) AddGroup(data, "HumanoidMotionGroup[]", repertoire, motions::BattleIdle, motions::Victory);
  }
  for (const FaceMotion& motion : FaceMotions()) data.AddRecord("MotionSet[]").Set("N", motion.Name);
  for (const Creature* creature : Creatures()) {
    AddGroup(data, "OneSkinMotionGroup[]", RepertoireOf(*creature), creature->About.Idle, motions::Greeting);
  }
  for (const std::string gesture : {"think", "wave"}) {
    // Three steps, for "think": "think-start_o", then "think_l", which holds until released, then
    // "think-end_o". The endings matter, as AddSequence tells a loop by its "_l".
    AddSequence(data, gesture, {gesture + "-start_o", gesture + "_l", gesture + "-end_o"}, 0.15f);
  }
  for (const std::string gesture : {"nod", "shake", "bow", "glad", "invite", "cheer", "surprise"}) {
    AddSequence(data, gesture, {gesture + "_o"}, 0.25f);
  }
  for (const Person& person : Cast()) {
    // A habit is looked up in the person's own repertoire, whereas the gestures above come from
    // the shared one.
    for (const Habit& habit : HabitsOf(person))
      AddSequence(data, habit.Name, {habit.Motion()}, 0.25f, RepertoireOf(person));
  }
}

void FillSkins(Element data) {
  for (const Creature* creature : Creatures()) {
    for (const Creature::Skin& skin : creature->Skins()) {
      // The creature itself says which list its skins belong to, so several lists can be filled in
      // this one loop.
      data.AddRecord(creature->About.List + std::string("[]")).Set("N", skin.Name).Set("M", skin.Name);
    }
  }
  for (const ElementColors& element : Elements) AddColorSet(data, "AttributeColors[]", ColorSetOf(element));
  AddColorSet(data, "AttributeColors[]", {"cosplay"});  // an imp in a borrowed dress leaves it as it is
}

void FillHair(Element data) {
  using enum PuppetKind;
  for (bool isDressed : {false, true}) {
    // Both records of a style are made before the cast is sorted into them, so that each style has
    // one list for girls and one for imps.
    Element girls = data.AddRecord("MagicalGirls[]").Set("N", HairStyleName(isDressed));
    Element imps = data.AddRecord("HumanoidEnemies[]").Set("N", HairStyleName(isDressed));
    for (const Person& person : Cast()) {
      Element entity = (person.IsImp() ? imps : girls).AddRecord("I[]").Set("N", person.Name);
      if (person.IsImp()) {
        entity.Set("S", HairName(person, isDressed, Simple));
      } else {
        entity.Set("F", HairName(person, isDressed, Facial)).Set("B", HairName(person, isDressed, Burst));
      }
    }
  }
}

void FillHeads(Element data) {
  for (const Person& person : Cast()) {
    // Returns the new record, so that the burst face can be given its extra field below.
    auto add = [&](const char* list, PuppetKind kind) {
      return data.AddRecord(list).Set("N", person.Name).Set("F", FaceName(person, kind)).Set("H", person.Name);
    };
    if (person.IsImp()) {
      add("Simples[]", PuppetKind::Simple);
    } else {
      add("Facials[]", PuppetKind::Facial);
      add("Bursts[]", PuppetKind::Burst).Set("EX", MakeDrowsiness().Name);
    }
  }
}

void FillProps(Element data) {
  for (const Prop& prop : MakeProps()) data.AddRecord("Prop[]").Set("N", prop.Piece.Name);
}

}  // namespace

void WritePresets(const Content& content) {
  const std::pair<const char*, void (*)(Element)> presets[] = {{"CharacterSetData", FillCharacterSets},
                                                               {"ProportionData", FillProportions},
                                                               {"FacialExpressionsData", FillExpressions},
                                                               {"HandData", FillHands},
                                                               {"LookAtData", FillLooks},
                                                               {"CostumeData", FillCostumes},
                                                               {"MotionData", FillMotions},
                                                               {"OneSkinData", FillSkins},
                                                               {"HairData", FillHair},
                                                               {"HeadData", FillHeads},
                                                               {"PropData", FillProps}};
  // The type keeps its capitals in the layout, while bundle and file are in lower case: "HandData"
  // is written as "handdata".
  for (auto [type, fill] : presets) {
    Layout preset(type);
    fill(preset.Root.AddRecord("Data"));
    std::string name = type;
    for (char& letter : name) letter = static_cast<char>(std::tolower(letter));
    Folder::OfBundle(content, name).Write(name, preset);
  }
}

}  // namespace characters
