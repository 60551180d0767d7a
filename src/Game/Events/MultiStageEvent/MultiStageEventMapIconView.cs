namespace Pallmere.Game.Events;

/// <summary>A stage in the summary. It is grey if it was never opened, and animated if the player has been there.</summary>
public sealed class MultiStageEventMapIconView : Component
{
    private static readonly Color Locked = new(0.5f, 0.5f, 0.5f);

    [UiRef] public ZoneTypeImage MapIcon = null!;
    [UiRef] public SimpleUiAnimation MapIconAnimation = null!;
    [UiRef] public CheckMarkView CheckMark = null!;

    public void Show(EntityId stage, bool isUnlocked, bool isVisited, bool isCompleted)
    {
        MapIcon.SetEntityId(stage);
        MapIcon.Get<Image>()!.Color = isUnlocked ? Color.White : Locked;
        CheckMark.Show(isCompleted);
        if (isVisited || isCompleted)
            MapIconAnimation.Play(backwards: false);
    }
}
