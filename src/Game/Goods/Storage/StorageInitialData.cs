namespace Pallmere.Game.Goods;

/// <summary>The storage that is selected when the screen opens.</summary>
public sealed record StorageInitialData(Key BuildingKey, bool ActivateUpgradeTab = false) : IUiData;
