namespace Pallmere.Game.Social;

public sealed class KickPlayerPopupHintView : GuildQuestionView
{
    public const string PlayerPrefsKickPlayerPopupHint = "KickPlayerPopupHint";

    [Install] public ILocalPersistenceService LocalPersistenceService = null!;

    [UiRef] public Label BannerText = null!;
    [UiRef] public Toggle DontShowPopupToggle = null!;

    /// <summary>Asks for confirmation before a member is removed. It doesn't ask if the player has turned the question off.</summary>
    public void Confirm(string? playerName, Action kick)
    {
        if (!LocalPersistenceService.GetBool(PlayerPrefsKickPlayerPopupHint, true))
        {
            kick();
            return;
        }

        BannerText.Text = Loca.GetText("ui.guild.kickQuestion", [playerName ?? ""]);
        Ask(kick);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        DontShowPopupToggle.Changed.Add(isOn => LocalPersistenceService.SetBool(PlayerPrefsKickPlayerPopupHint, !isOn));
    }
}
