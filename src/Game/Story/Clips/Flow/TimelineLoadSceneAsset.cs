namespace Pallmere.Game.Story;

/// <summary>Pauses the timeline until the scene has loaded, even if the cinematic is skipped.</summary>
[Spare]
public sealed class TimelineLoadSceneAsset : TutorialPlayableAsset<TimelineLoadSceneBehaviour>
{
    public required SceneAssetReference Scene { get; init; }
}

public sealed class TimelineLoadSceneBehaviour : TutorialPlayableBehaviour<TimelineLoadSceneAsset>
{
    protected override void OnEnter()
    {
        MessageHub.Publish(new SceneLoadingStartedEvent(Timeline));
        Locator.AssetService.LoadAssetReference<SceneObject>(Clip.Scene, _ => MessageHub.Publish(new SceneLoadedEvent(Timeline)));
    }
}
