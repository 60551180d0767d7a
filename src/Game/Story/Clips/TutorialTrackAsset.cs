namespace Pallmere.Game.Story;

public class TutorialTrackAsset : SequenceTrack
{
    public virtual void InitClips(TutorialServiceLocator tutorialServiceLocator, TutorialTimeline timeline)
    {
        foreach (var clip in Clips)
        {
            if (clip.Asset is TutorialPlayableAsset asset)
            {
                asset.Locator = tutorialServiceLocator;
                asset.DebugName = clip.DisplayName;
                asset.Timeline = timeline;
            }
        }
    }
}
