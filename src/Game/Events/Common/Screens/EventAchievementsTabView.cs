/*
 * Fills a list of achievements, a row of small goals and a grand prize panel from the player's
 * state. Setup stores the ids and draws once, and while the component is enabled, three quest
 * messages lead through OnQuestChanged to UpdateContent, which draws everything again. The list id
 * decides which achievements appear, whereas the grand prize is looked up with the event id.
 * Claiming the prize opens the reward screen first, and the claim itself is published by that
 * screen's callback.
 */
namespace Pallmere.Game.Events;

/// <summary>Shows an event's achievements and the grand prize for all of them. It is kept up to date while it is switched on.</summary>
public class EventAchievementsTabView : Component
{
    /// <summary>
    /// The numbers go to the animator's "state" parameter and have to match its controller.
    /// </summary>
    private const int ReadyState = 0, ClaimableState = 1, ClaimedState = 2;

    [Install] public IInfoService InfoService = null!;
    [Install] public MessageHub MessageHub = null!;
    [Install] public IPallmereTooltipService PallmereTooltipService = null!;
    [UiRef] public UiPooledItemsHandler AchievementSlots = null!;
    [UiRef] public SceneObject FinalRewardPanel = null!;
    [UiRef] public RewardImageWithTooltip FinalReward = null!;
    [UiRef] public Button FinalRewardClaimButton = null!;
    [UiRef] public Animator FinalRewardAnimator = null!;
    [UiRef] public Label FinalRewardProgressText = null!;
    [UiRef] public UiPooledItemsHandler MainRewardGoalSlots = null!;

    private EntityId _eventId;
    private EntityId _overrideAchievementsListId;
    private Action? _closeParentView;

    protected EntityId AchievementsListId => _overrideAchievementsListId.IsValid ? _overrideAchievementsListId : _eventId;

    protected IZoneEventAchievementInfo Achievements => InfoService.Player.EventsAchievement;

    protected virtual bool ShowsGoalSlots => true;

    /// <summary>Shows the event's achievements.</summary>
    /// <param name="closeParentView">Called when the player wants to be led to an achievement.</param>
    /// <param name="listId">The id whose achievements are listed instead of the event's own.</param>
    public void Setup(EntityId eventId, Action? closeParentView, EntityId listId = default)
    {
        // The fields are set before UpdateContent, which reads them. A call without a list id also
        // replaces an override from an earlier call.
        _eventId = eventId;
        _closeParentView = closeParentView;
        _overrideAchievementsListId = listId;
        UpdateContent();
    }

    protected virtual List<EventAchievementInfo> GetAchievements() => Achievements.GetCurrentAchievements(AchievementsListId);

    protected override void OnCreated() => FinalRewardClaimButton.Clicked.Add(ClaimGrandPrize);

    protected override void OnEnabled()
    {
        // Enabling only subscribes and draws nothing. Changes missed while disabled appear with
        // the next Setup or the next matching message.
        MessageHub.Subscribe<ZoneQuestStartedEvent>(message => OnQuestChanged(message.QuestId), this);
        MessageHub.Subscribe<ZoneQuestConditionCompletedEvent>(message => OnQuestChanged(message.QuestId), this);
        MessageHub.Subscribe<ZoneStageMilestoneQuestClaimedEvent>(message => OnQuestChanged(message.QuestId), this);
    }

    protected override void OnDisabled()
    {
        MessageHub.Forget(this);
    }

    private void OnQuestChanged(EntityId questId)
    {
        // The quest isn't compared with the listed achievements, so a change to another milestone
        // quest draws the tab again too.
        if (_eventId.IsValid && InfoService.Stage.EventMilestones.ContainsQuest(questId))
            UpdateContent();
    }

    private void UpdateContent()
    {
        var achievements = GetAchievements();
        AchievementSlots.Show(
            achievements, (EventAchievementSlotView slot, EventAchievementInfo info) => slot.Init(info, _closeParentView));
        MainRewardGoalSlots.Show(
            ShowsGoalSlots ? achievements : [], static (EventAchievementSmallSlotView slot, EventAchievementInfo info) => slot.Init(info));
        // Adds up the tiers of all series: two series at 2/3 and 1/5 give 3/8.
        FinalRewardProgressText.Text = $"{achievements.Sum(static info => info.Tier)}/{achievements.Sum(static info => info.MaxTier)}";

        var prize = Achievements.GetPrizeInfo(_eventId);
        // A missing list hides the panel just as an empty one does, and the early return protects
        // the access to the first prize below.
        FinalRewardPanel.ActiveSelf = prize.GrandPrizes is { Count: > 0 };
        if (!FinalRewardPanel.ActiveSelf)
            return;
        FinalReward.Set(prize.GrandPrizes[0]);
        // The image has room for the first prize only, so the tooltip gets the whole list.
        PallmereTooltipService.SetupTooltipSourceForReward(prize.GrandPrizes, FinalReward.TooltipSource);
        ShowPrizeState(prize.IsGrandPrizeClaimed ? ClaimedState : prize.IsGrandPrizeClaimable ? ClaimableState : ReadyState);
    }

    private void ShowPrizeState(int state)
    {
        FinalRewardClaimButton.Interactable = state == ClaimableState;
        FinalRewardAnimator.SetInteger("state", state);
    }

    private void ClaimGrandPrize()
    {
        // The callback runs later, when Setup may have stored another event, so it keeps the id of
        // the event whose prize was clicked.
        var eventId = _eventId;
        var prize = Achievements.GetPrizeInfo(_eventId);
        if (prize.IsGrandPrizeClaimed || !prize.IsGrandPrizeClaimable)
            return;
        // Disables the button right away, because the claim is published only when the reward
        // screen calls back.
        ShowPrizeState(ClaimedState);
        MessageHub.Publish(new OpenRewardScreenCommand(
            prize.GrandPrizes, CompleteCallback: () =>
                MessageHub.Publish(new ZoneEventMilestonesClaimFinalRewardAction { EventId = eventId })));
    }
}
