namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key BellTower = NewKey(), BellBoost = NewKey();
}

internal sealed class BellTowerSheet : ISheet
{
    public void Write() => Thing(BellTower, ZoneArchetype.StageResourceLootBoostBuildingType, (5, 5)).Height(4.5f);
}

public static partial class Words
{
    /// <summary>
    /// Declares a boost that a building sells. For some time, obstacles on the stages give this percentage more of the resources.
    /// </summary>
    public static KeyDraft LootBoost(Key boost, Key at, int percent, int minutes, ZoneIntData cost, EntityId[] stages, Key[] resources) =>
        Declare(boost, ZoneArchetype.StageResourceLootBoost).With(new ZoneStageResourceBoostConfig
        {
            BoostBuilding = at,
            PercentageBoost = percent,
            BoostDuration = minutes * 60,
            BoostActivationCost = cost,
            BoostsPerStage = [.. stages.Select(stage => new BoostsPerStageConfig { StageId = stage, BoostedZoneTypes = [.. resources] })],
        });
}
