namespace Pallmere.Game.People;

/// <summary>For the town hall's page about one building.</summary>
/// <param name="BoostType">The slot to choose first; none for no preference.</param>
public sealed record NpcGachaTownhallDetailScreenData(Key BuildingKey, bool FromOverviewScreen, ZoneArchetype BoostType)
    : IUiData;
