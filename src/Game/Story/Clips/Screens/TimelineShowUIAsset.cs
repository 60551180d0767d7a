namespace Pallmere.Game.Story;

/// <summary>Opens or closes a screen directly on its layer, without the HUD's chart.</summary>
public class TimelineShowUIAsset : TutorialPlayableAsset<TimelineShowUIBehaviour>
{
    public required UiViewType UiViewType { get; init; }
    public IUiData? UiData { get; init; }
    public bool ShowUi { get; init; } = true;
}

public sealed class TimelineShowUIBehaviour : TutorialPlayableBehaviour<TimelineShowUIAsset>
{
    protected override void OnEnter()
    {
        if (Clip.ShowUi)
            Locator.UiServiceWrapper.OpenUi(Clip.UiViewType, Clip.UiData);
        else
            Locator.UiServiceWrapper.CloseUi(Clip.UiViewType);
    }
}
