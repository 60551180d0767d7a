namespace Pallmere.Game.Story;

/// <summary>Shows consecutive messages of the same speaker in one bubble.</summary>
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
