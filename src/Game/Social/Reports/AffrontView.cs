namespace Pallmere.Game.Social;

public sealed record AffrontPlayerData(int PlayerId) : IUiData;

public sealed record AffrontGuildData(long GuildId) : IUiData;

public sealed record AffrontChatMessageData(string MessageUuid) : IUiData;

/// <summary>Asks the player for the reason and sends a report about a player, a guild or a message.</summary>
public sealed class AffrontView : GameUiView
{
    public const int CharacterLimit = 250;

    [Install] public IAffrontService AffrontService = null!;

    [UiRef] public InputField InputFieldPlayerNote = null!;
    [UiRef] public Button CancelButton = null!;
    [UiRef] public Button ReportButton = null!;
    [UiRef] public Label PlayerNoteCharactersLeft = null!;
    [UiRef] public SceneObject ReportReasonHint = null!;

    private IUiData? _itemData;

    public static UiViewType ViewType => UiViewTypes.Get(nameof(AffrontView));

    public override void SetInitialData(IUiData? data) => _itemData = data;

    protected override void OnLoaded()
    {
        InputFieldPlayerNote.CharacterLimit = CharacterLimit;
        InputFieldPlayerNote.Filter = static character => Fonts.Has(character);
        InputFieldPlayerNote.Changed.Add(OnValueChanged);
        CancelButton.Clicked.Add(CloseView);
        ReportButton.Clicked.Add(SendReport);
    }

    protected override void OnOpeningView() => OnValueChanged(InputFieldPlayerNote.Text = "");

    private void OnValueChanged(string playerNote)
    {
        PlayerNoteCharactersLeft.Text = $"{CharacterLimit - playerNote.Length}";
        ReportReasonHint.ActiveSelf = playerNote == "";
        ReportButton.Interactable = playerNote != "";
    }

    private void SendReport()
    {
        var note = InputFieldPlayerNote.Text;
        if (_itemData is AffrontPlayerData player)
            AffrontService.SendAffrontPlayerRequest(player.PlayerId, note);
        else if (_itemData is AffrontGuildData guild)
            AffrontService.SendAffrontGuildRequest(guild.GuildId, note);
        else if (_itemData is AffrontChatMessageData message)
            AffrontService.SendAffrontChatMessageRequest(message.MessageUuid, note);
        InputFieldPlayerNote.Text = "";
        CloseView();
    }
}
