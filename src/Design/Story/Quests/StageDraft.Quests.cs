namespace Pallmere.Design;

public sealed partial class StageDraft
{
    /// <summary>
    /// A story quest. Its texts are "Quests.Stage.Name." with "name", "description", "goal1", "goal2" and so on.
    /// Quests are listed in the order in which they are written, and only one in the game may lack a start trigger.
    /// </summary>
    public QuestDraft Quest(string quest, params Goal[] goals) => Quest(quest, id: default, goals);

    /// <summary>A quest whose id the code names.</summary>
    public QuestDraft Quest(string quest, EntityId id, params Goal[] goals)
    {
        var data = Create(new StoryQuestData { QuestName = quest, IsActive = true }, quest, id, goals);
        Draft.Current.Later(Phase.Checks, () => RefuseSkippedChanges(data));
        return new(data, $"{Name}/{quest}");
    }

    /// <summary>A goal of the stage, worth points towards its stars.</summary>
    public QuestDraft<StageMilestoneData> Milestone(string milestone, int points, Goal goal, EntityId id = default) =>
        new(Create(new StageMilestoneData { Points = points }, milestone, id, [goal]));

    public QuestDraft<EventMilestoneData> EventMilestone(string milestone, ZoneIntData reward, Goal goal) =>
        new QuestDraft<EventMilestoneData>(Create(new EventMilestoneData(), milestone, default, [goal]))
            .Edit(quest => quest.Reward = new(reward, Draft.Registry));

    /// <summary>Who skips the last goal can hand the quest in, but the moment in which its goals are met passes unseen.</summary>
    private static void RefuseSkippedChanges(StoryQuestData quest)
    {
        var moments = quest.Unveils.Select(static change => change.Trigger)
            .Concat(quest.Removes.Select(static change => change.Trigger))
            .Concat(quest.EntityUpgrades.Select(static change => change.Trigger))
            .Concat(quest.NpcLocationChanges.Select(static change => change.Trigger));
        if ((quest.IsHidden || moments.Contains(QuestLifecycleEvent.QuestGoalComplete))
            && quest.Conditions.Conditions!.Exists(static goal => goal is ResourceCollectedConditionWrapper { IsSkippable: true }))
        {
            throw new DesignException($"{quest.QuestName} does something when its goals are met: none of them may be skippable.");
        }
    }

    private IEnumerable<EntityId> FindObjects(Key[] types) => Data.WorldObjectWrappers
        .Where(placed => types.Contains(placed.ZoneType!.ZoneKey)).Select(static placed => placed.EntityId);

    private T Create<T>(T quest, string questName, EntityId id, Goal[] goals) where T : BaseQuestData
    {
        var path = $"{Name}/{questName}";
        quest.Id = Draft.Current.Claim(path, id);
        RuntimeEditorCode.CreateAsset(quest, $"{SharedDataPath.GetStageQuestFolder<T>(Name)}/{questName}.asset");
        Draft.Registry.AddData(quest.Id.Key, quest, shouldDirtyCache: true);
        Draft.Current.Later(Phase.Defaults, () =>
        {
            var stage = Meta.StageId;
            foreach (var (index, goal) in goals.Index())
            {
                var condition = (IQuestConditionWrapper)Draft.Registry.CreateWrapper(goal.ForStage(stage));
                condition.QuestConditionId = NewId($"{path}/goal {index + 1}");
                condition.QuestConditionDescription = $"{questName} goal {index + 1}";
                quest.Conditions.Conditions!.Add(condition);
                if (condition is PlayerHasRemovedConditionWrapper clear && goal.Counted.Length > 0)
                    Draft.Current.Later(Phase.Entities, () => clear.Entities = [.. FindObjects(goal.Counted)]);
            }
        });
        return quest;
    }
}
