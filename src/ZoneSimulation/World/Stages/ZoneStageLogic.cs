/*
 * Decides which stages can be visited and moves the player between them. VisitStage is the main
 * path: it checks, switches the current stage, informs the quests, runs OnFirstVisit for a new
 * stage, and finally stores the visit and publishes the event. The current and the furthest stage
 * are held by the player resolver, while visit times and closing timers share the records in
 * _stages. A first visit can also start the closing of the preceding stage.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>The player's current stage, and the stages that can be visited.</summary>
public sealed partial class ZoneStageLogic(
    IZoneLocator locator, IZoneListWriteAccess<ZoneStageMetaState, EntityId> stages, IStageDataResolver player)
    : ZoneLogic(locator), IZoneStageLogic
{
    private readonly IZoneListWriteAccess<ZoneStageMetaState, EntityId> _stages = stages;

    public IZoneListWriteAccess<ZoneStageMetaState, EntityId> Data => _stages;

    public new EntityId CurrentStage => player.CurrentStage;

    public EntityId MaxProgressionStage => player.MaxProgressionStage;

    public ZoneStageMetaConfig GetStageConfig(EntityId stageId) => Design.StageConfigs.Get(stageId);

    public EntityId GetPreviousStageId(EntityId stageId) => GetStageConfig(stageId).PreviousStage;

    public ZoneStageType GetStageType(EntityId stageId) => GetStageConfig(stageId).StageType;

    public string GetStageName(EntityId stageId) => $"ChapterMaps.{GetStageConfig(stageId).Name}";

    public bool IsNew(EntityId stageId) => !WasStageVisited(stageId);

    /// <summary>
    /// A record alone doesn't prove a visit, because GetOrAdd also creates records that hold
    /// nothing but the id.
    /// </summary>
    public bool WasStageVisited(EntityId stageId) => _stages.TryGet(stageId, out var stage) && stage.LastVisited != default;

    /// <summary>
    /// Adds a record if the stage has none, so this read can change the state.
    /// </summary>
    public DateTime GetLastVisited(EntityId stageId) => GetOrAdd(stageId).LastVisited;

    /// <summary>
    /// Event stages depend on their event being active, and the other types on the general unlock.
    /// A multi-stage event needs both; without an active event, the comparison with true turns null
    /// into false.
    /// </summary>
    public bool IsStageUnlocked(EntityReference stageId) => GetStageType(stageId) switch
    {
        ZoneStageType.TimedStage => Locator.TimedStageEventLogic.IsCurrentActiveTimedStage(stageId),
        ZoneStageType.MazeEventStage =>
            Locator.MazeEventLogic.IsEntryQuestCompleted() && Locator.MazeEventLogic.IsCurrentActiveMazeStage(stageId),
        ZoneStageType.TileEventStage =>
            Locator.TileEventLogic.IsEntryQuestCompleted() && Locator.TileEventLogic.GetActiveEventId() == stageId,
        ZoneStageType.ProceduralStage => Locator.RiftLogic.HasActiveRiftSlot(),
        ZoneStageType.MultiStageEventStage =>
            Locator.MultiStageEventLogic.GetActiveEventInfo()?.EventStages?.Contains(new EntityId(stageId)) == true
            && Locator.UnlockLogic.IsEntityUnlocked(stageId),
        _ => Locator.UnlockLogic.IsEntityUnlocked(stageId),
    };

    /// <summary>
    /// A maze stage must also belong to an event that is still running at the given time; other
    /// types need only be unlocked and not closed.
    /// </summary>
    public bool IsStagePlayable(EntityId stageId, DateTime executionTime) =>
        IsStageUnlocked(stageId)
        && !IsStageClosed(stageId, executionTime)
        && (GetStageType(stageId) != ZoneStageType.MazeEventStage
            || (Locator.MazeEventLogic.HasActiveEvent() && !Locator.MazeEventLogic.IsActiveEventOver(executionTime)));

    public void SetCurrentStage(EntityId stageId) => player.CurrentStage = stageId;

    public void SetMaxProgressionStage(EntityId stageId) => player.MaxProgressionStage = stageId;

    public void VisitStage(EntityId stageId, bool checkRequirements)
    {
        // Leaving out the requirements skips only this call; the check of the previous stage below
        // still runs.
        if (checkRequirements)
            EnsureVisitable(stageId);

        // Both values must be read before the switch: SetCurrentStage overwrites the old stage,
        // and storing the visit makes IsNew false.
        var oldStage = CurrentStage;
        var isNew = IsNew(stageId);
        // OnFirstVisit closes the previous stage only after the current stage and the quests have
        // changed. Checking here refuses the visit while nothing has been altered.
        if (isNew && CanPreviousStageBeLocked(stageId))
            EnsureClosable(GetPreviousStageId(stageId));

        SetCurrentStage(stageId);
        Locator.QuestSystems.ActionPerformed(Key.QuestActionSwitchStage, Key.None, stageId, EntityId.Invalid, 1);
        Locator.QuestSystems.StageEntered(stageId);
        if (isNew)
            OnFirstVisit(stageId);

        // Keeps a closing timer that the record may hold. Because this comes after OnFirstVisit,
        // the stage still counts as new there.
        _stages.Set(GetOrAdd(stageId) with { LastVisited = Now });
        Publish(new ZoneStageSwitchedEvent(stageId, oldStage, isNew));
    }

    private void EnsureVisitable(EntityId stageId)
    {
        if (!IsEnabled(stageId))
            throw Refusal("Cannot visit a disabled stage");

        if (!IsStageUnlocked(stageId))
            throw Refusal("Cannot visit a locked stage");

        if (IsStageClosed(stageId, Now))
            throw Refusal("Cannot visit a closed stage");

        // Only the treasure stage that the rift logic currently names may be entered, and only
        // while it allows entry.
        if (GetStageType(stageId) == ZoneStageType.RiftTreasureStage
            && (Locator.RiftLogic.GetTreasureStageId() != stageId || !Locator.RiftLogic.CanEnterTreasureRift(Now)))
        {
            throw Refusal("Not allowed to enter TreasureRift");
        }
    }

    private bool IsEnabled(EntityId stageId) => GetStageType(stageId) switch
    {
        ZoneStageType.MazeEventStage => Locator.MazeEventLogic.IsEventFeatureFlagEnabled(),
        ZoneStageType.MultiStageEventStage => Locator.MultiStageEventLogic.IsEventFeatureFlagEnabled(),
        _ => true,
    };

    private void OnFirstVisit(EntityId stageId)
    {
        var type = GetStageType(stageId);
        // Visits to event stages leave the progression where it is.
        if (type == ZoneStageType.Exploration)
            SetMaxProgressionStage(stageId);

        // Uses the same condition as VisitStage, so the previous stage has already passed
        // EnsureClosable.
        if (CanPreviousStageBeLocked(stageId))
            StartClosing(GetPreviousStageId(stageId));

        if (type == ZoneStageType.MultiStageEventStage)
            Locator.MultiStageEventLogic.UpdateActiveSubStage(stageId);
        else if (type == ZoneStageType.RiftTreasureStage)
            Locator.RiftLogic.EnterTreasureRift(Now);
    }

    /// <summary>
    /// Guarantees a stored record, so callers can copy and change it without checking whether the
    /// stage is known.
    /// </summary>
    private ZoneStageMetaState GetOrAdd(EntityId stageId)
    {
        if (!_stages.Contains(stageId))
            _stages.Add(new ZoneStageMetaState { StageId = stageId });

        return _stages.Get(stageId);
    }
}
