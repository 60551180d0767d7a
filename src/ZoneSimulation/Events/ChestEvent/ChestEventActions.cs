/*
 * Turns each step a player takes in the chest event into a small action value that can be stored
 * and run later. An action carries only the arguments of its step, and ExecuteOn passes them to
 * one method of the locator's ChestEventLogic, where the rules and the state live. The two feature
 * properties label the action for the log and have no part in running it. Collecting a chest is a
 * multiplayer action, while the others are single-player ones.
 */
namespace Modules.ZoneSimulation.Actions.ChestEvent;

public struct ZoneParticipateOnChestEventAction : ISinglePlayerAction
{
    public required Key EventType;
    public required EntityId EventContainer;

    /// <summary>
    /// ExecuteOn is readonly and touches neither the time nor the two random states, so the code
    /// that runs an action has to fill them in. The same holds for the other actions below.
    /// </summary>
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.ChestEvent;
    /// <summary>
    /// The label is a fixed text that doesn't follow from the struct's name, so renaming the struct
    /// leaves the log unchanged, while editing the text changes what log readers find.
    /// </summary>
    public readonly string FeatureSubType => "participate";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.ChestEventLogic.ParticipateOnScheduledEvent(EventContainer);
}

public struct ZoneCollectChestEventChestAction : IMultiplayerAction
{
    public required ChestEventChestType ChestType;
    /// <summary>
    /// The seed travels with the action and goes to CollectChest unchanged, so running a stored
    /// action again passes the same number.
    /// </summary>
    public required ulong Seed;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.ChestEvent;
    public readonly string FeatureSubType => "collectChest";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.ChestEventLogic.CollectChest(ChestType, Seed);
}

public struct ZoneCollectChestEventGrandPrizeAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.ChestEvent;
    public readonly string FeatureSubType => "collectGrandPrize";

    /// <summary>
    /// No prize or event is named, so the logic has to find out from its own state what is due. The
    /// daily collect actions below work the same way.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.ChestEventLogic.CollectGrandPrize();
}

public struct ZoneCollectDailyCurrencyRewardAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.ChestEvent;
    public readonly string FeatureSubType => "collectDailyCurrencyReward";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.ChestEventLogic.CollectDailyCurrencyReward();
}

public struct ZoneChestEventCollectDailyRankingRewardsAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.ChestEvent;
    public readonly string FeatureSubType => "collectDailyRankingRewards";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.ChestEventLogic.CollectDailyRankingRewards();
}

/// <summary>Readers of the action log look for this action under the tile event, so it is reported there.</summary>
public struct ZoneChestEventRankingNotificationSeenAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.TileEvent;
    public readonly string FeatureSubType => "rankingNotificationSeen";

    /// <summary>
    /// Only the label belongs to the tile event. The call still goes to the chest event's logic.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.ChestEventLogic.SetRankingNotificationSeen();
}

public struct ZoneChestEventResetQuestsAction : ISinglePlayerAction
{
    /// <summary>
    /// The container whose endless quests are reset. It is passed on as it is, so the caller must
    /// pick the right one.
    /// </summary>
    public required EntityId EntityId;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.ChestEvent;
    public readonly string FeatureSubType => "resetEndlessQuests";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.ChestEventLogic.ResetEndlessQuestContainer(EntityId);
}

/// <summary>
/// Carries no event id, so it ends whichever event is active when it runs, not necessarily the one
/// that was active when it was created.
/// </summary>
public struct ZoneFinishChestEventAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.ChestEvent;
    public readonly string FeatureSubType => "finish";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.ChestEventLogic.FinishActiveEvent();
}
