namespace Pallmere.Game.Story;

/// <summary>Deselects the object that the player has clicked last, and closes the card of a landmark.</summary>
public sealed class DeselectGameWorldObjectAsset : TutorialPlayableAsset<DeselectGameWorldObjectBehaviour>;

public sealed class DeselectGameWorldObjectBehaviour : TutorialPlayableBehaviour
{
    protected override void OnEnter()
    {
        Locator.WorldObjectSelectionService.DeselectGameWorldObject();
        Locator.MessageHub.Publish(new VisualProgressionBubbleView.SwitchedDetailViewEvent(Key.None));
    }
}
