/*
 * Shows the event's grand prize, its time left and a reward for each milestone, and publishes the
 * participation when a button is clicked. Both buttons go through JoinAndClose; the guidance
 * button uses its result to decide whether to go on to the order board. The event's id and dates
 * come from the server's model, while the prizes come from the player's info and the game design.
 */
namespace Pallmere.Game.Events;

/// <summary>Invites the player to Market Days. Closing it in any way joins them; "show me" also opens the order board.</summary>
public sealed class MarketChallengeStartScreenView : EventScreenView
{
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [UiRef] public Button CloseButton = null!;
    [UiRef] public Button GuidanceButton = null!;
    [UiRef] public TimerWithColor TimerText = null!;
    [UiRef] public RewardImageWithTooltip[] MilestoneRewards = [];
    [UiRef] public RewardImageWithTooltip GrandPrize = null!;
    [UiRef] public LocalizedMeshText GrandPrizeText = null!;

    public UiViewType OrderboardViewType = null!;

    private MarketChallengeModel Model => InfoService.Server.MarketChallengeModel;

    protected override void OnLoaded()
    {
        CloseButton.Clicked.Add(() => JoinAndClose());
        GuidanceButton.Clicked.Add(OnShowMeButton);
    }

    protected override void OnOpeningView()
    {
        var prize = Player.MarketChallengeInfo.GetGrandPrizeInfo().GrandPrize;
        // Reads the end afresh at each update, so a changed date shows without reopening the
        // screen.
        TimerText.StartTimerUpdate(() => Model.GetEventInfo().EndTime - Now);
        GrandPrize.Set(prize);
        GrandPrizeText.SetParameters(UiLoca.NameOf(prize.ZoneType));
        var milestones = InfoService.GameDesign.ZoneMarketChallengeEventConfig.MilestoneRewards;
        // A slot shows only the first reward, so each milestone shown must have at least one.
        MilestoneRewards.ShowEach(milestones, static (slot, milestone) => slot.Set(milestone.Rewards[0]));
    }

    protected override void OnClosed() => TimerText.StopTimerUpdate();

    /// <returns>Whether the player has joined just now. The challenge may have ended while the screen was open.</returns>
    private bool JoinAndClose()
    {
        var info = Model.GetEventInfo();
        // The exact moment of the end still counts. For a player who has already joined, nothing
        // is published.
        var joins = !Player.MarketChallengeInfo.HasActiveEvent() && Now <= info.EndTime;
        if (joins)
        {
            MessageHub.Publish(new ZoneParticipateOnMarketChallengeEventAction
            {
                EventId = info.EventId, StartTime = info.StartTime, EndTime = info.EndTime,
            });
        }

        CloseView();
        return joins;
    }

    private void OnShowMeButton()
    {
        // JoinAndClose comes first, so the player joins and the screen closes even if there is no
        // board to open.
        if (!JoinAndClose() || !InfoService.Stage.ZoneType.Any(Key.Orderboard, exists: true))
            return;
        var board = GameWorldReferenceService.GetClosestWorldReferenceOfType(Key.Orderboard).EntityId;
        MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(OrderboardViewType, new EntityViewData(board)));
    }
}
