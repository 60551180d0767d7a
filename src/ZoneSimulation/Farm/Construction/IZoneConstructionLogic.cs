/*
 * Separates reading step-by-step constructions from changing them, so that code which only shows
 * progress or prices can depend on the provider alone. The logic interface extends the provider
 * with the operations that start, advance and remove constructions. Step numbers are zero-based
 * indexes into the configured steps of the zone type.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneConstructionDataProvider
{
    IZoneListReadAccess<ZoneConstructionState, EntityId> Data { get; }
    int GetConstructionStep(EntityId entityId);
    bool IsUnderConstruction(EntityId entityId);
    bool CanCompleteBuildingStep(EntityId entityId);
    List<ZoneIntData> GetRequiredMaterials(EntityId entityId);
    /// <summary>
    /// Prices a step without needing an entity, so it also works for a building that doesn't exist
    /// yet, such as the target of an upgrade.
    /// </summary>
    List<ZoneIntData> GetRequiredMaterials(Key zoneType, int stepIndex, int playerLevel);
    int GetConstructionStepAmount(Key zoneType);
    bool HasConstructionSteps(Key zoneType);
    IEnumerable<Key> FindConstructionWithReward(Key rewardType);
    Key GetOverrideTaskType(Key zoneType);
    ZoneIntData GetConstructionStepReward(Key zoneType, int constructionStep);
    ZoneConstructionStepsConfig GetConstructionStepsConfig(Key zoneType);
    ZoneConstructionStepConfig GetCurrentConstructionStepConfig(EntityId entityId, out ZoneConstructionStepsConfig stepsConfig);
}

public interface IZoneConstructionLogic : IZoneConstructionDataProvider
{
    /// <summary>
    /// Hides the provider's read-only view with a writable one. Code that holds the provider type
    /// still gets the read view.
    /// </summary>
    new IZoneCompositeListWriteAccess<ZoneConstructionState, EntityId, EntityId> Data { get; }

    /// <summary>
    /// Whether the construction was ever started, even if it ended long ago. Buildings that the player has placed aren't remembered.
    /// </summary>
    bool WasStarted(EntityId prePlaced);

    void Start(ZoneConstructionState construction, EntityId stageId);
    void CompleteConstructionStep(EntityId entityId, bool useHardCurrency);
    void FogPreviewCompleteConstructionStep(EntityId entityId);
    void CompleteEnergyConstructionStep(EntityId entityId);
    void RemoveIfPresent(EntityId entityId);
    void SetConstructionStep(EntityId entityId, int constructionStep);
}
