namespace Pallmere.Game.Events;

/// <summary>The button that opens a rift's missions, with a shortcut for each mission that isn't complete.</summary>
public sealed class RiftMainScreenHudView : StateChartGameUiView
{
    /// <summary>The time after which the buttons have reached their places.</summary>
    private const float SecondsToSettle = 1;

    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public SceneObject Root = null!;
    [UiRef] public Button OpenMainScreenButton = null!;
    [UiRef] public SceneObject NotificationBadge = null!;
    [UiRef] public SceneObject MissionProgress = null!;
    [UiRef] public Label MissionProgressText = null!;
    [UiRef] public SceneObject MissionCompleted = null!;
    [UiRef] public UiPooledItemsHandler QuestShortcutButtonPool = null!;

    public Key FeatureUnlock;
    public UiViewType MainViewType = null!;

    private int _seenClaimableChallenges;
    private EntityId _introducedMission;

    private IReadOnlyList<EntityId> Missions => InfoService.Player.RiftInfo.TryGetActiveRiftMissions(out var missions) ? missions : [];

    private IZoneQuestsInfo Quests => InfoService.Player.QuestsInfo;

    private List<EntityId> OpenMissions => [.. Missions.Where(mission => !Quests.IsQuestCompleted(mission))];

    protected override void OnViewLoaded() => OpenMainScreenButton.Clicked.Add(OnOpenMainScreen);

    protected override void SetupGameUiStateChart(IStateChartEditor editor)
    {
        var isUnlocked = editor.Choice("UnlockedChoice");
        var locked = editor.State("Locked");
        var visible = editor.State("Visible");
        editor.Initial().Transition().Target(isUnlocked);
        isUnlocked.Transition()
            .Condition(() => FeatureUnlock == Key.None || InfoService.Player.Unlocks.IsFeatureUnlocked(FeatureUnlock))
            .Target(visible);
        isUnlocked.Transition().Target(locked);
        locked.Entry(() => Root.ActiveSelf = false);
        locked.On<ZoneFeatureUnlockedEvent>().Target(isUnlocked);

        visible.Entry(() => Root.ActiveSelf = true);
        visible.Entry(UpdateNotificationBadge);
        visible.Entry(UpdateMissionState);
        visible.Entry(HandleQuestShortcuts);
        visible.Entry(() => StartRoutine(IntroduceMission()));
        visible.Exit(() => Root.ActiveSelf = false);
        visible.EventDelayed<ZoneQuestCompletedEvent>().Effect(UpdateMissionState).Effect(HandleQuestShortcuts);
        visible.EventDelayed<ZoneQuestConditionCompletedEvent>().Effect(HandleQuestShortcuts);
        visible.EventDelayed<ZoneQuestGoalsCompletedEvent>().Effect(HandleQuestShortcuts);
        visible.On<WorldObjectRemovedEvent>().Effect(UpdateNotificationBadge);
    }

    /// <summary>Shows the first mission once when the player arrives in a rift, before the energy is spent on something else.</summary>
    private IEnumerator IntroduceMission()
    {
        yield return new WaitForSeconds(SecondsToSettle);
        // The rules keep no count for a mission that is done.
        var now = TimeService.GetDateTimeNow();
        var open = OpenMissions;
        var hasBegun = open.Count < Missions.Count || open.SelectMany(mission => Quests.GetAllConditionsOfQuest(mission, sorted: true))
            .Exists(goal => Quests.GetCurrentConditionAmount(goal, now) > 0);
        if (!IsOpen || hasBegun || open is not [var first, ..] || first == _introducedMission)
            yield break;
        _introducedMission = first;
        QuestShortcutButtonPool.SpawnedItems.Cast<QuestShortcutButton>().First(button => button.ActiveQuest == first).ShowGoal();
    }

    private void OnOpenMainScreen()
    {
        MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(MainViewType));
        NotificationBadge.ActiveSelf = false;
    }

    private void UpdateMissionState()
    {
        var open = OpenMissions;
        NotificationBadge.ActiveSelf = open.Exists(Quests.AreAllConditionsMet);
        MissionProgress.ActiveSelf = open.Count > 0;
        MissionCompleted.ActiveSelf = open.Count == 0;
        MissionProgressText.Text = $"{Missions.Count - open.Count}/{Missions.Count}";
    }

    private void UpdateNotificationBadge()
    {
        var tasks = InfoService.Stage.StageChallenge;
        var claimable = tasks.GetClaimableChallengeCount(tasks.GetChallengesInfo());
        NotificationBadge.ActiveSelf = _seenClaimableChallenges < claimable;
        _seenClaimableChallenges = claimable;
    }

    private void HandleQuestShortcuts() =>
        QuestShortcutButtonPool.Show(OpenMissions, static (QuestShortcutButton button, EntityId mission) =>
    {
        button.Setup(mission, null);
        button.UpdateState();
    });
}
