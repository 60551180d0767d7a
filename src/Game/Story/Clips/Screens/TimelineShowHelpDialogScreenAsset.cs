namespace Pallmere.Game.Story;

/// <summary>
/// Opens a help dialog with a <see cref="HelpDialogData"/>. Unlike the other clips for screens, it closes the screen by default when it
/// ends.
/// </summary>
[Spare]
public sealed class TimelineShowHelpDialogScreenAsset : TimelineShowUIAsset
{
    public TimelineShowHelpDialogScreenAsset() => ShowUi = false;
}
