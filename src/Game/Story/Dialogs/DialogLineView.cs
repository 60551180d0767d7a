namespace Pallmere.Game.Story;

public sealed class DialogLineView : Component
{
    [UiRef] public Label MessageText = null!;

    /// <summary>Shows a message. The game's own design contains the key of a text, while a server can send the text itself.</summary>
    public void Set(ZoneDialogMessage message) => MessageText.Text = Loca.HasKey(message.Text) ? Loca.GetText(message.Text) : message.Text;
}
