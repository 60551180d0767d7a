/*
 * Drives the chat screen with a state chart that passes from the guild check through a request for
 * the guild's details to the check of the connection. Only the state for writing enables the
 * input, and leaving it disables the input again. Sent lines are noted in Lines, and a nested
 * chart checks after a delay whether one is still open. Hub messages reach both the chart and the
 * handlers subscribed in OnOpeningView, which fill the lists and clear them when the guild
 * changes.
 */
using static Pallmere.Game.Social.GuildChatEvents;

namespace Pallmere.Game.Social;

/// <summary>The chat screen. Its chart follows the guild and the connection. The player can only write if both exist.</summary>
public sealed class GuildChatPresenter : StateChartGameUiView
{
    private static readonly IStateChartEvent EvOnTabChanged = StateChartFactory.CreateEvent("evOnTabChanged");
    private static readonly IStateChartEvent EvDetailsEnded = StateChartFactory.CreateEvent("evDetailsEnded");
    private static readonly IStateChartEvent EvLineSent = StateChartFactory.CreateEvent("evLineSent");

    // The seconds until a line counts as missing, and until the player may write again nevertheless.
    private const float LongestDelivery = 3;
    private const float LongestSilence = 20;

    [Install] public IInfoService InfoService = null!;
    [Install] public IGuildChatService GuildChatService = null!;
    [Install] public INetworkService NetworkService = null!;

    [UiRef] public GuildChatView ChatView = null!;
    [UiRef] public SceneObject LoadingSpinner = null!;

    /// <summary>
    /// Set when the request for details is over, and read when hasGuildState is entered afterwards.
    /// </summary>
    private GuildInfo _shownGuild;

    /// <summary>
    /// Created at first use, because the input field and the service aren't there yet when the
    /// presenter is constructed.
    /// </summary>
    private SentLines Lines => field ??= new SentLines(ChatView.ChatMessageInputField, GuildChatService.CountOwnLines);

    private IGuildInfo Guild => InfoService.Server.GuildInfo;

    protected override void OnViewLoaded()
    {
        ChatView.OnLoaded();
        ChatView.OnSendChatMessage += SendChatMessage;
        ChatView.OnTabChanged += () => Trigger(EvOnTabChanged);
    }

    protected override void OnOpeningView()
    {
        MessageHub.Subscribe<ChatMessageReceivedMessage>(ChatView.HandleMessage, this);
        MessageHub.Subscribe<ChatHistoryReceivedMessage>(OnHistoryReceived, this);
        MessageHub.Subscribe<ChatResetMessage>(_ => ForgetLines(), this);
        MessageHub.Subscribe<GuildUpdatedEvent>(OnGuildUpdatedEvent, this);

        // The lists may belong to a guild that the player has left while the screen was closed.
        ChatView.ClearData();
        Lines.Return();
        // The input stays locked until the chart reaches the state for writing.
        ChatView.EnableChatFunctionality(false);
        ChatView.InitView(Guild.CurrentGuildInfo);
        base.OnOpeningView();
    }

    /// <summary>
    /// What arrived in the open tab while the screen was shown counts as seen once it closes.
    /// </summary>
    protected override void OnClosingView()
    {
        MessageHub.UnsubscribeAll(this);
        ChatView.MarkCurrentChannelAsRead();
    }

    protected override void SetupGameUiStateChart(IStateChartEditor editor)
    {
        var guildChoice = editor.Choice("hasGuildChoice");
        var noGuild = editor.State("notInAnyGuildState");
        var request = editor.State("requestDataState");
        var hasGuild = editor.State("hasGuildState");
        var connectionChoice = editor.Choice("hasWebsocketConnection");
        var writing = editor.State("waitForSendMessage");
        var unanswered = editor.State("lineUnansweredState");
        var lost = editor.State("connectionLostState");
        var offline = editor.State("offlineState");

        editor.Initial("initial").Transition().Target(guildChoice);
        // The second transition has no condition and serves as the fallback, as in the other
        // choices of this chart.
        guildChoice.Transition().Condition(() => Guild.IsInGuild()).Target(request);
        guildChoice.Transition().Target(noGuild);
        noGuild.Entry(() => ChatView.InitView(default));

        SpinIn(request);
        request.Entry(RequestGuildInfo);
        // Only this state reacts to the end of the request. If the connection was lost meanwhile,
        // a late answer finds the chart in another state and changes nothing there.
        request.Event(EvDetailsEnded).Target(hasGuild);
        request.On<StompDisconnectedEvent>().Target(lost);
        hasGuild.Entry(ChatView.RefreshGuildChatMessages);
        hasGuild.Entry(() => ChatView.InitView(_shownGuild));
        hasGuild.Transition().Target(connectionChoice);

        // This asks for registered channels, not just for an open socket. Without them the chart
        // waits in the lost state, unless the network is permanently offline.
        connectionChoice.Transition().Condition(() => GuildChatService.IsGuildChatConnected).Target(writing);
        connectionChoice.Transition().Condition(() => NetworkService.PermanentlyOffline).Target(offline);
        connectionChoice.Transition().Target(lost);

        writing.Entry(() => ChatView.EnableChatFunctionality(true));
        writing.Exit(() => ChatView.EnableChatFunctionality(false));
        writing.Nest(SetupDelivery);
        // Taken when the nested chart reaches its final state, that is when a line is still open
        // after the wait.
        writing.Transition().Target(unanswered);
        // A change of tab runs through the guild check and the request again, so the lists are
        // refreshed and InitView marks the newly shown channel as read. The input is locked in the
        // meantime.
        writing.Event(EvOnTabChanged).Target(guildChoice);
        writing.On<StompDisconnectedEvent>().Target(lost);

        SpinIn(unanswered);
        unanswered.Entry(Lines.Return);
        // The service stores a line before it publishes it, so the count of own lines given to
        // Lines already includes the one that has just arrived.
        unanswered.On<ChatMessageReceivedMessage>().NotCondition(() => Lines.HasOpen).Effect(Lines.Return).Target(writing);
        unanswered.On<StompDisconnectedEvent>().Target(lost);
        unanswered.TransitionDelayed(writing, LongestSilence);

        // The channels become ready some time after the socket. The arrival of their history shows when.
        SpinIn(lost);
        lost.Entry(Lines.Return);
        // If the channels aren't registered yet, this way leads through the request back to the
        // lost state. The history that follows their registration then starts a second pass, which
        // ends in the state for writing.
        lost.On<StompConnectedEvent>().Target(guildChoice);
        lost.On<ChatHistoryReceivedMessage>().Target(guildChoice);

        // Only the loss of the guild is handled here. If the update brings a valid guild,
        // OnGuildUpdatedEvent closes the screen instead.
        foreach (var state in new[] { request, writing, unanswered, lost })
            state.On<GuildUpdatedEvent>(static updated => !updated.GuildInfo.IsValidGuild()).Target(noGuild);
    }

    /// <summary>Ends when the server hasn't sent a line back in time.</summary>
    private void SetupDelivery(IStateChartEditor editor)
    {
        var idle = editor.State("allLinesDeliveredState");
        var waiting = editor.State("waitForDeliveryState");
        var isMissing = editor.Choice("isLineMissingChoice");

        editor.Initial().Transition().Target(idle);
        idle.Event(EvLineSent).Target(waiting);
        // Another line sent during the wait doesn't restart it. With a first line at 0 seconds and
        // a second one at 2, both are checked at 3.
        waiting.TransitionDelayed(isMissing, LongestDelivery);
        isMissing.Transition().Condition(() => Lines.HasOpen).Target(editor.Final());
        isMissing.Transition().ElseCondition().Target(idle);
    }

    private void SpinIn(IStateChartStateEditor state)
    {
        state.Entry(() => LoadingSpinner.ActiveSelf = true);
        state.Exit(() => LoadingSpinner.ActiveSelf = false);
    }

    /// <summary>
    /// If the details hold no valid guild, the locally known guild is shown. The event is triggered
    /// in both cases, so the chart moves on from the request either way.
    /// </summary>
    private void RequestGuildInfo() => Guild.GetGuildDetailsInfo(Guild.GuildId, null).WhenOver(this, details =>
    {
        _shownGuild = details.Guild.IsValidGuild() ? details.Guild : Guild.CurrentGuildInfo;
        Trigger(EvDetailsEnded);
    });

    private void Trigger(IStateChartEvent chartEvent)
    {
        // The view's events are wired when it is loaded, which doesn't depend on the chart. Events
        // that come while it isn't started are dropped.
        if (Statemachine.Handler.Started)
            Statemachine.Trigger(chartEvent);
    }

    /// <summary>
    /// Text made only of white space is dropped. The line is added to Lines before it is sent, so
    /// that an answer can't arrive ahead of its entry, and the event then starts the wait for
    /// delivery.
    /// </summary>
    private void SendChatMessage(string message)
    {
        if (message.Trim() is not { Length: > 0 } text)
            return;
        Lines.Add(text);
        GuildChatService.SendMessage(GuildChatService.GetChatChannelName(), text);
        Trigger(EvLineSent);
    }

    private void OnHistoryReceived(ChatHistoryReceivedMessage history)
    {
        // The service has stored the history by now, so this brings the lists up to date before
        // Lines is handled.
        ChatView.RefreshGuildChatMessages();
        Lines.Return();
    }

    private void ForgetLines()
    {
        ChatView.ClearData();
        Lines.Clear();
    }

    /// <summary>
    /// The shown messages belong to the former guild in either case. With a valid new guild the
    /// screen closes, and without one it stays open while the chart goes to the state without a
    /// guild.
    /// </summary>
    private void OnGuildUpdatedEvent(GuildUpdatedEvent updated)
    {
        ForgetLines();
        if (updated.GuildInfo.IsValidGuild())
            CloseView();
    }
}
