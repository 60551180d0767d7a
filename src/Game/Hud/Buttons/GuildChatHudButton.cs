/*
 * Builds the state chart of the unlocked button. A choice goes straight to the ready state if the
 * guild's details are there; otherwise they are requested, and the outcome comes back as a chart
 * event. Success leads to the ready state, failure to a wait and another request. The ready state
 * enables the button, draws banner and badge, and then keeps them current from guild and chat
 * events.
 */
namespace Pallmere.Game.Hud;

/// <summary>
/// Opens the guild's chat. It shows the guild's banner and a badge for unread messages, and is disabled until the guild's details have
/// arrived.
/// </summary>
public sealed class GuildChatHudButton : FeatureUnlockedGameUiView
{
    private const float RetrySeconds = 3;
    private const float LoadingOpacity = 0.6f;

    private static readonly IStateChartEvent GuildInfoSuccess = StateChartFactory.CreateEvent("GuildInfoSuccess");
    private static readonly IStateChartEvent GuildInfoFailed = StateChartFactory.CreateEvent("GuildInfoFailed");

    [Install] public IGuildChatService GuildChatService = null!;

    [UiRef] public BadgeView NewBadge = null!;
    [UiRef] public GuildBannerImage GuildBannerImage = null!;
    [UiRef] public SceneObject LoadingCircle = null!;
    [UiRef] public CanvasGroup ButtonCanvasGroup = null!;
    [UiRef] public OpenUiCommandButton CommandButton = null!;

    private IGuildInfo Guild => InfoService.Server.GuildInfo;

    protected override void SetupUnlockedState(IStateChartEditor editor)
    {
        var choice = editor.Choice("requestChoice");
        var request = editor.State("requestDataState");
        var failed = editor.State("requestDataStateFailed");
        var ready = editor.State("dataReadyState");

        editor.Initial("initial").Transition().Target(choice);
        choice.Transition().Condition(() => Guild.HasGuildInfo).Target(ready);
        // Has no condition, so it is the way taken when the details are missing.
        choice.Transition().Target(request);
        // Each retry enters this state anew, so both entry actions run again and a new request is
        // sent.
        request.Entry(() => ShowLoadingState(true));
        request.Entry(RequestData);
        request.Event(GuildInfoSuccess).Target(ready);
        request.Event(GuildInfoFailed).Target(failed);
        // Repeats the request after 3 seconds, with no limit on attempts. The failed state has no
        // entry action, so the button stays dimmed and disabled during the wait.
        failed.TransitionDelayed(request, RetrySeconds);
        ready.Entry(() => ShowLoadingState(false));
        ready.Entry(InitViewWithData);
        // These effects belong to the ready state only. Whatever changed earlier is picked up by
        // InitViewWithData, which reads the current values on entry.
        ready.EventEffect<GuildChatEvents.ChatMessageReceivedMessage>(_ => UpdateNewBadge());
        ready.EventEffect<GuildChatEvents.ChatHistoryReceivedMessage>(_ => UpdateNewBadge());
        ready.EventEffect<GuildChatEvents.ChatMarkMessagesAsReadMessage>(_ => UpdateNewBadge());
        ready.EventEffect<GuildChatEvents.ChatResetMessage>(_ => UpdateNewBadge());
        ready.EventEffect<GuildUpdatedEvent>(updated => UpdateGuildBanner(updated.GuildInfo.Banner));
        ready.EventEffect<GuildSettingsChangedEvent>(changed => UpdateGuildBanner(changed.GuildInfo.Banner));
    }

    private void ShowLoadingState(bool isLoading)
    {
        ButtonCanvasGroup.Alpha = isLoading ? LoadingOpacity : 1;
        LoadingCircle.ActiveSelf = isLoading;
        CommandButton.Enabled = !isLoading;
    }

    private void RequestData()
    {
        var request = Guild.GetPlayerGuildDetailsInfo(null);
        // The callbacks only raise events and leave the view alone, so the chart alone decides
        // what the button shows.
        request.Completed += _ => Statemachine.TriggerDelayed(GuildInfoSuccess);
        request.Failed += _ => Statemachine.TriggerDelayed(GuildInfoFailed);
    }

    private void InitViewWithData()
    {
        UpdateGuildBanner(Guild.CurrentGuildInfo.Banner);
        UpdateNewBadge();
    }

    /// <summary>
    /// Checks membership at each update: outside a guild the image gets null, even if the event
    /// carries a banner.
    /// </summary>
    private void UpdateGuildBanner(string? bannerId) => GuildBannerImage.Show(Guild.IsInGuild() ? bannerId : null);

    private void UpdateNewBadge() =>
        NewBadge.Show(GuildChatService.IsActive && GuildChatService.HasUnseenChatMessages(GuildChatService.GetChatChannelName()));
}
