namespace Pallmere.Game.Events;

/// <summary>
/// Shows the results of an event. Until the final ranks are known, it waits and its buttons only close it. After that, they take the
/// rewards and finish the event.
/// </summary>
public abstract class AbstractEventEndScreenView : EventScreenView
{
    [Install] public IEventRankingService EventRankingService = null!;
    [UiRef] public EventEndWindow Window = null!;

    /// <summary>The screen with the final ranking, or null for a kind without rankings.</summary>
    public UiViewType? EndRankingScreenViewType;

    protected abstract Key EventType { get; }

    protected virtual string EventName => EventLocaHelper.GetActiveEventNameOrFallback(InfoService, EventType);

    protected virtual bool IsOver => Player.Events.HasActiveEvent(EventType) && Player.Events.IsActiveEventOver(EventType, Now);

    protected virtual bool IsMissingEndRanking => Player.EventRanking.IsMissingEventEndRanking(EventType);

    /// <summary>Closing the event's first screen joins it, whether or not the player ever plays.</summary>
    protected virtual bool HasTakenPart => EventRankingService.SourceOf(EventType).IsParticipatingOnRanking(EventRankingType.Normal);

    /// <summary>Returns the rewards, including those for which remaining items are exchanged.</summary>
    protected abstract IReadOnlyList<ZoneIntData> GetEndRewards();

    protected abstract void PublishFinishAction();

    /// <summary>
    /// Called while the final ranks aren't known yet. A kind with a ranking calls <see cref="ShowEventEndOn"/> here, with the message that
    /// brings them.
    /// </summary>
    protected virtual void WaitForEndRanking() { }

    protected void ShowEventEndOn<T>() where T : IMessage => MessageHub.Subscribe<T>(_ => ShowEventEnd(), this);

    protected override void OnLoaded()
    {
        Window.CloseButton.Clicked.Add(CloseScreenAndEndEvent);
        Window.ClaimRewardButton.Clicked.Add(CloseScreenAndEndEvent);
        Window.ShowRankingButton.Clicked.Add(() => MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(EndRankingScreenViewType!)));
    }

    protected override void OnOpeningView()
    {
        Window.BannerText.Set(HasTakenPart ? "Events.End.banner" : "Events.End.over", [EventName]);
        if (!IsMissingEndRanking)
        {
            ShowEventEnd();
            return;
        }

        Window.WaitingForRankingPanel.ActiveSelf = true;
        foreach (var part in new Component[] { Window.RankingPanel, Window.ClaimableRewardsPanel, Window.ShowRankingButton,
            Window.ClaimRewardButton })
        {
            part.SceneObject.ActiveSelf = false;
        }

        WaitForEndRanking();
    }

    protected virtual void ShowEventEnd()
    {
        var rewards = GetEndRewards();
        Window.WaitingForRankingPanel.ActiveSelf = false;
        var hasPlace = EndRankingScreenViewType != null && Window.RankingPanel.Show(EventType);
        Window.ShowRankingButton.SceneObject.ActiveSelf = Window.RankingPanel.SceneObject.ActiveSelf = hasPlace;
        Window.ClaimableRewardsPanel.Show(rewards);
        Window.ClaimRewardButton.SceneObject.ActiveSelf = Window.CloseButton.SceneObject.ActiveSelf = true;
        Window.ConfirmText.Key = rewards.Count > 0 ? "ButtonTexts.claimReward" : "ok";
    }

    private void CloseScreenAndEndEvent()
    {
        if (IsOver && !IsMissingEndRanking)
        {
            FlyingResourceUtilities.Spawn(GetEndRewards(), (Rectangle)Window.ClaimRewardButton.Transform, MessageHub);
            PublishFinishAction();
        }

        CloseView();
    }
}
