/*
 * ComputeBaseQuestsConfig does the shared work for story quests, stage milestones and event
 * milestones: it creates the config, fills in the common lists and calls a processor for what is
 * special to the kind of quest. Rows carry the id of their quest or condition, since many lists
 * have no row for a quest that doesn't use them. Quests are written in the order in which they are
 * passed in, so callers that need the design's order should take them from GetBaseQuests.
 */
namespace Pallmere.Pipeline;

/// <summary>Converts the quests' assets to the parallel lists that the simulation reads.</summary>
public partial class DavoTransitioningDesignAccess
{
    /// <summary>Returns the quests by their indices. Those with equal ones stay in the order in which they were created.</summary>
    public static List<TData> GetBaseQuests<TData>() where TData : BaseQuestData =>
        [.. RuntimeEditorCode.LoadAllAssetsOfType<TData>().OrderBy(quest => quest.EditorSortingIndex)];

    public static List<StoryQuestData> GetAllQuests() => GetBaseQuests<StoryQuestData>();

    /// <summary>
    /// Story quests need three groups of extra lists, and each helper fills its own, so their order
    /// among themselves does not matter.
    /// </summary>
    public static ZoneQuestsConfig ComputeZoneQuestsConfig(IEnumerable<StoryQuestData> quests) =>
        ComputeBaseQuestsConfig<StoryQuestData, ZoneQuestsConfig>(quests, (id, config, quest) =>
        {
            AddPresentation(id, config, quest);
            AddTriggers(id, config, quest);
            AddEffects(id, config, quest);
        });

    /// <summary>
    /// Stage milestones add just their points to the common lists.
    /// </summary>
    public static ZoneStageMilestonesConfig ComputeStageMilestoneConfig(IEnumerable<StageMilestoneData> quests) =>
        ComputeBaseQuestsConfig<StageMilestoneData, ZoneStageMilestonesConfig>(
            quests, (id, config, quest) => config.QuestPoints.Add(new() { EntityId = id, Points = quest.Points }));

    /// <summary>
    /// An event milestone has exactly one reward, unlike a story quest, which has a list of them.
    /// </summary>
    public static ZoneEventMilestonesConfig ComputeEventMilestoneConfig(IEnumerable<EventMilestoneData> quests) =>
        ComputeBaseQuestsConfig<EventMilestoneData, ZoneEventMilestonesConfig>(
            quests, (id, config, quest) => config.QuestRewards.Add(new() { QuestId = id, Reward = quest.Reward.ToConfig() }));

    /// <summary>
    /// The processor runs once for each quest, after its id and stage are written and before its
    /// descriptions, triggers and conditions. It may rely on the lists that InitializeFields
    /// creates.
    /// </summary>
    public static TConfig ComputeBaseQuestsConfig<TData, TConfig>(IEnumerable<TData> quests, Action<EntityId, TConfig, TData> processor)
        where TData : BaseQuestData
        where TConfig : ZoneBaseQuestConfig, new()
    {
        // These three lists are created by hand, and InitializeFields leaves them as they are. The
        // container id is invalid because the quests may come from several stages; each quest's
        // stage goes to Stages instead.
        var config = new TConfig { Quests = [], QuestConditionToIndex = [], LevelBasedConditionGoals = [] };
        InitializeFields(EntityId.Invalid, config);
        foreach (var quest in quests)
        {
            var id = quest.Id;
            config.Quests.Add(id);
            // StageId is worked out from the asset's path, so a quest outside a stage's folder
            // stops the whole conversion with an exception.
            config.Stages.Add(new() { QuestId = id, StageId = quest.StageId });
            processor(id, config, quest);
            config.QuestsDescription.Add(new() { EntityId = id, StringValue = quest.Description });
            config.GameDesignId.Add(new() { EntityId = id, StringValue = quest.DesignId });
            config.QuestCompletedTrigger.AddRange(quest.QuestsToBeCompleted.Select(trigger => trigger.ToConfig(id)));
            AddConditions(id, config, quest.Conditions);
        }

        return config;
    }

    /// <summary>
    /// Creates the empty lists by reflection, so that a new list of quest rows needs no code here.
    /// A public field is filled if its first type argument implements IQuestId and its value is
    /// null. A plain field such as an int has no type arguments and is passed over. Lists with
    /// other rows must be created elsewhere, or adding to them fails.
    /// </summary>
    public static void InitializeFields(EntityId stageId, ZoneBaseQuestConfig config)
    {
        config.ContainerId = stageId;
        foreach (var list in config.GetType().GetFields())
        {
            if (list.FieldType.GenericTypeArguments is [var row, ..]
                && row.IsAssignableTo(typeof(IQuestId)) && list.GetValue(config) is null)
            {
                list.SetValue(config, Activator.CreateInstance(list.FieldType));
            }
        }
    }

    /// <summary>
    /// Splits the quest's mixed list of conditions into one list for each kind, and records what
    /// the split loses: each condition's position in the quest.
    /// </summary>
    private static void AddConditions(EntityId id, ZoneBaseQuestConfig config, QuestConditionsData data)
    {
        var conditions = data.Conditions ?? [];
        // Each call picks the conditions whose row type matches the list. A new kind of condition
        // needs its own call, otherwise it gets an index below but no row.
        AddTo(config.ActionPerformedConditions);
        AddTo(config.ResourceCollectedConditions);
        AddTo(config.PlayerHasConditions);
        AddTo(config.PlayerHasBuildingConditions);
        AddTo(config.PlayerHasUnveiledConditions);
        AddTo(config.PlayerHasRemovedConditions);
        AddTo(config.PlayerHasEncounteredAnimalConditions);
        AddTo(config.PlayerHasSolvedWorldPuzzleConditions);
        AddTo(config.PayFromInventoryConditions);
        // An alternative needs both of its conditions. If the config is null or one id is invalid,
        // no row is written.
        if (data.OrConditionConfig is { Condition1.IsValid: true, Condition2.IsValid: true })
            config.OrConditions.Add(data.OrConditionConfig.ToConfig(id));

        // The index counts across all kinds and starts at 0 in every quest. For the conditions
        // collect, build, collect the indices are 0, 1 and 2, although the two collect conditions
        // lie together in one list.
        foreach (var (index, condition) in conditions.Index())
        {
            config.QuestConditionToIndex.Add(new() { EntityId = condition.QuestConditionId, Value = index });
            // One level-based value is enough for a row, and the other is then written as an
            // invalid id. Conditions with neither get only their index.
            if (condition is { LevelBasedAmountId: null, LevelBasedZoneKeyId: null })
                continue;
            config.LevelBasedConditionGoals.Add(new()
            {
                ConditionId = condition.QuestConditionId,
                LevelBasedAmountId = condition.LevelBasedAmountId?.EntityId ?? EntityId.Invalid,
                LevelBasedZoneKeyId = condition.LevelBasedZoneKeyId?.EntityId ?? EntityId.Invalid,
            });
        }

        // T is inferred from the list passed in and selects the wrappers. Conditions of one kind
        // keep their relative order.
        void AddTo<T>(List<T> list) =>
            list.AddRange(conditions.OfType<IQuestConditionWrapper<T>>().Select(wrapper => wrapper.ToConfig(id)));
    }

    /// <summary>
    /// Names, skins and flags get a row for every quest, even when a flag is false.
    /// </summary>
    private static void AddPresentation(EntityId id, ZoneQuestsConfig config, StoryQuestData quest)
    {
        config.QuestName.Add(new() { EntityId = id, StringValue = quest.QuestName });
        config.Skins.Add(new() { QuestId = id, Value = quest.Skin });
        config.IsHidden.Add(new() { QuestId = id, Value = quest.IsHidden });
        config.ReferencedCinematic.Add(quest.Cinematic.ToConfig(id));
        // One of the two dialog keys is enough for a row.
        if (quest.Dialog is not { StartDialogKey: null, CompleteDialogKey: null })
            config.Dialog.Add(quest.Dialog.ToConfig(id));
        // A quest without an NPC still gets a row, with Key.None.
        config.NpcData.Add(new() { QuestId = id, NPC = quest.NPC.ToZoneKey() });
        config.ShowRewardScreen.Add(new() { QuestId = id, Value = quest.ShowRewardScreen });
        config.AutoGuidanceEntities.AddRange(quest.AutoGuidanceEntities.Select(wrapper => wrapper.ToConfig(id)));
    }

    /// <summary>
    /// The two flags are written for every quest, but a real trigger or delay only if the design
    /// sets it. Unset and NONE mark unused fields, so those values must not reach the config as
    /// levels, days or flags.
    /// </summary>
    private static void AddTriggers(EntityId id, ZoneQuestsConfig config, StoryQuestData quest)
    {
        config.QuestActive.Add(new() { QuestId = id, Value = quest.IsActive });
        config.DisableStartTrigger.Add(new() { QuestId = id, Value = quest.DisableStartTrigger });
        if (quest.LevelReachedTrigger != StoryQuestData.Unset)
            config.LevelReachedTrigger.Add(new() { QuestId = id, Level = quest.LevelReachedTrigger });
        if (quest.StageEnteredTrigger is { } stage)
            config.StageEnteredTrigger.Add(new() { QuestId = id, StageToBeEntered = stage.StageId });
        if (quest.FeatureFlagTrigger != GameFeatureFlags.NONE)
            config.FeatureFlagTrigger.Add(new() { QuestId = id, Value = quest.FeatureFlagTrigger });
        if (quest.StartDelayInDays != StoryQuestData.Unset)
            config.StartDelay.Add(new() { EntityId = id, StartDelayInDays = quest.StartDelayInDays });
    }

    /// <summary>
    /// The lists take any number of rows from a quest, including none, in the asset's order. The
    /// rift mission is a single value and is written for every quest.
    /// </summary>
    private static void AddEffects(EntityId id, ZoneQuestsConfig config, StoryQuestData quest)
    {
        config.QuestRewards.AddRange(quest.Rewards.Select(reward => new QuestResourceReward { QuestId = id, Reward = reward.ToConfig() }));
        config.Unlocks.AddRange(quest.Unlocks.Select(wrapper => wrapper.ToConfig(id)));
        config.Unveils.AddRange(quest.Unveils.Select(wrapper => wrapper.ToConfig(id)));
        config.Removes.AddRange(quest.Removes.Select(wrapper => wrapper.ToConfig(id)));
        config.WeatherChanges.AddRange(quest.Weathers.Select(wrapper => wrapper.ToConfig(id)));
        config.QuestNPCPositionChangesOnQuestStart.AddRange(quest.NpcLocationChanges.Select(wrapper => wrapper.ToConfig(id)));
        config.QuestEntityUpgradeChanges.AddRange(quest.EntityUpgrades.Select(wrapper => wrapper.ToConfig(id)));
        config.RiftMissionConfigs.Add(quest.RiftMissionConfig.ToConfig(id));
    }
}
