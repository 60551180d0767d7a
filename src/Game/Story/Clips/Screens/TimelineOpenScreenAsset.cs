namespace Pallmere.Game.Story;

/// <summary>Opens or closes a screen through the HUD's chart.</summary>
[Spare]
public sealed class TimelineOpenScreenAsset : TutorialPlayableAsset<TimelineOpenScreenBehaviour>
{
    public required UiViewType UiViewType { get; init; }
    public IUiData? UiData { get; init; }
    public bool ShowUi { get; init; } = true;
}

public sealed class TimelineOpenScreenBehaviour : TutorialPlayableBehaviour<TimelineOpenScreenAsset>
{
    protected override void OnEnter()
    {
        if (Clip.ShowUi)
            MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(Clip.UiViewType, Clip.UiData));
        else
            MessageHub.Publish(new UiHudStateEvents.CloseUiCommand(Clip.UiViewType));
    }
}
