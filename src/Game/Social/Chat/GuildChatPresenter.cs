using static Pallmere.Game.Social.GuildChatEvents;

namespace Pallmere.Game.Social;

/// <summary>The chat screen. Its chart follows the guild and the connection. The player can only write if both exist.</summary>
public sealed class GuildChatPresenter : StateChartGameUiView
{
    private static readonly IStateChartEvent EvOnTabChanged = StateChartFactory.CreateEvent("evOnTabChanged");
    private static readonly IStateChartEvent EvDetailsEnded = StateChartFactory.CreateEvent("evDetailsEnded");

    [Install] public IInfoService InfoService = null!;
    [Install] public IGuildChatService GuildChatService = null!;
    [Install] public INetworkService NetworkService = null!;

    [UiRef] public GuildChatView ChatView = null!;
    [UiRef] public SceneObject LoadingSpinner = null!;

    private GuildInfo _shownGuild;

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
        MessageHub.Subscribe<ChatHistoryReceivedMessage>(_ => ChatView.RefreshGuildChatMessages(), this);
        MessageHub.Subscribe<ChatResetMessage>(_ => ChatView.ClearData(), this);
        MessageHub.Subscribe<GuildUpdatedEvent>(OnGuildUpdatedEvent, this);

        // The lists may belong to a guild that the player has left while the screen was closed.
        ChatView.ClearData();
        ChatView.EnableChatFunctionality(false);
        ChatView.InitView(Guild.CurrentGuildInfo);
        base.OnOpeningView();
    }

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
        var lost = editor.State("connectionLostState");
        var offline = editor.State("offlineState");

        editor.Initial("initial").Transition().Target(guildChoice);
        guildChoice.Transition().Condition(() => Guild.IsInGuild()).Target(request);
        guildChoice.Transition().Target(noGuild);
        noGuild.Entry(() => ChatView.InitView(default));

        SpinIn(request);
        request.Entry(RequestGuildInfo);
        request.Event(EvDetailsEnded).Target(hasGuild);
        request.On<StompDisconnectedEvent>().Target(lost);
        hasGuild.Entry(ChatView.RefreshGuildChatMessages);
        hasGuild.Entry(() => ChatView.InitView(_shownGuild));
        hasGuild.Transition().Target(connectionChoice);

        connectionChoice.Transition().Condition(() => GuildChatService.IsGuildChatConnected).Target(writing);
        connectionChoice.Transition().Condition(() => NetworkService.PermanentlyOffline).Target(offline);
        connectionChoice.Transition().Target(lost);

        writing.Entry(() => ChatView.EnableChatFunctionality(true));
        writing.Exit(() => ChatView.EnableChatFunctionality(false));
        writing.Event(EvOnTabChanged).Target(guildChoice);
        writing.On<StompDisconnectedEvent>().Target(lost);

        // The channels become ready some time after the socket. The arrival of their history shows when.
        SpinIn(lost);
        lost.On<StompConnectedEvent>().Target(guildChoice);
        lost.On<ChatHistoryReceivedMessage>().Target(guildChoice);

        foreach (var state in new[] { request, writing, lost })
            state.On<GuildUpdatedEvent>(static updated => !updated.GuildInfo.IsValidGuild()).Target(noGuild);
    }

    private void SpinIn(IStateChartStateEditor state)
    {
        state.Entry(() => LoadingSpinner.ActiveSelf = true);
        state.Exit(() => LoadingSpinner.ActiveSelf = false);
    }

    private void RequestGuildInfo() => Guild.GetGuildDetailsInfo(Guild.GuildId, null).WhenOver(this, details =>
    {
        _shownGuild = details.Guild.IsValidGuild() ? details.Guild : Guild.CurrentGuildInfo;
        Trigger(EvDetailsEnded);
    });

    private void Trigger(IStateChartEvent chartEvent)
    {
        if (Statemachine.Handler.Started)
            Statemachine.Trigger(chartEvent);
    }

    private void SendChatMessage(string message)
    {
        if (message.Trim() is { Length: > 0 } text)
            GuildChatService.SendMessage(GuildChatService.GetChatChannelName(), text);
    }

    private void OnGuildUpdatedEvent(GuildUpdatedEvent updated)
    {
        ChatView.ClearData();
        if (updated.GuildInfo.IsValidGuild())
            CloseView();
    }
}
