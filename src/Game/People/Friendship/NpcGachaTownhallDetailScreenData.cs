namespace Pallmere.Game.People;

/// <summary>The data for the town hall's screen about one building.</summary>
/// <param name="BoostType">The slot that is selected first, or none if the screen can choose.</param>
public sealed record NpcGachaTownhallDetailScreenData(Key BuildingKey, bool FromOverviewScreen, ZoneArchetype BoostType)
    : IUiData;
