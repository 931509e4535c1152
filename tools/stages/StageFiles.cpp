#include "tools/stages/StageFiles.h"

#include "tools/content/WriteFile.h"
#include "tools/stages/Backdrops.h"
#include "tools/stages/Props.h"

namespace stages {

void MakeStageParts(const std::filesystem::path& folder) {
  const std::pair<std::string, engine::MeshData> meshes[]{{"dais", Dais()},
                                                          {"lamp_post", LampPost()},
                                                          {"fir", Fir()},
                                                          {"trunk", Trunk()},
                                                          {"rocks", Rocks()},
                                                          {"mushrooms", Mushrooms()},
                                                          {"flowers", Flowers()},
                                                          {"dais_top", DaisTop()},
                                                          {"clearing", Clearing()},
                                                          {"hedge", Hedge()},
                                                          {"sky", Sky()},
                                                          {"clouds", Clouds()},
                                                          {"house", House()},
                                                          {"notice_board", NoticeBoard()},
                                                          {"fountain", Fountain()},
                                                          {"stall", Stall()},
                                                          {"barrels", Barrels()},
                                                          {"planter", Planter()},
                                                          {"windmill", Windmill()},
                                                          {"sails", Sails()},
                                                          {"telescope", Telescope()},
                                                          {"crystals", Crystals()},
                                                          {"offering", Offering()}};
  std::filesystem::path target = folder / "Assets/Bundles/stage--parts/mesh";
  std::filesystem::create_directories(target);
  content::WritePng(target / "colors.png", PaintColors());
  for (const auto& [name, mesh] : meshes) content::WriteFile(target / (name + ".mesh"), engine::WriteMesh(mesh));

  std::filesystem::path room = folder / "Resources/room/mesh";
  std::filesystem::create_directories(room);
  content::WriteFile(room / "wall.mesh", engine::WriteMesh(RoomWall()));
  content::WriteFile(room / "floor.mesh", engine::WriteMesh(RoomFloor()));
}

}  // namespace stages
