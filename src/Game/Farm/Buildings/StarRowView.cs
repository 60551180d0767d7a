namespace Pallmere.Game.Farm;

/// <summary>Shows the stars that a building has earned.</summary>
public sealed class StarRowView : Component
{
    [UiRef(Own = true)] public UiPooledItemsHandler Stars = null!;

    public void Show(int stars) => Stars.Show(Enumerable.Range(0, stars), static (Image _, int _) => { });
}
