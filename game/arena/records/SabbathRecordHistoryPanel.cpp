/*
 * Takes one response apart and hands each of three cells its own record: the current, the previous
 * and the maximum one, after initialising all three together.
 */
#include "game/arena/records/SabbathRecordHistoryPanel.h"

#include "game/arena/records/SabbathRecordHistoryCell.h"
#include "game/net/records/Arena.h"

REGISTER(SabbathRecordHistoryPanel);

void SabbathRecordHistoryPanel::OnInitialization() {
  for (auto& cell : {_currentCell, _previousCell, _maxCell}) cell->Initialization();
}

void SabbathRecordHistoryPanel::SetData(const engine::Rec<CorvaneServer::SabbathPastRecordResponse>& data) {
  _currentCell->SetData(data->CurrentRecord);
  _previousCell->SetData(data->PreviousRecord);
  _maxCell->SetData(data->MaxRecord);
}
