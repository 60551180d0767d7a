namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>
/// The goals of one quest system, of all kinds. This class never changes the state of a quest: updates return the quests of which a goal
/// was completed, and the caller then checks those.
/// </summary>
public sealed class ZoneQuestConditionLifecycleLogic : ZoneLogic
{
    private readonly ZoneBaseQuestStateLogic _questStateInfo;
    private readonly ZoneQuestConditionMetaDataInfo _metaDataInfo;
    private readonly ZoneQuestConditionStateLogic _conditionStateLogic;
    private readonly Dictionary<EntityId, IQuestConditionTypeLogic> _logicLookupByConditionId = [];

    public ZoneQuestConditionLifecycleLogic(
        IZoneLocator locator,
        IZoneBaseQuestDesignAccess gameDesign,
        ZoneBaseQuestStateLogic questStateInfo,
        ZoneQuestConditionMetaDataInfo metaDataInfo,
        ZoneQuestConditionStateLogic conditionStateLogic)
        : base(locator)
    {
        _questStateInfo = questStateInfo;
        _metaDataInfo = metaDataInfo;
        _conditionStateLogic = conditionStateLogic;
        OrConditions = new(gameDesign.QuestOrConditions);
        Kinds = new(locator, gameDesign);

        foreach (var kind in Kinds.All)
        {
            foreach (var conditionId in kind.GetAll())
                _logicLookupByConditionId.Add(conditionId, kind);
        }
    }

    public QuestConditionKinds Kinds { get; }

    public ZoneQuestOrConditionLogic OrConditions { get; }

    public IQuestConditionTypeLogic GetConditionLogic(EntityId conditionId) => _logicLookupByConditionId[conditionId];

    public EntityId GetQuestIdOfCondition(EntityId conditionId) => GetConditionLogic(conditionId).GetQuestId(conditionId);

    public IEnumerable<EntityId> GetAllConditionsOfQuest(EntityId questId) => Kinds.All.SelectMany(kind => kind.GetAll(questId));

    /// <param name="sorted">Whether the goals are returned in the order in which they are shown.</param>
    public List<EntityId> GetAllConditionsOfQuest(EntityId questId, bool sorted)
    {
        var goals = GetAllConditionsOfQuest(questId);
        return [.. sorted ? goals.OrderBy(goal => _metaDataInfo.GetQuestConditionIndex(goal) ?? 0) : goals];
    }

    /// <summary>Whether all goals are met. If several pairs of alternative goals exist, only the last pair counts.</summary>
    public bool AreAllConditionsMet(EntityId questId)
    {
        EntityId? lastInPair = null;
        foreach (var goal in GetAllConditionsOfQuest(questId))
        {
            if (OrConditions.IsPartOfOrCondition(goal))
                lastInPair = goal;
            else if (!IsMet(goal))
                return false;
        }

        return lastInPair == null || IsPairFulfilled(lastInPair.Value);
    }

    /// <summary>Whether the quest only needs this number of completed quests on the stage.</summary>
    public bool WaitsOnlyForQuests(EntityId questId, EntityId stageId, int turnedIn)
    {
        var deeds = Kinds.ActionPerformed;
        var countsQuests = deeds.CreateFilter(Key.QuestActionCompleteQuestsInStage, default, EntityId.Invalid, stageId);
        return GetAllConditionsOfQuest(questId).All(goal => IsMet(goal)
            || (GetConditionLogic(goal) == deeds && countsQuests(goal)
                && _conditionStateLogic.GetCurrentValue(goal) + turnedIn >= deeds.GetRequiredAmount(goal)));
    }

    /// <summary>Returns whether a quest would be finished as soon as it begins, because the player has done everything already.</summary>
    public bool WouldBeMet(EntityId questId) => GetAllConditionsOfQuest(questId).All(goal =>
        CountBeforeStart(goal) >= GetConditionLogic(goal).GetRequiredAmount(goal));

    public int GetCurrentConditionAmount(EntityId conditionId, DateTime time)
    {
        var kind = GetConditionLogic(conditionId);
        if (kind is not IQuestConditionAbsoluteAmount measured)
            return _conditionStateLogic.GetCurrentValue(conditionId);

        return IsMet(conditionId) ? kind.GetRequiredAmount(conditionId) : measured.GetCurrentAmount(conditionId, time);
    }

    public List<DataQuestCondition> GetAdminToolInfo(EntityId questId) =>
    [
        .. GetAllConditionsOfQuest(questId).Select(goal =>
            new DataQuestCondition(GetConditionLogic(goal).GetAdminToolName(goal), _questStateInfo.IsQuestStarted(questId) && IsMet(goal))),
    ];

    /// <param name="isExport">Whether this is the state of a new player, for which there is no world yet to count in.</param>
    public void StartQuestConditions(EntityId questId, bool isExport)
    {
        var stageId = _metaDataInfo.GetQuestStageId(questId);
        foreach (var goal in GetAllConditionsOfQuest(questId))
            _conditionStateLogic.CreateConditionState(goal, stageId);

        if (isExport)
            return;

        foreach (var goal in GetAllConditionsOfQuest(questId))
            CountWhatIsDone(questId, goal);
    }

    /// <summary>Lets a quest begin with the count of another running quest that has the same kind of goal.</summary>
    public void CountOnFrom(EntityId earlierQuest, EntityId questId)
    {
        foreach (var goal in GetAllConditionsOfQuest(questId))
        {
            var counted = GetAllConditionsOfQuest(earlierQuest).FirstOrDefault(earlier => DeedOf(earlier).Equals(DeedOf(goal)));
            if (_conditionStateLogic.HasCondition(counted))
                Add(questId, goal, _conditionStateLogic.GetCurrentValue(counted));
        }
    }

    /// <summary>Counts the goals of running quests again, because an old save may have started them under other rules.</summary>
    public List<EntityId> RecountRunningQuests() =>
        [.. Kinds.All.SelectMany(kind => UpdateActiveConditions(kind, static _ => true, CountWhatIsDone)).Distinct()];

    public void RemoveConditionState(EntityId questId)
    {
        foreach (var goal in GetAllConditionsOfQuest(questId))
            _conditionStateLogic.RemoveConditionState(goal);

        Locator.NewUnlocksLogic.MarkAllConditionsOfQuestAsSeen(questId);
    }

    public List<EntityId> UpdateAbsoluteConditions<TKind>(TKind kind, Func<EntityId, bool> filter)
        where TKind : IQuestConditionTypeLogic, IQuestConditionAbsoluteAmount =>
        UpdateActiveConditions(kind, filter, Measure);

    public List<EntityId> UpdateRelativeConditions(IQuestConditionTypeLogic kind, int offset, Func<EntityId, bool> filter) =>
        UpdateActiveConditions(kind, filter, (quest, goal) => !_metaDataInfo.IsQuestBlockedByStartDelay(quest) && Add(quest, goal, offset));

    /// <summary>Adds the counted amounts to goals. In contrast to a fixed offset of 0, a count of 0 isn't reported.</summary>
    public List<EntityId> UpdateRelativeConditions(
        IQuestConditionTypeLogic kind, Func<EntityId, int> counter, Func<EntityId, bool> filter) =>
        UpdateActiveConditions(kind, filter, (quest, goal) =>
            !_metaDataInfo.IsQuestBlockedByStartDelay(quest) && counter(goal) is not 0 and var amount && Add(quest, goal, amount));

    public void CompleteCondition(EntityId conditionId)
    {
        var kind = GetConditionLogic(conditionId);
        var required = kind.GetRequiredAmount(conditionId);
        var questId = kind.GetQuestId(conditionId);
        if (kind is IQuestConditionAbsoluteAmount)
            _conditionStateLogic.CompleteAbsoluteCondition(questId, conditionId);
        else
            _conditionStateLogic.CompleteIncrementalCondition(questId, conditionId, required);
    }

    public bool IsConditionSkippable(EntityId conditionId) =>
        !IsMet(conditionId) && GetConditionLogic(conditionId) is IQuestSkippableCondition kind && kind.IsSkippable(conditionId);

    public int? GetSkipPrice(EntityId conditionId) =>
        IsConditionSkippable(conditionId) ? ((IQuestSkippableCondition)GetConditionLogic(conditionId)).GetSkipPrice(conditionId) : null;

    public void SkipCondition(EntityId conditionId)
    {
        var price = GetSkipPrice(conditionId)
            ?? throw new InvalidOperationException($"Can not skip condition:{conditionId} -> it is not skippable");

        // Refuses the goal of a quest that isn't running before anything is paid.
        _ = _conditionStateLogic.GetCurrentValue(conditionId);

        Locator.HardCurrencyLogic.Deduct(price);
        CompleteCondition(conditionId);
    }

    public bool IsPayCondition(EntityId conditionId) => GetConditionLogic(conditionId) == Kinds.PayFromInventory;

    public ZoneIntData? GetPayFromInventoryPrice(EntityId conditionId) =>
        IsPayCondition(conditionId)
            ? new ZoneIntData(Kinds.PayFromInventory.GetItem(conditionId), Kinds.PayFromInventory.GetRequiredAmount(conditionId))
            : null;

    public bool CanPayCondition(EntityId conditionId, DateTime time) =>
        IsPayCondition(conditionId)
        && !IsPairFulfilled(conditionId)
        && !IsMet(conditionId)
        && Kinds.PayFromInventory.GetCurrentAmount(conditionId, time) >= Kinds.PayFromInventory.GetRequiredAmount(conditionId);

    public bool CanPayAnyCondition(EntityId questId, DateTime time) =>
        Kinds.PayFromInventory.GetAll(questId).Any(goal => CanPayCondition(goal, time));

    /// <returns>The goal's quest, or null if the goal isn't running in this system or the other goal of its pair is met.</returns>
    public EntityId? PayConditionFromInventory(EntityId conditionId, bool useHardCurrency)
    {
        if (!_conditionStateLogic.HasCondition(conditionId))
            return null;

        if (IsMet(conditionId))
            throw Refusal($"Cannot pay for condition: {conditionId}, because it´s already done");

        if (IsPairFulfilled(conditionId))
            return null;

        var kind = (ZonePayFromInventoryConditionLogic)GetConditionLogic(conditionId);
        var questId = kind.GetQuestId(conditionId);
        var amount = kind.GetRequiredAmount(conditionId);
        Locator.ItemLogic.Deduct(kind.GetItem(conditionId), amount, useHardCurrency);
        _conditionStateLogic.UpdateQuestConditionStateAbsolute(questId, conditionId, amount, amount);
        Locator.NewUnlocksLogic.MarkConditionAsSeen(conditionId);
        return questId;
    }

    private bool IsMet(EntityId conditionId) => _conditionStateLogic.IsConditionMet(conditionId);

    private bool IsPairFulfilled(EntityId conditionId) =>
        OrConditions.IsPartOfOrCondition(conditionId) && OrConditions.IsOrConditionFulfilled(conditionId, IsMet);

    /// <param name="update">Updates a goal of a quest, and returns whether this has completed the goal.</param>
    private List<EntityId> UpdateActiveConditions(
        IQuestConditionTypeLogic kind, Func<EntityId, bool> filter, Func<EntityId, EntityId, bool> update)
    {
        var advanced = new List<EntityId>();
        foreach (var quest in _questStateInfo.GetAllActiveQuests())
        {
            var goals = kind.GetAll(quest);
            if (goals.Count == 0
                || _questStateInfo.GetQuestState(quest) != QuestState.Active
                || _metaDataInfo.IsQuestDisabledByFeatureFlag(quest))
            {
                continue;
            }

            foreach (var goal in goals)
            {
                if (filter(goal) && update(quest, goal) && !advanced.Contains(quest))
                    advanced.Add(quest);
            }
        }

        return advanced;
    }

    /// <summary>
    /// Counts what is visible in the world, even if it happened before the quest began, because players choose the order of their quests.
    /// </summary>
    private bool CountWhatIsDone(EntityId questId, EntityId conditionId) => GetConditionLogic(conditionId) switch
    {
        IQuestConditionAbsoluteAmount => Measure(questId, conditionId),
        ZoneActionPerformedConditionLogic deeds
            when deeds.CountTraces(conditionId) - _conditionStateLogic.GetCurrentValue(conditionId) is > 0 and var uncounted
                && !_metaDataInfo.IsQuestBlockedByStartDelay(questId) => Add(questId, conditionId, uncounted),
        _ => false,
    };

    private int CountBeforeStart(EntityId conditionId) => GetConditionLogic(conditionId) switch
    {
        _ when IsPayCondition(conditionId) => 0,
        // Only amounts that grow by themselves depend on the time, and none of them is a goal.
        IQuestConditionAbsoluteAmount measured => measured.GetCurrentAmount(conditionId, executionTime: default),
        ZoneActionPerformedConditionLogic deeds => deeds.CountTraces(conditionId),
        _ => 0,
    };

    /// <summary>Returns what is added up for the goal, or the goal itself if it is counted in the world.</summary>
    private object DeedOf(EntityId conditionId) => GetConditionLogic(conditionId) switch
    {
        ZoneActionPerformedConditionLogic deeds => (deeds.GetActionType(conditionId), deeds.GetItem(conditionId),
            deeds.GetItemGroup(conditionId), deeds.GetStageId(conditionId), deeds.GetEntityId(conditionId)),
        ZoneResourceCollectedConditionLogic finds => finds.GetItem(conditionId),
        _ => conditionId,
    };

    private bool Measure(EntityId questId, EntityId conditionId)
    {
        if (IsPayCondition(conditionId))
        {
            // Having the goods doesn't meet the goal, but the screens show how many there are.
            Publish(new ZoneQuestConditionUpdatedEvent(questId));
            return false;
        }

        if (_metaDataInfo.IsQuestBlockedByStartDelay(questId))
            return false;

        var required = GetConditionLogic(conditionId).GetRequiredAmount(conditionId);
        var current = GetCurrentConditionAmount(conditionId, Now);
        return _conditionStateLogic.UpdateQuestConditionStateAbsolute(questId, conditionId, current, required);
    }

    private bool Add(EntityId questId, EntityId conditionId, int amount)
    {
        var kind = GetConditionLogic(conditionId);
        if (kind is IQuestConditionAbsoluteAmount)
            throw Refusal($"Cannot update relative quest condition, because it´s of type: {kind.GetType().Name}");

        return _conditionStateLogic.UpdateQuestConditionStateIncremental(questId, conditionId, amount, kind.GetRequiredAmount(conditionId));
    }
}
