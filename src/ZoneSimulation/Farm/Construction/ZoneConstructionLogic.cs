/*
 * Keeps one record per unfinished construction, holding the current step index and the player
 * level that prices it. Start adds the record, the three completion methods check it with
 * EnsureStepLeft and advance it through SetConstructionStepCompleted, and the last step deletes it
 * in Finish. Since the record disappears at the end, a second set remembers which stage objects
 * were ever started. CompleteConstructionStep takes payment and grants the reward, while the
 * energy and fog preview variants only advance the step.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Buildings that are built in steps, each of which needs materials. An entity is under construction as long as it has a record here.
/// </summary>
public sealed class ZoneConstructionLogic(
    IZoneLocator locator,
    IZoneCompositeListWriteAccess<ZoneConstructionState, EntityId, EntityId> constructions,
    IZoneCompositeSetWriteAccess<EntityId, EntityId> started)
    : ZoneLogic(locator), IZoneConstructionLogic
{
    public IZoneCompositeListWriteAccess<ZoneConstructionState, EntityId, EntityId> Data => constructions;

    /// <summary>
    /// Gives provider callers the same storage as the public property, typed for reading.
    /// </summary>
    IZoneListReadAccess<ZoneConstructionState, EntityId> IZoneConstructionDataProvider.Data => constructions;

    public bool IsUnderConstruction(EntityId entityId) => constructions.Contains(entityId);

    /// <summary>
    /// Either source is enough: the record covers a construction in progress, the set covers a
    /// stage object whose record is already gone.
    /// </summary>
    public bool WasStarted(EntityId prePlaced) => IsUnderConstruction(prePlaced) || started.Contains(prePlaced);

    public int GetConstructionStep(EntityId entityId) => constructions.Get(entityId).CurrentConstructionStep;

    public bool HasConstructionSteps(Key zoneType) => Design.ConstructionSteps.Contains(zoneType);

    public ZoneConstructionStepsConfig GetConstructionStepsConfig(Key zoneType) => Design.ConstructionSteps.Get(zoneType);

    public int GetConstructionStepAmount(Key zoneType) => GetSteps(zoneType).Count;

    public Key GetOverrideTaskType(Key zoneType) => GetConstructionStepsConfig(zoneType).OverrideTaskType;

    public ZoneIntData GetConstructionStepReward(Key zoneType, int constructionStep) => GetSteps(zoneType)[constructionStep].Reward;

    /// <summary>
    /// The entity must still have its record, because the step index comes from it. The whole
    /// config is handed out too, so that callers needn't look it up again.
    /// </summary>
    public ZoneConstructionStepConfig GetCurrentConstructionStepConfig(EntityId entityId, out ZoneConstructionStepsConfig stepsConfig)
    {
        stepsConfig = GetConstructionStepsConfig(TypeOf(entityId));
        return stepsConfig.Steps[GetConstructionStep(entityId)];
    }

    /// <summary>
    /// Evaluated lazily, at each enumeration. Configs without a step list are skipped, and a config
    /// appears once even if several of its steps give the reward.
    /// </summary>
    public IEnumerable<Key> FindConstructionWithReward(Key rewardType) =>
        Design.ConstructionSteps
            .Where(config => config.Steps?.Exists(step => step.Reward.ZoneType == rewardType) == true)
            .Select(config => config.ZoneType);

    /// <summary>
    /// Returns the materials for the player's level at the time when the step was reached, so that the price doesn't rise while the player
    /// collects them.
    /// </summary>
    public List<ZoneIntData> GetRequiredMaterials(EntityId entityId)
    {
        var state = constructions.Get(entityId);
        return GetRequiredMaterials(TypeOf(entityId), state.CurrentConstructionStep, state.LastPlayerLevel);
    }

    public List<ZoneIntData> GetRequiredMaterials(Key zoneType, int stepIndex, int playerLevel)
    {
        var step = GetSteps(zoneType)[stepIndex];
        // A filled level-based list takes precedence over the fixed one. If it is null or empty,
        // the fixed materials apply, and if those are null too, the step costs nothing. The fixed
        // list is the config's own, so callers mustn't change it.
        return step.RequiredLevelBasedMaterials is { Count: > 0 } byLevel
            ? byLevel.ConvertAll(material => Locator.LevelBasedDataLogic.GetLevelBasedIntData(material, playerLevel))
            : step.RequiredMaterials ?? [];
    }

    /// <summary>
    /// Whether the player can pay the materials of the step. It is false for a step that needs energy, which is paid point by point.
    /// </summary>
    public bool CanCompleteBuildingStep(EntityId entityId) => GetRequiredMaterials(entityId).TrueForAll(material =>
        material.ZoneType is not (Key.Energy or Key.RiftEnergy)
        && Locator.ItemLogic.CanDeduct(material, useHardCurrency: false).HasEnough);

    public void Start(ZoneConstructionState construction, EntityId stageId)
    {
        constructions.Add(construction, stageId);
        // Remembers only ids that the design lists as stage objects, and adds an id once even if
        // its construction starts again.
        if (Design.StageObjects.Contains(construction.EntityId) && !started.Contains(construction.EntityId))
            started.Add(construction.EntityId, stageId);
    }

    /// <summary>
    /// Everything that can refuse the step is checked before the payment, so that a refusal over
    /// the stage, the record or the reward costs the player nothing.
    /// </summary>
    public void CompleteConstructionStep(EntityId entityId, bool useHardCurrency)
    {
        if (Locator.LocationLogic.GetStageId(entityId) != CurrentStage)
            throw Refusal($"Trying to complete construction on {entityId} that is not within our stage: {CurrentStage}");

        EnsureStepLeft(entityId, detail: $" (hc: {useHardCurrency})");
        // Read before the step advances, because afterwards the index points to the next step, or
        // the record and even the entity are gone.
        var reward = GetCurrentConstructionStepConfig(entityId, out var config).Reward;
        if (reward.ZoneType != Key.None)
            Locator.ItemLogic.EnsureGrantable([reward]);

        // Must run before the step advances, because the price is looked up by the current step
        // index.
        Locator.ItemLogic.Deduct(GetRequiredMaterials(entityId), useHardCurrency);
        var completed = SetConstructionStepCompleted(entityId);
        if (reward.ZoneType != Key.None)
            GrantLoot(EntityId.Invalid, reward);

        if (ZoneKeyLookUp.IsInGroup(config.ZoneType, Group.StarGate) && Locator.MultiStageEventLogic.HasActiveEvent())
            Locator.MultiStageEventLogic.AddGatesOpened(1);

        Publish(completed);
    }

    /// <summary>
    /// Takes no materials and grants no step reward. The energy has been invested by the time this
    /// is called.
    /// </summary>
    public void CompleteEnergyConstructionStep(EntityId entityId)
    {
        EnsureStepLeft(entityId);
        Publish(SetConstructionStepCompleted(entityId));
    }

    /// <summary>
    /// Advances the step without payment, reward or published event. Quest progress is still
    /// reported, because that happens inside the shared method.
    /// </summary>
    public void FogPreviewCompleteConstructionStep(EntityId entityId)
    {
        EnsureStepLeft(entityId);
        SetConstructionStepCompleted(entityId);
    }

    /// <summary>
    /// Overwrites the index alone. The stored player level stays, nothing is finished or reported,
    /// and the value isn't checked against the number of steps.
    /// </summary>
    public void SetConstructionStep(EntityId entityId, int constructionStep) =>
        constructions.Set(constructions.Get(entityId) with { CurrentConstructionStep = constructionStep });

    public void RemoveIfPresent(EntityId entityId) => constructions.RemoveIfPresent(entityId);

    /// <summary>
    /// A config without steps counts as zero steps instead of failing on null. Indexing into that
    /// empty list still throws.
    /// </summary>
    private List<ZoneConstructionStepConfig> GetSteps(Key type) => GetConstructionStepsConfig(type).Steps ?? [];

    private void EnsureStepLeft(EntityId entityId, string detail = "")
    {
        if (!IsUnderConstruction(entityId))
            throw Refusal($"Construction {NameOf(entityId)} is already at its max step{detail}");

        // Finish removes entities of this group from the world, so an entity that can't be removed
        // is refused before anything changes. The check runs at every step, not just the last.
        if (ZoneKeyLookUp.IsInGroup(TypeOf(entityId), Group.RemoveFinishedMiniProject))
            Locator.EntityManager.EnsureRemovable(entityId);
    }

    /// <returns>The message about the step, which the caller publishes at the end.</returns>
    private ZoneBuildingStepIncreasedEvent SetConstructionStepCompleted(EntityId entityId)
    {
        // Looked up first, because Finish may remove the entity while the event still needs its
        // type.
        var type = TypeOf(entityId);
        var state = constructions.Get(entityId);
        // The count of finished steps is also the index of the next one. With three steps,
        // completing index 0 gives 1, which is below 3 and is stored. Completing index 2 gives 3,
        // so the construction finishes and the event reports 3 of 3.
        var completed = state.CurrentConstructionStep + 1;
        var total = GetConstructionStepAmount(type);
        if (completed < total)
        {
            constructions.Set(state with { CurrentConstructionStep = completed, LastPlayerLevel = Locator.LevelXpLogic.Level });
            Locator.QuestSystems.ActionPerformed(Key.QuestActionBuildingStepCompleted, type, CurrentStage, entityId, 1);
        }
        else
        {
            Finish(entityId, type);
        }

        return new ZoneBuildingStepIncreasedEvent(entityId, type, completed, total);
    }

    private void Finish(EntityId entityId, Key type)
    {
        // Removed first, so that the quest and unveil code called below no longer sees the entity
        // as under construction.
        constructions.Remove(entityId);
        Locator.QuestSystems.ActionPerformed(Key.QuestActionBuildingCompleted, type, CurrentStage, entityId, 1);
        Locator.QuestSystems.BuildingBuilt(entityId, type);

        if (Design.StageObjects.Contains(entityId))
            Locator.UnveilLogic.OnEntityInUnveilGroupChanged(entityId);

        // Comes after the quest calls, which still receive the entity's id while it exists.
        if (ZoneKeyLookUp.IsInGroup(type, Group.RemoveFinishedMiniProject))
            Locator.UnveilLogic.RemoveEntity(entityId);

        if (Locator.AutoProductionLogic.Data.Contains(entityId))
            Locator.AutoProductionLogic.SetFirstProductionsReady(entityId);
    }
}
