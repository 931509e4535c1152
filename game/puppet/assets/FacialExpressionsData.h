#pragma once
#include "game/puppet/assets/PresetDataBase.h"

namespace Corvane::Core3d {

// Expressions as weights of blend shapes, and the pace of blinking and speaking.
class FacialExpressionsData : public PresetDataBase {
public:
  struct FacialExpressions {
    enum class CategoryKind { EyeBrow, EyeLid, EyeHigL, EyeIrsL, EyeHigR, EyeIrsR, Mouth };

    // The shape of that index on the category's mesh gets the weight; those that a list leaves out get 0.
    struct Parameter {
      int Index = 0;
      int Value = 0;
      FIELDS(Index, Value)
    };
    struct FaceEntity {
      std::string Name;
      std::vector<Parameter> EyeBrow, EyeLid, EyeHigL, EyeIrsL, EyeHigR, EyeIrsR, Mouth;
      FIELDS(Name, EyeBrow, EyeLid, EyeHigL, EyeIrsL, EyeHigR, EyeIrsR, Mouth)
    };
    // Of one category.
    struct Entity {
      std::string Name;
      std::vector<Parameter> Settings;
      FIELDS(Name, Settings)
    };
  };
  struct Blink {
    struct Entity {
      std::string Name;
      // Seconds between two blinks, and of one.
      float CloseIntervalMin = 0;
      float CloseIntervalMax = 0;
      float Time = 0;
      FIELDS(Name, CloseIntervalMin, CloseIntervalMax, Time)
    };
  };
  struct Speak {
    struct Entity {
      std::string Name;
      float Time = 0;  // seconds of one movement of the mouth
      FIELDS(Name, Time)
    };
  };
  struct DataHolder {
    PresetList<FacialExpressions::FaceEntity> FaceSettings;
    PresetList<FacialExpressions::Entity> EyeBrowSettings, EyeLidSettings, EyeHigLSettings, EyeIrsLSettings,
        EyeHigRSettings, EyeIrsRSettings, MouthSettings;
    PresetList<Blink::Entity> BlinkSettings;
    PresetList<Speak::Entity> SpeakSettings;
    FIELDS(FaceSettings, EyeBrowSettings, EyeLidSettings, EyeHigLSettings, EyeIrsLSettings, EyeHigRSettings,
           EyeIrsRSettings, MouthSettings, BlinkSettings, SpeakSettings)
  };

  engine::Rec<DataHolder> Data;
  FIELDS(Data)
};

}  // namespace Corvane::Core3d
