/*
 * Shows the state that the presenter's chart decides on and reports the player's input back
 * through two events. Messages are taken from GuildChatService and offered to both lists, each of
 * which keeps only its own kind. The field _showChatTab decides which list is visible, which
 * channel is marked as read and whether the badge may appear. OnLoaded must run once before use,
 * as it wires the controls and gives the lists their shared context menu.
 */
namespace Pallmere.Game.Social;

/// <summary>The elements of the chat screen: the guild's name and banner, two tabs with a list each, and the input field.</summary>
public sealed class GuildChatView : Component
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public IGuildChatService GuildChatService = null!;

    [UiRef] public Label GuildNameLabel = null!;
    [UiRef] public GuildBannerImage BannerView = null!;
    [UiRef] public Button GuildBannerButton = null!;
    [UiRef] public Button GuildInfoButton = null!;
    [UiRef] public Button ShowGuildButton = null!;
    [UiRef] public SceneObject NotInAGuildPlaceholder = null!;
    [UiRef] public SceneObject MemberPanel = null!;
    [UiRef] public InputField ChatMessageInputField = null!;
    [UiRef] public Button SendButton = null!;
    [UiRef] public SceneObject WritingLine = null!;
    [UiRef] public Toggle ChatTab = null!;
    [UiRef] public Toggle MessagesTab = null!;
    [UiRef] public BadgeView ChatTabNotificationBadge = null!;
    [UiRef] public ChatScrollView ChatMessagesScrollView = null!;
    [UiRef] public ChatScrollView MessagesScrollView = null!;
    [UiRef] public ContextMenuView ContextMenu = null!;

    private bool _showChatTab = true;

    public event Action<string>? OnSendChatMessage;

    public event Action? OnTabChanged;

    private bool IsInGuild => InfoService.Server.GuildInfo.IsInGuild();

    public void OnLoaded()
    {
        ChatMessageInputField.CharacterLimit = InfoService.GameDesign.GuildConfig.MaxGuildChatMessageLength;
        ChatMessageInputField.Filter = Fonts.Has;
        ChatMessageInputField.Submitted.Add(_ => OnSubmitChatMessage());
        SendButton.Clicked.Add(OnSubmitChatMessage);
        // Membership is looked up at the click and not when the button is wired, so the right
        // screen opens even after the player has joined or left a guild.
        foreach (var button in new[] { ShowGuildButton, GuildBannerButton, GuildInfoButton })
            button.Clicked.Add(() => MessageHub.Publish(IsInGuild ? GuildScreens.Overview() : GuildScreens.Join()));
        // Brings the toggle in line with the initial value of _showChatTab without running its
        // handler.
        ChatTab.SetSilently(true);
        ChatTab.Changed.Add(OnChangedTab);
        ChatMessagesScrollView.ContextMenu = MessagesScrollView.ContextMenu = ContextMenu;
    }

    /// <summary>
    /// Membership comes from the player's current info and not from the argument, so without a
    /// guild a default value may be passed. In that case leftover messages and typed text are
    /// cleared.
    /// </summary>
    public void InitView(GuildInfo guildInfo)
    {
        NotInAGuildPlaceholder.ActiveSelf = !IsInGuild;
        MemberPanel.ActiveSelf = IsInGuild;
        GuildInfoButton.SceneObject.ActiveSelf = IsInGuild;
        ShowTab();
        if (IsInGuild)
        {
            GuildNameLabel.Text = guildInfo.Name ?? "";
            BannerView.UpdateBanner(GuildBannerIdViewData.ParseOrDefault(guildInfo.Banner));
            MarkCurrentChannelAsRead();
        }
        else
        {
            GuildNameLabel.Text = Loca.GetText(LocaKeys.Guild.Chat.noGuildHeader);
            BannerView.ResetGuildBanner();
            ClearData();
        }
    }

    public void RefreshGuildChatMessages()
    {
        // Each call reads another channel into the shared store but returns all of it. Both calls
        // are needed, and the lists sort out what belongs to them.
        MessagesScrollView.SetMessages(GuildChatService.GetGuildMessages(GuildChatService.GetMessagesChannelName()));
        ChatMessagesScrollView.SetMessages(GuildChatService.GetGuildMessages(GuildChatService.GetChatChannelName()));
        UpdateNotificationBadges();
    }

    public void HandleMessage(GuildChatEvents.ChatMessageReceivedMessage received)
    {
        // A message that couldn't be converted isn't in the store, and nothing is shown for it.
        if (GuildChatService.GetGuildChatMessage(received.ChatMessage) is not { } message)
            return;
        ChatMessagesScrollView.HandleMessage(message);
        MessagesScrollView.HandleMessage(message);
        UpdateNotificationBadges();
    }

    public void ClearData()
    {
        MessagesScrollView.ClearData();
        ChatMessagesScrollView.ClearData();
        ChatMessageInputField.Text = "";
    }

    /// <summary>
    /// OnSubmitChatMessage takes the button's state as the sign that sending is allowed, so field
    /// and button have to be switched together.
    /// </summary>
    public void EnableChatFunctionality(bool active) => ChatMessageInputField.Interactable = SendButton.Interactable = active;

    public void MarkCurrentChannelAsRead()
    {
        if (GuildChatService.IsActive)
        {
            GuildChatService.ChatMarkMessagesAsRead(
                _showChatTab ? GuildChatService.GetChatChannelName() : GuildChatService.GetMessagesChannelName());
        }
    }

    private void ShowTab()
    {
        ChatMessagesScrollView.SceneObject.ActiveSelf = WritingLine.ActiveSelf = _showChatTab;
        MessagesScrollView.SceneObject.ActiveSelf = !_showChatTab;
        ContextMenu.Hide();
    }

    private void OnChangedTab(bool isChat)
    {
        // Must run before the field changes, so that the tab being left is marked as read. The
        // newly shown one is marked when the presenter answers OnTabChanged and calls InitView.
        MarkCurrentChannelAsRead();
        _showChatTab = isChat;
        ShowTab();
        OnTabChanged?.Invoke();
        UpdateNotificationBadges();
    }

    /// <summary>
    /// The badge is only for the chat channel and only while its tab is hidden.
    /// </summary>
    private void UpdateNotificationBadges() =>
        ChatTabNotificationBadge.Show(!_showChatTab && GuildChatService.HasUnseenChatMessages(GuildChatService.GetChatChannelName()));

    /// <summary>If the connection is lost, the text stays in the input field.</summary>
    private void OnSubmitChatMessage()
    {
        // The field's own submit also ends up here without a click on the button, so the lock has
        // to be checked.
        if (!SendButton.Interactable)
            return;
        // The handlers run to their end before the field is emptied, and they get the text
        // untrimmed.
        OnSendChatMessage?.Invoke(ChatMessageInputField.Text);
        ChatMessageInputField.Text = "";
    }
}
