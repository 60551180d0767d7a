namespace Pallmere.Game.Social;

public sealed record AffrontPlayerData(int PlayerId) : IUiData;

public sealed record AffrontGuildData(long GuildId) : IUiData;

public sealed record AffrontChatMessageData(string MessageUuid) : IUiData;

/// <summary>
/// Asks the player for the reason and sends a report about a player, a guild or a message. It stays open with the reason until the server
/// has received the report.
/// </summary>
public sealed class AffrontView : GameUiView
{
    public const int CharacterLimit = 250;

    [Install] public IAffrontService AffrontService = null!;

    [UiRef] public InputField InputFieldPlayerNote = null!;
    [UiRef] public Button CancelButton = null!;
    [UiRef] public RequestButtonWidget ReportButton = null!;
    [UiRef] public Label PlayerNoteCharactersLeft = null!;
    [UiRef] public SceneObject ReportReasonHint = null!;

    private IUiData? _itemData;

    public static UiViewType ViewType => UiViewTypes.Get(nameof(AffrontView));

    public override void SetInitialData(IUiData? data) => _itemData = data;

    protected override void OnLoaded()
    {
        InputFieldPlayerNote.CharacterLimit = CharacterLimit;
        InputFieldPlayerNote.Filter = Fonts.Has;
        InputFieldPlayerNote.Changed.Add(OnValueChanged);
        CancelButton.Clicked.Add(CloseView);
        ReportButton.OnButtonClickedEvent += SendReport;
    }

    protected override void OnOpeningView() => Edit("");

    private void OnValueChanged(string playerNote)
    {
        PlayerNoteCharactersLeft.Text = $"{CharacterLimit - playerNote.Length}";
        ReportReasonHint.ActiveSelf = playerNote == "";
        ReportButton.ActivateButton(playerNote != "");
    }

    private void SendReport()
    {
        var target = _itemData;
        var note = InputFieldPlayerNote.Text;
        InputFieldPlayerNote.Interactable = false;
        if (target is AffrontPlayerData player)
            AffrontService.SendAffrontPlayerRequest(player.PlayerId, note, OnEnded);
        else if (target is AffrontGuildData guild)
            AffrontService.SendAffrontGuildRequest(guild.GuildId, note, OnEnded);
        else if (target is AffrontChatMessageData message)
            AffrontService.SendAffrontChatMessageRequest(message.MessageUuid, note, OnEnded);
        else
            CloseView();

        void OnEnded(bool wasReceived)
        {
            // The player may have closed the screen, and opened it again for another report.
            if (!this.IsAlive() || !IsOpen || !ReferenceEquals(target, _itemData))
                return;
            if (wasReceived)
                CloseView();
            else
                Edit(note);
        }
    }

    private void Edit(string note)
    {
        InputFieldPlayerNote.Interactable = true;
        ReportButton.ActivateButton(true); // This stops the spinner of the last report.
        OnValueChanged(InputFieldPlayerNote.Text = note);
    }
}
