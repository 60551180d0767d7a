namespace Pallmere.Design;

public sealed partial class StageDraft
{
    /// <summary>
    /// Declares a quest of the story. Its texts begin with "Quests.Stage.Name." and end with "name", "description", "goal1", "goal2" and so
    /// on. Quests are listed in the order of their declaration, and only one quest in the game can have no start trigger.
    /// </summary>
    public QuestDraft Quest(string quest, params Goal[] goals) => Quest(quest, id: default, goals);

    /// <summary>Declares a quest whose id is used in code.</summary>
    public QuestDraft Quest(string quest, EntityId id, params Goal[] goals)
    {
        var data = Create(new StoryQuestData { QuestName = quest, IsActive = true }, quest, id, goals);
        Draft.Current.Later(Phase.Checks, () => RefuseSkippedChanges(data));
        return new(data, $"{Name}/{quest}");
    }

    /// <summary>Declares a milestone of the stage, which gives points for its stars.</summary>
    public QuestDraft<StageMilestoneData> Milestone(string milestone, int points, Goal goal, EntityId id = default) =>
        new(Create(new StageMilestoneData { Points = points }, milestone, id, [goal]));

    public QuestDraft<EventMilestoneData> EventMilestone(string milestone, ZoneIntData reward, Goal goal) =>
        new QuestDraft<EventMilestoneData>(Create(new EventMilestoneData(), milestone, default, [goal]))
            .Edit(quest => quest.Reward = new(reward, Draft.Registry));

    /// <summary>
    /// Refuses changes that belong to the moment when the goals are completed, if the last goal can be skipped. A player who skips it can
    /// hand in the quest, but the moment is never reported.
    /// </summary>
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
