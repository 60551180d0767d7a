namespace Pallmere.Game.Ui;

/// <summary>For a screen about one thing in the world.</summary>
public readonly record struct EntityViewData(EntityId EntityId) : IUiData;

/// <summary>For a screen about a type.</summary>
public readonly record struct ZoneTypeUiData(Key ZoneType) : IUiData;
