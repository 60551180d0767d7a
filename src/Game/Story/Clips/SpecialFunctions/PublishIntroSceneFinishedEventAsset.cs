namespace Pallmere.Game.Story;

public sealed class PublishIntroSceneFinishedEventAsset : TutorialPlayableAsset<PublishIntroSceneFinishedEventBehaviour>;

public sealed class PublishIntroSceneFinishedEventBehaviour : TutorialPlayableBehaviour
{
    protected override void OnEnter() => MessageHub.Publish(new IntroSceneFinishedEvent());
}
