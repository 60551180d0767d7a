/*
 * Presents the maze goals one at a time, each being a quest, together with the prize for
 * completing them. Open stores the window's closing action, subscribes and draws; after that,
 * quest events and the claim buttons redraw the whole view through UpdateContent. Claims are
 * published as quest completions. The view keeps no copy of the goal, so each click handler asks
 * Goals again.
 */
using Modules.ZoneSimulation.Actions.Quests;

namespace Pallmere.Game.Events;

/// <summary>Shows the current goal, and the prize for all goals.</summary>
public sealed class MazeEventGoalTabView : MapEventPart
{
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;

    [UiRef] public SceneObject GoalCard = null!;
    [UiRef] public Animator GoalAnimator = null!;
    [UiRef] public SceneObject AllGoalsDone = null!;
    [UiRef] public ZoneTypeImage GoalNPCPortrait = null!;
    [UiRef] public LocalizedMeshText GoalTitle = null!;
    [UiRef] public LocalizedMeshText GoalDescription = null!;
    [UiRef] public ZoneTypeImage GoalConditionImage = null!;
    [UiRef] public ProgressBarSizeDeltaView GoalProgress = null!;
    [UiRef] public UiPooledItemsHandler Rewards = null!;
    [UiRef] public Button GoalGuidanceButton = null!;
    [UiRef] public Button GoalClaimButton = null!;
    [UiRef] public ProgressBarSizeDeltaView GoalCounter = null!;
    [UiRef] public RewardImageWithTooltip FinalReward = null!;
    [UiRef] public Button FinalRewardClaimButton = null!;
    [UiRef] public SceneObject FinalRewardClaimed = null!;

    /// <summary>
    /// Set by Open, which must run before the guidance button is used.
    /// </summary>
    private Action _closeWindow = null!;

    private IZoneMazeEventGoalInfo Goals => Player.MazeEventsGoal;

    /// <summary>Shows the goal and keeps it up to date until the view is switched off.</summary>
    public void Open(Action closeWindow)
    {
        _closeWindow = closeWindow;
        MessageHub.Subscribe<ZoneQuestStartedEvent>(OnQuestStarted, this);
        On<ZoneQuestConditionCompletedEvent>(UpdateContent);
        UpdateContent();
    }

    protected override void OnCreated()
    {
        GoalGuidanceButton.Clicked.Add(GuideToGoal);
        GoalClaimButton.Clicked.Add(ClaimGoal);
        FinalRewardClaimButton.Clicked.Add(ClaimGrandPrize);
    }

    private void OnQuestStarted(ZoneQuestStartedEvent started)
    {
        // Other quests can start while the view is open; they must not set off the animation for a
        // new goal.
        if (!Player.IsMazeGoal(started.QuestId))
            return;
        UpdateContent();
        GoalAnimator.SetTrigger("genNewQuest");
    }

    private void UpdateContent()
    {
        var prize = Goals.GetPrizeInfo();
        var goal = Goals.GetCurrentGoal();
        var quests = Player.QuestsInfo;
        GoalCounter.Show(prize.CompletedGoals, prize.TotalGoals);
        // Only the first reward is shown; an empty list passes the default value.
        FinalReward.Set(prize.GrandPrizeRewards.FirstOrDefault());
        FinalRewardClaimButton.SceneObject.ActiveSelf = prize is { IsGrandPrizeClaimable: true, IsGrandPrizeClaimed: false };
        FinalRewardClaimed.ActiveSelf = prize.IsGrandPrizeClaimed;
        GoalCard.ActiveSelf = goal.QuestId.IsValid;
        AllGoalsDone.ActiveSelf = !goal.QuestId.IsValid;
        // An invalid id means that there is no current goal. The card is hidden by then, and the
        // quest lookups below need a quest to ask about.
        if (!goal.QuestId.IsValid)
            return;

        var isMet = quests.AreAllConditionsMet(goal.QuestId);
        var condition = quests.GetConditionInfo(goal.ConditionId);
        GoalClaimButton.SceneObject.ActiveSelf = isMet;
        GoalGuidanceButton.SceneObject.ActiveSelf = !isMet;
        GoalTitle.Key = quests.GetQuestNameLocaKey(goal.QuestId);
        GoalDescription.Key = goal.DescriptionLocaKey!;
        var (entity, type) = condition.GetIconInfo(goal.ConditionId);
        GoalConditionImage.SetEntityIdOrZoneType(entity, type);
        GoalNPCPortrait.ZoneType = quests.GetNpc(goal.QuestId);
        Rewards.Show(goal.Rewards!, static (RewardImageWithTooltip view, ZoneIntData reward) => view.Set(reward));
        var required = condition.GetRequiredAmount(goal.ConditionId);
        // An amount beyond the requirement is cut off: 12 of 10 shows as 10 of 10.
        GoalProgress.Show(Math.Min(quests.GetCurrentConditionAmount(goal.ConditionId, Now), required), required);
    }

    private void GuideToGoal()
    {
        var goal = Goals.GetCurrentGoal();
        // Closes the window only if the guidance reports true; otherwise the player stays at the
        // goal.
        if (GuidanceService.GuideMeToQuestCondition(goal.ConditionId, goal.QuestId, GoalGuidanceButton.Rectangle))
            _closeWindow();
    }

    private void ClaimGoal()
    {
        MessageHub.Publish(new ZoneCompleteQuestAction { Quest = Goals.GetCurrentGoal().QuestId });
        // Redraws right after publishing, so the view doesn't depend on an event to show the
        // result of the claim.
        UpdateContent();
    }

    private void ClaimGrandPrize()
    {
        // The grand prize is a quest of its own and is claimed by completing it.
        MessageHub.Publish(new ZoneCompleteQuestAction { Quest = Goals.GetPrizeInfo().QuestId });
        UpdateContent();
    }
}
