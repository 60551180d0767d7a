namespace Pallmere.Game.Story;

/// <summary>The bubble that takes all that one speaker says in a row.</summary>
public sealed class DialogMessageView : Component
{
    [UiRef] public LocalizedMeshText SpeakerName = null!;
    [UiRef] public DialogLineView MessageView = null!;
    [UiRef] public ZoneTypeImage SpeakerIcon = null!;
    [UiRef] public SceneObject MessageHolder = null!;

    public void Set(ZoneDialogMessage message)
    {
        SpeakerIcon.ZoneType = message.Speaker;
        SpeakerName.Key = UiLoca.LocaName(message.Speaker);
        MessageView.Set(message);
    }

    public void Continue(ZoneDialogMessage message) => MessageView.Instantiate(MessageHolder).Set(message);
}

public sealed class DialogLineView : Component
{
    [UiRef] public Label MessageText = null!;

    /// <summary>Our own design gives keys of the language files, which a server's needn't do.</summary>
    public void Set(ZoneDialogMessage message) => MessageText.Text = Loca.HasKey(message.Text) ? Loca.GetText(message.Text) : message.Text;
}
