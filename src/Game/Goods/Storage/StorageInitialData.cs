namespace Pallmere.Game.Goods;

/// <summary>Which storage its screen opens on.</summary>
public sealed record StorageInitialData(Key BuildingKey, bool ActivateUpgradeTab = false) : IUiData;
