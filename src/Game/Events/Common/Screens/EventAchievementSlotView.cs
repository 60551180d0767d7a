/*
 * Turns one achievement into a row with progress, reward and one of three states. Init reads the
 * milestones and fills the whole row, and since the slot listens to no messages, its owner has to
 * call Init again after a quest changes. The buttons are wired once and use the achievement of the
 * latest Init, so a pooled slot can be filled again. A claim is only published as an action, and
 * guidance closes the parent view.
 */
using Modules.ZoneSimulation.Actions.Quests;

namespace Pallmere.Game.Events;

/// <summary>Shows one series of achievements with the tier that the player has reached.</summary>
public sealed class EventAchievementSlotView : Component
{
    /// <summary>
    /// The numbers go to the animator's "states" parameter, so they have to match the conditions in
    /// its controller.
    /// </summary>
    private const int AnimatorStateInProgress = 0, AnimatorStateCollectable = 1, AnimatorStateSolved = 2;

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public IDeepLinkGuidanceService DeepLinkGuidanceService = null!;
    [UiRef] public Label TierText = null!;
    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef] public LocalizedMeshText Title = null!;
    [UiRef] public RewardImageWithTooltip Reward = null!;
    [UiRef] public ProgressBarSizeDeltaView RewardProgress = null!;
    [UiRef] public Animator StateAnimator = null!;
    [UiRef] public Button RewardClaimButton = null!;
    [UiRef] public Button GuidanceButton = null!;
    [UiRef] public Button GuidanceLockedOverlay = null!;

    public string GuidanceLockedOverlayText = "";

    private EventAchievementInfo _achievement;
    private Action? _closeViewCallback;

    public EntityId QuestId => _achievement.QuestId;

    private IZoneEventMilestonesInfo Milestones => InfoService.Stage.EventMilestones;

    public void Init(EventAchievementInfo achievementInfo, Action? closeView)
    {
        _achievement = achievementInfo;
        _closeViewCallback = closeView;
        var isClaimed = Milestones.IsQuestClaimed(QuestId);
        var required = achievementInfo.RequiredAmount;
        // A claimed quest counts as full, an active one is capped at the requirement, and one that
        // is neither shows 0. With 10 required, an active quest at 14 shows 10 and one at 4 shows
        // 4.
        var current = isClaimed ? required
            : Milestones.IsQuestActive(QuestId)
                ? Math.Min(Milestones.GetConditionCurrentAmount(QuestId, TimeService.GetDateTimeNow()), required)
            : 0;
        // Claimed is tested first, so it wins over claimable.
        var state = isClaimed
            ? AnimatorStateSolved
            : Milestones.IsQuestClaimable(QuestId)
            ? AnimatorStateCollectable
            : AnimatorStateInProgress;

        RewardClaimButton.SceneObject.ActiveSelf = state == AnimatorStateCollectable;
        // In progress, either this button or the locked overlay is visible, depending on
        // IsReachable. In the other states both are hidden.
        GuidanceButton.SceneObject.ActiveSelf = state == AnimatorStateInProgress && IsReachable();
        GuidanceLockedOverlay.SceneObject.ActiveSelf = state == AnimatorStateInProgress && !IsReachable();
        Icon.ZoneType = achievementInfo.Icon;
        Title.Set(achievementInfo.DescriptionLocaKey, [required]);
        TierText.Text = $"{achievementInfo.Tier}/{achievementInfo.MaxTier}";
        Reward.Set(achievementInfo.Reward);
        RewardProgress.Show(current, required);
        StateAnimator.SetInteger("states", state);
    }

    protected override void OnCreated()
    {
        RewardClaimButton.Clicked.Add(Claim);
        GuidanceButton.Clicked.Add(Guide);
        GuidanceLockedOverlay.Clicked.Add(() => MessageHub.Publish(
            new ShowNotificationTextEvent(Loca.GetText(GuidanceLockedOverlayText), SpawnPositions.Center, FloatingTime: 1)));
    }

    /// <summary>Whether the player can be led to the quest, because its stage was visited before or only contains quests.</summary>
    private bool IsReachable()
    {
        EntityId stage = InfoService.GameDesign.EventMilestoneGd.QuestStages.Get(QuestId).StageId;
        return InfoService.Player.Stage.WasStageVisited(stage)
            || InfoService.GameDesign.StageConfigs.Get(stage).StageType is ZoneStageType.Event or ZoneStageType.TileEventStage;
    }

    private void Claim()
    {
        // The state is read again, because the button still shows what the last Init found.
        if (QuestId.IsValid && Milestones.IsQuestClaimable(QuestId) && !Milestones.IsQuestClaimed(QuestId))
            MessageHub.Publish(new ZoneCompleteEventMilestoneQuestAction { Quest = QuestId });
    }

    private void Guide()
    {
        // The parent view stays open if the service returns false, so the player doesn't lose the
        // list without being led anywhere.
        if (DeepLinkGuidanceService.GuideMeToQuestCondition(_achievement.ConditionId, QuestId, (Rectangle)Transform))
            _closeViewCallback?.Invoke();
    }
}
