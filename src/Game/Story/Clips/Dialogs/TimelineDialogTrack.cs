/*
 * Sets the screen of the track's dialog clips during InitClips, replacing any screen set on such a
 * clip before. Clips of other types are left alone.
 */
namespace Pallmere.Game.Story;

/// <summary>Gives all its dialog clips the same screen.</summary>
[Spare]
public sealed class TimelineDialogTrack : TutorialTrackAsset
{
    public required UiViewType DialogUiViewType { get; init; }

    public override void InitClips(TutorialServiceLocator tutorialServiceLocator, TutorialTimeline timeline)
    {
        base.InitClips(tutorialServiceLocator, timeline);
        foreach (var dialog in Clips.Select(static clip => clip.Asset).OfType<TimelineDialogAsset>())
            dialog.DialogUiViewType = DialogUiViewType;
    }
}
