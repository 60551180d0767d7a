/*
 * Turns clips of a timeline into messages about its flow and the look of the cinematic. Each asset
 * holds the settings, and its behaviour reads them through Clip in OnEnter. The wait and scene
 * messages also carry the Timeline they concern, while those for the fade and the stripes carry
 * only settings. Scene clips publish twice, at the start and from the callback of the asset
 * service.
 */
namespace Pallmere.Game.Story;

public sealed class TimelineWaitForSecondsAsset : TutorialPlayableAsset<TimelineWaitForSecondsBehaviour>
{
    public required float TimeoutSeconds { get; init; }
}

public sealed class TimelineWaitForSecondsBehaviour : TutorialPlayableBehaviour<TimelineWaitForSecondsAsset>
{
    protected override void OnEnter() => MessageHub.Publish(new WaitForSecondsReachedEvent(Clip.TimeoutSeconds, Timeline));
}

/// <summary>Pauses the timeline until the scene has loaded, even if the cinematic is skipped.</summary>
public sealed class TimelineLoadSceneAsset : TutorialPlayableAsset<TimelineLoadSceneBehaviour>
{
    public required SceneAssetReference Scene { get; init; }
}

public sealed class TimelineLoadSceneBehaviour : TutorialPlayableBehaviour<TimelineLoadSceneAsset>
{
    protected override void OnEnter()
    {
        // Published before the request, so that the start comes before the end even if the
        // callback runs at once.
        MessageHub.Publish(new SceneLoadingStartedEvent(Timeline));
        // The loaded object is ignored, because only the moment of completion matters here.
        Locator.AssetService.LoadAssetReference<SceneObject>(Clip.Scene, _ => MessageHub.Publish(new SceneLoadedEvent(Timeline)));
    }
}

public sealed class TimelineUnloadSceneAsset : TutorialPlayableAsset<TimelineUnloadSceneBehaviour>
{
    public required SceneAssetReference Scene { get; init; }
}

public sealed class TimelineUnloadSceneBehaviour : TutorialPlayableBehaviour<TimelineUnloadSceneAsset>
{
    protected override void OnEnter()
    {
        // The order matters as it does for loading: start first, then the request whose callback
        // reports the end.
        MessageHub.Publish(new SceneUnloadingStartedEvent(Timeline));
        Locator.AssetService.UnloadScene(Clip.Scene, () => MessageHub.Publish(new SceneUnloadedEvent(Timeline)));
    }
}

/// <summary>Fades to black or back. A fade back always begins with a black screen.</summary>
public sealed class TimelineFadeToBlackAsset : TutorialPlayableAsset<TimelineFadeToBlackBehaviour>
{
    public bool Show { get; init; } = true;
    public float Duration { get; init; } = 1;
}

public sealed class TimelineFadeToBlackBehaviour : TutorialPlayableBehaviour<TimelineFadeToBlackAsset>
{
    protected override void OnEnter() =>
        MessageHub.Publish(new ActivateCinematicFadeToBlackAction(Clip.Show, TotalDurationOverwrite: Clip.Duration));
}

public sealed class TimelineShowMovieStripesAsset : TutorialPlayableAsset<TimelineShowMovieStripesBehaviour>
{
    public bool Show { get; init; } = true;
}

public sealed class TimelineShowMovieStripesBehaviour : TutorialPlayableBehaviour<TimelineShowMovieStripesAsset>
{
    protected override void OnEnter() => MessageHub.Publish(new CinematicMovieStripesView.ActivateMovieStripesAction(Clip.Show));
}
