namespace Pallmere.Game.Ui;

/// <summary>The data of a screen about one object in the world.</summary>
public readonly record struct EntityViewData(EntityId EntityId) : IUiData;

/// <summary>The data of a screen about a type.</summary>
public readonly record struct ZoneTypeUiData(Key ZoneType) : IUiData;
