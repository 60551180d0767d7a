/*
 * Wraps player commands about quests as structs that carry their input as data. The creator fills
 * in the fields, and ExecuteOn then forwards to one logic class of the given locator, so an action
 * holds no reference to the game state. Time and random states travel with each action, but no
 * ExecuteOn here reads them.
 */
namespace Modules.ZoneSimulation.Actions.Quests;

public struct ZoneCompleteQuestAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    /// <summary>
    /// Being required, it must be set in the object initializer, or the code doesn't compile.
    /// </summary>
    public required EntityId Quest;

    public readonly MainFeature FeatureMainType => MainFeature.Quests;
    public readonly string FeatureSubType => "complete";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.Quests.CompleteQuest(Quest);
}

/// <summary>
/// Differs from ZoneCompleteQuestAction in its target: the quest id is looked up by the event
/// milestones and not by the story quests.
/// </summary>
public struct ZoneCompleteEventMilestoneQuestAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required EntityId Quest;

    public readonly MainFeature FeatureMainType => MainFeature.EventMilestone;
    /// <summary>
    /// Same subtype as for story quests, so only the main type tells the two apart.
    /// </summary>
    public readonly string FeatureSubType => "complete";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.EventMilestonesLogic.CompleteQuest(Quest);
}

public struct ZoneMarkQuestsAsSeenAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Quests;
    public readonly string FeatureSubType => "mark_as_seen";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.NewUnlocksLogic.MarkQuestsAsSeen();
}

public struct ZoneMarkCompletedQuestGoalsAsSeenAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Quests;
    public readonly string FeatureSubType => "mark_goals_as_seen";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.NewUnlocksLogic.MarkAllCompletedQuestGoalAsSeen();
}

public struct ZoneOrderboardOpenedQuestAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Quests;
    public readonly string FeatureSubType => "orderboard_opened";

    /// <summary>
    /// Goes to all quest systems, since milestones may count this too. The interface has no
    /// shortcut for this action, so the unused item, stage and entity are spelled out, and each
    /// opening counts as 1.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) =>
        locator.QuestSystems.ActionPerformed(
            Key.QuestActionOrderboardOpened, Key.None, EntityId.Invalid, EntityId.Invalid, 1);
}
