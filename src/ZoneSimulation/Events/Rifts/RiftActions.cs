/*
 * Wraps the changes to rifts as actions that carry their execution time and the random states
 * before and after them. `ExecuteOn` takes the logic from the locator and in most cases makes a
 * single call, so the rules are checked there and a refusal arrives as an exception. Loading a
 * generated stage is the exception, with several steps whose order matters. Investing energy
 * checks the target itself before it calls the energy logic.
 */
namespace Modules.ZoneSimulation.Actions;

public struct ZoneUpdateRiftSlotsAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Rifts;
    public readonly string FeatureSubType => "update_riftslots";

    /// <summary>
    /// Doesn't ask `IsRiftSlotUpdateRequired` itself; whoever creates the action can use that to
    /// find out whether an update is due.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.RiftLogic.UpdateAvailableRiftSlots();
}

/// <summary>Sent by the server with the stage that it has generated for a rift.</summary>
public struct ZoneLoadProceduralStageAction : IMultiplayerAction
{
    public required int RiftSlotIndex;
    public required List<Key> SelectedRiftNpcs;
    public required ZoneProceduralStageData StageData;
    /// <summary>
    /// Passed to `StartRiftInSlot` separately from `ExecutionTime`, because generating the stage
    /// and executing the action are two different moments.
    /// </summary>
    public required DateTime StageGenerationTime;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    /// <summary>
    /// Grouped with expansion, so a search for `MainFeature.Rifts` doesn't find the action that
    /// starts a rift.
    /// </summary>
    public readonly MainFeature FeatureMainType => MainFeature.Expansion;
    public readonly string FeatureSubType => "generate_procedural_stage";

    public readonly void ExecuteOn(IZoneLocator locator)
    {
        // Comes before the first change, so that an exception here leaves the slot and the
        // missions as they were.
        locator.ProceduralStageLogic.EnsureLoadable(StageData);
        locator.RiftLogic.StartRiftInSlot(
            RiftSlotIndex,
            StageData.Seed,
            SelectedRiftNpcs,
            StageData.PathEdges,
            StageData.ResultQuestIds,
            StageGenerationTime);

        // The slot is read back because its theme is needed below. Without an active slot there is
        // no theme to look up, and the missions couldn't start either.
        if (!locator.RiftLogic.TryGetActiveRiftSlot(out var slot))
            throw new ZoneSimulationException("Starting RiftSlot failed");

        // The weather comes from the theme of the active slot and not from the stage data, so the
        // stage can only be loaded after `StartRiftInSlot`.
        locator.ProceduralStageLogic.LoadProceduralStage(StageData, locator.GameDesign.RiftThemeConfigs.Get(slot.Theme).Weather);
        // Reads the missions from the rift state and throws without an active slot, so it can't
        // move ahead of `StartRiftInSlot`.
        locator.RiftLogic.StartAllRiftMissions();
    }
}

/// <summary>An old way to enter a rift. Rifts are now entered through their slots, but stored actions may still contain this one.</summary>
public struct ZoneStartRiftMissionAction : ISinglePlayerAction
{
    public required EntityId Id;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Rifts;
    public readonly string FeatureSubType => "start_rift_mission";

    /// <summary>
    /// Throws before it touches any state, whatever `Id` contains.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) =>
        throw new ZoneSimulationException("Starting rifts through missionstarters is deprecated");
}

public struct ZoneFinishActiveRiftAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Rifts;
    public readonly string FeatureSubType => "finish_active_rift";

    /// <summary>
    /// `FinishActiveRift` makes the checks, and it starts the cooldown of the slot and of the
    /// chosen NPCs as well.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.RiftLogic.FinishActiveRift();
}

public struct ZoneFinishTreasureRiftAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Rifts;
    public readonly string FeatureSubType => "finish_treasure_rift";

    /// <summary>
    /// A treasure rift has its own way out because it is entered without a slot, while
    /// `FinishActiveRift` refuses to run without one.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.RiftLogic.FinishTreasureRift();
}

public struct ZoneFinishActiveRiftSeasonAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Rifts;
    public readonly string FeatureSubType => "finish_active_rift_season";

    /// <summary>
    /// Ends the season and not a visit; a single rift is closed by `ZoneFinishActiveRiftAction`.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.RiftLogic.FinishActiveRiftSeason();
}

public struct ZoneFinishDailyRiftQuestAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Rifts;
    public readonly string FeatureSubType => "finish_dailyquest";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.RiftLogic.SetDailyRiftQuestFinishTime();
}

public struct ZoneRestartDailyRiftQuestAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Rifts;
    public readonly string FeatureSubType => "restart_dailyquest";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.RiftLogic.RestartDailyRiftQuest();
}

public struct ZoneInvestRiftEnergyAction : ISinglePlayerAction, IEntityReference
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required EntityId Id { get; set; }
    /// <summary>
    /// Passed on unchanged to `InvestEnergy`.
    /// </summary>
    public required int energyInvestment;

    public readonly MainFeature FeatureMainType => MainFeature.Collect;
    public readonly string FeatureSubType => "invest_rift_energy";

    public readonly void ExecuteOn(IZoneLocator locator)
    {
        // The entity's own stage counts here, not the stage that the player is looking at. An
        // entity at home is therefore refused before any energy is invested.
        if (!locator.RiftLogic.IsEntityInProceduralStage(Id))
            throw new ZoneSimulationException("ZoneInvestRiftEnergyAction can only be executed on entities in the procedural stage");

        locator.RiftEnergyLogic.InvestEnergy(Id, energyInvestment);
    }
}
