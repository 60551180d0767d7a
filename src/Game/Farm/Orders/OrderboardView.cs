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

public sealed class OrderboardNoteView : Component
{
    public enum NoteState
    {
        Locked = 0,
        Unlocked = 1,
        Fulfilled = 2,
        Pending = 3,
    }

    public required MeshRenderer NoteImage { get; init; }
    public required SceneObject Checkmark { get; init; }
    public required SceneObject Timer { get; init; }
    public required Mesh OrderRegular { get; init; }
    public required Mesh OrderRare { get; init; }
    public required Mesh OrderFriendship { get; init; }
    public required Mesh OrderVideoAd { get; init; }

    public NoteState State { get; private set; }

    public OrderCategory Category { get; private set; }

    public void SetData(NoteState state, OrderCategory category)
    {
        State = state;
        Category = category;
        UpdateNote();
    }

    private void UpdateNote()
    {
        NoteImage.Mesh = Category switch
        {
            OrderCategory.Regular => OrderRegular,
            OrderCategory.Rare => OrderRare,
            OrderCategory.Friendship => OrderFriendship,
            OrderCategory.VideoAd => OrderVideoAd,
            _ => NoteImage.Mesh,
        };
        if (Enum.IsDefined(State))
            EnableImages(State is NoteState.Unlocked or NoteState.Fulfilled, State == NoteState.Fulfilled, State == NoteState.Pending);
        else
            PallmereCoreLogger.Error($"{State} is not supported yet");
    }

    private void EnableImages(bool showNote, bool showCheckmark, bool showTimer)
    {
        NoteImage.SceneObject.ActiveSelf = showNote;
        Checkmark.ActiveSelf = showCheckmark;
        Timer.ActiveSelf = showTimer;
    }
}
