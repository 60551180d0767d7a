/*
 * Finds out why an object is locked and tells the player in the fitting way. The chart first
 * checks the level of the object's type, then looks for a locking quest, and last chooses a
 * reaction by the state of that quest. FindLockingQuest stores the quest in _lockingQuestId, which
 * the later conditions and actions read. Level texts and a missing quest end in failure, while the
 * other reactions to a quest end in success.
 */
namespace Pallmere.Game.Player;

/// <summary>
/// Tells the player how the object can be unlocked. The node succeeds if the reason is a quest that the player's level allows.
/// </summary>
public sealed class ShowLockedReasonStateChart : BaseLockedTextStateChart
{
    private EntityId _lockingQuestId;

    [Install] public ITickProvider TickProvider = null!;
    [Install] public IDeepLinkGuidanceService DeepLinkGuidanceService = null!;

    public required UiViewType BlockedPopupViewType { get; init; }

    /// <summary>The popup for a quest whose goals are complete.</summary>
    public required UiViewType BlockedPopupAdvancedViewType { get; init; }

    /// <summary>The key of the text for a quest that isn't active yet.</summary>
    public required string LockedByUnknownQuestText { get; init; }

    public SpawnPositions TextSpawnPosition { get; init; } = SpawnPositions.Center;

    /// <summary>
    /// A quest without a required level gives 0, so it isn't reported as locked by level.
    /// </summary>
    private int LevelOfQuest => Quests.TryGetLevelRequiredToUnlockQuest(_lockingQuestId, out var level) ? level : 0;

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var byQuest = editor.Choice("LockedByQuestChoice");
        var reason = editor.Choice("LockingQuestChoice");
        Choose(init, "LockedByLevelChoice", IsLockedByLevel, Tell("LockedByLevelState", ShowLevelOfType, fail), byQuest);
        // This condition also sets _lockingQuestId, so it has to run before the conditions of the
        // next choice.
        byQuest.Transition().Condition(FindLockingQuest).Target(reason);
        byQuest.Transition().Target(fail);
        reason.Transition().Condition(() => LevelOfQuest > InfoService.Player.LevelXp.Level)
            .Target(Tell("QuestLockedByLevelState", () => ShowText(LevelText(LevelOfQuest)), fail));
        reason.Transition().Condition(() => Quests.IsQuestVisibleForPlayer(_lockingQuestId))
            .Target(Tell("LockedByVisibleQuestState", OpenBlockedPopup, success));
        reason.Transition().Condition(() => Quests.IsQuestHidden(_lockingQuestId))
            .Target(Tell("LockedByHiddenQuestState", () => TickProvider.TriggerDelayed(GuideToOpenGoal, SubscriptionOrigin.Zone), success));
        // The transition without a condition comes last, as the fallback for a quest that is
        // neither visible nor hidden.
        reason.Transition().Target(Tell("HiddenQuestState", ShowUnknownQuestText, success));

        // Creates a state that runs the action on entry and then goes straight to the result.
        IStateChartStateEditor Tell(string name, StateChartAction tell, IStateChartStateEditor result)
        {
            var state = editor.State(name);
            state.Entry(tell);
            state.Transition().Target(result);
            return state;
        }
    }

    private bool IsLockedByLevel() => Unlocks.HasLevelUnlockFeature(WorldObject.ZoneType) && !Unlocks.IsTypeUnlocked(WorldObject.ZoneType);

    private void ShowLevelOfType() => ShowText(LevelText(Unlocks.GetUnlockLevel(WorldObject.ZoneType)));

    private bool FindLockingQuest()
    {
        // The area is asked only if the object and its type have no quest unlock; an empty list
        // doesn't lead there. Just the first quest counts, and no quest gives an invalid ID.
        _lockingQuestId = (FindUnlockQuests() ?? FindQuestsOfArea()) is [var first, ..] ? FindQuestForHint(first) : EntityId.Invalid;
        return _lockingQuestId.IsValid;
    }

    private List<EntityId>? FindQuestsOfArea() =>
        InfoService.GameDesign.StageObjects.TryGet(EntityId, out var placed) && Unlocks.HasQuestUnlockFeature(placed.UnveilAreaId)
            ? Unlocks.GetUnlockQuest(placed.UnveilAreaId)
            : null;

    /// <summary>Goes back in the line of quests to one that the player can work on now.</summary>
    private EntityId FindQuestForHint(EntityId quest)
    {
        // If C requires B and B requires A, with A in progress and B not started, the search for C
        // goes on to B and returns A. Once A is completed, it returns B.
        if (!Quests.TryGetQuestRequiredToUnlockQuest(quest, out var required) || Quests.GetQuestState(required) == QuestState.Completed)
            return quest;
        return Quests.GetQuestState(required) == QuestState.NotStarted || Quests.IsQuestHidden(required)
            ? FindQuestForHint(required)
            : required;
    }

    private void OpenBlockedPopup() => MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(
        Quests.GetQuestState(_lockingQuestId) == QuestState.GoalsCompleted ? BlockedPopupAdvancedViewType : BlockedPopupViewType,
        new EntityViewData(_lockingQuestId)));

    private void GuideToOpenGoal()
    {
        var goal = Quests.GetAllConditionsOfQuest(_lockingQuestId, sorted: false).Find(condition => !Quests.IsConditionMet(condition));
        // If every condition is met, Find has no match and no guidance starts.
        if (goal.IsValid)
            DeepLinkGuidanceService.GuideMeToQuestCondition(goal, _lockingQuestId, null);
    }

    private void ShowUnknownQuestText()
    {
        // An empty key only logs a warning, and the node still succeeds.
        if (LockedByUnknownQuestText == "")
            CoreLogger.Warning($"An empty string has been detected on Entity '{EntityId}' - name: {SceneObject.Name}");
        else
            ShowText(Loca.GetText(LockedByUnknownQuestText), TextSpawnPosition, Transform.Position);
    }
}
