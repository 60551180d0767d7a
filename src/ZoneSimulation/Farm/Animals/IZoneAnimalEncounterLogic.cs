/*
 * Separates reading the progress of animal encounters from changing it. Callers start a research
 * roll with StartResearchRoll and fetch the rewards with CollectReward, as a step of its own.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneAnimalEncounterDataProvider
{
    int GetCurrentResearchAmount(EntityId entityId);
    bool IsRewardCollected(EntityId entityId);
    bool IsEncounterSolved(EntityId entityId);
    int GetRequiredResearchAmount(EntityId entityId);
    IReadOnlyList<ZoneIntData> GetRewards(EntityId entityId);
    int GetCompletedEncounters(Key encounterType);
    int GetTotalCompletedEncounters();
    /// <summary>
    /// Limits the count for the type to one stage.
    /// </summary>
    int GetCompletedEncounters(Key encounterType, EntityId stageId);
}

public interface IZoneAnimalEncounterLogic : IZoneAnimalEncounterDataProvider
{
    IZoneCompositeListWriteAccess<ZoneAnimalEncounterState, EntityId, EntityId> Data { get; }
    void StartResearchRoll(EntityId entityId);
    void CollectReward(EntityId entityId);
}
