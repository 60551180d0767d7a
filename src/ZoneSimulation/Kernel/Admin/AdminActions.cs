/*
 * Defines actions with which an admin changes a player's game state. Each one carries its input as
 * required fields, if it has any, names the feature it belongs to, and does its work in ExecuteOn
 * through the logic that the locator supplies. Most are a single call; finishing a rift is a
 * sequence whose order matters. ExecuteOn neither reads nor sets the execution time and the random
 * states here, so they are for the code that handles actions.
 */
namespace Modules.ZoneSimulation.Actions.Admin;

public struct ZoneChangeInventoryAction : IZoneAdminAction, IMultiplayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    /// <summary>
    /// The sign of Value picks the direction: a positive amount is granted, a negative one is taken
    /// away.
    /// </summary>
    public required ZoneIntData Item;

    public readonly MainFeature FeatureMainType => MainFeature.Storage;
    public readonly string FeatureSubType => "admin_change_inventory";

    public readonly void ExecuteOn(IZoneLocator locator) => InventoryChange.Apply(locator, Item);
}

/// <summary>
/// Makes the same change as ZoneChangeInventoryAction but is reported under NpcFriendship, and it
/// isn't a multiplayer action.
/// </summary>
public struct ZoneNpcGachaChangeInventoryAdminAction : IZoneAdminAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required ZoneIntData Item;

    public readonly MainFeature FeatureMainType => MainFeature.NpcFriendship;
    public readonly string FeatureSubType => "admin_change_inventory";

    public readonly void ExecuteOn(IZoneLocator locator) => InventoryChange.Apply(locator, Item);
}

/// <summary>
/// A class, while the other actions here are structs: assigning it shares one instance, and its
/// members can't be marked readonly.
/// </summary>
public class ZoneCompleteQuestAdminAction : IZoneAdminAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required EntityId QuestId;

    public MainFeature FeatureMainType => MainFeature.Quests;
    public string FeatureSubType => "admin_complete";

    public void ExecuteOn(IZoneLocator locator) => locator.Quests.CheatCompleteQuestConditions(QuestId, true);
}

/// <summary>
/// Needs both the challenge and the stage, since ForceCompleteChallenge takes the pair.
/// </summary>
public struct ZoneCompleteStageChallengeAdminAction : IZoneAdminAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required Key ChallengeKey;
    public required EntityId StageId;

    public readonly MainFeature FeatureMainType => MainFeature.StageChallenge;
    public readonly string FeatureSubType => "admin_complete_stage_challenge";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.StageChallengeLogic.ForceCompleteChallenge(ChallengeKey, StageId);
}

/// <summary>
/// Takes no input, because the rift to finish is the one that is active when the action runs.
/// </summary>
public struct ZoneFinishActiveRiftAdminAction : IZoneAdminAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Rifts;
    public readonly string FeatureSubType => "finish_active_rift";

    public readonly void ExecuteOn(IZoneLocator locator)
    {
        // Without an active rift the action does nothing at all, not even the cleanup below.
        if (!locator.RiftLogic.HasActiveRiftSlot())
            return;

        // Must come before the rift is finished, because the missions are looked up through the
        // active rift.
        CompleteMissions(locator);
        locator.RiftLogic.FinishActiveRift();

        // Moves the player home before closed stages are cleaned up, so that the cleanup doesn't
        // meet a player who is still in a procedural stage. A player who is elsewhere stays there.
        if (locator.RiftLogic.IsUserInProceduralStage())
            locator.StageLogic.VisitStage(EntityIdConstants.HomeStage, false);
        // Runs whether or not the player had to be moved.
        locator.StageLogic.CleanupClosedStages();
    }

    private static void CompleteMissions(IZoneLocator locator)
    {
        // The missions are asked for only once the rift stage is loaded. If it isn't, or there are
        // none, the caller still goes on to finish the rift.
        if (!locator.IsStageContainerLoaded(EntityIdConstants.RiftStage) || !locator.RiftLogic.TryGetActiveRiftMissions(out var questIds))
            return;

        foreach (var questId in questIds)
        {
            // Skips missions that the player has already completed, so they aren't completed a
            // second time.
            if (!locator.Quests.IsQuestCompleted(questId))
                locator.Quests.CheatCompleteQuest(questId);
        }
    }
}

/// <summary>
/// Has no input of its own; EventRankingLogic picks the events.
/// </summary>
public struct ZoneSetDummyFinalRankingForActiveEventsAdminAction : IZoneAdminAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Events;
    public readonly string FeatureSubType => "admin_set_dummy_final_ranking_for_active_events";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.EventRankingLogic.SetDummyFinalRankingForActiveEvents();
}

public struct ZoneSkipCinematicAdminAction : IZoneAdminAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    /// <summary>
    /// Holds the cinematic's type and a raw entity id, which ExecuteOn wraps in an EntityId.
    /// </summary>
    public required ZoneTypeEntityTouple Cinematic;

    public readonly MainFeature FeatureMainType => MainFeature.Cinematic;
    public readonly string FeatureSubType => "admin_skip_cinematic";

    /// <summary>
    /// Takes the cinematic off the schedule for this one entity; the type alone wouldn't identify
    /// the entry.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) =>
        locator.CinematicLogic.RemoveCinematicFromScheduled(Cinematic.ZoneType, new EntityId(Cinematic.EntityId));
}

public struct ZoneUnlockEventPassAdminAction : IZoneAdminAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    /// <summary>
    /// Identifies the pass to unlock, as opposed to the golden pass below, which is chosen by pass
    /// type.
    /// </summary>
    public required EntityId EntityId;

    public readonly MainFeature FeatureMainType => MainFeature.EventPass;
    public readonly string FeatureSubType => "admin_unlock";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.EventPassEventLogic.UnlockPass(EntityId);
}

public struct ZoneUnlockGoldenPassLaneAdminAction : IZoneAdminAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required ZoneGoldenPassPassType PassType;

    public readonly MainFeature FeatureMainType => MainFeature.GoldenPassEvent;
    /// <summary>
    /// The quest action uses the same text, so tell the two apart by FeatureMainType.
    /// </summary>
    public readonly string FeatureSubType => "admin_complete";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.GoldenPassEventLogic.UnlockPass(PassType);
}
