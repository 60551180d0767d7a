/*
 * Holds the design values of a boost for stage resources: its cost, duration and percentage, and
 * the types that it raises on each stage.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneStageResourceBoostConfig : IZoneKeyConfig
{
    public readonly Key KeyId => BoostType;

    public Key BoostType;
    public List<BoostsPerStageConfig> BoostsPerStage;
    public int PercentageBoost;

    /// <summary>The duration in seconds.</summary>
    public int BoostDuration;

    public ZoneIntData BoostActivationCost;
    [FilterByArcheType(ZoneArchetype.StageResourceLootBoostBuildingType)] public Key BoostBuilding;

    /// <summary>
    /// Joins the types of every entry for the stage, without removing duplicates. A stage with no
    /// entry gives an empty list.
    /// </summary>
    public readonly IReadOnlyList<Key> GetBoostedResourcesOnStage(EntityId stageId) =>
        BoostsPerStage.Where(boost => boost.StageId == stageId).SelectMany(boost => boost.BoostedZoneTypes).ToList();

    public readonly List<EntityId> GetBoostedStageIds(List<EntityId>? includedStages = null)
    {
        var boosted = BoostsPerStage.ConvertAll(boost => boost.StageId);
        // Null means no filter, while an empty list gives an empty result. With a filter, its
        // order is kept.
        return includedStages is null ? boosted : includedStages.FindAll(boosted.Contains);
    }
}

[JsonRecord]
public struct BoostsPerStageConfig
{
    [ForeignKey(Context = IdContext.Stage)] public EntityId StageId;
    public List<Key> BoostedZoneTypes;
}
