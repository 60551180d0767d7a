/*
 * Fills one reusable row of the chat with a message and hands clicks on it to the callback that
 * came with that message. SetData has to run at every reuse, since it replaces the message, the
 * callback and the contents of the row. While the row is enabled, a tick once per second writes
 * the time anew from the message.
 */
namespace Pallmere.Game.Social;

/// <summary>Shows one line of the chat and keeps its time up to date.</summary>
public sealed class ChatMessageView : Component, IClickHandler
{
    [Install] public ITimeProvider TimeService = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public ISeasonalEventService SeasonalEventService = null!;

    [UiRef] public Label PlayerNameLabel = null!;
    [UiRef] public Label TimeStampLabel = null!;
    [UiRef] public Label ChatMessageContent = null!;
    [UiRef] public ZoneTypeImage PointsIcon = null!;

    private Action<ChatMessageView>? _onClicked;

    public ChatMessageData MessageData { get; private set; } = null!;

    public void SetData(ChatMessageData message, Action<ChatMessageView> onClicked)
    {
        MessageData = message;
        _onClicked = onClicked;
        // The list switches a row off when it releases it, so a reused row must be switched on
        // again here.
        SceneObject.ActiveSelf = true;
        PlayerNameLabel.Text =
            message.MessageSender == ChatMessageSender.CurrentPlayer
                ? Loca.GetText(LocaKeys.Guild.Chat.ownMessagesSender)
                : message.PlayerName;
        ChatMessageContent.Text = message.MessageText;
        var points = message.ReferencedInGameEvent is { } eventType ? SeasonalEventService.GetRankingPointsIcon(eventType) : default;
        PointsIcon.ShowOrHide(points);
        // Without this call the row would show the old time until the next tick.
        UpdateTimeStamp(0);
    }

    public void OnPointerClick(PointerData pointer) => _onClicked?.Invoke(this);

    protected override void OnEnabled() =>
        TickProvider.Subscribe(UpdateTimeStamp, SubscriptionOrigin.System, TriggerType.OncePerSecondGameTime);

    protected override void OnDisabled() => TickProvider.Unsubscribe(UpdateTimeStamp, TriggerType.OncePerSecondGameTime);

    /// <summary>
    /// Before the first SetData there is no message, and the label stays empty.
    /// </summary>
    private void UpdateTimeStamp(float delta) => TimeStampLabel.Text = MessageData?.FormatTimeStamp(TimeService.GetDateTimeNow()) ?? "";
}
