/*
 * Unloads a scene when the clip begins. The start is announced before the request and the end from
 * its callback, both with the timeline concerned.
 */
namespace Pallmere.Game.Story;

[Spare]
public sealed class TimelineUnloadSceneAsset : TutorialPlayableAsset<TimelineUnloadSceneBehaviour>
{
    public required SceneAssetReference Scene { get; init; }
}

public sealed class TimelineUnloadSceneBehaviour : TutorialPlayableBehaviour<TimelineUnloadSceneAsset>
{
    protected override void OnEnter()
    {
        MessageHub.Publish(new SceneUnloadingStartedEvent(Timeline));
        Locator.AssetService.UnloadScene(Clip.Scene, () => MessageHub.Publish(new SceneUnloadedEvent(Timeline)));
    }
}
