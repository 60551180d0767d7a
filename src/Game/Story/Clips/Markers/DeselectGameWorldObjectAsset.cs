namespace Pallmere.Game.Story;

public sealed class DeselectGameWorldObjectAsset : TutorialPlayableAsset<DeselectGameWorldObjectBehaviour>;

public sealed class DeselectGameWorldObjectBehaviour : TutorialPlayableBehaviour
{
    protected override void OnEnter() => Locator.WorldObjectSelectionService.DeselectGameWorldObject();
}
