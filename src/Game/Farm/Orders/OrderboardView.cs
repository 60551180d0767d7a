namespace Pallmere.Game.Farm;

/// <summary>The order board in the world, with a note for each slot and the remaining time of Market Days.</summary>
public sealed class OrderboardView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public ICinematicService CinematicService = null!;

    /// <summary>The notes by slot.</summary>
    public required OrderboardNoteView[] OrderboardNoteViews { get; init; }

    public Label? TimerLabel { get; init; }

    public SceneObject? TimerGroup { get; init; }

    public void UpdateWorldOrderboard(int orderId, OrderboardNoteView.NoteState state, OrderCategory category) =>
        OrderboardNoteViews[orderId].SetData(state, category);

    protected override void OnEnabled()
    {
        if (TimerLabel == null)
            return;
        UpdateTimer(0);
        TickProvider.Subscribe(UpdateTimer, SubscriptionOrigin.Zone, TriggerType.OncePerSecondRealTime);
    }

    protected override void OnDisabled() => TickProvider.Unsubscribe(UpdateTimer, TriggerType.OncePerSecondRealTime);

    private void UpdateTimer(float dtTime)
    {
        // The time is hidden during films.
        var isShown = InfoService.Player.Events.HasActiveEvent(Key.MarketChallengeEvent)
            && (!CinematicService.IsCinematicPlaying() || CinematicService.IsInGameCinematic());
        TimerGroup?.ActiveSelf = isShown;
        if (!isShown)
            return;

        // This uses the stored end, because the board appears before the server has answered.
        var left = InfoService.Player.MarketChallengeInfo.GetEventEndTime() - TimeService.GetDateTimeNow();
        TimerLabel!.Text = StringViewFormatter.TimeToString(Math.Max(0, TimerView.WholeSeconds(left)));
    }
}
